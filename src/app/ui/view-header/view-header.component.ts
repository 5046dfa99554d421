import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  afterRenderEffect,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import {
  I18nPipe,
  PlatformService,
  PreviousRouteService,
  SecondTapService,
  SettingsService,
  ThemeService,
  painted,
  sanitizeRedirectUrl,
} from '@app/core';
import { BadgeType } from '../badges/badge-type';
import { BadgeComponent } from '../badges/badge.component';
import { ChatButtonComponent } from '../icons/chat-button.component';
import { OrvelIconButtonComponent } from '../icons/orvel-icon-button.component';
import { BreadcrumbComponent } from './breadcrumb.component';
import { HeaderActionsComponent } from './header-actions.component';
import { PageTitleService } from './page-title.service';
import { ViewHeaderType } from './view-header-type';

const FIRST_FOCUS_MS = 1000;

/** The head of every screen and drawer, and the way back from it. */
@Component({
  selector: 'orvel-view-header',
  imports: [
    BadgeComponent,
    BreadcrumbComponent,
    ChatButtonComponent,
    HeaderActionsComponent,
    I18nPipe,
    NgTemplateOutlet,
    OrvelIconButtonComponent,
  ],
  templateUrl: './view-header.component.html',
  styleUrl: './view-header.component.scss',
  host: { '[attr.title]': 'null' }, // or the browser shows it as a hint everywhere
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ViewHeaderComponent {
  readonly type = input<ViewHeaderType>('primary');
  readonly title = input<string>();
  readonly badge = input(BadgeType.None);
  readonly hideBreadcrumbsInSecondary = input(false);
  readonly hideChatColumnInSecondary = input(true);
  readonly showBackInDrawer = input(false);
  readonly showCloseInDrawer = input(true);
  readonly showBorderInMobile = input(false);
  readonly useCustomContentTemplate = input(false);
  readonly useEmitter = input(false);
  readonly hasFocusInit = input(false);
  readonly onClose = output();
  readonly onBackEmitter = output();

  private readonly platform = inject(PlatformService);
  private readonly previousRoute = inject(PreviousRouteService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly secondTap = inject(SecondTapService);
  protected readonly settings = inject(SettingsService);
  protected readonly theme = inject(ThemeService);
  protected readonly init = signal(true);

  constructor() {
    const pageTitle = inject(PageTitleService);
    const header = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => this.disableFocusAnchor());
    afterRenderEffect((onCleanup) => {
      // Without a title it leaves the page's name to what stands below.
      if (!this.title() || header.closest('[role=dialog]')) return;
      this.router.lastSuccessfulNavigation(); // may have led to another tab
      let isOpen = true;
      void painted().then(() => isOpen && pageTitle.showPage(header)); // now it would have the page laid out twice
      onCleanup(() => {
        isOpen = false;
        pageTitle.leavePage();
      });
    });
  }

  /** An opening drawer focuses what comes first. For a moment that is an unseen element, not the close button. */
  disableFocusAnchor(): void {
    if (this.hasFocusInit() && this.init()) setTimeout(() => this.init.set(false), FIRST_FOCUS_MS);
    else this.init.set(false);
  }

  async onBack(): Promise<void> {
    this.secondTap.ignore(); // the page may take a moment to go
    if (this.useEmitter()) return this.onBackEmitter.emit();
    if (await this.platform.platformIs('web')) return this.previousRoute.stepBack();
    const backTo = sanitizeRedirectUrl(this.route.snapshot.data.backTo);
    await this.previousRoute.goBackTo(backTo ?? this.previousRoute.getPreviousUrl());
  }
}
