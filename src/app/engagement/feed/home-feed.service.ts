import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, PaginationReply, environment } from '@app/core';
import { Observable, map } from 'rxjs';
import { Feed, HomeCarouselItem } from './feed.models';
import { HomeCarouselItemMapper, HomeCarouselItemReply } from './home-carousel-item.mapper';
import { PostListItemMapper, PostListItemReply } from './post-list-item.mapper';

interface FeedReply {
  pagination: PaginationReply;
  posts: PostListItemReply[];
}

/** What the home page shows of the feed. It loads with that page; all else is in `FeedService`. */
@Injectable({ providedIn: 'root' })
export class HomeFeedService {
  protected readonly api = inject(ApiService);
  protected readonly http = inject(HttpClient);
  protected readonly mapper = inject(MapperService);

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
}
