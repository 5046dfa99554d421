import { randomUUID } from 'node:crypto';
import type { User } from '../data/people.ts';

/** A learning token can't be renewed, so it lasts a working day. */
const LEARNING_TOKEN_MS = 12 * 3600_000;
const PLATFORM_TOKEN_MS = 15 * 60_000;

/** The tokens of the password sign-in. An access token runs out, a refresh token works once. */
export class Tokens {
  private readonly access = new Map<string, { user: User; issuedAt: number; lifetimeMs: number }>();
  private readonly refresh = new Map<string, User>();
  private expiredAt = 0;

  /** New tokens, as the identity server sends them. */
  issue(user: User) {
    const token = randomUUID();
    const issuedAt = Date.now();
    if (user.account.signIn === 'learning token') {
      this.access.set(`Token ${token}`, { user, issuedAt, lifetimeMs: LEARNING_TOKEN_MS });
      return { token };
    }
    this.access.set(`Bearer ${token}`, { user, issuedAt, lifetimeMs: PLATFORM_TOKEN_MS });
    const refreshToken = randomUUID();
    this.refresh.set(refreshToken, user);
    return { access_token: token, refresh_token: refreshToken };
  }

  /** New tokens for a refresh token, which is used up by it. */
  renew(refreshToken: string) {
    const user = this.refresh.get(refreshToken);
    this.refresh.delete(refreshToken);
    return user && this.issue(user);
  }

  /** Whom an `Authorization` header stands for. */
  holder(authorization: string): User | undefined {
    const found = this.access.get(authorization);
    const isValid = found && this.isFresh(found.issuedAt) && Date.now() < found.issuedAt + found.lifetimeMs;
    return isValid ? found.user : undefined;
  }

  /** Ends every access token given out so far; refresh tokens go on. */
  expire(): void {
    this.expiredAt = Date.now();
  }

  isFresh(issuedAt: number): boolean {
    return issuedAt > this.expiredAt;
  }
}
