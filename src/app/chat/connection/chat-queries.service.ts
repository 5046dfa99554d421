import { Injectable, inject } from '@angular/core';
import { Observable, map } from 'rxjs';
import type { Channel, MessageFilters, SearchAPIResponse, UserResponse } from 'stream-chat';
import { ChatService } from '../chat.service';
import { ask } from './ask';

/** The best match first, then the newest. The service refuses an offset beside an order. */
const ORDER = [{ relevance: -1 }, { created_at: -1 }] as const;
export const CHATS_A_PAGE = 25;
const MESSAGES_A_PAGE = 50;

/** Finds chats, messages and people. */
@Injectable({ providedIn: 'root' })
export class ChatQueriesService {
  private readonly chatService = inject(ChatService);

  /** By their name or by those of their members. */
  filterChats(text: string, offset: number): Observable<Channel[]> {
    const term = { $autocomplete: text };
    const options = { limit: CHATS_A_PAGE, message_limit: CHATS_A_PAGE, offset };
    return ask(() =>
      this.connection.queryChannels(
        { ...this.connection.defaultFilter, $or: [{ name: term }, { 'member.user.name': term }] },
        options,
      ),
    );
  }

  /** Goes on where the last reply has ended, as do the other searches for messages. */
  queryMessages(text: string, next?: string): Observable<SearchAPIResponse> {
    const filter = text.includes(' ') ? { $q: text } : { $autocomplete: text };
    return ask(() =>
      this.search(
        { members: { $in: [this.connection.currentUserId] } },
        { text: filter },
        CHATS_A_PAGE,
        next,
      ),
    );
  }

  queryPinnedMessages(cid: string, next?: string): Observable<SearchAPIResponse> {
    return ask(() => this.search({ cid }, { pinned: { $eq: true } }, MESSAGES_A_PAGE, next));
  }

  queryAttachements(cid: string, next?: string): Observable<SearchAPIResponse> {
    const filter = { attachments: { $exists: true }, 'attachments.type': { $in: ['file', 'image'] } };
    return ask(() => this.search({ cid }, filter, MESSAGES_A_PAGE, next));
  }

  /** The people whom the user may write to. */
  getAllUsers(text: string): Observable<UserResponse[]> {
    return ask(() => {
      const { client, colleagues } = this.connection;
      return client.queryUsers({ ...colleagues, name: { $autocomplete: text } });
    }).pipe(map(({ users }) => users));
  }

  private get connection() {
    return this.chatService.connection()!;
  }

  private search(
    channels: Parameters<typeof this.connection.client.search>[0],
    messages: MessageFilters,
    limit: number,
    next?: string,
  ): Promise<SearchAPIResponse> {
    return this.connection.client.search(channels, messages, { limit, next, sort: [...ORDER] });
  }
}
