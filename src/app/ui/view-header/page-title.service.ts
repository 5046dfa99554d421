import { DOCUMENT, Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { painted } from '@app/core';

const APP_NAME = 'Orvel Pavo';

/** Tells which page is open: the browser in its title, and whoever came by keyboard or screen reader by the focus. */
@Injectable({ providedIn: 'root' })
export class PageTitleService {
  private readonly document = inject(DOCUMENT);
  private cameByTab = false;

  constructor() {
    inject(Router).events.subscribe((event) => {
      if (event instanceof NavigationStart)
        this.cameByTab = this.document.activeElement?.getAttribute('role') === 'tab';
    });
  }

  showPage(part: HTMLElement): void {
    const heading = part.querySelector('h1');
    const tab = part.querySelector<HTMLElement>('[role=tab][aria-selected=true]');
    // The tab says more than the title that it shares with others, and never greets the user by name.
    const name = (tab ?? heading)?.textContent.trim();
    this.document.title = name ? `${name} – ${APP_NAME}` : APP_NAME;

    this.focus((this.cameByTab && tab) || heading);
  }

  /** For content that comes in the place of what was pressed. Without a nearer place, the title of the page takes it. */
  async takeFocus(findPlace?: () => HTMLElement | null | undefined): Promise<void> {
    await painted();
    this.focus(findPlace?.() ?? this.document.querySelector<HTMLElement>('main h1'));
  }

  leavePage(): void {
    this.document.title = APP_NAME;
  }

  private focus(place: HTMLElement | null): void {
    const { activeElement, body, defaultView } = this.document;
    const isFocusFree = activeElement === body || activeElement?.localName === 'main';
    // The first page leaves the focus to the browser.
    const hasBeenUsed = defaultView?.navigator.userActivation?.hasBeenActive;
    if (isFocusFree && hasBeenUsed) place?.focus({ preventScroll: true });
  }
}
