import { Injectable, inject } from '@angular/core';
import type { Channel, MessageFilters, MessageResponse, SearchAPIResponse, UserResponse } from 'stream-chat';
import { ChatService } from '../chat.service';

/** Where the next page begins: at the cursor of the last reply. */
interface Page {
  limit: number;
  next?: string;
}

/** The best match first, then the newest. The service refuses an offset beside an order. */
const ORDER = [{ relevance: -1 }, { created_at: -1 }] as const;
export const CHATS_A_PAGE = 25;

/** Finds chats, messages and people. */
@Injectable({ providedIn: 'root' })
export class ChatQueriesService {
  private readonly chatService = inject(ChatService);

  /** By their name or by those of their members. */
  filterChats(text: string, offset = 0): Promise<Channel[]> {
    const term = { $autocomplete: text };
    return this.connection.queryChannels(
      { ...this.connection.defaultFilter, $or: [{ name: term }, { 'member.user.name': term }] },
      { limit: CHATS_A_PAGE, message_limit: CHATS_A_PAGE, offset },
    );
  }

  queryMessages(text: string, page: Page): Promise<SearchAPIResponse> {
    const filter = text.includes(' ') ? { $q: text } : { $autocomplete: text };
    return this.search({ members: { $in: [this.connection.currentUserId] } }, { text: filter }, page);
  }

  queryPinnedMessages(cid: string, page: Page): Promise<SearchAPIResponse> {
    return this.search({ cid }, { pinned: { $eq: true } }, page);
  }

  queryAttachements(cid: string, page: Page): Promise<SearchAPIResponse> {
    const filter = { attachments: { $exists: true }, 'attachments.type': { $in: ['file', 'image'] } };
    return this.search({ cid }, filter as MessageFilters, page);
  }

  /** The people whom the user may write to. */
  async getAllUsers(text?: string): Promise<UserResponse[]> {
    const { chatUserSearchTeamId, client, currentUserTeamId } = this.connection;
    const teams = { $contains: chatUserSearchTeamId || currentUserTeamId };
    const { users } = await client.queryUsers({ teams, ...(text && { name: { $autocomplete: text } }) });
    return users;
  }

  private get connection() {
    return this.chatService.connection()!;
  }

  private search(
    channels: Parameters<typeof this.connection.client.search>[0],
    messages: MessageFilters,
    page: Page,
  ): Promise<SearchAPIResponse> {
    return this.connection.client.search(channels, messages, { ...page, sort: [...ORDER] });
  }
}

/** With the chat that it stands in, as a search has it. */
export type FoundMessage = MessageResponse;
