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

@Injectable({ providedIn: 'root' })
export class FeedService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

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
