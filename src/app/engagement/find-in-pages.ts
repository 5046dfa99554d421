import { ListPage } from '@app/core';
import { EMPTY, Observable, expand, first, map } from 'rxjs';

/** A record of a list that comes page by page; none when no page has it. */
export const findInPages = <Item>(
  getPage: (page: number) => Observable<ListPage<Item>>,
  isSame: (item: Item) => boolean,
): Observable<Item | undefined> =>
  getPage(1).pipe(
    expand(({ nextPage }) => (nextPage ? getPage(nextPage) : EMPTY)),
    map(({ items }) => items.find(isSame)),
    first(Boolean, undefined),
  );
