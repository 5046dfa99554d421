import type { Channel, UserResponse } from 'stream-chat';

/** The first few, and how many others there are: "Ana, Ben +2". */
export function listNames(names: readonly string[], count = 5): string {
  const others = names.length - count;
  return names.slice(0, count).join(', ') + (others > 0 ? ` +${others}` : '');
}

/** What a group is called until somebody gives it a name of its own. */
export const nameGroup = (members: readonly UserResponse[]): string =>
  listNames(
    members.map(({ first_name, id }) => first_name ?? id).sort((one, other) => one.localeCompare(other)),
    4,
  );

/** The other members. Of some only the identifier is known. */
function othersIn(channel: Channel): UserResponse[] {
  const self = channel.getClient().userID;
  return Object.values(channel.state.members)
    .map(({ user, user_id }) => user ?? { id: user_id! })
    .filter(({ id }) => id !== self);
}

/** What a chat is called and what stands for it: its own name and picture, or those of the others. */
export function describeChat(channel: Channel) {
  const { groupChat = false, image, name } = channel.data ?? {};
  const others = othersIn(channel);
  return {
    isGroup: groupChat,
    title: name || listNames(others.map((user) => user.name || user.id)) || channel.id || '',
    initials: name
      ? name.slice(0, 2).toUpperCase()
      : others.map(({ initials }) => initials ?? '').join(', ') || channel.id || '',
    image: groupChat ? image : others[0]?.image,
    /** In a chat between two. */
    other: groupChat ? undefined : others[0],
  };
}
