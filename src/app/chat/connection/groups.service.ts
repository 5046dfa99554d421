import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, I18nService, environment } from '@app/core';
import { Observable } from 'rxjs';
import type {
  Channel,
  ChannelFilters,
  ChannelMemberResponse,
  ChannelResponse,
  CustomChannelData,
} from 'stream-chat';
import { ChatService } from '../chat.service';
import { announceChange } from './follow';

/** The service sends no more members at once. */
const MEMBERS_A_PAGE = 100;

/** Changes groups: who is in them, what they are called, their picture. What one may do there says the service. */
@Injectable({ providedIn: 'root' })
export class GroupsService {
  private readonly api = inject(ApiService);
  private readonly chatService = inject(ChatService);
  private readonly http = inject(HttpClient);
  private readonly i18n = inject(I18nService);

  /** All of them. The group's own count isn't asked: others may have changed it. */
  async chanelMembers(channel: Channel): Promise<ChannelMemberResponse[]> {
    const found: ChannelMemberResponse[] = [];
    let page: ChannelMemberResponse[];
    do {
      const options = { limit: MEMBERS_A_PAGE, offset: found.length };
      page = (await channel.queryMembers({}, { user_id: 1 }, options)).members;
      found.push(...page);
    } while (page.length === MEMBERS_A_PAGE);
    return found;
  }

  /** New members see what was written before. */
  async addMembers(channel: Channel, people: ReadonlyMap<string, string>): Promise<void> {
    try {
      const added = await this.leaveOutMembers(channel, people);
      if (!added.size) return;
      const message = this.tell('chats.joined-group', [...added.values()].join(', '), channel);
      await channel.addMembers([...added.keys()], message, { hide_history: false });
    } catch (error) {
      const missing = await this.leaveOutMembers(channel, people).catch(() => people);
      if (missing.size) throw error; // else only the answer got lost
    } finally {
      announceChange(channel);
    }
  }

  /** Somebody else may have been quicker: the group needn't read it twice. */
  async removeMember(channel: Channel, id: string, name: string): Promise<void> {
    const { client, leaving } = this.chatService.connection()!;
    const isSelf = id === client.userID;
    const text = isSelf ? 'chats.left-the-group' : 'chats.removed-from-group';
    const isMember = () => this.find(channel, { members: { $in: [id] } });
    try {
      if (!(await isMember())) return;
      if (isSelf) leaving.add(channel.cid);
      await channel.removeMembers([id], this.tell(text, name, channel));
    } catch (error) {
      if (!(await isMember())) return; // only the answer got lost
      leaving.delete(channel.cid);
      throw error;
    } finally {
      announceChange(channel);
    }
  }

  async setChannelName(channel: Channel, name: string): Promise<void> {
    await this.updateChannel(channel, { name });
  }

  async updateChannel(channel: Channel, changes: CustomChannelData): Promise<void> {
    try {
      await channel.updatePartial({ set: changes });
    } catch (error) {
      const stored = await this.find(channel);
      const keys = Object.keys(changes) as (keyof CustomChannelData)[];
      if (keys.some((key) => stored?.[key] !== changes[key])) throw error;
      channel.data = stored; // only the answer got lost
    }
    announceChange(channel);
  }

  postGroupImage(chatId: string, image: string): Observable<{ url: string }> {
    const url = this.api.engagement(environment.postGroupChatImageApiEndpoint);
    return this.http.post<{ url: string }>(url, { chat_id: chatId, image });
  }

  /** Somebody else may have brought them in by now. */
  private async leaveOutMembers(channel: Channel, people: ReadonlyMap<string, string>) {
    const members = new Set((await this.chanelMembers(channel)).map(({ user_id }) => user_id));
    return new Map([...people].filter(([id]) => !members.has(id)));
  }

  /** As the service has it now. Whoever has left a group doesn't find it, and the client has given it up. */
  private async find(channel: Channel, filter: ChannelFilters = {}): Promise<ChannelResponse | undefined> {
    const isSame = { type: channel.type, id: { $eq: channel.id! } };
    const { client } = this.chatService.connection()!;
    const [found] = await client.queryChannelsRequest({ ...isSame, ...filter });
    return found?.channel;
  }

  /** What all members read about it in the chat. */
  private tell(key: string, user: string, channel: Channel) {
    return { text: this.i18n.translate(key).replace('{user}', user), user_id: channel.getClient().userID };
  }
}
