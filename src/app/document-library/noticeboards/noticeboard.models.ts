import { Tile } from '@app/tiles';

/** A document or notice that employees read and may have to sign off. Cards and rows show it as it is. */
export interface NoticeboardItem extends Tile {
  id: number;
  slugTitle: string;
  /** May hold markup. */
  description: string;
  status: string;
  dueDate: Date | null;
  expiryDate: Date | null;
  /** Null where it has no category. */
  categoryId: number | null;
  category: string;
  subcategoryId: number | null;
  subcategoryTitle: string;
  signoffRequired: boolean;
  /** The address of its file. */
  launchUrl: string;
  bookmarked?: unknown;
  categoryImage?: unknown;
  archived?: unknown;
  published?: unknown;
  branchData?: unknown;
}

export interface NoticeboardCategory {
  /** Null for the one that holds what has no category. */
  id: number | null;
  title: string;
  /** The address of its picture. */
  backgroundURL: string;
  unreadItems: number;
  signoffRequiredItems: number;
}
