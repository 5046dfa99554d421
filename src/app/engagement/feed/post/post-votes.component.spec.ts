import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { UserInfo, UserService } from '@app/core';
import { answer, provideServer, provideTexts, refuse, toastTypes } from '@app/core/testing';
import { of } from 'rxjs';
import { postDetailsReply, postReply } from '../../testing';
import { PostListItemMapper } from '../post-list-item.mapper';
import { PostVotesComponent } from './post-votes.component';
import { PostVotes } from './post-votes.service';

const REMOVAL = '/v1/eng/posts/311/remove_vote';
const VOTE = '/v1/eng/posts/311/votes';
const POST = '/v1/eng/posts/311';
const MEI = { id: 7, full_name: 'Mei Tanaka' };
const ANA = { id: 8, full_name: 'Ana Lopez' };

const votes = (positive_votes_count: number, negative_votes_count: number) => ({
  positive_votes_count,
  negative_votes_count,
});

describe('PostVotesComponent', () => {
  async function open(vote: number | null) {
    await TestBed.configureTestingModule({
      imports: [PostVotesComponent],
      providers: [provideServer(), provideTexts()],
    }).compileComponents(); // its drawer is a piece of its own
    const user = { id: MEI.id, name: MEI.full_name } as UserInfo;
    Object.assign(TestBed.inject(UserService), { currentUser$: of(user) });
    const reply = postReply({
      current_user_vote: vote,
      likes_count: vote === 1 ? 2 : 1,
      dislikes_count: vote === -1 ? 1 : 0,
      recent_likes: vote === 1 ? [MEI, ANA] : [ANA],
      recent_dislikes: vote === -1 ? [MEI] : [],
    });
    const post = signal(TestBed.inject(PostListItemMapper).map(reply));
    const fixture = TestBed.createComponent(PostVotesComponent, {
      bindings: [
        inputBinding('post', post),
        outputBinding<PostVotes>('votesChange', (changes) =>
          post.update((shown) => ({ ...shown, ...changes })),
        ),
      ],
    });
    await fixture.whenStable();
    const page: HTMLElement = fixture.nativeElement;
    const [like, dislike] = page.querySelectorAll('button');
    const shown = () => {
      const names = post().recentLikes.map(({ fullName }) => fullName);
      return [like, dislike]
        .map(
          (button) => button.textContent.trim().split(/\s/)[0] + (button.ariaPressed === 'true' ? '*' : ''),
        )
        .concat(names)
        .join(' ');
    };
    return { fixture, like, dislike, shown };
  }

  it('likes, and takes the like back', async () => {
    const { fixture, like, shown } = await open(null);
    like.click();
    like.click();
    answer(VOTE, votes(5, 0));
    await fixture.whenStable();
    expect(shown()).toBe('5* 0 Ana Lopez Mei Tanaka');
    like.click();
    answer(REMOVAL, votes(4, 0));
    await fixture.whenStable();
    expect(shown()).toBe('4 0 Ana Lopez');
  });

  it('finds a like whose answer got lost', async () => {
    const { fixture, like, shown } = await open(null);
    like.click();
    refuse(VOTE, 0);
    answer(POST, postDetailsReply({ current_user_vote: 1, likes_count: 2, recent_likes: [MEI, ANA] }));
    await fixture.whenStable();
    expect(shown()).toBe('2* 0 Mei Tanaka Ana Lopez');
    expect(toastTypes()).toEqual([]);
  });

  it('removes a dislike before it likes, and keeps to what the service has saved', async () => {
    const { fixture, like, shown } = await open(-1);
    like.click();
    answer(REMOVAL, votes(1, 0));
    expect(shown()).toBe('1 1* Ana Lopez');
    refuse(VOTE);
    answer(POST, postDetailsReply({ likes_count: 1, recent_likes: [ANA] }));
    await fixture.whenStable();
    expect(shown()).toBe('1 0 Ana Lopez');
    expect(toastTypes()).toEqual(['error']);

    like.click();
    answer(VOTE, votes(2, 0));
    await fixture.whenStable();
    expect(shown()).toBe('2* 0 Ana Lopez Mei Tanaka');
  });
});
