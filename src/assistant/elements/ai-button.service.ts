import { Injectable, signal } from '@angular/core';
import { Subscription, filter, first, fromEvent, interval, merge } from 'rxjs';

const ADDRESS_INTERVAL_MS = 300;

/** Whether the panels are open: buttons and panels are elements of their own. */
@Injectable({ providedIn: 'root' })
export class AiButtonService {
  private readonly assistant = signal(false);
  private readonly smart = signal(false);
  readonly assistantOpened = this.assistant.asReadonly();
  readonly smartOpened = this.smart.asReadonly();
  private departure?: Subscription;

  toggleAssistantVisibility(): boolean {
    this.assistant.update((opened) => !opened);
    this.departure?.unsubscribe();
    if (this.assistant()) this.closeOnDeparture();
    return this.assistant();
  }

  toggleSmartVisibility(): boolean {
    this.smart.update((opened) => !opened);
    return this.smart();
  }

  resetSmartVisibility(): void {
    this.smart.set(false);
  }

  /** The panel covers the page, so whoever goes to another one wants to see that. Hosts don't tell when they do. */
  private closeOnDeparture(): void {
    const { href } = location;
    const departure$ = interval(ADDRESS_INTERVAL_MS).pipe(filter(() => location.href !== href));
    // The page that a link leads to may be the one that the panel covers.
    const return$ = fromEvent(document, 'click').pipe(
      filter(({ target }) => (target as Element).closest('a')?.href === location.href),
    );
    this.departure = merge(departure$, return$)
      .pipe(first())
      .subscribe(() => this.assistant.set(false));
  }
}
