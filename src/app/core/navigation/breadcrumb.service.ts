import { Injectable, inject } from '@angular/core';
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

  /** Details pages add their title, which no route knows. */
  appendBreadCrumb(breadcrumb: Breadcrumb): void {
    // While a page is being created, its navigation has yet to end and to build the trail.
    queueMicrotask(() => this.breadcrumbs.next([...this.breadcrumbs.value, breadcrumb]));
  }

  /** An item, after the collection that has led to it: the address of its page may name one. */
  appendItem(name: string, collectionTitle?: string, previousUrl?: string): void {
    const link = sanitizeRedirectUrl(previousUrl);
    if (collectionTitle && link) this.appendBreadCrumb({ name: collectionTitle, path: link, link });
    this.appendBreadCrumb({ name });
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
