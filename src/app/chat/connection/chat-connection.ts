import { inject, signal } from '@angular/core';
import { ANSWER_TIMEOUT_MS, NotificationService, UserService, environment } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { ObservableInput, ReplaySubject, defer, firstValueFrom, map, retry, takeUntil } from 'rxjs';
import {
  Channel,
  ChannelFilters,
  ChannelManager,
  ChannelManagerState,
  ChannelOptions,
  Event,
  LocalMessage,
  StreamChat,
  UserFilters,
} from 'stream-chat';
import type { ChatIdentity } from '../chat-identity';
import { EncryptedDraftsService, toDraftKey } from '../drafts/encrypted-drafts.service';
import { growingPause } from '../growing-pause';
import { nameGroup } from './chat-names';
import { announceChange } from './follow';
import { UnsentMessages } from './unsent-messages';
import { Presence } from './presence';

export const MESSAGES_A_PAGE = 10;
const CHATS_A_PAGE = 25;
const MISSED_AT_ONCE = 30;
/** The service sends no more people at once. */
const MOST_USERS = 100;
/** In a chat that is followed, or in another one. */
const NEW_MESSAGE: ReadonlySet<string> = new Set(['message.new', 'notification.message_new']);

/** One person's way to the hosted chat service, and all that is known of their chats. It goes with its user. */
export class ChatConnection {
  private readonly drafts = inject(EncryptedDraftsService);
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly userService = inject(UserService);

  /** Not the library's shared one, which refuses a second person until the first is gone. */
  readonly client = new StreamChat(environment.getStreamAPIKey, {
    baseURL: environment.chatApiEndpoint || undefined,
    timeout: ANSWER_TIMEOUT_MS, // the library's 3 seconds are too few for a slow phone
    recoverStateOnReconnect: false, // see catchUp
  });
  private readonly manager: ChannelManager = this.client.createChannelManager({
    eventHandlerOverrides: {
      notificationAddedToChannelHandler: (_, event) => this.showAddedChannel(event),
    },
  });
  private readonly ended = new ReplaySubject<void>(1);
  private lastActiveChannelId?: string;
  /** Whoever comes back at once mustn't write into a chat that is about to be deleted. */
  private tidied: Promise<void> = Promise.resolve();

  readonly currentUserId: string;
  readonly currentUserTeamId: string;
  /** Whom the user may write to. The service looks for nobody without it. */
  readonly colleagues: UserFilters;
  readonly presence: Presence;

  /** The chats in which something has been written, in the order of the newest message. */
  readonly list = signal<ChannelManagerState>(this.manager.state.getLatestValue());
  readonly activeChannel = signal<Channel | null>(null);
  /** The message at which the conversation opens, or one of its threads. */
  readonly jumpTo = signal<{ id: string; thread?: LocalMessage } | null>(null);
  /** Groups that the user leaves, so that nobody tells them. */
  readonly leaving = new Set<string>();
  readonly isOnline = signal(true);
  readonly unsentMessages: UnsentMessages;

  constructor(
    private readonly identity: ChatIdentity,
    private readonly reportUnread: (count: number) => void,
  ) {
    this.currentUserId = identity.chatUserId ?? '';
    this.currentUserTeamId = identity.chatUserTeamId ?? '';
    this.colleagues = { teams: { $contains: identity.chatUserSearchTeamId || this.currentUserTeamId } };
    this.presence = new Presence(this.client, this.colleagues);
    this.unsentMessages = new UnsentMessages(this.currentUserId, (channel) => this.reportUnsent(channel));
    this.manager.state.subscribe((state) => this.list.set(state));
  }

  async begin(): Promise<void> {
    await this.client.connectUser({ id: this.currentUserId }, this.provideToken());
    this.client.on((event) => this.handleEvent(event));
    this.manager.registerSubscriptions();
    await this.unsentMessages.restore();
    await this.initChannels();
    void this.leaveLostChats().catch(() => undefined); // the next start looks again
  }

  end(): void {
    this.ended.next();
    this.manager.unregisterSubscriptions();
    this.activeChannel.set(null);
    this.client
      .disconnectUser()
      .catch((error: unknown) => console.error('OVP - ERROR DISCONNECTING CHATS', error));
  }

  /**
   * Asks for the list anew. What is shown stays until the answer is there. Its chats begin with their latest messages:
   * the client would put these right behind older ones, whatever was missed in between.
   */
  async initChannels(): Promise<void> {
    const options = {
      watch: true,
      message_limit: MESSAGES_A_PAGE,
      state: true,
      limit: CHATS_A_PAGE,
      presence: true,
    };
    const reading = this.activeChannel();
    // The client asks this once the answer is there: whoever reads in a chat by then keeps their place.
    const skipInitialization = { includes: (id) => id === this.activeChannel()?.id } as string[];
    const arrived = new Set<Channel>();
    const { unsubscribe } = this.client.on(({ channel_id, channel_type, type }) => {
      if (NEW_MESSAGE.has(type)) arrived.add(this.client.channel(channel_type!, channel_id));
    });
    await this.manager.queryChannels(this.defaultFilter, [], options, { skipInitialization });
    unsubscribe();
    const { channels, error } = this.manager.state.getLatestValue();
    if (error) throw error;
    for (const channel of channels) announceChange(channel);
    const opened = this.activeChannel();
    if (opened && opened !== reading) await this.refresh(opened); // it still lacks what was missed
    for (const channel of arrived) await this.showOnTop(channel); // the answer may be older than their message
    this.reportUnread(this.list().channels.reduce((sum, { state }) => sum + state.unreadCount, 0));
  }

  loadMoreChannels(): Promise<void> {
    return this.manager.loadNext();
  }

  get defaultFilter(): ChannelFilters {
    return {
      type: 'messaging',
      members: { $in: [this.currentUserId] },
      team: { $in: [this.currentUserTeamId] },
      last_message_at: { $gt: '2021-01-01T00:00:00.00Z' },
    };
  }

  async queryChannels(
    filter: ChannelFilters = this.defaultFilter,
    options: ChannelOptions = {},
  ): Promise<Channel[]> {
    const defaults = { watch: true, message_limit: MESSAGES_A_PAGE, state: true, presence: true };
    const channels = await this.client.queryChannels(filter, [], { ...defaults, ...options });
    for (const channel of channels) announceChange(channel);
    return channels;
  }

  async getChannel(id: string): Promise<Channel | undefined> {
    const [channel] = await this.queryChannels({ type: 'messaging', id: { $eq: id } });
    return channel;
  }

  /** What was begun by this and never written to is deleted when it is left. */
  async setActiveChannel(id?: string, isWanted = () => true): Promise<void> {
    const channel = id && (await this.getChannel(id));
    if (!channel || !isWanted()) return;
    this.activeChannel.set(channel);
    this.lastActiveChannelId = channel.id;
  }

  removeActiveChannel(): void {
    this.jumpTo.set(null);
    this.activeChannel.set(null);
    this.lastActiveChannelId = undefined;
  }

  /** Opens the conversation with one person, and begins it if need be. */
  async openChatWith(chatUserId: string): Promise<void> {
    const channel = await this.getChannelFromUsers([this.currentUserId, chatUserId]);
    await this.setActiveChannel(channel?.id ?? (await this.createChannel([chatUserId])).id);
    if (!this.activeChannel()) throw new Error('The chat cannot be found.');
  }

  /** The chat of exactly these people and the user. */
  async getChannelFromUsers(ids: readonly string[]): Promise<Channel | undefined> {
    await this.tidied;
    const members = [...new Set([...ids, this.currentUserId])];
    const [channel] = await this.client.queryChannels({
      type: 'messaging',
      members: { $eq: members },
      team: { $eq: this.currentUserTeamId },
      groupChat: { $eq: members.length > 2 },
    });
    return channel;
  }

  /** With the same identifier a second try finds what the first has made. */
  async createChannel(ids: readonly string[], uuid: string = crypto.randomUUID()): Promise<Channel> {
    const others = ids.filter((id) => id !== this.currentUserId);
    const members = [...others, this.currentUserId];
    const groupChat = others.length !== 1;
    const channel = this.client.channel('messaging', `${this.currentUserTeamId}-${uuid}`, {
      members,
      team: this.currentUserTeamId,
      groupChat,
      ...(groupChat && { name: await this.composeChatName(others) }),
    });
    await channel.create();
    return channel;
  }

  /** The user may be of another team than those whom they write to. */
  private async composeChatName(others: string[]): Promise<string> {
    const filter = { ...this.colleagues, id: { $in: others } };
    const { users } = await this.client.queryUsers(filter, { first_name: 1 }, { limit: MOST_USERS });
    return nameGroup([...users, this.client.user!]);
  }

  leaveActiveChannel(): void {
    const id = this.lastActiveChannelId;
    this.removeActiveChannel();
    if (id) this.tidied = this.tidied.then(() => this.deleteUnused(id));
  }

  /** Nobody needs a chat that the user has only looked into. */
  private async deleteUnused(id: string): Promise<void> {
    const channel = await this.getChannel(id).catch(() => undefined);
    if (!channel || !this.isUnused(channel) || this.unsentMessages.has(channel)) return;
    if (!channel.messageComposer.contentIsEmpty) return;
    if (await this.drafts.read(toDraftKey(channel.messageComposer))) return;
    try {
      await this.client.deleteChannels([channel.cid], { hard_delete: true });
    } catch (error) {
      if (this.client.userID) this.notificationService.showToast('error', (error as Error).message);
    }
  }

  /** Another person may have begun it, or be about to write there. */
  private isUnused({ data, state }: Channel): boolean {
    const members = Object.values(state.members).flatMap(({ user }) => user ?? []);
    const isAsBegun = !data?.image && (!data?.name || data.name === nameGroup(members));
    const isOwn = data?.created_by?.id === this.currentUserId;
    return !state.last_message_at && isAsBegun && isOwn && state.watcher_count <= 1; // the user counts, too
  }

  /**
   * The one that came with the user, and a new one whenever it has expired. The client asks once, and never connects
   * again when that fails.
   */
  private provideToken(): () => Promise<string> {
    let token = this.identity.chatUserToken;
    const renew = () =>
      this.userService.getUserInfo(true).pipe(
        map((user) => {
          if (!user?.chatUserToken) throw new Error('The user has no chat at the moment.');
          return user.chatUserToken;
        }),
      );
    return async () => {
      const known = token;
      token = undefined;
      return known ?? (await this.insist(renew)) ?? '';
    };
  }

  /** Asks until there is an answer, or its user is gone. */
  private insist<Answer>(request: () => ObservableInput<Answer>): Promise<Answer | undefined> {
    const answer$ = defer(request).pipe(
      retry({ delay: (_, attempt) => growingPause(attempt) }),
      takeUntil(this.ended),
    );
    return firstValueFrom(answer$, { defaultValue: undefined });
  }

  private handleEvent(event: Event): void {
    const { channel, cid = channel?.cid ?? '', online, total_unread_count, type } = event;
    if (type === 'connection.changed') this.isOnline.set(!!online);
    if (total_unread_count != null) this.reportUnread(total_unread_count);
    if (type === 'connection.recovered') void this.catchUp();
    const changed = this.client.activeChannels[cid];
    if (changed && (type === 'message.new' || type === 'chat.changed'))
      this.unsentMessages.forgetReceived(changed);
    const isGone =
      type === 'channel.deleted' ||
      type.startsWith('notification.removed') ||
      type === 'notification.channel_deleted';
    if (isGone) void this.leaveLostChat(cid);
  }

  /** Whoever has written there gets their text back. */
  private async leaveLostChat(cid: string): Promise<void> {
    const unsent = this.unsentMessages.forgetChat(cid);
    const isNews = this.activeChannel()?.cid === cid && !this.leaving.has(cid);
    this.leaving.delete(cid);
    if (this.activeChannel()?.cid === cid) this.activeChannel.set(null);
    const text = [...unsent, ...(await this.drafts.takeAll(cid, this.currentUserId))].join('\n\n');
    if (text) await this.modalService.handBack({ title: 'chats.notice.gone', text });
    else if (isNews) this.notificationService.showToast('info', 'chats.notice.gone');
  }

  /** The user has written there, and mustn't lose it. */
  private async leaveLostChats(): Promise<void> {
    const unsent = this.unsentMessages.messages().flatMap((message) => message.cid ?? []);
    const begun = await this.drafts.listChats(this.currentUserId);
    for (const cid of new Set([...unsent, ...begun])) await this.leaveIfLost(cid);
  }

  /** Somebody may have deleted it while there was no connection, or removed the user. */
  private async leaveIfLost(cid: string): Promise<void> {
    const own = { cid, members: { $in: [this.currentUserId] } };
    const isLost = !(await this.client.queryChannelsRequest(own)).length;
    if (isLost && this.client.userID) await this.leaveLostChat(cid); // the next user mustn't read it
  }

  /** No event reports what was missed. */
  private async catchUp(): Promise<void> {
    for (const { state } of Object.values(this.client.activeChannels)) state.threads = {}; // they are loaded anew
    // The list is asked for again whenever it opens.
    await Promise.allSettled([this.insist(() => this.catchUpInChat()), this.initChannels()]);
    this.presence.catchUp();
  }

  /** To ask for a chat that is gone as for any other would begin it anew. */
  private async catchUpInChat(): Promise<void> {
    const active = this.activeChannel();
    if (!active) return;
    await this.leaveIfLost(active.cid);
    if (this.activeChannel() === active) await this.refresh(active);
  }

  /** Whoever reads further up keeps their place, unless more was missed than comes at once. */
  private async refresh(channel: Channel): Promise<void> {
    const known = [...channel.state.latestMessages];
    const { messages } = await channel.watch({ presence: true, messages: { limit: MISSED_AT_ONCE } });
    const [oldest] = messages;
    const isNewer = ({ created_at }: LocalMessage) => +created_at >= Date.parse(oldest?.created_at ?? '');
    // The latest that are known may have come behind what was missed.
    const hasGap = !known.every(isNewer) && !known.some(({ id }) => id === oldest?.id);
    if (hasGap) {
      const newer = channel.state.latestMessages.filter(isNewer);
      channel.state.clearMessages();
      const { messageSet } = channel.state.addMessagesSorted(newer, false, true);
      messageSet.pagination = { hasNext: false, hasPrev: messages.length === MISSED_AT_ONCE };
    }
    announceChange(channel);
  }

  /** Whoever has its chat open sees so there. */
  private reportUnsent({ cid }: Channel): void {
    const isOpen = this.activeChannel()?.cid === cid;
    if (!isOpen && this.client.userID) this.notificationService.showToast('error', 'chats.message-not-sent');
  }

  /** A chat without a message stays out of the list, and nothing is opened or read by it. */
  private async showAddedChannel({ channel }: Event): Promise<void> {
    if (channel?.last_message_at) await this.showOnTop(this.client.channel(channel.type, channel.id));
  }

  private async showOnTop(channel: Channel): Promise<void> {
    try {
      await this.refresh(channel);
      this.manager.setChannels((channels) => [channel, ...channels.filter((other) => other !== channel)]);
    } catch (error) {
      console.error('Failed to watch channel', error);
    }
  }
}
