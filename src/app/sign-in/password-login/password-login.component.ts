import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import { HttpErrorResponse } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ErrorHandler,
  afterNextRender,
  computed,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { ActivatedRoute } from '@angular/router';
import {
  AuthConstants,
  AuthMethod,
  AuthService,
  FirebaseService,
  I18nPipe,
  I18nService,
  InitializationService,
  NotificationService,
  OutsideAddressService,
  PlatformService,
  RemoteVersionInfo,
  ThemeService,
  ToastType,
  backFromProvider,
  sanitizeRedirectUrl,
} from '@app/core';
import { ButtonComponent, OrvelInputComponent } from '@app/ui/components';
import { loadAnew } from '@shared/load-anew';
import { openWindow } from '@shared/open-window';
import { SignInFooterComponent } from '../shared/sign-in-footer.component';
import { SignInWaitComponent } from '../shared/sign-in-wait.component';
import { EMAIL_PATTERN } from './email-pattern';
import { LoginErrorHandler } from './login-error-handler';
import { PasswordRecoveryService } from './password-recovery.service';
import { ValidateLinkPipe } from './validate-link.pipe';

type LoginView = 'login' | 'reset-password' | 'reset-required' | 'update';

@Component({
  selector: 'orvel-auth-password-login',
  imports: [
    AsyncPipe,
    ButtonComponent,
    I18nPipe,
    NgTemplateOutlet,
    OrvelInputComponent,
    ReactiveFormsModule,
    SignInFooterComponent,
    SignInWaitComponent,
    ValidateLinkPipe,
  ],
  templateUrl: './password-login.component.html',
  styleUrls: ['../shared/sign-in-page.scss', './password-login.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: ErrorHandler, useClass: LoginErrorHandler }],
})
export class PasswordLoginComponent {
  private readonly authenticationService = inject(AuthService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly firebaseService = inject(FirebaseService);
  private readonly formBuilder = inject(NonNullableFormBuilder);
  private readonly i18n = inject(I18nService);
  private readonly initializationService = inject(InitializationService);
  private readonly notificationService = inject(NotificationService);
  private readonly outsideAddressService = inject(OutsideAddressService);
  private readonly passwordRecoveryService = inject(PasswordRecoveryService);
  private readonly themeService = inject(ThemeService);

  private readonly returnUrl =
    sanitizeRedirectUrl(inject(ActivatedRoute).snapshot.queryParamMap.get('returnUrl')) ?? '/';

  protected readonly activeView = signal<LoginView>('login');
  protected readonly showOverlay = signal(false);
  protected readonly version = signal<RemoteVersionInfo | null>(null);
  protected readonly isPhone = inject(PlatformService).isMobile;
  protected readonly background = computed(() =>
    this.isPhone() ? this.themeService.loginBackgroundMobile : this.themeService.loginBackgroundDesktop,
  );

  /** On a phone the page opens without the keyboard. Whoever goes to another form wants to type. */
  protected readonly takesFocus = signal(false);

  protected readonly loginForm = this.formBuilder.group({
    username: ['', [Validators.required, Validators.pattern(EMAIL_PATTERN)]],
    password: ['', Validators.required],
  });
  protected readonly resetPasswordForm = this.formBuilder.group({
    username: ['', [Validators.required, Validators.pattern(EMAIL_PATTERN)]],
  });

  constructor() {
    afterNextRender(() => this.takesFocus.set(true));
    this.firebaseService
      .getLoadedVersion()
      .pipe(takeUntilDestroyed())
      .subscribe((version) => {
        if (!version) return;
        this.version.set(version);
        if (!this.firebaseService.appIsValid.value) this.switchView('update');
      });
    // Password managers fill in and enter at once: the button has to be on by then.
    const changeDetector = inject(ChangeDetectorRef);
    this.loginForm.statusChanges.pipe(takeUntilDestroyed()).subscribe(() => changeDetector.detectChanges());
  }

  protected switchView(view: LoginView): void {
    this.loginForm.reset();
    this.resetPasswordForm.reset();
    this.showView(view);
  }

  protected onLogin(): void {
    if (this.showOverlay()) return; // Enter was pressed twice
    const { username, password } = this.loginForm.getRawValue();
    this.showOverlay.set(true);
    this.authenticationService.login(AuthMethod.PasswordLogin, username, password).subscribe({
      next: () => void this.closeLoadingAndNavigateHomePage(),
      error: ({ error, status }: HttpErrorResponse) => {
        if (status === 0) return this.closeLoadingAndShowToast('error', 'error.no-connection-title');
        if (error?.detail !== 'os-password-reset-required') {
          return this.closeLoadingAndisplayServerError(error?.detail);
        }
        this.showView('reset-required');
        this.showOverlay.set(false);
      },
    });
  }

  /** The provider's page may be long in coming, and the user may come back from it without a sign-in. */
  protected async onLoginWithOS(): Promise<void> {
    if (this.showOverlay()) return;
    this.showOverlay.set(true);
    backFromProvider().subscribe(() => this.showOverlay.set(false));
    try {
      await this.authenticationService.loginWithOS();
    } catch (error) {
      // Only a new page asks again for code that could not be fetched.
      const isCodeLost = error instanceof TypeError;
      if (isCodeLost && (await loadAnew(`/${AuthConstants.SsoLoginPath}`))) return;
      this.showOverlay.set(false);
      this.errorHandler.handleError(error);
    }
  }

  protected onResetPassword(isFromLogin: boolean): void {
    if (this.showOverlay()) return;
    const { username } = (isFromLogin ? this.loginForm : this.resetPasswordForm).getRawValue();
    this.showOverlay.set(true);
    this.passwordRecoveryService.recovery(username).subscribe({
      next: () => {
        this.closeLoadingAndShowToast('success', 'password-recovery.ok');
        this.switchView('login');
      },
      error: () => this.closeLoadingAndShowToast('error', 'password-recovery.error.server'),
    });
  }

  protected onUpdate(): void {
    const version = this.version();
    // On a phone the store's own app takes over from there.
    if (version) void this.outsideAddressService.open(version.store_url, openWindow);
  }

  /** No late answer leads out of the update view. */
  private showView(view: LoginView): void {
    this.activeView.update((activeView) => (activeView === 'update' ? activeView : view));
  }

  private async closeLoadingAndNavigateHomePage(): Promise<void> {
    try {
      const isKept = await this.authenticationService.ownsDevice();
      if (!isKept) throw new Error('The device has kept no sign-in: it may be full.');
      await this.initializationService.clear(); // the last user's configuration
      await this.initializationService.reInitialisation();
      await this.initializationService.handleInitNavigationPage(this.returnUrl);
    } catch (error) {
      this.errorHandler.handleError(error);
    }
    this.showOverlay.set(false);
  }

  private closeLoadingAndisplayServerError(detail?: string): void {
    const isRefused = detail === AuthConstants.InvalidCredentialsServerError;
    const reason = isRefused ? 'invalid-credentials' : 'server';
    this.closeLoadingAndShowToast('error', `password-login.error.${reason}`);
  }

  private closeLoadingAndShowToast(type: ToastType, text: string): void {
    this.showOverlay.set(false);
    this.notificationService.showToast(type, this.i18n.translate(text));
  }
}
