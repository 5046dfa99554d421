import {
  CUSTOM_ELEMENTS_SCHEMA,
  ChangeDetectionStrategy,
  Component,
  Injector,
  ViewEncapsulation,
  afterNextRender,
  computed,
  effect,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Data, RouterOutlet } from '@angular/router';
import { asyncScheduler, combineLatest, filter, map, observeOn, of, switchMap, take, timer } from 'rxjs';
import {
  AuthConstants,
  AuthMethod,
  AuthService,
  ClientConfigurationService,
  DESKTOP_BREAKPOINT,
  I18nPipe,
  InitializationService,
  LinkService,
  LogoutService,
  MenuService,
  OperatorService,
  PlatformService,
  SessionService,
  SettingsService,
  ThemeService,
  UnsentTextsService,
  UserService,
  isOnCallbackPage,
  pause,
} from '@app/core';
import { loadIconSet } from '@app/ui';
import { ButtonComponent, TryAgainComponent } from '@app/ui/components';
import { ToastComponent } from '@app/widgets/toasts/toast.component';
import { loadAnew } from '@shared/load-anew';
import { focusPage } from './focus-page';
import { lockPortrait } from './lock-portrait';
import { FooterComponent } from './menus/footer/footer.component';
import { MenuDesktopComponent } from './menus/desktop/menu-desktop.component';
import { MenuMobileComponent } from './menus/mobile/menu-mobile.component';
import { OverlayComponent } from './overlay/overlay.component';
import { removePageLoader } from './page-loader';
import { PanelsComponent } from './panels/panels.component';

/**
 * The frame of every page. Brings the global styles along: a stylesheet of its own would hold up the page shell's
 * first paint.
 */
@Component({
  selector: 'orvel-root',
  imports: [
    ButtonComponent,
    FooterComponent,
    I18nPipe,
    MenuDesktopComponent,
    MenuMobileComponent,
    OverlayComponent,
    PanelsComponent,
    RouterOutlet,
    ToastComponent,
    TryAgainComponent,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA], // the assistant's
  templateUrl: './root.component.html',
  styleUrl: './root.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RootComponent {
  private readonly authService = inject(AuthService);
  private readonly initializationService = inject(InitializationService);
  private readonly injector = inject(Injector);
  private readonly linkService = inject(LinkService);
  private readonly logoutService = inject(LogoutService);
  private readonly platformService = inject(PlatformService);
  private readonly session = inject(SessionService);
  private readonly settingsService = inject(SettingsService);
  private readonly unsentTexts = inject(UnsentTextsService);
  private readonly userService = inject(UserService);
  protected readonly menuService = inject(MenuService);
  protected readonly themeService = inject(ThemeService);

  /** Says so again whenever a configuration has been applied. */
  private readonly isUserLogged$ = combineLatest([
    this.authService.isAuthenticated,
    this.initializationService.isConfigurationApplied$,
  ]).pipe(map((conditions) => conditions.every(Boolean)));

  protected readonly isUserLogged = toSignal(this.isUserLogged$);
  protected readonly isValidOperator = toSignal(
    this.isUserLogged$.pipe(
      switchMap((isUserLogged) => (isUserLogged ? this.settingsService.isValidOperator() : of(true))),
    ),
    { initialValue: true },
  );
  /** Then it isn't known yet what the operator has for the user. */
  protected readonly isConfigurationMissing = toSignal(
    inject(ClientConfigurationService).hasSettingsErrorOccured,
  );
  protected readonly userInfo = toSignal(this.userService.currentUser$);
  protected readonly userFailure = signal<unknown>(null);
  private userProducts: string[] = [];
  protected readonly operators = toSignal(inject(OperatorService).operators$, { initialValue: [] });
  private readonly isMobile = this.platformService.isMobile;
  protected readonly hasSideMenu = computed(() => this.platformService.width() >= DESKTOP_BREAKPOINT);

  /** Nothing may cover the legal notice that the switch to another operator may wait for. */
  protected readonly isApplyingConfig = this.initializationService.isApplyingConfig;
  private readonly awaitsLegalNotice = this.initializationService.awaitsLegalNotice;
  protected readonly isCovered = computed(() => this.isApplyingConfig() && !this.awaitsLegalNotice());

  protected readonly hasFooter = computed(() => !this.isMobile() || !this.isValidOperator());

  private readonly fillsWindow = signal(!this.authService.hasToken);
  protected readonly showsPages = computed(() => this.isValidOperator() || this.awaitsLegalNotice());
  /** Their room is there before they are, so that no page moves. */
  protected readonly hasMenus = computed(
    () => !this.awaitsLegalNotice() && !(this.fillsWindow() && this.showsPages()),
  );

  constructor() {
    // A new sign-in loads its operator's configuration itself; this is for one that the device has kept.
    const isSignInKept = this.authService.hasToken && !isOnCallbackPage();
    // In a task of its own, as each step of the start.
    if (isSignInKept)
      timer(0)
        .pipe(takeUntilDestroyed())
        .subscribe(() => void this.initializationService.reInitialisation());
    void this.startOnPhone(isSignInKept);
    this.isUserLogged$
      .pipe(filter(Boolean), observeOn(asyncScheduler), takeUntilDestroyed())
      .subscribe(() => this.initializeUserInfo());
    effect(() => {
      if (!this.showsPages()) this.reveal();
    });
    afterNextRender(loadIconSet);
  }

  /** Where the assistant leads. By itself it would load the app anew, and what has been typed would go unasked. */
  protected openScreen(event: Event): void {
    event.preventDefault();
    const { detail } = event as CustomEvent<string>;
    void this.linkService.open(detail).then((hasOpened) => hasOpened && focusPage());
  }

  protected showPage({ fillsWindow }: Data): void {
    this.fillsWindow.set(!!fillsWindow);
    this.reveal();
  }

  /** Loads the page anew, unless a provider's page follows. Without a connection the login page opens here. */
  protected async logout(reloads: boolean): Promise<void> {
    if (!(await this.unsentTexts.canSignOut())) return;
    const method = this.authService.getAuthenticationMethod();
    await this.unsentTexts.giveUp(() => this.logoutService.logout());
    if (reloads && method !== AuthMethod.Oauth2) await loadAnew(`/${AuthConstants.LoginPath}`);
  }

  private reveal(): void {
    afterNextRender(() => void pause().then(removePageLoader), { injector: this.injector });
  }

  /** Loads the user again when a product has come back, as each knows something of its own about them. */
  private initializeUserInfo(): void {
    const session = this.session.number;
    const products = ['zuno', 'engagement'].filter((key) => this.settingsService.isSettingEnabled(key));
    const isReload = !!this.userInfo() && products.some((key) => !this.userProducts.includes(key));
    this.userFailure.set(null);
    this.userService
      .getUserInfo(isReload)
      .pipe(filter(Boolean), take(1))
      .subscribe({
        next: () => (this.userProducts = products),
        error: (failure: unknown) => {
          if (session === this.session.number && !isReload) this.userFailure.set(failure);
        },
      });
  }

  private async startOnPhone(opensFirstPage: boolean): Promise<void> {
    if (await this.platformService.platformIs('web')) return;
    void lockPortrait();
    if (opensFirstPage) await this.initializationService.handleInitNavigationPage();
  }
}
