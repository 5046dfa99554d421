import { PagedList } from '@app/widgets';
import { Observable, map } from 'rxjs';
import type { MessageResponse, SearchAPIResponse } from 'stream-chat';

/** Messages that a search brings page by page. Each reply says where the next one begins. */
export function messagePages(
  search: (next?: string) => Observable<Pick<SearchAPIResponse, 'next' | 'results'>>,
): PagedList<MessageResponse> {
  let next: string | undefined;
  return new PagedList((page) =>
    search(page > 1 ? next : undefined).pipe(
      map((reply) => {
        next = reply.next;
        const items = reply.results.map(({ message }) => message);
        return { items, totalCount: 0, nextPage: next ? page + 1 : null };
      }),
    ),
  );
}
