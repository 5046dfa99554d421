import { Injectable, inject } from '@angular/core';
import { StorageService, environment } from '@app/core';
import { decrypt, encrypt } from './cipher';

const STORAGE_KEY = 'orvel-chat-drafts';

type DraftRecord = Record<string, string>;

/** Messages that are typed and not sent: one a chat and person, encrypted, on this device only. */
@Injectable({ providedIn: 'root' })
export class DraftsService {
  private readonly storage = inject(StorageService);
  /** Each change reads the whole record and writes it back, so they go one after the other. */
  private last: Promise<unknown> = Promise.resolve();

  async read(cid: string, userId: string): Promise<string> {
    await this.last;
    const text = (await this.getDrafts())[toKey(cid, userId)];
    return text ? decrypt(text, environment.chatMessageDraftCryptoKey) : '';
  }

  async has(cid: string, userId: string): Promise<boolean> {
    await this.last;
    return toKey(cid, userId) in (await this.getDrafts());
  }

  /** What arrives from another device, or after another try, may have been typed here. */
  async forgetSent(cid: string, userId: string, text = ''): Promise<void> {
    if ((await this.read(cid, userId)).trim() === text.trim()) await this.updateDraft(cid, userId, '');
  }

  updateDraft(cid: string, userId: string, text: string): Promise<void> {
    const key = toKey(cid, userId);
    const write = async () => {
      const drafts = new Map(Object.entries(await this.getDrafts()));
      if (text) drafts.set(key, encrypt(text, environment.chatMessageDraftCryptoKey));
      else drafts.delete(key);
      // The storage writes JSON text of its own around this one, as earlier versions of the app have done.
      await this.storage.set(STORAGE_KEY, JSON.stringify(Object.fromEntries(drafts)));
    };
    const changed = this.last.then(write);
    this.last = changed.catch(() => undefined); // a full device must not stop the next one
    return changed;
  }

  private async getDrafts(): Promise<DraftRecord> {
    try {
      return (JSON.parse((await this.storage.get<string>(STORAGE_KEY)) ?? '{}') as DraftRecord | null) ?? {};
    } catch {
      return {};
    }
  }
}

const toKey = (cid: string, userId: string) => `${cid}_${userId}`;
