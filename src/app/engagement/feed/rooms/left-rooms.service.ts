import { Injectable, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { AppEventType, EventNotifierService, SessionService, isGoingBack, whenOutdated } from '@app/core';
import { merge } from 'rxjs';
import { PostListItem, RoomPostsPage } from '../feed.models';
import { toPostCard } from '../post-list-item.mapper';
import { PostVotesService } from '../post/post-votes.service';

export interface LeftRoom {
  /** All that had been loaded, as one page. */
  posts: RoomPostsPage;
  /** The post at the top of the window, and how much of it lay above. */
  postId: number;
  offset: number;
}

/** The rooms that the user has left after reading on, for the way back: their posts are there at once, and the place. */
@Injectable({ providedIn: 'root' })
export class LeftRoomsService {
  private readonly rooms = new Map<number, LeftRoom>();
  private isReturn = false;

  constructor() {
    const router = inject(Router);
    router.events.subscribe((event) => {
      if (event instanceof NavigationEnd) this.isReturn = isGoingBack(router);
    });
    merge(inject(SessionService).ended$, whenOutdated()).subscribe(() => this.rooms.clear());

    // The user may open a post, and change it there.
    const events = inject(EventNotifierService);
    events.on(AppEventType.PostDeleted).subscribe(({ data: { id } }) => this.change(id, () => []));
    events.on(AppEventType.PostUpdated).subscribe(({ data }) => {
      if (data) this.change(data.id, (post) => [{ ...post, ...toPostCard(data) }]);
      else this.rooms.clear(); // a new one belongs at the top
    });
    inject(PostVotesService).votes$.subscribe((votes) =>
      this.change(votes.id, (post) => [{ ...post, ...votes }]),
    );
  }

  /** Also for a step back that only closes what covers the room: the user may leave it elsewhere later. */
  leave(roomId: number, room?: LeftRoom): void {
    if (room) this.rooms.set(roomId, room);
    else this.rooms.delete(roomId);
  }

  /** Only for the room that a step back leads to: whoever opens one by a tap wants what is new. */
  return(roomId: number): LeftRoom | undefined {
    const room = this.isReturn ? this.rooms.get(roomId) : undefined;
    this.isReturn = false;
    this.rooms.delete(roomId);
    return room;
  }

  private change(id: number, change: (post: PostListItem) => PostListItem[]): void {
    for (const { posts } of this.rooms.values())
      posts.items = posts.items.flatMap((post) => (post.id === id ? change(post) : post));
  }
}
