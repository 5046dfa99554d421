/*
 * Turns the replies of the learning service into the tiles and models that the app works with. The
 * functions are gathered in one object and those written here use no `this`, so the service can
 * pass them straight to its operators. Curated and trending tiles are built in layers: the general
 * tile, then one without length and launch state, then the trending variant with its own rule for
 * a missing kind.
 */
import { readDay } from '@app/core';
import { completeAddress } from '@shared/read-web-address';
import { ItemStatus, Tile, TileDetailType, toTileType } from '@app/tiles';
import { BITESIZE_LEARNING_TYPE_RAW, ExploreItemReply, mapToLearningTile } from './explore-item.mapper';
import { LearningDetails, LearningLaunch } from './learning.models';

/**
 * What the page of a single item needs beyond a list entry. Each of these may be missing or null.
 */
export interface LearningDetailsReply extends ExploreItemReply {
  description?: string | null;
  video_url?: string | null;
  link_url?: string | null;
  file_name?: string | null;
}

export interface LearningLaunchReply {
  optional_learning: number;
  trainee: number;
  launch_url: string;
  sub_resource_type: string;
  launched_on?: string | null;
}

/**
 * Unlike an explore item, its status is an object with a label and a value.
 */
export interface KnowledgeCheckReply {
  id: number;
  resource_type: string;
  title: string;
  image_url?: string;
  due_date?: string | null;
  favourite?: boolean;
  status?: ItemStatus | null;
  first_block_id?: number;
}

/** These lists say neither how long an item takes nor whether it was opened. */
const mapToZunoCuratedTile = (reply: ExploreItemReply): Tile =>
  mapToLearningTile({ ...reply, duration: 0, launched: undefined });

export const LearningMapper = {
  BITESIZE_LEARNING_TYPE_RAW,
  /** The type of its tiles. */
  BITESIZE_LEARNING_TYPE: TileDetailType.BitesizeContent,

  mapToLearningTile,
  mapToZunoCuratedTile,

  // The spread comes first, so that `learningType` here wins. An empty kind becomes null, whereas
  // the curated tile keeps the empty string.
  mapToTrendingTile: (reply: ExploreItemReply): Tile => ({
    ...mapToZunoCuratedTile(reply),
    learningType: reply.sub_resource_type || null,
  }),

  // The label and the value of the status are kept apart, so that a tile can be tested by its
  // value and fall back on its label. Without a status both are undefined.
  mapToKnowledgeChecksTile: (reply: KnowledgeCheckReply): Tile => ({
    id: reply.id,
    type: toTileType(reply.resource_type),
    title: reply.title,
    imageUrl: reply.image_url,
    dueDate: readDay(reply.due_date),
    isFavourite: reply.favourite,
    status: reply.status?.label,
    statusValue: reply.status?.value,
    firstBlockId: reply.first_block_id,
  }),

  // A missing or null address becomes an empty string before it is completed, so `videoUrl` and
  // `linkUrl` start from a string either way.
  mapToDetails: (reply: LearningDetailsReply): LearningDetails => ({
    id: reply.id,
    title: reply.title,
    resourceType: reply.resource_type,
    subResourceType: reply.sub_resource_type,
    description: reply.description,
    imageUrl: reply.image_url,
    topPoints: reply.top_points,
    tags: reply.tags,
    videoUrl: completeAddress(reply.video_url ?? ''),
    linkUrl: completeAddress(reply.link_url ?? ''),
    fileName: reply.file_name,
    createdOn: readDay(reply.created_on),
    availableTo: readDay(reply.available_to),
    favourite: reply.favourite,
    durationMins: reply.duration,
    author: reply.optional_author,
    status: reply.status,
  }),

  // `optional_learning` and `trainee` are ids, and are renamed to say so. The launch address is
  // required in the reply and needs no fallback.
  mapToLaunch: (reply: LearningLaunchReply): LearningLaunch => ({
    learningId: reply.optional_learning,
    traineeId: reply.trainee,
    launchUrl: completeAddress(reply.launch_url),
    subResourceType: reply.sub_resource_type,
    launchedOn: readDay(reply.launched_on),
  }),
};
