import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, PaginationReply, environment, toListPage } from '@app/core';
import { Observable, map } from 'rxjs';
import { ReceivedReviewMapper, ReceivedReviewReply } from './received-review.mapper';
import { ReceivedReviewsPage } from './review.models';

/** What guests say about one employee. Those about everybody are a room of the feed. */
@Injectable({ providedIn: 'root' })
export class ReviewService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getReceivedReviews(userId: number | string, page: number): Observable<ReceivedReviewsPage> {
    const url = this.api.engagement(environment.userReceivedReviewsApiEndpoint, userId);
    return this.http
      .get<{ reviews: ReceivedReviewReply[]; pagination: PaginationReply }>(url, { params: { page } })
      .pipe(
        map(({ reviews, pagination }) =>
          toListPage(this.mapper.mapEach(reviews, ReceivedReviewMapper), pagination),
        ),
      );
  }
}
