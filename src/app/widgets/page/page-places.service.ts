import { Injectable, Injector, afterNextRender, inject } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { isGoingBack } from '@app/core';

/** What ends the search for a place, wherever it happens: the user wants another one, or another list. */
const USER_INPUT = ['wheel', 'touchstart', 'pointerdown', 'keydown'];

/** How far a page is scrolled down, and each element in it that is marked `data-keeps-place` sideways. */
interface Place {
  top: number;
  lefts: number[];
}

const listRows = (scroller?: HTMLElement) => [
  ...(scroller?.querySelectorAll<HTMLElement>('[data-keeps-place]') ?? []),
];

/** Who goes back to a page finds the place that they had left. */
@Injectable({ providedIn: 'root' })
export class PagePlacesService {
  /** Where pages were left, by their addresses. */
  private readonly places = new Map<string, Place>();
  private place?: Place;
  private scroller?: HTMLElement;

  constructor() {
    const router = inject(Router);
    const injector = inject(Injector);
    router.events.subscribe((event) => {
      if (event instanceof NavigationStart) {
        const lefts = listRows(this.scroller).map(({ scrollLeft }) => scrollLeft);
        this.places.set(router.url, { top: this.scroller?.scrollTop ?? 0, lefts });
        this.place = isGoingBack(router) ? this.places.get(event.url) : undefined;
      }
      // A page that leads to another item of its kind stays, and draws that one.
      if (event instanceof NavigationEnd && this.scroller?.isConnected)
        afterNextRender(() => this.open(this.scroller!), { injector });
    });
  }

  /** For a page that has just been drawn. Yields what to do when it goes. */
  open(scroller: HTMLElement): () => void {
    this.scroller = scroller;
    const end = new AbortController();
    if (this.place?.top || this.place?.lefts.some(Boolean)) this.find(this.place, scroller, end);
    return () => end.abort();
  }

  /** The page grows while its lists arrive, or shrinks: what comes may be less than its skeletons. */
  private find({ top, lefts }: Place, scroller: HTMLElement, end: AbortController): void {
    const scroll = () => {
      if (end.signal.aborted) return;
      scroller.scrollTop = top;
      for (const [index, row] of listRows(scroller).entries()) row.scrollLeft = lefts[index] ?? 0;
      if (scroller.scrollTop >= top - 1 && !scroller.querySelector('orvel-skeleton')) end.abort();
    };
    const observer = new MutationObserver(() => requestAnimationFrame(scroll));
    observer.observe(scroller, { childList: true, subtree: true });
    end.signal.addEventListener('abort', () => observer.disconnect());
    for (const input of USER_INPUT)
      document.addEventListener(input, () => end.abort(), { signal: end.signal, passive: true });
    scroll();
  }
}
