import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  ApiService,
  MIN_SEARCH_LENGTH,
  MapperService,
  PaginationReply,
  environment,
  toListPage,
} from '@app/core';
import { Observable, map } from 'rxjs';
import { Feed, HomeCarouselItem, Room, RoomPostsPage } from './feed.models';
import { HomeCarouselItemMapper, HomeCarouselItemReply } from './home-carousel-item.mapper';
import { PostListItemMapper, PostListItemReply } from './post-list-item.mapper';
import { RoomMapper, RoomReply } from './room.mapper';

interface FeedReply {
  pagination: PaginationReply;
  posts: PostListItemReply[];
}

/** The room that opens by itself. */
export const findFirstRoom = (rooms: Room[]) => rooms.findLast((room) => room.default);

/**
 * What the home page shows of the feed, and what the feed begins with. It loads with the home page; all else is in
 * `FeedService`.
 */
@Injectable({ providedIn: 'root' })
export class HomeFeedService {
  protected readonly api = inject(ApiService);
  protected readonly http = inject(HttpClient);
  protected readonly mapper = inject(MapperService);
  private readonly roomMapper = inject(RoomMapper);

  getFeed(): Observable<Feed> {
    const url = this.api.engagement(environment.feedCarouselApiEndpoint);
    return this.http.get<FeedReply>(url).pipe(
      map(({ pagination, posts }) => ({
        totalCount: pagination.total_count,
        posts: this.mapper.mapEach(posts, PostListItemMapper),
      })),
    );
  }

  getHomepageCarouselItems(): Observable<HomeCarouselItem[]> {
    const url = this.api.engagement(environment.engagementGetHomepageCarousel);
    return this.http.get<{ items: HomeCarouselItemReply[] }>(url).pipe(
      map(({ items }) => items),
      this.mapper.mapEach(HomeCarouselItemMapper),
    );
  }

  getRooms(): Observable<Room[]> {
    const url = this.api.engagement(environment.feedRoomsApiEndpoint);
    return this.http.get<RoomReply[]>(url).pipe(this.mapper.mapEach(RoomMapper));
  }

  getRoomPosts(roomId: number, page: number, search = ''): Observable<RoomPostsPage> {
    const url = this.api.engagement(environment.feedRoomPostsApiEndpoint, roomId);
    const params = {
      page,
      ...(search.trim().length >= MIN_SEARCH_LENGTH && { search: search.toLowerCase() }),
    };
    return this.http.get<FeedReply & { room: RoomReply }>(url, { params }).pipe(
      map(({ posts, pagination, room }) => ({
        ...toListPage(this.mapper.mapEach(posts, PostListItemMapper), pagination),
        room: this.roomMapper.map(room),
      })),
    );
  }
}
