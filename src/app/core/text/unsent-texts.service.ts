import { DestroyRef, Injectable, inject } from '@angular/core';

/** What the user has typed and not sent. Ways out of the app's pages that would lose it ask first. */
@Injectable({ providedIn: 'root' })
export class UnsentTextsService {
  private readonly checks = new Set<() => boolean>();

  get areThere(): boolean {
    return [...this.checks].some((hasUnsentText) => hasUnsentText());
  }

  /** For as long as the caller is there. */
  watch(hasUnsentText: () => boolean): void {
    this.checks.add(hasUnsentText);
    inject(DestroyRef).onDestroy(() => this.checks.delete(hasUnsentText));
  }
}
