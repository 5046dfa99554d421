import { Injectable } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { Tile, toSlugTitle } from '@app/tiles';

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

@Injectable({ providedIn: 'root' })
export class NewsTileMapper implements Mapper<NewsItemReply, Tile> {
  map(item: NewsItemReply): Tile {
    return {
      id: item.id,
      type: item.resource_type,
      status: item.status,
      title: item.title,
      slugTitle: toSlugTitle(item.title),
      description: item.description,
      dueDate: readDate(item.published_date),
      isOverdue: false,
      url: '',
      imageUrl: item.thumbnail_url ?? undefined,
      isFavourite: item.favourite,
      extras: { commentsCount: item.comment_count },
    };
  }
}
