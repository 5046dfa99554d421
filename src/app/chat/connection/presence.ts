import { BehaviorSubject, Observable } from 'rxjs';
import type { StreamChat, UserFilters, UserResponse } from 'stream-chat';

/** Who of those the user can see in the chats is online. */
export class Presence {
  private readonly statuses = new Map<string, BehaviorSubject<boolean>>();

  /** People are looked for among these. */
  constructor(
    private readonly client: StreamChat,
    private readonly colleagues: UserFilters,
  ) {
    client.on(({ user }) => {
      if (user?.online !== undefined) this.statuses.get(user.id)?.next(user.online);
    });
  }

  /** Whether somebody is online, and from then on each change of it. */
  userStatus$({ id, online = this.client.state.users[id]?.online }: UserResponse): Observable<boolean> {
    const known = this.statuses.get(id);
    if (known) return known;
    const status = new BehaviorSubject(online ?? false);
    this.statuses.set(id, status);
    if (online === undefined) {
      this.getUser(id).then(
        (found) => status.next(found?.online ?? false),
        () => undefined, // they count as offline until an event says otherwise
      );
    }
    return status;
  }

  /** Once the chats have been asked for anew: no event tells of what was missed. */
  catchUp(): void {
    for (const [id, status] of this.statuses) status.next(this.client.state.users[id]?.online ?? false);
  }

  private async getUser(id: string): Promise<UserResponse | undefined> {
    const { users } = await this.client.queryUsers({ ...this.colleagues, id });
    return users.find((user) => user.id === id);
  }
}
