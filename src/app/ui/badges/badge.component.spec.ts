import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts } from '@app/core/testing';
import { BadgeComponent } from './badge.component';

it.each([
  { inputs: {}, text: '', color: undefined },
  { inputs: { type: 'of a newer service', text: 'New' }, text: '', color: undefined },
  { inputs: { type: 'mark-as-viewed', text: 'ignored' }, text: 'Mark as viewed', color: 'brand' },
  { inputs: { type: 'status', text: 'to do' }, text: 'to do', color: 'brand' },
  { inputs: { type: 'status', text: 'done', isCompleted: true }, text: 'done', color: 'success' },
  { inputs: { type: 'status', text: 'open', isIncomplete: true }, text: 'open', color: 'neutral' },
  {
    inputs: { type: 'status', text: 'both', isCompleted: true, isIncomplete: true },
    text: 'both',
    color: 'none',
  },
])('reads "$text" in the colour $color for $inputs', async ({ inputs, text, color }) => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const bindings = Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value));
  const fixture = TestBed.createComponent(BadgeComponent, { bindings });
  await fixture.whenStable();
  const badge: HTMLElement = fixture.nativeElement.querySelector('.badge');
  expect(badge.textContent.trim()).toBe(text);
  expect(badge.firstElementChild?.classList.contains(color ?? '')).toBe(color && true);
});
