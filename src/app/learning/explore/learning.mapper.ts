import { escapeSlugBrackets, startOfDay } from '@app/core';
import { Tile, TileDetailType, toTileType } from '@app/tiles';
import { ExploreItemReply } from './learning.replies';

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
    slugTitle: encodeURIComponent(escapeSlugBrackets(reply.title)),
    imageUrl: reply.image_url,
    topPoints: reply.top_points,
    tags: reply.tags,
    createdOn: reply.created_on ? startOfDay(reply.created_on) : null,
    availableTo: reply.available_to ? startOfDay(reply.available_to) : null,
    isFavourite: reply.favourite,
    durationMins: reply.duration,
    author: reply.optional_author,
    isBitesizeLearning: reply.resource_type === BITESIZE_LEARNING_TYPE_RAW,
    status: reply.status,
    launched: reply.launched,
  }),
};
