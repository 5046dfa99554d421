import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import {
  CUSTOM_ELEMENTS_SCHEMA,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { Router, RouterLink, RouterLinkActive, isActive } from '@angular/router';
import { Observable, filter } from 'rxjs';
import { EnabledMenuItemsPipe, I18nPipe, NavigationLink, UnsentTextsService, UserInfo } from '@app/core';
import { ResourceManagementService } from '@app/learning';
import { OrvelModalService } from '@app/ui';
import { OrvelIconComponent } from '@app/ui/components';
import { loadAnew } from '@shared/load-anew';
import { focusPage } from '../../focus-page';
import { opensOutside } from '../opens-outside';
import { ProductSwitcherComponent } from '../product-switcher/product-switcher.component';
import { MenuProfileComponent } from './menu-profile.component';

/** The side menu of wide windows: icons, and their names while the pointer or the keyboard's focus is there. */
@Component({
  selector: 'orvel-menu-desktop',
  imports: [
    AsyncPipe,
    EnabledMenuItemsPipe,
    I18nPipe,
    MenuProfileComponent,
    NgTemplateOutlet,
    OrvelIconComponent,
    ProductSwitcherComponent,
    RouterLink,
    RouterLinkActive,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA], // the assistant's button
  templateUrl: './menu-desktop.component.html',
  styleUrl: './menu-desktop.component.scss',
  host: {
    class: 'on-brand',
    role: 'navigation',
    '[class.expanded]': 'isExpanded()',
    '(mousemove)': 'expand()',
    '(mouseleave)': 'hide()',
    '(focusin)': 'expandForKeyboard($event.target)',
    '(focusout)': 'hideBehindFocus($event)',
    '(document:keydown.escape)': 'leaveGroup()',
    '(document:pointerdown)': 'hideBehindTouch($event.target)',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuDesktopComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly modalService = inject(OrvelModalService);
  private readonly resourceManagementService = inject(ResourceManagementService);
  private readonly router = inject(Router);
  private readonly unsentTexts = inject(UnsentTextsService);

  readonly collapsedLogo = input<string>();
  readonly expandedLogo = input<string>();
  readonly userInfo = input<UserInfo | null>();
  /** Their record could not be loaded. They may still leave. */
  readonly isUserUnknown = input(false);
  readonly options$ = input.required<Observable<NavigationLink[]>>();
  readonly logoutEvent = output();

  protected readonly isExpanded = signal(false);
  /** Which group shows its children: its place in the list. */
  protected readonly navMenuOpen = signal<number | null>(null);
  protected readonly opensOutside = opensOutside;

  protected expand(): void {
    this.isExpanded.set(true);
  }

  protected hide(): void {
    this.isExpanded.set(false);
    this.navMenuOpen.set(null);
  }

  /** The focus would be lost with what the group shows. */
  protected leaveGroup(): void {
    this.host.querySelector<HTMLElement>(':is(li, orvel-menu-profile):focus-within > button')?.focus();
    this.hide();
  }

  /** What was clicked takes the focus again whenever the user comes back to the window. */
  protected expandForKeyboard(target: EventTarget | null): void {
    if ((target as Element).matches(':focus-visible')) this.expand();
  }

  protected hideBehindFocus({ relatedTarget }: FocusEvent): void {
    if (!this.host.contains(relatedTarget as Node | null) && !this.host.matches(':hover')) this.hide();
  }

  /** Tablets report no leaving pointer when something is touched that takes no clicks. */
  protected hideBehindTouch(target: EventTarget | null): void {
    if (!this.host.contains(target as Node | null)) this.hide();
  }

  protected startAnew(click: MouseEvent): void {
    if (click.ctrlKey || click.metaKey || click.shiftKey) return; // this page stays
    click.preventDefault();
    this.modalService
      .canLeave()
      .pipe(filter(Boolean))
      .subscribe(() => {
        // The browser would ask once more, and does so at once.
        void this.unsentTexts.giveUp(async () => {
          if (await loadAnew('/')) await new Promise(() => undefined);
          await this.router.navigateByUrl('/');
        });
      });
  }

  protected showDetails(index: number): void {
    this.expand(); // Escape has closed the menu while the focus stayed
    this.navMenuOpen.update((open) => (open === index ? null : index));
  }

  protected onItemClick(item?: NavigationLink): void {
    if (item?.link && opensOutside(item)) void this.resourceManagementService.launchLink(item.link);
    else focusPage();
    this.hide();
  }

  protected leadsHere(group: NavigationLink): boolean {
    return isActive(group.link ?? '', this.router)();
  }
}
