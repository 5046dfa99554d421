import { Injectable, inject } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';

/** What ends the search for a place: the user wants another one. */
const USER_INPUT = ['wheel', 'touchstart', 'pointerdown', 'keydown'];

/** Who goes back to a page finds the place that they had left. */
@Injectable({ providedIn: 'root' })
export class PagePlacesService {
  /** How far pages were scrolled, by the last navigation that concerned them. */
  private readonly places = new Map<number, number>();
  private openedBy = 0;
  private restored = 0;
  private scroller?: HTMLElement;

  constructor() {
    inject(Router).events.subscribe((event) => {
      if (event instanceof NavigationStart) {
        this.places.set(this.openedBy, this.scroller?.scrollTop ?? 0);
        this.restored = event.restoredState?.navigationId ?? 0;
      } else if (event instanceof NavigationEnd) this.openedBy = event.id;
    });
  }

  /** For a page that has just been drawn. Yields what to do when it goes. */
  open(scroller: HTMLElement): () => void {
    this.scroller = scroller;
    const place = this.places.get(this.restored);
    const end = new AbortController();
    if (place) this.find(place, scroller, end);
    return () => end.abort();
  }

  /** The page grows while its lists arrive. */
  private find(place: number, scroller: HTMLElement, end: AbortController): void {
    const scroll = () => {
      if (end.signal.aborted) return;
      scroller.scrollTop = place;
      if (scroller.scrollTop >= place - 1) end.abort();
    };
    const observer = new MutationObserver(() => requestAnimationFrame(scroll));
    observer.observe(scroller, { childList: true, subtree: true });
    end.signal.addEventListener('abort', () => observer.disconnect());
    for (const input of USER_INPUT)
      scroller.addEventListener(input, () => end.abort(), { signal: end.signal, passive: true });
    scroll();
  }
}
