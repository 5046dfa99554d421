import { Injectable, inject } from '@angular/core';
import { Mapper, MapperService, isBeforeToday, readDate, readDay } from '@app/core';
import {
  CHALLENGE_PICTURE,
  ItemStatus,
  Tile,
  TileDetailType,
  isCompletedStatus,
  toSlugTitle,
  toTileType,
} from '@app/tiles';
import { ExploreItemReply, mapToLearningTile } from '../explore/explore-item.mapper';
import { CollectionDetails } from './collection.models';

export interface CollectionReply {
  id: number;
  title: string;
  image_url?: string;
  created_date?: string | null;
  favourite?: boolean;
  total_items: number;
  completed_items: number;
  status?: string;
  due_date?: string | null;
}

interface ContentReply extends Omit<ExploreItemReply, 'id' | 'status' | 'launched'> {
  /** The item's own number. */
  object_id: number;
  status?: ItemStatus | null;
  sort_order: number;
  is_locked?: boolean;
  due_date?: string | null;
  available_from?: string | null;
  completed_percentage?: number | null;
  first_block_id?: number;
  score?: number | null;
}

export interface CollectionDetailsReply extends Omit<CollectionReply, 'status' | 'due_date'> {
  resource_type: string;
  description?: string | null;
  tags?: string[];
  trainee_collection_content?: ContentReply[] | null;
}

export function mapToCollectionTile(reply: CollectionReply): Tile {
  const dueDate = readDay(reply.due_date);
  return {
    id: reply.id,
    title: reply.title,
    type: TileDetailType.Collection,
    slugTitle: toSlugTitle(reply.title),
    imageUrl: reply.image_url,
    createdOn: readDay(reply.created_date),
    isFavourite: reply.favourite,
    totalItems: reply.total_items,
    completedItems: reply.completed_items,
    status: reply.status,
    dueDate,
    isOverdue: isBeforeToday(dueDate),
  };
}

@Injectable({ providedIn: 'root' })
export class CollectionMapper implements Mapper<CollectionDetailsReply, CollectionDetails> {
  private readonly mapper = inject(MapperService);

  map(reply: CollectionDetailsReply): CollectionDetails {
    return {
      id: reply.id,
      title: reply.title,
      resourceType: reply.resource_type,
      description: reply.description,
      imageUrl: reply.image_url,
      tags: reply.tags,
      favourite: reply.favourite,
      createdDate: reply.created_date,
      totalItems: reply.total_items,
      completedItems: reply.completed_items,
      collectionContent: this.mapToTileArray(reply.trainee_collection_content ?? []),
    };
  }

  /** The service's own numbers may have gaps, or stand twice. */
  private mapToTileArray(content: ContentReply[]): Tile[] {
    return this.mapper
      .mapEach(content, (item: ContentReply) => ({
        ...(isLearning(item) ? mapToLearningContent(item) : mapToContent(item)),
        status: item.status?.label ?? '',
        statusValue: item.status?.value,
        sortOrder: item.sort_order,
        isLocked: item.is_locked,
      }))
      .toSorted((one, other) => one.sortOrder - other.sortOrder)
      .map((tile, index) => ({ ...tile, sortOrder: index + 1 }));
  }
}

const isLearning = ({ resource_type: type }: ContentReply) =>
  type === 'bitesize_resource' || type === 'additional_learning';

const mapToLearningContent = (item: ContentReply): Tile => ({
  ...mapToLearningTile({ ...item, id: item.object_id, status: undefined }),
  backgroundUrl: item.image_url,
});

function mapToContent(item: ContentReply): Tile {
  const dueDate = readDay(item.due_date);
  return {
    id: item.object_id,
    type: toTileType(item.resource_type),
    title: item.title,
    slugTitle: toSlugTitle(item.title),
    imageUrl: item.resource_type === 'challenge' ? item.image_url || CHALLENGE_PICTURE : item.image_url,
    isFavourite: item.favourite,
    dueDate,
    isOverdue: isBeforeToday(dueDate),
    completedPercentage: item.completed_percentage,
    isCompleted: isCompletedStatus(item.status),
    firstBlockId: item.first_block_id,
    score: item.score,
    challengeStartDate: readDate(item.available_from),
    challengeEndDate: readDate(item.available_to),
  };
}
