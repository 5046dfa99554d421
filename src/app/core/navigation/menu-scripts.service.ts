import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { EMPTY, Observable, combineLatest, filter, first, from, mergeMap, switchMap, takeUntil } from 'rxjs';
import { pause, whenIdle } from '../device/when-idle';
import { EnabledMenuItemsPipe } from './enabled-menu-items.pipe';
import { MenuService } from './menu.service';
import { NavigationLink } from './navigation-links';

/** Most are small: fewer at once would wait for answers all the time. */
const REQUESTS_AT_ONCE = 40;

/**
 * Has the code of the pages in the user's menus arrive before anybody opens one. It isn't run, nor imported: browsers
 * never ask again for an import that has failed.
 */
@Injectable({ providedIn: 'root' })
export class MenuScriptsService {
  private readonly menuService = inject(MenuService);
  private readonly router = inject(Router);

  /** Those of the bottom bar first, then what people open from there. The way to another page ends it. */
  fetch(): Observable<unknown> {
    const { connection } = navigator as Navigator & { connection?: { saveData: boolean } };
    if (connection?.saveData) return EMPTY;
    const { currentMobileMenuObs, currentMoreMenuObs } = this.menuService;
    return from(new Promise<void>(whenIdle)).pipe(
      switchMap(() => combineLatest([currentMobileMenuObs, currentMoreMenuObs])),
      first(),
      switchMap(([bottomBar, sections]) => {
        const pages = findPages(bottomBar);
        const next = pages.map((page) => `${page}#next`);
        return new Set([...pages, ...next, ...findPages(sections)].flatMap(findScripts));
      }),
      mergeMap(fetchScript, REQUESTS_AT_ONCE),
      takeUntil(this.router.events.pipe(filter((event) => event instanceof NavigationStart))),
    );
  }
}

/** Takes it off the list when it has arrived. What doesn't will be asked for when it is needed. */
async function fetchScript(link: Element): Promise<void> {
  await pause(); // begun all at once, they would hold up a tap
  const reply = await fetch(link.getAttribute('href')!, { priority: 'low' }).catch(() => undefined);
  const content = await reply?.arrayBuffer().catch(() => undefined); // or the browser might not keep it
  if (content) link.remove();
}

const findPages = (items: NavigationLink[]): string[] =>
  (new EnabledMenuItemsPipe().transform(items) ?? []).flatMap(({ link = '', children = [] }) => [
    link,
    ...findPages(children),
  ]);

/** The build has listed them in the page shell. */
function findScripts(page: string): Element[] {
  const list = document.querySelector<HTMLTemplateElement>('#page-scripts');
  return [...(list?.content.querySelectorAll(`[data-pages~="${CSS.escape(page)}"]`) ?? [])];
}
