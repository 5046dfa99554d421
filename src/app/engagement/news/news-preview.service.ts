import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Observable } from 'rxjs';
import { NewsDetailsReply, NewsItemMapper } from './news-item.mapper';
import { NewsItem } from './news.models';

/** News as their authors see them before they are published. */
@Injectable({ providedIn: 'root' })
export class NewsPreviewService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getNewsPreview(id: number): Observable<NewsItem> {
    const url = this.api.learning(environment.newsPreviewApiEndpoint, id);
    return this.http.get<NewsDetailsReply>(url).pipe(this.mapper.map(NewsItemMapper));
  }
}
