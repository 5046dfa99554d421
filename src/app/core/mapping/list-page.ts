/** A piece of a list that a service sends page by page. */
export interface ListPage<Item> {
  items: readonly Item[];
  totalCount: number;
  /** None on the last page. */
  nextPage?: number | null;
}

/** What the engagement service says beside the records of a page. */
export interface PaginationReply {
  current_page: number;
  next_page?: number | null;
  prev_page?: number | null;
  total_pages: number;
  total_count: number;
}

/** Where such a page stands in its list. */
export interface Pagination {
  currentPage: number;
  /** None on the last page. */
  nextPage?: number;
  /** None on the first page. */
  prevPage?: number;
  totalPages: number;
  totalCount: number;
}

export const toListPage = <Item>(
  items: readonly Item[],
  pagination: PaginationReply,
): ListPage<Item> & Pagination => ({
  items,
  currentPage: pagination.current_page,
  nextPage: pagination.next_page || undefined,
  prevPage: pagination.prev_page || undefined,
  totalPages: pagination.total_pages,
  totalCount: pagination.total_count,
});
