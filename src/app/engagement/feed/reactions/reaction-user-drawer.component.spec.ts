import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { answer, controlNamed, provideServer, provideTexts, refuse } from '@app/core/testing';
import { PostReactionUserListType } from '../feed.tables';
import { ReactionUserDrawerComponent } from './reaction-user-drawer.component';

const { RECENT_DISLIKES, RECENT_LIKES } = PostReactionUserListType;

it.each([
  { listType: RECENT_LIKES, type: 'like', title: 'Likes' },
  { listType: RECENT_DISLIKES, type: 'dislike', title: 'Dislikes' },
])('shows who is behind the $title, or that they are not to be had', async ({ listType, type, title }) => {
  TestBed.configureTestingModule({ providers: [provideRouter([]), provideServer(), provideTexts()] });
  const navigateByUrl = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  const fixture = TestBed.createComponent(ReactionUserDrawerComponent, {
    bindings: [inputBinding('reactionUserListType', () => listType), inputBinding('postId', () => 7)],
  });
  const drawer: HTMLElement = fixture.nativeElement;
  const address = `/v1/eng/posts/7/reactions?type=${type}&page=1`;
  await fixture.whenStable();
  refuse(address);
  await fixture.whenStable();
  controlNamed('Try again', drawer).click();
  answer(address, { reactions: [{ id: 12, full_name: 'Mei Tanaka' }], pagination: { total_count: 25 } });
  await fixture.whenStable();
  expect(drawer.querySelector('h2')!.textContent).toBe(`${title} (25)`);
  controlNamed('Mei Tanaka', drawer).click();
  expect(navigateByUrl.mock.lastCall![0]).toBe('/profile/12');
});
