import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { press, provideTexts } from '@app/core/testing';
import { VoteButtonComponent } from './vote-button.component';

it.each([
  { kind: 'like', names: ['2 Likes', '1 Like'] },
  { kind: 'dislike', names: ['2 Dislikes', '1 Dislike'] },
])('takes no $kind while another is on its way', async ({ kind, names: [before, after] }) => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const count = signal(2);
  const isSending = signal(true);
  const onToggle = vi.fn();
  const fixture = TestBed.createComponent(VoteButtonComponent, {
    bindings: [
      inputBinding('kind', () => kind),
      inputBinding('count', count),
      inputBinding('isSending', isSending),
      outputBinding('toggled', onToggle),
    ],
  });
  await fixture.whenStable();
  await press(before);
  expect(onToggle).not.toHaveBeenCalled();
  count.set(1);
  isSending.set(false);
  await fixture.whenStable();
  await press(after);
  expect(onToggle).toHaveBeenCalledOnce();
});
