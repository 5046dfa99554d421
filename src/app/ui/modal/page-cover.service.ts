import { createBlockScrollStrategy } from '@angular/cdk/overlay';
import { DOCUMENT, Injectable, Injector, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { painted } from '@app/core';
import { fromEvent } from 'rxjs';

interface Cover {
  drawer: Element | null;
  covered: Element[];
  opener: HTMLElement | null;
}

/**
 * Takes the page out of reach while dialogs or drawers cover it, then gives the focus back. Toasts stay in reach, and
 * so does all that opens later, such as the list of a select in a dialog.
 */
@Injectable({ providedIn: 'root' })
export class PageCoverService {
  private readonly document = inject(DOCUMENT);
  private readonly scrolling = createBlockScrollStrategy(inject(Injector));
  private readonly covers: Cover[] = [];
  /** Safari gives no button the focus that is clicked. */
  private clicked: HTMLElement | null = null;

  constructor() {
    fromEvent(this.document, 'click', { capture: true })
      .pipe(takeUntilDestroyed())
      .subscribe(({ target }) => (this.clicked = (target as Element).closest('a, button')));
  }

  /** For a dialog that is about to open, or a drawer of the page. Returns what to call when it is gone. */
  coverPage(drawer: Element | null = null): () => void {
    const { activeElement, body } = this.document;
    const below = this.covers.flatMap(({ covered }) => covered);
    const covered = findCovered(body, drawer, below);
    const opener = activeElement === body ? this.clicked : (activeElement as HTMLElement | null);
    const cover = { drawer, covered, opener };
    this.covers.push(cover);
    // The browser goes through the whole page for this: what covers it comes first.
    void painted().then(() => this.covers.includes(cover) && this.takeOutOfReach(cover));
    return () => this.remove(cover);
  }

  /** Whether what covers the page stays open over the next one: the drawers of a page go with it. */
  isUnderPanel(): boolean {
    return this.covers.some(({ drawer }) => drawer && !drawer.closest('main'));
  }

  private takeOutOfReach({ covered }: Cover): void {
    this.scrolling.enable();
    for (const element of covered) element.toggleAttribute('inert', true);
  }

  private remove(cover: Cover): void {
    const index = this.covers.indexOf(cover);
    this.covers.splice(index, 1);
    const newer = this.covers.at(index);
    if (newer) {
      newer.covered.push(...cover.covered);
      // It was opened from the dialog that has just gone.
      if (!newer.opener?.isConnected) newer.opener = cover.opener;
    } else {
      for (const element of cover.covered) element.toggleAttribute('inert', false);
      if (!this.covers.length) this.scrolling.disable();
      cover.opener?.focus({ preventScroll: true });
    }
  }
}

/** A drawer lies below all overlays, a dialog above those that are there already. */
function findCovered(parent: Element, drawer: Element | null, below: Element[]): Element[] {
  const liesAbove = drawer ? 'orvel-toast, .cdk-overlay-container' : 'orvel-toast';
  const holdsOthers = (child: Element) =>
    child.matches('.cdk-overlay-container, :has(orvel-toast)') || child.contains(drawer);
  return [...parent.children]
    .filter((child) => child !== drawer && !below.includes(child) && !child.matches(`${liesAbove}, [inert]`))
    .flatMap((child) => (holdsOthers(child) ? findCovered(child, drawer, below) : [child]));
}
