/*
 * Shows an empty state under the name of the place that the user has navigated to, with a button
 * that leads home. The name is looked up by the current address among the navigation links, and
 * otherwise taken from the breadcrumbs in the route's data. It is computed anew when the address
 * or the data changes.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { map } from 'rxjs';
import { NavigationLink, NavigationLinks } from '@app/core';
import { ViewHeaderComponent } from '@app/ui/components';
import { EmptyStateComponent } from '../lists/empty-state.component';
import { PageComponent } from '../page/page.component';

/** Stands where a screen will be. */
@Component({
  selector: 'orvel-placeholder-page',
  imports: [EmptyStateComponent, PageComponent, ViewHeaderComponent],
  template: `
    <orvel-page>
      <orvel-view-header [title]="place()?.name" />
      <orvel-empty-state
        imageUrl="/assets/images/shared/empty-state/empty-state-learning.png"
        title="career.empty.subtitle"
        action="menu.home"
        (onAction)="openHomePage()"
      />
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PlaceholderPageComponent {
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);

  /**
   * The router's address is the full one, while the route's own segments would lack those of its
   * parents. Query and fragment are cut off, as the links are compared whole: `/a/b?c=1#d` gives
   * `/a/b`.
   */
  private readonly address = toSignal(this.route.url.pipe(map(() => this.router.url.split(/[?#]/)[0])));
  private readonly data = toSignal(this.route.data);
  protected readonly place = computed(() => {
    const places: NavigationLink[] = Object.values(NavigationLinks);
    const breadcrumbs: NavigationLink[] | undefined = this.data()?.['breadcrumbs'];
    // The last breadcrumb is the innermost. With neither a link nor breadcrumbs the result is
    // undefined, and the header gets no title.
    return places.find(({ link }) => link === this.address()) ?? breadcrumbs?.at(-1);
  });

  protected openHomePage(): void {
    void this.router.navigateByUrl(NavigationLinks.Home.link);
  }
}
