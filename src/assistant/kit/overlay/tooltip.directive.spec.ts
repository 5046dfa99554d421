import { Component, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Observable, Subject, defer } from 'rxjs';
import { TooltipDirective } from './tooltip.directive';

@Component({
  imports: [TooltipDirective],
  template: `
    <button
      qzvAiTooltip
      [tooltipMsg]="message()"
      [tooltipMsgAsync]="messages()"
      [disabledTooltip]="isDisabled()"
    >
      Sources
    </button>
  `,
})
class SourceComponent {
  readonly message = signal('');
  readonly messages = signal<Observable<string> | undefined>(undefined);
  readonly isDisabled = signal(false);
}

describe('a tooltip', () => {
  let fixture: ComponentFixture<SourceComponent>;
  const button = () => (fixture.nativeElement as HTMLElement).querySelector('button')!;
  const shown = () => [...button().querySelectorAll('.tooltip-container')].map(({ innerHTML }) => innerHTML);
  const move = async (type: 'mouseenter' | 'mouseleave') => {
    await fixture.whenStable();
    button().dispatchEvent(new Event(type));
  };

  beforeEach(() => {
    fixture = TestBed.createComponent(SourceComponent);
  });

  it('shows clean markup once, unless it is switched off or has nothing to say', async () => {
    vi.spyOn(console, 'warn').mockReturnValue(); // Angular tells what it has taken out
    await move('mouseenter');
    expect(shown()).toEqual([]);
    fixture.componentInstance.message.set('Alarms<br/>Keys<img src="x" onerror="alert(1)">');
    await move('mouseenter');
    await move('mouseenter');
    expect(shown()).toEqual(['Alarms<br>Keys<img src="x">']);
    await move('mouseleave');
    expect(shown()).toEqual([]);
    fixture.componentInstance.isDisabled.set(true);
    await move('mouseenter');
    expect(shown()).toEqual([]);
  });

  it('follows a stream once, from the first look to its end', async () => {
    const messages = new Subject<string>();
    const onFollow = vi.fn(() => messages);
    fixture.componentInstance.messages.set(defer(onFollow));
    await move('mouseenter');
    expect(shown()).toEqual([]);
    messages.next('Two titles');
    expect(shown()).toEqual(['Two titles']);
    messages.next('Three titles');
    expect(shown()).toEqual(['Two titles']);
    await move('mouseleave');
    await move('mouseenter');
    expect(shown()).toEqual(['Three titles']);
    expect(onFollow).toHaveBeenCalledOnce();
    fixture.destroy();
    expect(messages.observed).toBe(false);
  });
});
