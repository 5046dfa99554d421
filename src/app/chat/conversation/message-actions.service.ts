import { Injectable, inject } from '@angular/core';
import { I18nService, NotificationService } from '@app/core';
import { ContextMenuOption, ContextMenuService } from '@app/widgets';
import type { Channel, LocalMessage } from 'stream-chat';
import { MessageMenuComponent } from './message-menu.component';

/** What the conversation itself does with a message. */
export type ConversationAction = 'quote' | 'thread' | 'edit';

interface Action extends ContextMenuOption {
  /** What the service must allow for it. */
  capability?: string;
  /** Who may do it: everybody unless it says otherwise. */
  isFor?: 'own' | 'others';
}

const ACTIONS: readonly Action[] = [
  { key: 'quote', label: 'chats.action.reply', icon: 'arrow-left-up', capability: 'quote-message' },
  { key: 'thread', label: 'chats.action.reply-in-thread', icon: 'chat', capability: 'send-reply' },
  { key: 'pin', label: 'chats.action.pin', icon: 'pin', capability: 'pin-message' },
  { key: 'copy', label: 'chats.action.copy', icon: 'duplicate' },
  {
    key: 'unread',
    label: 'chats.action.mark-unread',
    icon: 'email',
    capability: 'read-events',
    isFor: 'others',
  },
  { key: 'edit', label: 'common.edit', icon: 'edit-2', capability: 'update-own-message', isFor: 'own' },
  {
    key: 'delete',
    label: 'common.delete',
    icon: 'trash',
    color: 'error',
    capability: 'delete-own-message',
    isFor: 'own',
  },
];

/** The menu of one message: what may be done with it, and the reactions. */
@Injectable({ providedIn: 'root' })
export class MessageActionsService {
  private readonly contextMenu = inject(ContextMenuService);
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);

  /** What the conversation does is handed to it; a place without one doesn't offer that. */
  open(
    channel: Channel,
    message: LocalMessage,
    point: { x: number; y: number },
    act?: (action: ConversationAction) => void,
  ): void {
    const allowed = channel.data?.own_capabilities ?? [];
    const isOwn = message.user?.id === channel.getClient().userID;
    const options = ACTIONS.filter(
      ({ capability, isFor, key }) =>
        (!capability || allowed.includes(capability)) &&
        (!isFor || (isFor === 'own') === isOwn) &&
        (act || !isForConversation(key)) &&
        (key !== 'copy' || message.text),
    ).map(({ color, icon, key, label }) => {
      const isUnpinning = key === 'pin' && message.pinned;
      return { color, icon, key, label: isUnpinning ? 'chats.action.unpin' : label };
    });
    const menu = allowed.includes('send-reaction') ? MessageMenuComponent : undefined;
    this.contextMenu.open(options, point, menu).afterClosed$.subscribe(({ option }) => {
      if (!option) return;
      if (isForConversation(option.key)) act?.(option.key);
      else void this.run(option.key, channel, message);
    });
  }

  /** Takes the user's reaction back when it is there already. */
  async react(channel: Channel, message: LocalMessage, type: string): Promise<void> {
    const isThere = message.own_reactions?.some((reaction) => reaction.type === type);
    await this.tell(
      isThere ? channel.deleteReaction(message.id, type) : channel.sendReaction(message.id, { type }),
    );
  }

  private async run(key: string, channel: Channel, message: LocalMessage): Promise<void> {
    const client = channel.getClient();
    if (key === 'pin')
      await this.tell(message.pinned ? client.unpinMessage(message) : client.pinMessage(message));
    else if (key === 'copy') await this.tell(navigator.clipboard.writeText(message.text ?? ''));
    else if (key === 'unread') await this.tell(channel.markUnread({ message_id: message.id }));
    else if (key === 'delete') await this.tell(client.deleteMessage(message.id));
    else await this.react(channel, message, key);
  }

  private async tell(done: Promise<unknown>): Promise<void> {
    try {
      await done;
    } catch {
      this.notificationService.showToast('error', this.i18n.translate('common.error'));
    }
  }
}

const isForConversation = (key: string): key is ConversationAction =>
  ['quote', 'thread', 'edit'].includes(key);
