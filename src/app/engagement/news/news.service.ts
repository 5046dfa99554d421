import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, environment } from '@app/core';
import { Observable } from 'rxjs';
import { NewsItemReply } from './news-tile.mapper';

export interface NewsReply {
  results: NewsItemReply[];
}

/** News are kept by the learning service. */
@Injectable({ providedIn: 'root' })
export class NewsService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  getNews(): Observable<NewsReply> {
    return this.http.get<NewsReply>(this.api.learning(environment.newsApiEndpoint));
  }
}
