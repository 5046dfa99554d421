import { Injectable, inject } from '@angular/core';
import { CHAT_DRAFTS_KEY, StorageService, environment } from '@app/core';
import type { MessageComposer } from 'stream-chat';
import { decrypt, encrypt } from './cipher';

type DraftRecord = Record<string, string>;

/** What is written and hasn't arrived: encrypted, on this device only. */
@Injectable({ providedIn: 'root' })
export class EncryptedDraftsService {
  private readonly storage = inject(StorageService);
  /** Each change reads the whole record and writes it back, so they go one after the other. */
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

  /** An empty text leaves nothing behind. What a full device can't take is only in its field then. */
  write(key: string, text: string): Promise<void> {
    const write = async () => {
      const drafts = new Map(Object.entries(await this.getDrafts()));
      if (text) drafts.set(key, encrypt(text, environment.chatMessageDraftCryptoKey));
      else if (!drafts.delete(key)) return;
      // The storage writes JSON text of its own around this one, as earlier versions of the app have done.
      await this.storage.set(CHAT_DRAFTS_KEY, JSON.stringify(Object.fromEntries(drafts)));
    };
    this.last = this.last.then(write).catch(() => undefined);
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
