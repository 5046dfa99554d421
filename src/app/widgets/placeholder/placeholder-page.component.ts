import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { map } from 'rxjs';
import { I18nPipe, NavigationLink, NavigationLinks } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/** Stands where a screen will be, with just enough to see which one. */
@Component({
  selector: 'orvel-placeholder-page',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    @if (place(); as place) {
      <orvel-icon [icon]="place.icon ?? 'home'" />
      <h1>{{ place.name ?? '' | i18n }}</h1>
    }
  `,
  styles: `
    :host {
      display: grid;
      place-content: center;
      justify-items: center;
      gap: var(--orvel-space-12);
      min-height: 100%;
      padding: var(--orvel-space-24);
      text-align: center;
      --orvel-icon-color: var(--orvel-color-brand-text);
      --orvel-icon-font-size: 4rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PlaceholderPageComponent {
  /** What stands here, when it is not the page that is open. */
  readonly link = input<NavigationLink>();

  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);

  private readonly address = toSignal(this.route.url.pipe(map(() => this.router.url.split(/[?#]/)[0])));
  private readonly data = toSignal(this.route.data);
  protected readonly place = computed(() => {
    const places: NavigationLink[] = Object.values(NavigationLinks);
    const breadcrumbs: NavigationLink[] | undefined = this.data()?.['breadcrumbs'];
    return this.link() ?? places.find(({ link }) => link === this.address()) ?? breadcrumbs?.at(-1);
  });
}
