export interface NewsItemReply {
  id: number;
  resource_type: string;
  status?: string;
  title: string;
  description?: string | null;
  published_date?: string | null;
  thumbnail_url?: string | null;
  favourite?: boolean;
  comment_count?: number;
}

export interface NewsReply {
  results: NewsItemReply[];
}
