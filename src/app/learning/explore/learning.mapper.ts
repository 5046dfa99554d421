import { readDate, startOfDay } from '@app/core';
import { Tile, TileDetailType, toSlugTitle, toTileType } from '@app/tiles';

export interface ExploreItemReply {
  id: number;
  resource_type: string;
  sub_resource_type: string;
  title: string;
  image_url?: string;
  top_points?: number;
  tags?: string[];
  created_on?: string | null;
  available_to?: string | null;
  favourite?: boolean;
  /** In minutes. */
  duration?: number;
  optional_author?: string;
  status?: string;
  launched?: boolean;
}

const BITESIZE_LEARNING_TYPE_RAW = 'bitesize_resource';

export const LearningMapper = {
  /** What the service calls bitesize content, also as a favourite. */
  BITESIZE_LEARNING_TYPE_RAW,
  /** The type of its tiles. */
  BITESIZE_LEARNING_TYPE: TileDetailType.BitesizeContent,

  mapToLearningTile: (reply: ExploreItemReply): Tile => ({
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
  }),
};

const readDay = (text: string | null | undefined) => {
  const date = readDate(text);
  return date && startOfDay(date);
};
