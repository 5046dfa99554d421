import { readDay } from '@app/core';
import { Tile, toSlugTitle, toTileType } from '@app/tiles';

export interface ExploreItemReply {
  id: number;
  resource_type: string;
  sub_resource_type: string;
  title: string;
  image_url?: string;
  top_points?: string[];
  tags?: string[] | null;
  created_on?: string | null;
  available_to?: string | null;
  favourite?: boolean;
  /** In minutes. */
  duration?: number;
  optional_author?: string;
  status?: string;
  launched?: boolean;
}

/** What the service calls bitesize content, also as a favourite. */
export const BITESIZE_LEARNING_TYPE_RAW = 'bitesize_resource';

export const mapToLearningTile = (reply: ExploreItemReply): Tile => ({
  id: reply.id,
  type: toTileType(reply.resource_type),
  learningType: reply.sub_resource_type,
  title: reply.title,
  slugTitle: toSlugTitle(reply.title),
  imageUrl: reply.image_url,
  topPoints: reply.top_points,
  tags: reply.tags,
  createdOn: readDay(reply.created_on),
  availableTo: readDay(reply.available_to),
  isFavourite: reply.favourite,
  durationMins: reply.duration,
  author: reply.optional_author,
  isBitesizeLearning: reply.resource_type === BITESIZE_LEARNING_TYPE_RAW,
  status: reply.status,
  launched: reply.launched,
});
