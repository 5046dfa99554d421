const PAGE_SIZE = 10;

/** A page of a list, and where it stands in it. */
export function pageOf<Item>(items: Item[], query: { page?: string }, pageSize: string | number = PAGE_SIZE) {
  const page = Number(query.page ?? 1);
  const size = Number(pageSize);
  const totalPages = Math.ceil(items.length / size);
  return {
    items: items.slice((page - 1) * size, page * size),
    pagination: {
      current_page: page,
      next_page: page < totalPages ? page + 1 : null,
      prev_page: page > 1 ? page - 1 : null,
      total_pages: totalPages,
      total_count: items.length,
    },
  };
}

/** Whether one of the texts has what somebody searches for, whatever its case. Without that, all are found. */
export function isFound(search: string | undefined, ...texts: (string | null)[]): boolean {
  const term = (search ?? '').trim().toLowerCase();
  return texts.some((text) => (text ?? '').toLowerCase().includes(term));
}
