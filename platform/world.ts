import type { IncomingMessage } from 'node:http';
import { Chats } from './chat/chats.ts';
import { Traffic } from './control/traffic.ts';
import { chats } from './data/chats.ts';
import { demoData } from './data/index.ts';
import { Tokens } from './identity/tokens.ts';

/** All that requests can change. Each browser test works in a world of its own. */
export class World {
  readonly data = structuredClone(demoData());
  readonly tokens = new Tokens();
  readonly traffic = new Traffic();
  /** Files that people have sent, by the numbers that they got. */
  readonly uploads = new Map<number, File>();
  private ownChats?: Chats;

  /** Thousands of messages, made only for those who look at them. */
  get chats(): Chats {
    return (this.ownChats ??= new Chats(chats(), this.data.people));
  }
}

const worlds = new Map<string, World>();

const nameOf = (request: IncomingMessage) =>
  /(?:^|; )world=([\w-]+)/.exec(request.headers.cookie ?? '')?.[1] ?? '';

/** The world that a request names in its cookie; whoever names none shares one. */
export const worldOf = (request: IncomingMessage) => worldNamed(nameOf(request));

export function worldNamed(name: string): World {
  const world = worlds.get(name) ?? new World();
  worlds.set(name, world);
  return world;
}

export const endWorld = (request: IncomingMessage) => void worlds.delete(nameOf(request));
