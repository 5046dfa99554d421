export interface SuggestionCategory {
  id: number;
  name: string;
  subcategories: { id: number; name: string }[];
}

export interface Suggestion {
  subcategoryId: number;
  title: string;
  content: string;
  /** Keeps the sender's name from everybody. */
  confidential: boolean;
  image?: File;
}
