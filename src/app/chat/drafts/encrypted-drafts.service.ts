import { Injectable, inject } from '@angular/core';
import { CHAT_DRAFTS_KEY, StorageService, environment } from '@app/core';
import type { MessageComposer } from 'stream-chat';
import { decrypt, encrypt } from './cipher';

type DraftRecord = Record<string, string>;

/** What is written and hasn't arrived: encrypted, on this device only. */
@Injectable({ providedIn: 'root' })
export class EncryptedDraftsService {
  private readonly storage = inject(StorageService);
  private last: Promise<void> = Promise.resolve();

  /** Empty when there is none. */
  async read(key: string): Promise<string> {
    await this.last;
    return open((await this.getDrafts())[key]);
  }

  /** For "chat_12_" those of "chat_12" and "chat_12_thread", but not of "chat_123". */
  async readAll(prefix: string): Promise<string[]> {
    await this.last;
    const drafts = Object.entries(await this.getDrafts());
    return drafts.flatMap(([key, text]) => (`${key}_`.startsWith(prefix) && open(text)) || []);
  }

  /** The chats in which somebody has begun to write. */
  async listChats(userId: string): Promise<string[]> {
    const chats = Object.keys(await this.getDrafts()).flatMap((key) => {
      const [place, ...others] = `${key}_`.split(`_${userId}_`);
      return others.length && place.includes(':') ? place.replace(/^(files|quote)_/, '') : [];
    });
    return [...new Set(chats)];
  }

  /** What somebody has begun to write in a chat that is gone. It is no longer here then. */
  async takeAll(cid: string, userId: string): Promise<string[]> {
    const place = `${cid}_${userId}_`;
    const texts: string[] = [];
    await this.change((drafts) => {
      const keys = [...drafts.keys()].filter((key) => `${key}_`.includes(place));
      texts.push(...keys.flatMap((key) => (`${key}_`.startsWith(place) && open(drafts.get(key))) || []));
      return keys.map((key) => drafts.delete(key)).length > 0;
    });
    return texts;
  }

  /** An empty text leaves nothing behind. What a full device can't take is only in its field then. */
  write(key: string, text: string): Promise<void> {
    return this.change((drafts) =>
      text ? !!drafts.set(key, encrypt(text, environment.chatMessageDraftCryptoKey)) : drafts.delete(key),
    );
  }

  /** One after the other, as each reads the whole record and writes it back, if anything is to change. */
  private change(act: (drafts: Map<string, string>) => boolean): Promise<void> {
    const change = async () => {
      const drafts = new Map(Object.entries(await this.getDrafts()));
      // The storage writes JSON text of its own around this one, as earlier versions of the app have done.
      if (act(drafts)) await this.storage.set(CHAT_DRAFTS_KEY, JSON.stringify(Object.fromEntries(drafts)));
    };
    this.last = this.last.then(change).catch(() => undefined);
    return this.last;
  }

  private async getDrafts(): Promise<DraftRecord> {
    try {
      return (
        (JSON.parse((await this.storage.get<string>(CHAT_DRAFTS_KEY)) ?? '{}') as DraftRecord | null) ?? {}
      );
    } catch {
      return {};
    }
  }
}

/** Each field has its own. That of a chat names no more than the two, as in earlier versions of the app. */
export function toDraftKey({ channel, client, contextType, tag }: MessageComposer): string {
  const key = `${channel.cid}_${client.userID}`;
  return contextType === 'channel' ? key : `${key}_${tag}`;
}

const open = (text?: string) => (text ? decrypt(text, environment.chatMessageDraftCryptoKey) : '');
