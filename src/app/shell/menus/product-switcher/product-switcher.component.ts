import { A11yModule } from '@angular/cdk/a11y';
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AuthMethod, AuthService, I18nPipe, PlatformService } from '@app/core';
import { ResourceManagementService } from '@app/learning';
import { OrvelIconButtonComponent } from '@app/ui/components';
import { OrvelTooltipDirective } from '@app/widgets/components';
import { of } from 'rxjs';
import { ProductSwitcherService } from './product-switcher.service';

/** Opens the other applications of the platform. Only single sign-on carries a user over to them. */
@Component({
  selector: 'orvel-product-switcher',
  imports: [A11yModule, I18nPipe, NgTemplateOutlet, OrvelIconButtonComponent, OrvelTooltipDirective],
  templateUrl: './product-switcher.component.html',
  styleUrl: './product-switcher.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProductSwitcherComponent {
  private readonly resourceManagementService = inject(ResourceManagementService);

  readonly isExpanded = input(false);

  protected readonly hasOidc = inject(AuthService).getAuthenticationMethod() === AuthMethod.Oauth2;
  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly isOpen = signal(false);
  protected readonly isExtended = signal(false);

  private readonly products = toSignal(
    this.hasOidc ? inject(ProductSwitcherService).getSwitcherProducts() : of([]),
    { initialValue: [] },
  );
  protected readonly enabledProducts = computed(() => this.products().filter(({ enabled }) => enabled));
  protected readonly otherProducts = computed(() => this.products().filter(({ enabled }) => !enabled));

  protected toggleOpen(): void {
    this.isOpen.update((isOpen) => !isOpen);
    this.isExtended.set(false);
  }

  protected close(): void {
    this.isOpen.set(false);
    this.isExtended.set(false);
  }

  protected toggleExtend(): void {
    this.isExtended.update((isExtended) => !isExtended);
  }

  protected openLink(address: string): void {
    void this.resourceManagementService.inAppBrowserOpen(address);
  }
}
