import { Injectable, inject } from '@angular/core';
import { Mapper, MapperService } from '@app/core';
import { NewsCommentMapper, NewsCommentReply } from './news-comment.mapper';
import { NewsCommentsPage } from './news.models';

export interface NewsCommentsPageReply {
  count: number;
  /** The address of the next page. */
  next?: string | null;
  previous?: string | null;
  results: NewsCommentReply[];
}

@Injectable({ providedIn: 'root' })
export class NewsCommentsPageMapper implements Mapper<NewsCommentsPageReply, NewsCommentsPage> {
  private readonly mapper = inject(MapperService);

  map({ count, next, previous, results }: NewsCommentsPageReply): NewsCommentsPage {
    return {
      count,
      next: readPageNumber(next),
      previous: readPageNumber(previous),
      result: this.mapper.mapEach(results, NewsCommentMapper),
    };
  }
}

function readPageNumber(address: string | null | undefined): number | undefined {
  const [, page] = /\?page=(\d+)/.exec(address ?? '') ?? [];
  return page ? Number(page) : undefined;
}
