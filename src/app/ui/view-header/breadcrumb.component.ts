import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router, RouterLink } from '@angular/router';
import { BreadcrumbService, I18nPipe } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';

@Component({
  selector: 'orvel-breadcrumb',
  imports: [I18nPipe, OrvelIconComponent, RouterLink],
  template: `
    <nav [attr.aria-label]="'common.path' | i18n">
      <ol>
        @for (breadcrumb of breadcrumbs(); track $index) {
          <li>
            <a [routerLink]="breadcrumb.address" [attr.aria-current]="$last ? 'page' : null">
              @if (breadcrumb.icon) {
                <orvel-icon [icon]="breadcrumb.icon" />
              }
              <span class="name">{{ breadcrumb.name ?? '' | i18n }}</span>
              @if (!$last) {
                <span aria-hidden="true">/</span>
              }
            </a>
          </li>
        }
      </ol>
    </nav>
  `,
  styleUrl: './breadcrumb.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BreadcrumbComponent {
  private readonly router = inject(Router);
  private readonly trail = toSignal(inject(BreadcrumbService).breadcrumbs$, { requireSync: true });

  protected readonly breadcrumbs = computed(() =>
    this.trail()
      .filter(Boolean) // a route may name a place that doesn't exist
      .map(({ name, icon, link }) => ({ name, icon, address: link ? this.router.parseUrl(link) : null })),
  );
}
