import { Type, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { LinkComponent } from '../text/link.component';
import { ActionButtonComponent } from './action-button.component';
import { IconButtonComponent } from './icon-button.component';
import { MainButtonComponent } from './main-button.component';
import { PillButtonComponent } from './pill-button.component';

async function render(component: Type<unknown>, inputs: Record<string, unknown>) {
  const bindings = Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value));
  const fixture = TestBed.createComponent(component, { bindings });
  await fixture.whenStable();
  return fixture.nativeElement as HTMLElement;
}

/** All of these are pressed by keyboard, too, so only the button within says whether it reacts. */
it.each([
  { component: ActionButtonComponent, inputs: { tooltipText: 'Audio' }, isHeard: true },
  { component: ActionButtonComponent, inputs: { tooltipText: 'Audio', disabled: true }, isHeard: true },
  { component: IconButtonComponent, inputs: { tooltipText: 'Copy' }, isHeard: true },
  { component: IconButtonComponent, inputs: { tooltipText: 'Copy', disabled: true }, isHeard: false },
  { component: MainButtonComponent, inputs: { text: 'Accept', disabled: true }, isHeard: true },
  { component: PillButtonComponent, inputs: { text: 'Thanks' }, isHeard: true },
  { component: PillButtonComponent, inputs: { text: 'Thanks', disabled: true }, isHeard: false },
  { component: PillButtonComponent, inputs: { text: 'Thanks', selected: true }, isHeard: false },
  { component: LinkComponent, inputs: { text: 'Go to screen' }, isHeard: true },
  { component: LinkComponent, inputs: { text: 'Go to screen', disabled: true }, isHeard: false },
])('$component.name with $inputs hands its clicks on: $isHeard', async ({ component, inputs, isHeard }) => {
  const element = await render(component, inputs);
  const onClick = vi.fn();
  element.addEventListener('click', onClick);
  const button = element.querySelector('button')!;
  button.click();
  expect(onClick).toHaveBeenCalledTimes(isHeard ? 1 : 0);
  expect(button.ariaDisabled).toBe('disabled' in inputs || !isHeard ? 'true' : null);
});

it.each([
  { inputs: { text: '12' }, disc: '12', label: undefined, icons: 0 },
  { inputs: { text: 'Add', iconName: 'Add' }, disc: '', label: 'Add', icons: 1 },
  { inputs: { text: 'Add', iconName: 'Add', loading: true }, disc: '', label: 'Add', icons: 0 },
])('an action button with $inputs shows "$disc" and beside it "$label"', async ({ inputs, ...shown }) => {
  const element = await render(ActionButtonComponent, inputs);
  const textOf = (selector: string) => element.querySelector(selector)?.textContent.trim();
  expect({
    disc: textOf('button'),
    label: textOf('.label'),
    icons: element.querySelectorAll('qzv-ai-icon').length,
  }).toEqual(shown);
});
