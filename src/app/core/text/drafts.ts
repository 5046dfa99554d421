import { inject } from '@angular/core';
import { SessionService } from '../auth/session.service';
import { UnsentTextsService } from './unsent-texts.service';

/** What the user has begun to write, by what it is about. It stays while that is closed, and goes with the session. */
export class Drafts<Key, Draft> {
  private readonly drafts = new Map<Key, Draft>();

  /** A draft without words, such as one with a picture only, is `true`. */
  constructor(
    private readonly create: () => Draft,
    read: (draft: Draft) => string | boolean,
  ) {
    inject(UnsentTextsService).watch(() => {
      const texts = [...this.drafts.values()].map(read).filter(Boolean);
      return texts.filter((text) => text !== true).join('\n\n') || !!texts.length;
    });
    inject(SessionService).ended$.subscribe(() => this.drafts.clear());
  }

  get(key: Key): Draft {
    const draft = this.drafts.get(key) ?? this.create();
    this.drafts.set(key, draft);
    return draft;
  }

  /** For what it is about has been deleted: nobody could find the text any more. */
  forget(isGone: (key: Key) => boolean): void {
    for (const key of this.drafts.keys()) if (isGone(key)) this.drafts.delete(key);
  }
}
