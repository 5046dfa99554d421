export interface TableHeaderColumn {
  /** The field to sort by. */
  value: string;
  label: string;
  sortable: boolean;
  /** Twelfths of the row. */
  width: number;
  iconClass: string;
  /** Whether the rows are sorted by this column in ascending order. */
  asc: boolean;
}

export interface TablePagination {
  itemsPerPage: number;
  currentPage: number;
  total: number;
  range: string;
  pageSize: number;
  /** Only when the service delivers one page at a time. */
  totalItems?: number;
}

export interface TableEmptyState {
  imageUrl: string;
  title: string;
  subTitle: string;
}

export interface TableSortRequest {
  sortBy: { field: string; asc: boolean };
}

export interface TablePageRequest {
  pageSize: number;
  currentPage: number;
}
