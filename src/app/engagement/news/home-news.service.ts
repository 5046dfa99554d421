import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, environment } from '@app/core';
import { Observable } from 'rxjs';
import { NewsItemReply } from './news-tile.mapper';

export interface NewsReply {
  results: NewsItemReply[];
}

/** The list of news, which the learning service keeps. It loads with the home page; all else is in `NewsService`. */
@Injectable({ providedIn: 'root' })
export class HomeNewsService {
  protected readonly api = inject(ApiService);
  protected readonly http = inject(HttpClient);

  getNews(): Observable<NewsReply> {
    return this.http.get<NewsReply>(this.api.learning(environment.newsApiEndpoint));
  }
}
