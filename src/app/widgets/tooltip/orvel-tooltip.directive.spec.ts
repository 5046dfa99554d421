import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { textOf } from '@app/core/testing';
import { OrvelTooltipDirective } from './orvel-tooltip.directive';

@Component({
  imports: [OrvelTooltipDirective],
  template: `
    @if (hasHost()) {
      <button orvelTooltip tooltip="Only you see this" [disableTooltipView]="isOff()">?</button>
    }
  `,
})
class ProfileComponent {
  readonly hasHost = signal(true);
  readonly isOff = signal(false);
}

it('shows a tooltip unless it is switched off, and takes it away with its element', async () => {
  const fixture = TestBed.createComponent(ProfileComponent);
  const bubbles = () => [...document.querySelectorAll('orvel-tooltip')].map(textOf);
  const point = async () => {
    await fixture.whenStable();
    (fixture.nativeElement as HTMLElement).querySelector('button')!.dispatchEvent(new Event('mouseenter'));
    await fixture.whenStable();
  };
  fixture.componentInstance.isOff.set(true);
  await point();
  expect(bubbles()).toEqual([]);

  fixture.componentInstance.isOff.set(false);
  await point();
  expect(bubbles()).toEqual(['Only you see this']);

  fixture.componentInstance.hasHost.set(false);
  await fixture.whenStable();
  expect(bubbles()).toEqual([]);
});
