import { Tile } from '@app/tiles';

/** A set of learning with the user's progress through it. */
export interface CollectionDetails {
  id: number;
  title: string;
  /** As the service writes it. */
  resourceType: string;
  /** With markup. */
  description?: string | null;
  imageUrl?: string | null;
  tags?: string[];
  /** Missing where it can't be bookmarked. */
  favourite?: boolean | null;
  /** As the service writes it. */
  createdDate?: string | null;
  totalItems: number;
  completedItems: number;
  /** In the order in which they are to be done. */
  collectionContent: Tile[];
}
