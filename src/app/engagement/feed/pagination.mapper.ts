import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { Pagination } from './feed.models';

export interface FeedPaginationReply {
  current_page: number;
  next_page?: number | null;
  prev_page?: number | null;
  total_pages: number;
  total_count: number;
}

@Injectable({ providedIn: 'root' })
export class PaginationMapper implements Mapper<FeedPaginationReply, Pagination> {
  map(reply: FeedPaginationReply): Pagination {
    return {
      currentPage: reply.current_page,
      nextPage: reply.next_page || undefined,
      prevPage: reply.prev_page || undefined,
      totalPages: reply.total_pages,
      totalCount: reply.total_count,
    };
  }
}
