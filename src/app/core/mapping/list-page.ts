/** A piece of a list that a service sends page by page. */
export interface ListPage<Item> {
  items: readonly Item[];
  totalCount: number;
  /** None on the last page. */
  nextPage?: number | null;
}

/** What the engagement service says beside the records of a page. */
export interface PaginationReply {
  total_count: number;
  next_page?: number | null;
}

export const toListPage = <Item>(items: readonly Item[], pagination: PaginationReply): ListPage<Item> => ({
  items,
  totalCount: pagination.total_count,
  nextPage: pagination.next_page,
});
