import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { controlNamed, provideTexts } from '@app/core/testing';
import { DislikeComponent } from './dislike.component';
import { LikeComponent } from './like.component';

it.each([
  { button: LikeComponent, count: 'likesCount', vote: 'onToggleLike', names: ['2 Likes', '1 Like'] },
  {
    button: DislikeComponent,
    count: 'dislikesCount',
    vote: 'onToggleDislike',
    names: ['2 Dislikes', '1 Dislike'],
  },
])('$vote comes once until there is a new count or the vote has failed', async (row) => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const votesCount = signal(2);
  const onVote = vi.fn();
  const fixture = TestBed.createComponent<LikeComponent | DislikeComponent>(row.button, {
    bindings: [inputBinding(row.count, votesCount), outputBinding(row.vote, onVote)],
  });
  const pressTwice = async (name: string) => {
    await fixture.whenStable();
    for (let press = 0; press < 2; press++) controlNamed(name, fixture.nativeElement).click();
  };
  await pressTwice(row.names[0]!);
  expect(onVote).toHaveBeenCalledTimes(1);

  votesCount.set(1);
  await pressTwice(row.names[1]!);
  expect(onVote).toHaveBeenCalledTimes(2);

  fixture.componentInstance.unlock();
  await pressTwice(row.names[1]!);
  expect(onVote).toHaveBeenCalledTimes(3);
});
