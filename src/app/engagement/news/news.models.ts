/** A news item as its own page shows it. */
export interface NewsItem {
  id: number;
  title: string;
  bannerUrl?: string | null;
  description?: string | null;
  /** Markup, which may hold videos in frames. */
  content: string;
  publishedDate: Date | null;
  dueDate: Date | null;
  brandings?: unknown;
  publishedBy?: string | null;
  resourceType: string;
  important?: boolean;
  bookmarked?: boolean;
  status?: string;
  commentCount: number;
  favourite?: boolean;
}

export interface NewsComment {
  username: string;
  /** Markup. */
  comment: string;
  date: Date | null;
  /** The initials of whoever wrote it. */
  abbreviation: string;
}

export interface NewsCommentsPage {
  /** Of all pages. */
  count: number;
  next?: number;
  previous?: number;
  result: NewsComment[];
}
