import { DestroyRef, ElementRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable, fromEvent, of } from 'rxjs';
import { SessionService } from '../auth/session.service';

/** What the user has typed and not sent. Ways out that would lose it ask first. */
@Injectable({ providedIn: 'root' })
export class UnsentTextsService {
  /** With the element of whoever has the text. What a root service keeps belongs to none. */
  private readonly checks = new Map<() => boolean, Element | null>();
  private isGivenUp = false;

  /** Asks when there are any. The dialogs bring the question, and come after the first page. */
  canLeave: (within?: Element) => Observable<boolean> = () => of(true);

  constructor() {
    // What is on the screen goes with its session. Nobody asks about it any longer.
    inject(SessionService).ended$.subscribe(() => {
      for (const [hasUnsentText, element] of this.checks) if (element) this.checks.delete(hasUnsentText);
    });
    // Closing the tab or loading the page anew takes everything along. There the browser asks, in its own words.
    // Where the app itself has to start anew, it ends the session first, and with it the question.
    fromEvent<BeforeUnloadEvent>(window, 'beforeunload')
      .pipe(takeUntilDestroyed())
      .subscribe((event) => {
        if (!this.areThere()) return;
        event.preventDefault();
        event.returnValue = true; // without it Chrome asks only from 119 on
      });
  }

  /** Anywhere, or only within one element, such as a drawer: what is kept elsewhere stays when that goes. */
  areThere(within?: Element): boolean {
    if (this.isGivenUp) return false;
    return [...this.checks].some(
      ([hasUnsentText, element]) => (!within || within.contains(element)) && hasUnsentText(),
    );
  }

  /** For as long as the caller is there. */
  watch(hasUnsentText: () => boolean): void {
    const host = inject<ElementRef<Element>>(ElementRef, { optional: true });
    this.checks.set(hasUnsentText, host?.nativeElement ?? null);
    inject(DestroyRef).onDestroy(() => this.checks.delete(hasUnsentText));
  }

  /** For whoever has asked: until the user is away, nobody asks again. Those who stay after all lose no watch. */
  async giveUp(leave: () => Promise<unknown>): Promise<void> {
    this.isGivenUp = true;
    try {
      await leave();
    } finally {
      this.isGivenUp = false;
    }
  }
}
