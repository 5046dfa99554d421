import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { map } from 'rxjs';
import { AuthService, I18nPipe, LogoutService, NavigationLink, NavigationLinks } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/** Stands where a screen will be, with just enough to see which one, and that the sign-in holds. */
@Component({
  selector: 'orvel-placeholder-page',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    @if (place(); as place) {
      <orvel-icon [icon]="place.icon ?? 'home'" />
      <h1>{{ place.name ?? '' | i18n }}</h1>
    }
    <div class="actions">
      <button type="button" (click)="update()">{{ 'common.update' | i18n }}</button>
      <button type="button" (click)="logoutService.logout()">{{ 'menu.user-profile.signout' | i18n }}</button>
    </div>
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

    button {
      min-height: 4.4rem;
      padding-inline: var(--orvel-space-12);
      border-radius: var(--orvel-radius-item);
      color: var(--orvel-color-brand-text);
      font: var(--orvel-text-label);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PlaceholderPageComponent {
  private readonly authService = inject(AuthService);
  protected readonly logoutService = inject(LogoutService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);

  private readonly address = toSignal(this.route.url.pipe(map(() => this.router.url.split(/[?#]/)[0])));
  private readonly data = toSignal(this.route.data);
  protected readonly place = computed(() => {
    const places: NavigationLink[] = Object.values(NavigationLinks);
    const breadcrumbs: NavigationLink[] | undefined = this.data()?.['breadcrumbs'];
    return places.find(({ link }) => link === this.address()) ?? breadcrumbs?.at(-1);
  });

  protected update(): void {
    this.authService.obtainAccessCode().subscribe();
  }
}
