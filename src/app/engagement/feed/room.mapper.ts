import { Injectable, inject } from '@angular/core';
import { I18nService, Mapper } from '@app/core';
import { Room, RoomType } from './feed.models';

export interface RoomReply {
  id: number;
  name: string;
  room_type?: RoomType | null;
  publishing_allowed?: boolean | null;
  default?: boolean | null;
  logo_url?: string | null;
}

/** The rooms that every operator has are called the same everywhere, in the user's language. */
const ROOM_NAMES: Partial<Record<RoomType, string>> = {
  feed_room: 'feed.room.name.latest-posts',
  reviews_room: 'review.title',
  recognitions_room: 'recognition.title',
};

@Injectable({ providedIn: 'root' })
export class RoomMapper implements Mapper<RoomReply, Room> {
  private readonly i18n = inject(I18nService);

  map(reply: RoomReply): Room {
    const roomType = reply.room_type || 'feed_room';
    const nameKey = ROOM_NAMES[roomType];
    return {
      id: reply.id,
      name: nameKey ? this.i18n.translate(nameKey) : reply.name,
      roomType,
      publishingAllowed: reply.publishing_allowed ?? false,
      default: reply.default ?? false,
      logoUrl: reply.logo_url,
    };
  }
}
