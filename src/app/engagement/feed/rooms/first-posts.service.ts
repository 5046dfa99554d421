import { Injectable, inject } from '@angular/core';
import { OPERATOR_DATA, StorageService } from '@app/core';
import { Observable, noop, shareReplay } from 'rxjs';
import { RoomPostsPage } from '../feed.models';
import { FeedService } from '../feed.service';

const STORAGE_KEY = `${OPERATOR_DATA}feed-room`;

/** The feed mostly opens in the same room. So the posts of that one are asked for along with the rooms, not after them. */
@Injectable({ providedIn: 'root' })
export class FirstPostsService {
  private readonly feedService = inject(FeedService);
  private readonly storage = inject(StorageService);
  private answers = new Map<number, Observable<RoomPostsPage>>();

  async request(): Promise<void> {
    const answers = (this.answers = new Map());
    const roomId = await this.storage.get<number>(STORAGE_KEY);
    if (roomId && answers === this.answers) this.ask(roomId); // a phone may say so when the room has its posts
  }

  /** What has been asked for serves once: later on it is old. */
  take(roomId: number): Observable<RoomPostsPage> | undefined {
    const answer$ = this.answers.get(roomId);
    this.answers = new Map();
    return answer$;
  }

  /** The room that has opened by itself. Its own code may still be on its way. */
  remember(roomId: number): void {
    void this.storage.set(STORAGE_KEY, roomId);
    this.ask(roomId);
  }

  private ask(roomId: number): void {
    if (this.answers.has(roomId)) return;
    const answer$ = this.feedService.getRoomPosts(roomId, 1).pipe(shareReplay(1));
    this.answers.set(roomId, answer$);
    answer$.subscribe({ error: noop }); // the room hears of it, too
  }
}
