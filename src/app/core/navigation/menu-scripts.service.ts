import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { EMPTY, Observable, combineLatest, filter, first, from, mergeMap, switchMap, takeUntil } from 'rxjs';
import { pause, whenIdle } from '../device/when-idle';
import { EnabledMenuItemsPipe } from './enabled-menu-items.pipe';
import { MenuService } from './menu.service';
import { NavigationLink } from './navigation-links';

/** Most are small: fewer at once would wait for answers all the time. */
const REQUESTS_AT_ONCE = 40;

const fetched = new Set<HTMLLinkElement>();

/**
 * Has the code of the pages in the user's menus arrive before anybody opens one. It isn't run, nor imported: browsers
 * never ask again for an import that has failed.
 */
@Injectable({ providedIn: 'root' })
export class MenuScriptsService {
  private readonly menuService = inject(MenuService);
  private readonly router = inject(Router);

  /** Those of the bottom bar first, with what follows them. The way to another page ends it. */
  fetch(): Observable<unknown> {
    const { connection } = navigator as Navigator & { connection?: { saveData: boolean } };
    if (connection?.saveData) return EMPTY;
    const { currentMobileMenuObs, currentMoreMenuObs } = this.menuService;
    return from(new Promise<void>(whenIdle)).pipe(
      switchMap(() => combineLatest([currentMobileMenuObs, currentMoreMenuObs])),
      first(),
      switchMap(([bottomBar, sections]) => {
        const pages = [bottomBar, sections].flatMap((items) => {
          const links = findPages(items);
          return [...links, ...links.map((page) => `${page}#next`)];
        });
        return new Set(pages.flatMap((page) => globalThis.findPageScripts?.(page) ?? []));
      }),
      mergeMap(fetchScript, REQUESTS_AT_ONCE),
      takeUntil(this.router.events.pipe(filter((event) => event instanceof NavigationStart))),
    );
  }
}

/** What doesn't arrive will be asked for when it is needed. */
async function fetchScript(link: HTMLLinkElement): Promise<void> {
  if (fetched.has(link)) return;
  await pause(); // begun all at once, they would hold up a tap
  const reply = await fetch(link.getAttribute('href')!).catch(() => undefined);
  const content = await reply?.arrayBuffer().catch(() => undefined); // or the browser might not keep it
  if (content) fetched.add(link);
}

const findPages = (items: NavigationLink[]): string[] =>
  (new EnabledMenuItemsPipe().transform(items) ?? []).flatMap(({ link = '', children = [] }) => [
    link,
    ...findPages(children),
  ]);
