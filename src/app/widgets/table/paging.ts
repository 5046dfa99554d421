import { TablePagination } from './table.models';

const FIRST_PAGE = { itemsPerPage: 25, currentPage: 1, totalItems: undefined };

/** The rows to show. A list of another length than the full count is the one page that the service delivered. */
export function rowsOfPage<Row>(rows: Row[], pagination: TablePagination | null): Row[] {
  const { itemsPerPage, currentPage, totalItems } = pagination ?? FIRST_PAGE;
  if (!itemsPerPage || (totalItems && totalItems !== rows.length)) return rows;
  const start = ((currentPage || 1) - 1) * itemsPerPage;
  return rows.slice(start, start + itemsPerPage);
}

export function lastPage({ itemsPerPage, total, totalItems }: TablePagination): number {
  return itemsPerPage ? Math.ceil((totalItems || total) / itemsPerPage) : 1;
}

export interface PageLink {
  page: number;
  /** Stands for all pages between its neighbours and leads to the one next to the middle. */
  isGap: boolean;
}

/** Five links at most: the first page, the last one, and three round the current page. */
export function pageLinks(currentPage: number, last: number): PageLink[] {
  if (last <= 5) return Array.from({ length: last }, (_, index) => ({ page: index + 1, isGap: false }));
  const middle = Math.min(Math.max(currentPage, 3), last - 2);
  return [
    { page: 1, isGap: false },
    { page: middle - 1, isGap: middle > 3 },
    { page: middle, isGap: false },
    { page: middle + 1, isGap: middle < last - 2 },
    { page: last, isGap: false },
  ];
}
