import { Injectable, inject } from '@angular/core';
import { Sending, painted } from '@app/core';
import { ContextMenuOption, ContextMenuRef, ContextMenuService } from '@app/widgets';
import { Observable, Subject, filter, from, fromEvent, merge, switchMap, takeUntil } from 'rxjs';
import type { Channel, LocalMessage } from 'stream-chat';
import { ask } from '../connection/ask';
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
  private readonly action = new Sending();

  /** The conversation is told of what it has to do itself. A place without one offers none of that. */
  open(
    channel: Channel,
    message: LocalMessage,
    place: Element | { x: number; y: number },
    offered: readonly ConversationAction[],
  ): Observable<ConversationAction> {
    const allowed = channel.data?.own_capabilities ?? [];
    const isOwn = message.user?.id === channel.getClient().userID;
    const options = ACTIONS.filter(
      ({ capability, isFor, key }) =>
        (!capability || allowed.includes(capability)) &&
        (!isFor || (isFor === 'own') === isOwn) &&
        (!isForConversation(key) || offered.includes(key)) &&
        (key !== 'copy' || message.text),
    ).map(({ color, icon, key, label }) => {
      const isUnpinning = key === 'pin' && message.pinned;
      return { color, icon, key, label: isUnpinning ? 'chats.action.unpin' : label };
    });
    const menu = allowed.includes('send-reaction') ? MessageMenuComponent : undefined;
    const ref = this.contextMenu.open(options, place, menu);
    this.closeByScroll(ref);
    const acted = new Subject<ConversationAction>();
    ref.afterClosed$.subscribe(({ option }) => {
      if (option && isForConversation(option.key)) acted.next(option.key);
      else if (option) this.act(option.key, channel, message);
    });
    return acted;
  }

  /** Also for the name of a reaction, which is taken back when it is there already. */
  act(key: string, channel: Channel, message: LocalMessage): void {
    this.action.send(
      ask(() => this.run(key, channel, message)),
      { about: `${message.id}/${key}` },
    );
  }

  private async run(key: string, channel: Channel, message: LocalMessage): Promise<void> {
    const client = channel.getClient();
    const isOwn = message.own_reactions?.some(({ type }) => type === key);
    if (key === 'pin') await (message.pinned ? client.unpinMessage(message) : client.pinMessage(message));
    else if (key === 'copy') await navigator.clipboard.writeText(message.text ?? '');
    else if (key === 'unread') await channel.markUnread({ message_id: message.id });
    else if (key === 'delete') await client.deleteMessage(message.id);
    else if (isOwn) await channel.deleteReaction(message.id, key);
    else await channel.sendReaction(message.id, { type: key });
  }

  /** The message moves away from under its menu. Only a later picture tells of what was scrolled before. */
  private closeByScroll(ref: ContextMenuRef): void {
    const scrolls$ = merge(
      fromEvent(document, 'scroll', { capture: true }),
      fromEvent(document, 'wheel', { passive: true }),
    );
    from(painted())
      .pipe(
        switchMap(() => scrolls$),
        filter(({ target }) => !(target as Element).closest?.('[role=menu]')),
        takeUntil(ref.afterClosed$),
      )
      .subscribe(() => ref.close('backdropClick', null));
  }
}

const isForConversation = (key: string): key is ConversationAction =>
  ['quote', 'thread', 'edit'].includes(key);
