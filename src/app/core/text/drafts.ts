import { inject } from '@angular/core';
import { SessionService } from '../auth/session.service';
import { UnsentTextsService } from './unsent-texts.service';

/** What the user has begun to write, by what it is about. It stays while that is closed, and goes with the session. */
export class Drafts<Key, Draft> {
  private readonly drafts = new Map<Key, Draft>();

  constructor(
    private readonly create: () => Draft,
    hasText: (draft: Draft) => boolean,
  ) {
    inject(SessionService).ended$.subscribe(() => this.drafts.clear());
    inject(UnsentTextsService).watch(() => [...this.drafts.values()].some(hasText));
  }

  get(key: Key): Draft {
    const draft = this.drafts.get(key) ?? this.create();
    this.drafts.set(key, draft);
    return draft;
  }
}
