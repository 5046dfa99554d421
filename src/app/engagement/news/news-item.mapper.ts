import { Injectable } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { NewsItem } from './news.models';

export interface NewsDetailsReply {
  id?: number | null;
  title: string;
  thumbnail_url?: string | null;
  description?: string | null;
  news_content?: string | null;
  published_date?: string | null;
  due_date?: string | null;
  brandings?: unknown;
  published_by?: string | null;
  resource_type: string;
  important?: boolean;
  bookmarked?: boolean;
  status?: string;
  comment_count?: number | null;
  favourite?: boolean;
}

@Injectable({ providedIn: 'root' })
export class NewsItemMapper implements Mapper<NewsDetailsReply, NewsItem> {
  map(reply: NewsDetailsReply): NewsItem {
    return {
      id: reply.id ?? 0,
      title: reply.title,
      bannerUrl: reply.thumbnail_url,
      description: reply.description,
      content: reply.news_content ?? '',
      publishedDate: readDate(reply.published_date),
      dueDate: readDate(reply.due_date),
      brandings: reply.brandings,
      publishedBy: reply.published_by,
      resourceType: reply.resource_type,
      important: reply.important,
      bookmarked: reply.bookmarked,
      status: reply.status,
      commentCount: reply.comment_count ?? 0,
      favourite: reply.favourite,
    };
  }
}
