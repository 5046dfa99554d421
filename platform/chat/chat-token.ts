import { createHmac, randomBytes } from 'node:crypto';

const KEY = randomBytes(32);
const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

/** With what the engagement service lets somebody into the chat. The client reads the user out of it. */
export function chatTokenOf(user: string, issuedAt = Date.now()): string {
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ user_id: user, issuedAt })}`;
  return `${content}.${createHmac('sha256', KEY).update(content).digest('base64url')}`;
}

/** When a token was given out, if it is this user's. */
export function readToken(user: string, token = ''): number | undefined {
  try {
    const { issuedAt } = JSON.parse(Buffer.from(token.split('.')[1]!, 'base64url').toString()) as {
      issuedAt: number;
    };
    return token === chatTokenOf(user, issuedAt) ? issuedAt : undefined;
  } catch {
    return undefined;
  }
}
