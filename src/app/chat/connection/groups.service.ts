import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, I18nService, NotificationService, environment } from '@app/core';
import { Observable } from 'rxjs';
import type { Channel, ChannelMemberResponse, CustomChannelData } from 'stream-chat';

/** The service sends no more members at once. */
const MEMBERS_A_PAGE = 100;

/** Changes groups: who is in them, what they are called, their picture. What one may do there says the service. */
@Injectable({ providedIn: 'root' })
export class GroupsService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);

  /** All of them, or those there are when they are fewer than the group says. */
  async chanelMembers(channel: Channel): Promise<ChannelMemberResponse[]> {
    const found: ChannelMemberResponse[] = [];
    const count = channel.data?.member_count ?? 0;
    do {
      const options = { limit: MEMBERS_A_PAGE, offset: found.length };
      const { members } = await channel.queryMembers({}, { user_id: 1 }, options);
      found.push(...members);
      if (!members.length) break;
    } while (found.length < count);
    return found;
  }

  /** New members see what was written before. False when it failed, which the user knows then. */
  async addMembers(channel: Channel, ids: string[], names: string[]): Promise<boolean> {
    const message = this.tell('chats.joined-group', names.join(', '), channel);
    try {
      await channel.addMembers(ids, message, { hide_history: false });
      return true;
    } catch (error) {
      const text = this.i18n.translate('chats.error-creating');
      this.notificationService.showToast('error', `${text} Details: ${(error as Error).message}`);
      return false;
    }
  }

  async removeMember(channel: Channel, id: string, name: string): Promise<void> {
    const isSelf = id === channel.getClient().userID;
    const text = isSelf ? 'chats.left-the-group' : 'chats.removed-from-group';
    await channel.removeMembers([id], this.tell(text, name, channel));
  }

  async setChannelName(channel: Channel, name: string): Promise<void> {
    await this.updateChannel(channel, { name });
  }

  async updateChannel(channel: Channel, changes: CustomChannelData): Promise<void> {
    await channel.updatePartial({ set: changes });
  }

  postGroupImage(chatId: string, image: string): Observable<{ url: string }> {
    const url = this.api.engagement(environment.postGroupChatImageApiEndpoint);
    return this.http.post<{ url: string }>(url, { chat_id: chatId, image });
  }

  /** What all members read about it in the chat. */
  private tell(key: string, user: string, channel: Channel) {
    return { text: this.i18n.translate(key).replace('{user}', user), user_id: channel.getClient().userID };
  }
}
