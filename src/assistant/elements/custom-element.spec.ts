import {
  ChangeDetectionStrategy,
  Component,
  EnvironmentInjector,
  ViewEncapsulation,
  model,
} from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { toElement } from './custom-element';

@Component({
  template: `<button (click)="shownCount.set(0)">{{ shownCount() }}</button>`,
  encapsulation: ViewEncapsulation.ShadowDom,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class CounterComponent {
  readonly shownCount = model(0);
}

type Counter = HTMLElement & { shownCount: number };

describe('an element made of a component', () => {
  let counter: Counter;
  const button = () => counter.shadowRoot!.querySelector('button')!;
  const expectShown = (text: string) => vi.waitFor(() => expect(button().textContent).toBe(text));

  beforeEach(() => {
    const name = `test-counter-${crypto.randomUUID()}`; // a name is taken for good
    counter = document.createElement(name) as Counter;
    counter.shownCount = 3;
    document.body.append(counter);
    customElements.define(name, toElement(CounterComponent, TestBed.inject(EnvironmentInjector)));
  });
  afterEach(() => counter.remove());

  it('takes properties, also from before it was defined, and attributes', async () => {
    await expectShown('3');
    counter.shownCount = 4;
    await expectShown('4');
    counter.setAttribute('shown-count', '5');
    await expectShown('5');
  });

  it('comes back to life after a while outside the page', async () => {
    await expectShown('3');
    counter.remove();
    await new Promise((resolve) => setTimeout(resolve, 50));
    document.body.append(counter);
    await expectShown('3');
  });

  it('takes a value anew that the component has changed meanwhile, and tells of the change', async () => {
    const changes: number[] = [];
    counter.addEventListener('shownCountChange', (event) => changes.push((event as CustomEvent).detail));
    await expectShown('3');
    button().click();
    await expectShown('0');
    expect(changes).toEqual([0]);
    expect(counter.shownCount).toBe(0);
    counter.shownCount = 3;
    await expectShown('3');
  });

  it('gives the focus that it gets to who had it within', async () => {
    await expectShown('3');
    button().focus();
    button().blur();
    counter.focus();
    expect(counter.shadowRoot!.activeElement).toBe(button());
  });
});
