import { Injectable, inject } from '@angular/core';
import { Drafts, MapperService, environment } from '@app/core';
import { Observable } from 'rxjs';
import { CommentDraft } from '../comment-draft';
import { HomeNewsService } from './home-news.service';
import { NewsCommentMapper, NewsCommentReply } from './news-comment.mapper';
import { NewsCommentsPageMapper, NewsCommentsPageReply } from './news-comments-page.mapper';
import { NewsDetailsReply, NewsItemMapper } from './news-item.mapper';
import { NewsComment, NewsCommentsPage, NewsItem } from './news.models';

/** News items and their comments. */
@Injectable({ providedIn: 'root' })
export class NewsService extends HomeNewsService {
  private readonly mapper = inject(MapperService);

  /** Comments that the user has begun to write, by their items. */
  readonly commentDrafts = new Drafts<number, CommentDraft>(
    () => new CommentDraft(),
    (draft) => draft.comment.value,
  );

  getNewsById(id: number): Observable<NewsItem> {
    const url = this.api.learning(environment.newsByIdApiEndpoint, id);
    return this.http.get<NewsDetailsReply>(url).pipe(this.mapper.map(NewsItemMapper));
  }

  getNewsCommentsById(id: number, page = 1): Observable<NewsCommentsPage> {
    const url = this.api.learning(environment.newsCommentsApiEndpoint, id);
    return this.http
      .get<NewsCommentsPageReply>(url, { params: { page } })
      .pipe(this.mapper.map(NewsCommentsPageMapper));
  }

  postComment(id: number, comment: string): Observable<NewsComment> {
    const url = this.api.learning(environment.newsCommentsApiEndpoint, id);
    return this.http.post<NewsCommentReply>(url, { comment }).pipe(this.mapper.map(NewsCommentMapper));
  }
}
