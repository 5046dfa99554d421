import { Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Sending, UserInfo, UserService } from '@app/core';
import { Observable, Subject, catchError, map, switchMap, tap } from 'rxjs';
import { PostListItem, RecentVoter } from '../feed.models';
import { FeedService, PostVotesReply } from '../feed.service';

/** 1 is a like, -1 a dislike. */
export type Vote = 1 | -1;

/** What a vote changes of a post, on its card and on its own page. */
export type PostVotes = Pick<
  PostListItem,
  'likesCount' | 'dislikesCount' | 'isLiked' | 'isDisliked' | 'recentLikes' | 'recentDislikes'
>;

type VotedPost = PostVotes & { id: number };

/** The user's votes on posts. There is one for each: another one takes its place, the same one takes it back. */
@Injectable({ providedIn: 'root' })
export class PostVotesService {
  private readonly feedService = inject(FeedService);
  private readonly user = toSignal(inject(UserService).currentUser$);
  private readonly voting = new Sending('vote on a post');
  private readonly votes = new Subject<VotedPost>();

  /** What the service has saved, also after a failure. By then the post may have been opened on its own page. */
  readonly votes$ = this.votes.asObservable();

  isVoting({ id }: { id: number }): boolean {
    return this.voting.isSending(id);
  }

  toggleVote(post: VotedPost, vote: Vote): void {
    const show = (votes: PostVotes) => this.votes.next({ id: post.id, ...votes });
    const wasGiven = isGiven(vote, post);
    const vote$ = this.change(post, vote).pipe(
      // The answer may have got lost, now or earlier: the service takes no vote twice.
      catchError((failure: unknown) =>
        this.getVotes(post.id).pipe(
          tap((votes) => {
            if (isGiven(vote, votes) !== wasGiven) return;
            show(votes);
            throw failure;
          }),
        ),
      ),
    );
    this.voting.send(vote$, { about: post.id, onSuccess: show });
  }

  private change(post: VotedPost, vote: Vote): Observable<PostVotes> {
    const create = (votes: PostVotes) =>
      this.read(this.feedService.createPostVote(post.id, vote), votes, vote);
    if (!post.isLiked && !post.isDisliked) return create(post);

    const removal$ = this.read(this.feedService.removePostVote(post.id), post);
    return isGiven(vote, post) ? removal$ : removal$.pipe(switchMap(create));
  }

  private getVotes(postId: number): Observable<PostVotes> {
    return this.feedService.getPostDetails(postId).pipe(
      map(({ likesCount, dislikesCount, isLiked, isDisliked, recentLikes, recentDislikes }) => ({
        likesCount,
        dislikesCount,
        isLiked,
        isDisliked,
        recentLikes,
        recentDislikes,
      })),
    );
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

const isGiven = (vote: Vote, votes: PostVotes) => (vote === 1 ? votes.isLiked : votes.isDisliked);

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
