import {
  CUSTOM_ELEMENTS_SCHEMA,
  ChangeDetectionStrategy,
  Component,
  Injector,
  ViewEncapsulation,
  afterNextRender,
  computed,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Data, RouterOutlet } from '@angular/router';
import { combineLatest, filter, fromEvent, map, of, startWith, switchMap, take } from 'rxjs';
import {
  AuthMethod,
  AuthService,
  I18nPipe,
  InitializationService,
  LogoutService,
  PlatformService,
  SessionService,
  SettingsService,
  UserService,
  isOnCallbackPage,
} from '@app/core';
import { loadIconSet } from '@app/ui';
import { ButtonComponent } from '@app/ui/components';
import { ToastComponent } from '@app/widgets/toasts/toast.component';
import { lockPortrait } from './lock-portrait';
import { removePageLoader } from './page-loader';
import { PanelsComponent } from './panels/panels.component';

/**
 * The frame of every page. Brings the global styles along: a stylesheet of its own would hold up the page shell's
 * first paint.
 */
@Component({
  selector: 'orvel-root',
  imports: [ButtonComponent, I18nPipe, PanelsComponent, RouterOutlet, ToastComponent],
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
  private readonly logoutService = inject(LogoutService);
  private readonly platformService = inject(PlatformService);
  private readonly session = inject(SessionService);
  private readonly settingsService = inject(SettingsService);
  private readonly userService = inject(UserService);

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
  protected readonly userInfo = toSignal(this.userService.currentUser$);
  protected readonly userFailure = signal<unknown>(null);
  protected readonly isDefaultTheme = toSignal(this.settingsService.defaultThemeColorApplied$);
  protected readonly isDesktop = toSignal(
    fromEvent(window, 'resize').pipe(
      startWith(null),
      map(() => this.platformService.isDesktopSize()),
    ),
  );

  /** While an operator is being switched. */
  protected readonly isApplyingConfig = signal(false);
  protected readonly awaitsLegalNotice = this.initializationService.awaitsLegalNotice;
  protected readonly isCovered = computed(() => this.isApplyingConfig() && !this.awaitsLegalNotice());

  private readonly pageData = signal<Data>({ fillsWindow: true });
  protected readonly hasMenus = computed(() => !this.pageData()['fillsWindow'] && !this.awaitsLegalNotice());

  constructor() {
    // A new sign-in loads its operator's configuration itself; this is for one that the device has kept.
    if (this.authService.hasToken && !isOnCallbackPage()) {
      void this.initializationService.reInitialisation();
      void this.startOnPhone();
    }
    this.isUserLogged$.pipe(filter(Boolean), takeUntilDestroyed()).subscribe(() => this.initializeUserInfo());
    afterNextRender(loadIconSet);
  }

  protected showPage(data: Data): void {
    this.pageData.set(data);
    afterNextRender(removePageLoader, { injector: this.injector });
  }

  /** After single sign-on the provider's page follows, so there is nothing to load anew. */
  protected async logout(reloads: boolean): Promise<void> {
    const method = this.authService.getAuthenticationMethod();
    await this.logoutService.logout();
    if (reloads && method !== AuthMethod.Oauth2) location.reload();
  }

  private initializeUserInfo(): void {
    const session = this.session.number;
    this.userFailure.set(null);
    this.userService
      .getUserInfo()
      .pipe(take(1))
      .subscribe({
        error: (failure: unknown) => {
          if (session === this.session.number) this.userFailure.set(failure);
        },
      });
  }

  private async startOnPhone(): Promise<void> {
    if (await this.platformService.platformIs('web')) return;
    void lockPortrait();
    await this.initializationService.handleInitNavigationPage();
  }
}
