import { HttpClient, HttpContext } from '@angular/common/http';
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { Device } from '@capacitor/device';
import OneSignal, { LogLevel } from '@onesignal/capacitor-plugin';
import { loadAnewAtLast } from '@shared/load-anew';
import { catchError, filter, firstValueFrom, map, of } from 'rxjs';
import { AuthMethod } from '../auth/auth.models';
import { AUTH_SERVICE_TOKEN } from '../auth/auth.service';
import { SECURED_REQUEST } from '../auth/oidc/oidc-bearer.interceptor';
import { isOnCallbackPage } from '../auth/oidc/oidc-sign-in';
import { SessionService } from '../auth/session.service';
import { OperatorType } from '../configuration/configuration.models';
import { OperatorSwitchService } from '../configuration/operator-switch.service';
import { OperatorService } from '../configuration/operator.service';
import { SettingsService } from '../configuration/settings.service';
import { PlatformService } from '../device/platform.service';
import { NotificationService } from '../notifications/notification.service';
import { ApiService } from '../settings/api.service';
import { environment } from '../settings/environment';
import { UnsentTextsService } from '../text/unsent-texts.service';
import { UserInfo } from '../user/user.models';
import { findNotificationScreen } from './notification-screens';
import { NotificationPayload, OneSignalDeviceType, PushLinkType } from './push.models';

/** What a tap was to open when single sign-on took the page away: the new operator needs a token of its own. */
const INTERRUPTED_KEY = 'interrupted-notification';

/** Clears the page for the screen of a notification, and opens that of time and attendance. */
interface NotificationOpener {
  closeDrawers: () => void;
  handleKIVNotification: (type: number | string) => Promise<boolean>;
}

/** The phone's connection with the push service. Only `PushNotificationService` loads this file, and never in a browser. */
@Injectable({ providedIn: 'root' })
export class PhonePushService {
  private readonly api = inject(ApiService);
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly document = inject(DOCUMENT);
  private readonly http = inject(HttpClient);
  private readonly notificationService = inject(NotificationService);
  private readonly operatorService = inject(OperatorService);
  private readonly operatorSwitchService = inject(OperatorSwitchService);
  private readonly platformService = inject(PlatformService);
  private readonly router = inject(Router);
  private readonly session = inject(SessionService);
  private readonly settingsService = inject(SettingsService);
  private readonly unsentTexts = inject(UnsentTextsService);
  private isListening = false;
  private opener!: NotificationOpener;

  /** Makes the phone one of the user's, and lets notifications come. */
  async setUp(
    opener: NotificationOpener,
    platform: keyof typeof OneSignalDeviceType,
    userInfo?: UserInfo,
  ): Promise<void> {
    this.opener = opener;
    const session = this.session.number;
    const externalUserId = await this.getExternalUserId(userInfo);
    if (!externalUserId) return;
    try {
      this.listen();
      OneSignal.Debug.setLogLevel(LogLevel.Verbose);
      OneSignal.Debug.setAlertLevel(LogLevel.None);
      await OneSignal.initialize(environment.oneSignalAppId);
      OneSignal.Location.setShared(false);
      await OneSignal.login(externalUserId);
      this.addDevice(platform, externalUserId);
      // Switching push on sends those to the phone's settings who have refused it, so they are left in peace.
      const isAllowed = await OneSignal.Notifications.requestPermission();
      if (isAllowed && session === this.session.number) await OneSignal.User.pushSubscription.optIn();
    } catch {
      this.notificationService.showToast('error', 'notification.register-device-error');
    }
  }

  /** Also for a phone that nobody has signed in on since the app was started. */
  async switchOff(): Promise<void> {
    // Without it an iPhone does nothing, and an error that no code can catch ends the Android app.
    await OneSignal.initialize(environment.oneSignalAppId);
    await OneSignal.User.pushSubscription.optOut();
  }

  /** The name by which the push service knows the user. */
  private async getExternalUserId(userInfo?: UserInfo): Promise<string | undefined> {
    if (!this.settingsService.isSettingEnabled('zuno')) return userInfo?.osId?.toString();
    const url = this.api.learning(environment.externalUserIdApiEndpoint);
    return firstValueFrom(
      this.http.get<{ external_user_id: string }>(url).pipe(
        map(({ external_user_id }) => external_user_id),
        catchError(() => of(undefined)),
      ),
    );
  }

  /** Once for the life of the page: every listener more would hear everything again. */
  private listen(): void {
    if (this.isListening) return;
    this.isListening = true;
    void this.openInterrupted();
    OneSignal.Notifications.addEventListener('click', ({ notification }) => {
      void this.openNotification(notification.additionalData ?? {});
    });
    OneSignal.Notifications.addEventListener('foregroundWillDisplay', (event) => {
      const { link_type }: NotificationPayload = event.getNotification().additionalData ?? {};
      // The chat shows new messages itself.
      if (link_type === PushLinkType.CHAT && !this.platformService.isOnBackground) event.preventDefault(true);
    });
    OneSignal.User.pushSubscription.addEventListener('change', ({ current }) => {
      // Switching push off is a change too, and by then nobody is signed in.
      if (current.id && this.authService.hasToken) void this.registerDevice(current.id);
    });
  }

  private addDevice(platform: keyof typeof OneSignalDeviceType, externalUserId: string): void {
    const device = {
      app_id: environment.oneSignalAppId,
      device_type: OneSignalDeviceType[platform],
      external_user_id: externalUserId,
    };
    const context = new HttpContext().set(SECURED_REQUEST, false);
    this.http.post(environment.addDeviceOneSignal, device, { context }).subscribe({ error: () => undefined });
  }

  /** Time and attendance sends its notifications to phones that it knows itself. */
  private async registerDevice(registerId: string): Promise<void> {
    if (!this.settingsService.isSettingEnabled('kivStaff')) return;
    const { model, platform, androidSDKVersion, iOSVersion } = await Device.getInfo();
    const device = {
      Model: model,
      Platform: platform,
      RegisterId: registerId,
      VersionDevice: androidSDKVersion ?? iOSVersion,
      VersionApp: environment.version,
    };
    this.http
      .post(this.api.timeAndAttendance(environment.postKivRegisterDevice), device)
      .subscribe({ error: () => undefined });
  }

  private async openNotification(payload: NotificationPayload): Promise<void> {
    const needsSwitch = await this.needsSwitch(payload);
    // Comments that are being written stay with their operator.
    const canLeave$ = this.unsentTexts.canLeave(needsSwitch ? undefined : this.document.body);
    if (!(await firstValueFrom(canLeave$))) return;
    if (needsSwitch) {
      const operators = await firstValueFrom(this.operatorService.operators$);
      const operator = operators.find(({ id }) => String(id) === String(payload.operator_id));
      if (!operator) return this.notificationService.showToast('error', 'common.error');
      const leavesPage =
        operator.type === OperatorType.OS && this.authService.authMethod === AuthMethod.Oauth2;
      if (leavesPage) sessionStorage.setItem(INTERRUPTED_KEY, JSON.stringify(payload));
      try {
        await this.operatorSwitchService.switchOperator(operator);
      } catch {
        sessionStorage.removeItem(INTERRUPTED_KEY);
        return; // the user has been told
      }
      // The provider could not be reached. The assistant knows one operator for as long as the page stands.
      if (leavesPage) return loadAnewAtLast();
    }
    await this.unsentTexts.giveUp(() => this.notificationTypeHandler(payload));
  }

  private async openInterrupted(): Promise<void> {
    const payload = sessionStorage.getItem(INTERRUPTED_KEY);
    if (!payload) return;
    sessionStorage.removeItem(INTERRUPTED_KEY);
    // The sign-in opens a first page of its own.
    if (isOnCallbackPage())
      await firstValueFrom(this.router.events.pipe(filter((event) => event instanceof NavigationEnd)));
    await this.notificationTypeHandler(JSON.parse(payload) as NotificationPayload);
  }

  /** Learning operators have numbers of their own, so with one of them equal numbers mean nothing. */
  private async needsSwitch({ operator_id, link_type }: NotificationPayload): Promise<boolean> {
    if (!operator_id || link_type === PushLinkType.CHAT) return false;
    const access = await this.authService.getOsInfo();
    const isActive = String(access?.defaultOperatorId) === String(operator_id);
    return !isActive || this.operatorService.lastOperatorType === OperatorType.ZUNO;
  }

  private notificationTypeHandler(payload: NotificationPayload): Promise<boolean> {
    this.opener.closeDrawers();
    if (!payload.link_type && payload.type) {
      return this.opener.handleKIVNotification(payload.type);
    }
    const { commands, queryParams } = findNotificationScreen(payload);
    return this.router.navigate(commands, { queryParams });
  }
}
