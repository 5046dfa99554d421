import { CdkTrapFocus } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { I18nPipe, onStepBack } from '@app/core';
import { FabButtonComponent, OrvelIconComponent } from '@app/ui/components';
import { filter } from 'rxjs';

/** A floating button that unfolds a column of `orvel-fab-button-menu-item` over the dimmed page. */
@Component({
  selector: 'orvel-fab-button-menu',
  imports: [CdkTrapFocus, FabButtonComponent, I18nPipe, OrvelIconComponent],
  templateUrl: './fab-button-menu.component.html',
  styleUrl: './fab-button-menu.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FabButtonMenuComponent {
  readonly icon = input('filter-1');
  readonly activated = signal(false);

  constructor() {
    onStepBack(() => this.closeMenu(), this.activated);
    // A notification may lead to another part of the page, where nobody sees that the menu is open.
    inject(Router)
      .events.pipe(
        filter((event) => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.closeMenu());
  }

  showMenu(): void {
    this.activated.set(true);
  }

  toggleMenu(): void {
    this.activated.update((isOpen) => !isOpen);
  }

  closeMenu(): void {
    this.activated.set(false);
  }
}
