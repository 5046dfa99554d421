import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Observable, catchError, map, of, switchMap } from 'rxjs';
import { Feed, HomeCarouselItem } from './feed.models';
import { FeedReply, HomeCarouselItemReply } from './feed.replies';
import { HomeCarouselItemMapper } from './home-carousel-item.mapper';
import { PostListItemMapper } from './post-list-item.mapper';

@Injectable({ providedIn: 'root' })
export class FeedService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly postMapper = inject(PostListItemMapper);

  getFeed(): Observable<Feed> {
    const url = this.api.getEngApiEndpoint() + environment.feedCarouselApiEndpoint;
    return this.http.get<FeedReply>(url).pipe(
      switchMap(({ pagination, posts }) =>
        of(posts).pipe(
          this.mapper.mapEach((post) => this.postMapper.map(post)),
          map((posts) => ({ totalCount: pagination.total_count, posts })),
        ),
      ),
    );
  }

  /** None when they can't be had. */
  getHomepageCarouselItems(): Observable<HomeCarouselItem[]> {
    const url = this.api.getEngApiEndpoint() + environment.engagementGetHomepageCarousel;
    return this.http.get<{ items: HomeCarouselItemReply[] }>(url).pipe(
      map(({ items }) => items),
      this.mapper.mapArray(HomeCarouselItemMapper),
      catchError(() => of([])),
    );
  }
}
