import { DestroyRef, ElementRef, Injectable, inject } from '@angular/core';
import { Observable, of } from 'rxjs';
import { SessionService } from '../auth/session.service';

/** What the user has typed and not sent. Ways out that would lose it ask first. */
@Injectable({ providedIn: 'root' })
export class UnsentTextsService {
  /** With the element of whoever has the text. What a root service keeps belongs to none. */
  private readonly checks = new Map<() => boolean, Element | null>();

  /** Asks when there are any. The dialogs bring the question, and come after the first page. */
  canLeave: (within?: Element) => Observable<boolean> = () => of(true);

  constructor() {
    inject(SessionService).ended$.subscribe(() => this.giveUp());
  }

  /** Anywhere, or only within one element, such as a drawer: what is kept elsewhere stays when that goes. */
  areThere(within?: Element): boolean {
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

  /** What is on the screen goes, with the user's consent or with their session. Nobody asks about it again. */
  giveUp(): void {
    for (const [hasUnsentText, element] of this.checks) if (element) this.checks.delete(hasUnsentText);
  }
}
