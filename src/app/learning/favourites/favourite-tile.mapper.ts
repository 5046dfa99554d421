import { readDate } from '@app/core';
import { Tile, toSlugTitle, toTileType } from '@app/tiles';

export interface FavouriteReply {
  data: {
    id: number;
    resource_type: string;
    sub_resource_type?: string;
    title: string;
    image_url?: string;
    due_date?: string | null;
    top_points?: string[];
    comment_count?: number;
    description?: string | null;
    has_vacancy?: boolean;
  };
}

export const mapFavouriteToTile = ({ data }: FavouriteReply): Tile => ({
  id: data.id,
  type: toTileType(data.resource_type),
  learningType: toTileType(data.sub_resource_type || data.resource_type),
  resourceType: data.sub_resource_type,
  title: data.title,
  slugTitle: toSlugTitle(data.title),
  imageUrl: data.image_url,
  dueDate: readDate(data.due_date),
  topPoints: data.top_points,
  commentCount: data.comment_count,
  description: data.resource_type === 'recipe_card' ? undefined : data.description,
  isFavourite: true,
  extras: { hasVacancy: data.has_vacancy },
});
