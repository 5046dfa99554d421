import { randomUUID } from 'node:crypto';
import { CHAT_TEAMS, chatIdOf, newMessage, type Chat, type ChatMessage } from '../data/chats.ts';
import { fullName, type Person } from '../data/people.ts';
import { readToken } from './chat-token.ts';

/** Every call says who makes it. */
export interface ChatCall {
  Params: { id: string };
  Querystring: { user_id: string; connection_id?: string; payload?: string };
}

export const refusal = (StatusCode: number, code: number, message: string) => ({ StatusCode, code, message });

type ChatEvent = Record<string, unknown> & { type: string };

/** What a test has somebody do whose browser it needn't open. */
export interface ChatDeed {
  /** Their number at the engagement service. */
  by: number;
  /** A group's name, or the number of the one other person. */
  chat: string | number;
  does: 'write' | 'start typing' | 'stop typing' | 'leave' | 'delete the chat';
  text?: string;
}

interface Connection {
  user: string;
  /** The chats that this page follows. Of all others it only hears that there is news. */
  watched: Set<string>;
  send: (event: ChatEvent) => void;
  close: () => void;
}

/** What everybody may do in a chat. */
const MEMBER_CAPABILITIES = [
  'send-message',
  'send-reply',
  'send-reaction',
  'send-links',
  'send-typing-events',
  'upload-file',
  'read-events',
  'typing-events',
  'quote-message',
  'pin-message',
  'update-own-message',
  'delete-own-message',
];
const OWNER_CAPABILITIES = [...MEMBER_CAPABILITIES, 'update-channel', 'update-channel-members'];

const CONFIG = {
  name: 'messaging',
  // Without these the client says neither who types nor who has read.
  typing_events: true,
  read_events: true,
  reactions: true,
  replies: true,
  quotes: true,
  uploads: true,
  search: true,
  commands: [{ name: 'giphy', description: 'Post a GIF', args: '[text]', set: 'fun_set' }],
};

/** What those hear who don't follow the chat. */
const NOTIFICATIONS: Record<string, string> = {
  'message.new': 'notification.message_new',
  'channel.deleted': 'notification.channel_deleted',
};
const CHANGES_UNREAD = /^(message\.(new|read|deleted)|channel\.deleted|notification\.)/;

/** The chats of one world, in the words of the hosted service, and who hears of what happens in them. */
export class Chats {
  private readonly connections = new Map<string, Connection>();
  /** GIFs that only their sender sees until they have confirmed them. */
  private readonly previews = new Map<string, { chat: Chat; message: ChatMessage }>();
  /** Tokens from before are worth nothing any more. */
  private tokensSince = 0;

  constructor(
    private readonly chats: Chat[],
    private readonly people: Person[],
  ) {}

  connect(user: string, send: Connection['send'], close: () => void): string {
    const id = randomUUID();
    const wasOnline = this.isOnline(user);
    this.connections.set(id, { user, send, close, watched: new Set() });
    if (!wasOnline) this.tellPresence(user);
    return id;
  }

  disconnect(connectionId: string): void {
    const user = this.connections.get(connectionId)?.user;
    this.connections.delete(connectionId);
    if (user && !this.isOnline(user)) this.tellPresence(user);
  }

  /** What is wrong with a token, in the service's words. */
  refuse(user: string, token?: string) {
    const issuedAt = readToken(user, token);
    if (issuedAt === undefined) return refusal(401, 5, 'The token is not this user’s.');
    return issuedAt < this.tokensSince ? refusal(401, 40, 'The token has expired.') : undefined;
  }

  expireTokens(): void {
    this.tokensSince = Date.now();
  }

  /** As in a dead spot: the pages have to connect anew. */
  dropConnections(): void {
    for (const { close } of this.connections.values()) close();
  }

  watch(connectionId: string | undefined, chat: Chat): void {
    this.connections.get(connectionId ?? '')?.watched.add(chat.id);
  }

  /** Nobody finds a chat that they are no member of. */
  of(user: string): Chat[] {
    return this.chats.filter(({ members }) => members.includes(user));
  }

  has(id: string): boolean {
    return this.chats.some((chat) => chat.id === id);
  }

  preview(chat: Chat, message: Parameters<typeof newMessage>[0]) {
    const shown = newMessage(message);
    this.previews.set(shown.id, { chat, message: shown });
    return { ...this.messageReply(chat, shown, shown.author), type: 'ephemeral', command: 'giphy' };
  }

  /** Only then everybody has it. */
  confirm(id: string): ChatMessage {
    const { chat, message } = this.previews.get(id)!;
    this.previews.delete(id);
    return this.write(chat, { ...message, createdAt: new Date().toISOString() });
  }

  findMessage(id: string, user: string): { chat: Chat; message: ChatMessage } | undefined {
    const preview = this.previews.get(id);
    if (preview?.message.author === user) return preview;
    for (const chat of this.of(user)) {
      const message = chat.messages.find((one) => one.id === id);
      if (message) return { chat, message };
    }
    return undefined;
  }

  hasMessage(id: string): boolean {
    return this.chats.some(({ messages }) => messages.some((message) => message.id === id));
  }

  create(options: Pick<Chat, 'id' | 'team' | 'isGroup' | 'members' | 'name'>, creator: string): Chat {
    const owner = options.isGroup ? creator : undefined;
    const createdAt = new Date().toISOString();
    const chat = { ...options, owner, creator, createdAt, messages: [], readAt: {} };
    this.chats.push(chat);
    for (const member of chat.members) this.notify(chat, member, 'notification.added_to_channel');
    return chat;
  }

  change(chat: Chat, changes: Pick<Chat, 'name' | 'image'>, user: string): void {
    Object.assign(chat, changes);
    this.tell(chat, { type: 'channel.updated', user: this.userReply(user) });
  }

  remove(chat: Chat): void {
    this.chats.splice(this.chats.indexOf(chat), 1);
    this.tell(chat, { type: 'channel.deleted' });
  }

  addMembers(chat: Chat, members: string[]): void {
    for (const member of members.filter((one) => !chat.members.includes(one))) {
      chat.members.push(member);
      this.notify(chat, member, 'notification.added_to_channel');
      this.tell(chat, {
        type: 'member.added',
        member: this.memberReply(chat, member),
        user: this.userReply(member),
      });
    }
  }

  removeMembers(chat: Chat, members: string[]): void {
    for (const member of members.filter((one) => chat.members.includes(one))) {
      const event = { member: this.memberReply(chat, member), user: this.userReply(member) };
      this.tell(chat, { type: 'member.removed', ...event }); // the one who goes hears it too
      chat.members.splice(chat.members.indexOf(member), 1);
      this.notify(chat, member, 'notification.removed_from_channel');
      for (const { user, watched } of this.connections.values()) if (user === member) watched.delete(chat.id);
    }
  }

  write(chat: Chat, message: Parameters<typeof newMessage>[0]): ChatMessage {
    const written = newMessage(message);
    chat.messages.push(written);
    if (!written.isSystem) chat.readAt[written.author] = written.createdAt;
    this.tellOf(chat, written, 'message.new', written.author);
    const parent = chat.messages.find(({ id }) => id === written.parentId);
    if (parent) this.tellOf(chat, parent, 'message.updated', parent.author); // it has one answer more
    return written;
  }

  tellOf(chat: Chat, message: ChatMessage, type: string, user: string, more: object = {}): void {
    const content = (viewer: string) => ({ message: this.messageReply(chat, message, viewer) });
    this.tell(chat, { type, user: this.userReply(user), ...more }, content);
  }

  read(chat: Chat, user: string): void {
    chat.readAt[user] = new Date().toISOString();
    const last_read_message_id = chat.messages.at(-1)?.id;
    this.tell(chat, { type: 'message.read', user: this.userReply(user), last_read_message_id });
    this.notify(chat, user, 'notification.mark_read', {
      user: this.userReply(user),
      last_read_message_id,
      unread_channels: this.of(user).filter((one) => this.unreadCount(one, user)).length,
    });
  }

  /** From this message on. */
  markUnread(chat: Chat, user: string, messageId: string): void {
    const index = chat.messages.findIndex(({ id }) => id === messageId);
    const former = chat.messages[index - 1];
    chat.readAt[user] = former?.createdAt ?? chat.createdAt;
    this.notify(chat, user, 'notification.mark_unread', {
      user: this.userReply(user),
      first_unread_message_id: messageId,
      last_read_at: chat.readAt[user],
      last_read_message_id: former?.id,
      unread_messages: this.unreadCount(chat, user),
    });
  }

  play({ by, chat: about, does, text = '' }: ChatDeed): void {
    const user = chatIdOf({ id: by });
    const chat = this.of(user).find(({ isGroup, members, name }) =>
      typeof about === 'string' ? name === about : !isGroup && members.includes(chatIdOf({ id: about })),
    )!;
    if (does === 'write') this.write(chat, { text, author: user });
    else if (does === 'leave') this.removeMembers(chat, [user]);
    else if (does === 'delete the chat') this.remove(chat);
    else
      this.tell(chat, {
        type: does === 'start typing' ? 'typing.start' : 'typing.stop',
        user: this.userReply(user),
      });
  }

  /** To all members. Each hears it with their own number of unread messages. */
  tell(chat: Chat, event: ChatEvent, contentFor: (viewer: string) => object = () => ({})): void {
    for (const { user, watched, send } of this.connections.values()) {
      if (!chat.members.includes(user)) continue;
      const type = watched.has(chat.id) ? event.type : NOTIFICATIONS[event.type];
      if (type) send({ ...this.envelope(chat, user, type), ...event, ...contentFor(user), type });
    }
  }

  /** To one person, in all their browsers. */
  private notify(chat: Chat, receiver: string, type: string, content: object = {}): void {
    for (const { user, send } of this.connections.values())
      if (user === receiver) send({ ...this.envelope(chat, user, type), ...content, type });
  }

  private tellPresence(user: string): void {
    const event = { type: 'user.presence.changed', user: this.userReply(user) };
    const colleagues = new Set(this.of(user).flatMap(({ members }) => members));
    // A page's own first event must be another one.
    for (const connection of this.connections.values())
      if (connection.user !== user && colleagues.has(connection.user))
        connection.send({ ...event, created_at: new Date().toISOString() });
  }

  private envelope(chat: Chat, user: string, type: string) {
    return {
      cid: `messaging:${chat.id}`,
      channel_type: 'messaging',
      channel_id: chat.id,
      channel: this.channelReply(chat, user),
      created_at: new Date().toISOString(),
      ...(CHANGES_UNREAD.test(type) && { total_unread_count: this.unreadTotal(user) }),
    };
  }

  unreadTotal(user: string): number {
    return this.of(user).reduce((sum, chat) => sum + this.unreadCount(chat, user), 0);
  }

  /** The record that a page of chats consists of. */
  reply(chat: Chat, messages: ChatMessage[], viewer: string) {
    const pinned = chat.messages.filter((message) => message.pinned && !message.deletedAt);
    return {
      channel: this.channelReply(chat, viewer),
      members: chat.members.slice(0, 100).map((id) => this.memberReply(chat, id)),
      membership: this.memberReply(chat, viewer),
      messages: messages.map((message) => this.messageReply(chat, message, viewer)),
      /** With whoever asks. */
      watcher_count: new Set(
        [...this.connections.values()].flatMap(({ user, watched }) => (watched.has(chat.id) ? user : [])),
      ).size,
      pinned_messages: pinned.map((message) => this.messageReply(chat, message, viewer)),
      read: chat.members.slice(0, 100).map((id) => ({
        user: this.userReply(id),
        last_read: chat.readAt[id] || chat.createdAt,
        unread_messages: this.unreadCount(chat, id),
      })),
    };
  }

  channelReply(chat: Chat, viewer: string) {
    const { id, team, name, image, isGroup, owner, creator, members, createdAt } = chat;
    return {
      id,
      cid: `messaging:${id}`,
      type: 'messaging',
      team,
      name,
      image,
      groupChat: isGroup,
      member_count: members.length,
      created_by: this.userReply(creator),
      created_at: createdAt,
      updated_at: createdAt,
      last_message_at: chat.messages.findLast(({ parentId }) => !parentId)?.createdAt,
      own_capabilities: owner === viewer ? OWNER_CAPABILITIES : MEMBER_CAPABILITIES,
      config: CONFIG,
    };
  }

  memberReply({ owner, createdAt }: Chat, id: string) {
    return {
      user_id: id,
      user: this.userReply(id),
      role: id === owner ? 'owner' : 'member',
      created_at: createdAt,
    };
  }

  messageReply(chat: Chat, message: ChatMessage, viewer: string): Record<string, unknown> {
    const { id, text, author, createdAt, deletedAt, editedAt, parentId, pinned, quotedId } = message;
    const reactions = message.reactions.map(({ type, user, createdAt: created_at }) => ({
      type,
      score: 1,
      user_id: user,
      user: this.userReply(user),
      created_at,
      message_id: id,
    }));
    const counts = Object.fromEntries(
      reactions.map(({ type }) => [type, reactions.filter((one) => one.type === type).length]),
    );
    const replies = chat.messages.filter((one) => one.parentId === id);
    const quoted = chat.messages.find((one) => one.id === quotedId);
    const type = message.isSystem ? 'system' : parentId ? 'reply' : 'regular';
    return {
      id,
      cid: `messaging:${chat.id}`,
      type: deletedAt ? 'deleted' : type,
      text, // also that of a deleted message
      attachments: message.attachments,
      user: this.userReply(author),
      created_at: createdAt,
      updated_at: editedAt ?? createdAt,
      deleted_at: deletedAt,
      message_text_updated_at: editedAt,
      mentioned_users: message.mentions.map((user) => this.userReply(user)),
      latest_reactions: reactions,
      own_reactions: reactions.filter(({ user_id }) => user_id === viewer),
      reaction_counts: counts,
      reaction_scores: counts,
      reaction_groups: Object.fromEntries(
        Object.entries(counts).map(([type, count]) => [type, { count, sum_scores: count }]),
      ),
      parent_id: parentId,
      reply_count: replies.length,
      thread_participants: [...new Set(replies.map((one) => one.author))].map((user) => this.userReply(user)),
      quoted_message_id: quotedId,
      quoted_message: quoted && this.messageReply(chat, { ...quoted, quotedId: undefined }, viewer),
      pinned: !!pinned,
      pinned_at: pinned?.at ?? null,
      pinned_by: pinned && this.userReply(pinned.by),
    };
  }

  userReply(id: string) {
    const person = this.people.find((candidate) => chatIdOf(candidate) === id);
    if (!person) return { id };
    return {
      id,
      name: fullName(person),
      first_name: person.firstName,
      last_name: person.lastName,
      initials: `${person.firstName[0]}${person.lastName[0] ?? ''}`,
      image: person.portrait,
      jobTitle: person.job,
      company: person.house.name,
      employeeId: String(person.id),
      online: this.isOnline(id),
    };
  }

  /** All who can be written to. */
  users() {
    const people = this.people.filter(({ hasNoChat }) => !hasNoChat);
    return people.map((person) => ({ ...this.userReply(chatIdOf(person)), teams: CHAT_TEAMS }));
  }

  private isOnline(id: string): boolean {
    return [...this.connections.values()].some(({ user }) => user === id);
  }

  private unreadCount({ messages, readAt }: Chat, user: string): number {
    const since = readAt[user] ?? '';
    return messages.filter(
      ({ author, createdAt, deletedAt, isSystem, parentId }) =>
        createdAt > since && author !== user && !deletedAt && !isSystem && !parentId,
    ).length;
  }
}
