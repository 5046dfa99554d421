import { DestroyRef, ElementRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable, firstValueFrom, fromEvent, of } from 'rxjs';
import { SessionService } from '../auth/session.service';
import { hasPhoneShell } from '../device/phone-shell';
import { OPERATOR_DATA } from '../device/storage.service';

/** Before the address of whoever has typed what nobody could ask about. */
const LOST_KEY = `${OPERATOR_DATA}lost-text `;

/**
 * The text, or several. `true` says that it stands in the fields of whoever watches it, an empty list that there is
 * something without words, such as a choice.
 */
type Reading = () => string | readonly string[] | boolean;

/** What the user has typed and not sent. Ways out that would lose it ask first. */
@Injectable({ providedIn: 'root' })
export class UnsentTextsService {
  /** With the element of whoever has the text. What a root service keeps belongs to none. */
  private readonly readings = new Map<Reading, Element | null>();
  /** What the device keeps until its user signs out. */
  private readonly keptReadings: (() => Promise<boolean>)[] = [];
  private isGivenUp = false;
  private author?: string;

  /** Asks when there are any. The dialogs bring the question, and come after the first page. */
  canLeave: (within?: Element) => Observable<boolean> = () => of(true);

  constructor() {
    // What is on the screen goes with its session. Nobody asks about it any longer.
    inject(SessionService).ended$.subscribe(() => {
      // A sign-out empties the other one, also of what a phone has kept there of somebody whose sign-in has run out since.
      if (!this.isGivenUp)
        for (const [key, text] of Object.entries<string>(localStorage))
          if (key.startsWith(LOST_KEY)) keep(sessionStorage, key, text);
      this.keepForAuthor(sessionStorage);
      this.author = undefined;
      for (const [read, element] of this.readings) if (element) this.readings.delete(read);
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
    // Phones end apps in the background, and iPhones don't ask before a reload. Other tabs must not find what is here.
    const store = hasPhoneShell() ? localStorage : sessionStorage;
    fromEvent(document, 'visibilitychange')
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        if (document.hidden) this.keepForAuthor(store);
        else store.removeItem(LOST_KEY + this.author);
      });
  }

  /** Whether the user has been asked and is on the way out. */
  get hasAsked(): boolean {
    return this.isGivenUp;
  }

  /** Anywhere, or only within one element, such as a drawer: what is kept elsewhere stays when that goes. */
  areThere(within?: Element): boolean {
    if (this.isGivenUp) return false;
    return [...this.readings].some(([read, element]) => (!within || within.contains(element)) && read());
  }

  /** For as long as the caller is there. The element is null for what stays when the caller's goes. */
  watch(read: Reading, element = findHost()): void {
    this.readings.set(read, element);
    inject(DestroyRef).onDestroy(() => this.readings.delete(read));
  }

  /** Says who types from now on. Yields what they had typed when the app or their session ended without a question. */
  takeLost(author: string): string | undefined {
    if (author === this.author) return undefined; // what is kept in the background still stands in its field
    this.author = author;
    const texts = [sessionStorage, localStorage].map((store) => {
      const text = store.getItem(LOST_KEY + author);
      store.removeItem(LOST_KEY + author);
      return text;
    });
    return texts.find(Boolean) ?? undefined;
  }

  /** For what is there again after a reload, and after a change of operator. Only a sign-out has to ask about it. */
  watchKept(read: () => Promise<boolean>): void {
    this.keptReadings.push(read);
  }

  async canSignOut(): Promise<boolean> {
    const found = await Promise.all(this.keptReadings.map((read) => read()));
    const readKept = () => found.includes(true);
    this.readings.set(readKept, null);
    try {
      return await firstValueFrom(this.canLeave());
    } finally {
      this.readings.delete(readKept);
    }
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

  /** A sign-in may run out, and another tab may sign out or change operator. */
  private keepForAuthor(store: Storage): void {
    if (!this.author || this.isGivenUp) return;
    const texts = [...this.readings].flatMap(([read, element]) => {
      const text = read();
      return text === true ? readFields(element) : text || [];
    });
    if (texts.length) keep(store, LOST_KEY + this.author, [...new Set(texts)].join('\n\n'));
  }
}

const findHost = () => inject<ElementRef<Element>>(ElementRef, { optional: true })?.nativeElement ?? null;

function keep(store: Storage, key: string, text: string): void {
  try {
    store.setItem(key, text);
  } catch {
    // A full device must not hold up the end of a session.
  }
}

function readFields(element: Element | null): string[] {
  const fields = element?.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>('input, textarea') ?? [];
  // Drop-down lists are fields for reading only.
  return [...fields].flatMap(
    ({ readOnly, type, value }) => (!readOnly && type.startsWith('text') && value.trim()) || [],
  );
}
