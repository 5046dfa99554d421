import { Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NotificationService, OutboxService, UserInfo, UserService } from '@app/core';
import { Observable, ReplaySubject, catchError, map, switchMap } from 'rxjs';
import { PostListItem, RecentVoter } from '../feed.models';
import { FeedService, PostVotesReply } from '../feed.service';

/** 1 is a like, -1 a dislike. */
export type Vote = 1 | -1;

/** What a vote changes of a post, on its card and on its own page. */
export type PostVotes = Pick<
  PostListItem,
  'likesCount' | 'dislikesCount' | 'isLiked' | 'isDisliked' | 'recentLikes' | 'recentDislikes'
>;

/** The user's votes on posts. There is one for each: another one takes its place, the same one takes it back. */
@Injectable({ providedIn: 'root' })
export class PostVotesService {
  private readonly feedService = inject(FeedService);
  private readonly notificationService = inject(NotificationService);
  private readonly outbox = inject(OutboxService);
  private readonly user = toSignal(inject(UserService).currentUser$);

  isVoting({ id }: { id: number }): boolean {
    return this.outbox.isSending(`vote/${id}`);
  }

  /** Gives what has changed, and ends. A failure is told to the user. */
  toggleVote(post: PostVotes & { id: number }, vote: Vote): Observable<PostVotes> {
    const votes = new ReplaySubject<PostVotes>();
    this.outbox
      .send(`vote/${post.id}`, this.change(post, vote))
      .pipe(catchError(() => this.endWith()))
      .subscribe(votes); // goes on without the screen: half a change would only take the vote back
    return votes;
  }

  private change(post: PostVotes & { id: number }, vote: Vote): Observable<PostVotes> {
    const create = (votes: PostVotes) =>
      this.read(this.feedService.createPostVote(post.id, vote), votes, vote);
    if (!post.isLiked && !post.isDisliked) return create(post);

    const removal$ = this.read(this.feedService.removePostVote(post.id), post);
    if (vote === 1 ? post.isLiked : post.isDisliked) return removal$;
    return removal$.pipe(switchMap((votes) => create(votes).pipe(catchError(() => this.endWith(votes)))));
  }

  /** Tells the user of a failure. What was saved before it stands. */
  private endWith(...saved: PostVotes[]): PostVotes[] {
    this.notificationService.showToast('error', 'common.error');
    return saved;
  }

  private read(reply$: Observable<PostVotesReply>, votes: PostVotes, vote?: Vote): Observable<PostVotes> {
    return reply$.pipe(
      map((reply) => {
        const { recentLikes, recentDislikes } = votes;
        return updateRecentReactions(
          {
            likesCount: reply.positive_votes_count,
            dislikesCount: reply.negative_votes_count,
            isLiked: vote === 1,
            isDisliked: vote === -1,
            recentLikes,
            recentDislikes,
          },
          this.user(),
        );
      }),
    );
  }
}

/** Puts the user where the flags say, and nowhere else. */
function updateRecentReactions(votes: PostVotes, user?: UserInfo | null): PostVotes {
  const voter = { id: Number(user?.id ?? 0), fullName: user?.name ?? '' };
  const update = (voters: RecentVoter[], isAmongThem: boolean) => [
    ...voters.filter(({ id }) => id !== voter.id),
    ...(isAmongThem ? [voter] : []),
  ];
  return {
    ...votes,
    recentLikes: update(votes.recentLikes, votes.isLiked),
    recentDislikes: update(votes.recentDislikes, votes.isDisliked),
  };
}
