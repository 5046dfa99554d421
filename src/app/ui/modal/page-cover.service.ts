import { createBlockScrollStrategy } from '@angular/cdk/overlay';
import { DOCUMENT, Injectable, Injector, inject } from '@angular/core';

interface Cover {
  covered: Element[];
  opener: HTMLElement | null;
}

/**
 * Takes the page out of reach while dialogs cover it, then gives the focus back. Toasts stay in reach, and so does
 * all that opens after a dialog, such as the list of a select in it.
 */
@Injectable({ providedIn: 'root' })
export class PageCoverService {
  private readonly document = inject(DOCUMENT);
  private readonly scrolling = createBlockScrollStrategy(inject(Injector));
  private readonly covers: Cover[] = [];

  /** For a dialog that is about to open. Returns what to call when it is gone. */
  coverPage(): () => void {
    const { activeElement, body } = this.document;
    const cover = { covered: behindDialog(body), opener: activeElement as HTMLElement | null };
    for (const element of cover.covered) element.toggleAttribute('inert', true);
    this.covers.push(cover);
    this.scrolling.enable();
    return () => this.remove(cover);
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

function behindDialog(parent: Element): Element[] {
  const staysInReach = '.cdk-overlay-container, :has(orvel-toast)';
  return [...parent.children]
    .filter((child) => !child.matches('orvel-toast, [inert]'))
    .flatMap((child) => (child.matches(staysInReach) ? behindDialog(child) : [child]));
}
