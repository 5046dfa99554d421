import type { UserResponse } from 'stream-chat';

/** A member of a chat as its screens show them. */
export class ChatUser {
  id = '';
  first_name?: string;
  last_name?: string;
  name = '';
  initials = '';
  image?: string;
  jobTitle?: string;
  company?: string;
  /** At the engagement service, which knows their profile. */
  employeeId?: string;
  /** In a group: "owner" for who began it. */
  role?: string;
  status: 'online' | 'offline' = 'offline';

  static fromAny(user: UserResponse, role?: string): ChatUser {
    const { company, employeeId, first_name, id, image, initials = '', jobTitle, last_name, online } = user;
    const name = user.name || [first_name, last_name].filter(Boolean).join(' ');
    const status = online ? 'online' : 'offline';
    const details = { company, employeeId, first_name, id, image, initials, jobTitle, last_name };
    return Object.assign(new ChatUser(), { ...details, name, role, status });
  }
}
