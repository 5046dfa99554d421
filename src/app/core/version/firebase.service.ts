import { Injectable, inject } from '@angular/core';
import { BehaviorSubject, Observable } from 'rxjs';
import { LogoutService } from '../auth/logout.service';
import { PlatformService } from '../device/platform.service';
import { whenIdle } from '../device/when-idle';
import { NotificationService } from '../notifications/notification.service';
import { environment } from '../settings/environment';
import { I18nService } from '../translation/i18n.service';
import { AppVersionStatus, RemoteVersionInfo, checkAppVersion } from './app-version';

/** Has users of an outdated app update it, when the maker's remote configuration says so. */
@Injectable({ providedIn: 'root' })
export class FirebaseService {
  private readonly i18n = inject(I18nService);
  private readonly logoutService = inject(LogoutService);
  private readonly notificationService = inject(NotificationService);
  private readonly platformService = inject(PlatformService);

  private readonly loadedVersion = new BehaviorSubject<RemoteVersionInfo | null>(null);
  private isChecking = false;
  private notificationShown = false;

  /** False once an update is due: nobody may sign in any more. */
  readonly appIsValid = new BehaviorSubject(true);

  /** Null until the policy has been loaded. Whoever hears of a policy finds `appIsValid` up to date. */
  getLoadedVersion(): Observable<RemoteVersionInfo | null> {
    return this.loadedVersion.asObservable();
  }

  /** Loads the policy when the browser has time, unless there is one that lets the app run. Nobody waits for it. */
  manageRemoteConfiguration(): void {
    const isSettled = this.loadedVersion.value && this.appIsValid.value;
    if (!environment.firebaseApiKey || this.isChecking || isSettled) return;
    this.isChecking = true;
    whenIdle(() => void this.loadPolicy().finally(() => (this.isChecking = false)));
  }

  private async loadPolicy(): Promise<void> {
    try {
      const { fetchVersionPolicy } = await import('./remote-configuration');
      const policy = await fetchVersionPolicy(await this.platformService.getPlatform());
      this.judge(policy);
      this.loadedVersion.next(policy);
    } catch (error) {
      // Without an answer the app counts as valid.
      console.warn('Firebase manageRemoteConfiguration ERROR: ', error);
    }
  }

  private judge(policy: RemoteVersionInfo): void {
    const status = policy.force_update
      ? checkAppVersion(policy, environment.version)
      : AppVersionStatus.CorrectVersion;
    if (!status) return;
    this.appIsValid.next(status !== AppVersionStatus.MustUpdate);
    if (status === AppVersionStatus.MustUpdate) void this.logoutService.logout();
    if (status === AppVersionStatus.NewVersionAvailable && !this.notificationShown) {
      this.notificationShown = true;
      this.notificationService.showToast('info', this.i18n.translate('firebase.new-version'));
    }
  }
}
