import { Injectable, computed, effect, inject, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRouteSnapshot, NavigationEnd, Router } from '@angular/router';
import { BehaviorSubject, filter } from 'rxjs';
import { NavigationLink, NavigationLinks } from './navigation-links';
import { sanitizeRedirectUrl } from './sanitize-redirect-url';

/** One step of the trail. Its name is a translation key or a finished text. */
export type Breadcrumb = Pick<NavigationLink, 'name' | 'icon' | 'path' | 'link'>;

/** The trail that leads to the current page. Each navigation builds it anew from the data of the routes. */
@Injectable({ providedIn: 'root' })
export class BreadcrumbService {
  private readonly router = inject(Router);
  private readonly breadcrumbs = new BehaviorSubject(this.buildTrail());
  readonly breadcrumbs$ = this.breadcrumbs.asObservable();

  constructor() {
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.breadcrumbs.next(this.buildTrail()));
  }

  /**
   * For details pages, whose title no route knows: the trail ends with it once it is there. The address of an item's page
   * may name the collection that has led to it.
   */
  followTitle(
    findTitle: () => string | undefined,
    collectionTitle?: () => string | undefined,
    previousUrl?: () => string | undefined,
  ): void {
    const title = computed(findTitle);
    effect(() => {
      const name = title();
      if (!name) return;
      untracked(() => {
        const collection = collectionTitle?.();
        const link = sanitizeRedirectUrl(previousUrl?.());
        if (collection && link) this.appendBreadCrumb({ name: collection, path: link, link });
        this.appendBreadCrumb({ name });
      });
    });
  }

  appendBreadCrumb(breadcrumb: Breadcrumb): void {
    // While a page is being created, its navigation has yet to end and to build the trail.
    queueMicrotask(() => this.breadcrumbs.next([...this.breadcrumbs.value, breadcrumb]));
  }

  private buildTrail(): Breadcrumb[] {
    return this.buildBreadCrumb(this.router.routerState.snapshot.root, [NavigationLinks.Home]);
  }

  /** A page without a path of its own is shown under its parent's trail. Other routes without one only group pages. */
  private buildBreadCrumb({ data, firstChild }: ActivatedRouteSnapshot, trail: Breadcrumb[]): Breadcrumb[] {
    const ownTrail: Breadcrumb[] = data.breadcrumbs ?? trail;
    const leadsOn = firstChild?.routeConfig?.path || firstChild?.firstChild;
    return leadsOn ? this.buildBreadCrumb(firstChild, ownTrail) : ownTrail;
  }
}
