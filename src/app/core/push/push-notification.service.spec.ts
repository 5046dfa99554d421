import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { NavigationStart, Router } from '@angular/router';
import { Capacitor } from '@capacitor/core';
import OneSignal from '@onesignal/capacitor-plugin';
import { filter, firstValueFrom, of } from 'rxjs';
import { AuthMethod } from '../auth/auth.models';
import { AuthService } from '../auth/auth.service';
import { LogoutService } from '../auth/logout.service';
import { SETTINGS, requestTo, startApp } from '../auth/testing/sign-in';
import { OperatorType } from '../configuration/configuration.models';
import { LocalKey } from '../configuration/local-storage';
import { OperatorSwitchService } from '../configuration/operator-switch.service';
import { SettingsService } from '../configuration/settings.service';
import { PlatformService } from '../device/platform.service';
import { NotificationService } from '../notifications/notification.service';
import { useSettings } from '../testing';
import { UnsentTextsService } from '../text/unsent-texts.service';
import { UserInfo } from '../user/user.models';
import { PushNotificationService } from './push-notification.service';
import { NotificationPayload } from './push.models';

const PUSH_SERVICE = 'https://push.test/players';
const REGISTRATION = 'https://shifts.test/v5/api/Device/RegisterDevice';
const USER = { osId: 31 } as UserInfo;

describe('PushNotificationService', () => {
  useSettings({ ...SETTINGS, kivApiEndpoint: 'https://shifts.test', addDeviceOneSignal: PUSH_SERVICE });
  let push: PushNotificationService;
  let server: HttpTestingController;
  /** What the phone's half of the push service calls when something happens there. */
  let phone: Record<string, (event: unknown) => void>;

  beforeEach(async () => {
    phone = {};
    const listen = (event: string, listener: (event: never) => void) => {
      expect(phone[event], `a second listener for "${event}"`).toBeUndefined();
      phone[event] = listener as (event: unknown) => void;
    };
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('android');
    vi.spyOn(OneSignal, 'initialize').mockResolvedValue();
    vi.spyOn(OneSignal, 'login').mockResolvedValue();
    vi.spyOn(OneSignal.Debug, 'setLogLevel').mockReturnValue();
    vi.spyOn(OneSignal.Debug, 'setAlertLevel').mockReturnValue();
    vi.spyOn(OneSignal.Location, 'setShared').mockReturnValue();
    vi.spyOn(OneSignal.Notifications, 'addEventListener').mockImplementation(listen);
    vi.spyOn(OneSignal.Notifications, 'requestPermission').mockResolvedValue(true);
    vi.spyOn(OneSignal.User.pushSubscription, 'addEventListener').mockImplementation(listen);
    vi.spyOn(OneSignal.User.pushSubscription, 'optIn').mockResolvedValue();
    vi.spyOn(OneSignal.User.pushSubscription, 'optOut').mockResolvedValue();

    const operators = [
      { id: 8, osId: 8, type: OperatorType.OS },
      { id: 7, type: OperatorType.ZUNO },
    ];
    localStorage.setItem(LocalKey.AvailableOperators, JSON.stringify(operators));
    const app = await startApp({ method: AuthMethod.PasswordLogin, token: { token: 'ana' } });
    server = app.server;
    await app.storage.set('osAccessConfig', { defaultOperatorId: '7', userId: 31 });
    push = TestBed.inject(PushNotificationService);
  });

  const enable = (...keys: string[]) =>
    TestBed.inject(SettingsService).setSettings(
      ['zuno', 'kivStaff'].map((featureKey) => ({ featureKey, enabled: keys.includes(featureKey) })),
    );
  const tap = (additionalData: NotificationPayload) => phone.click({ notification: { additionalData } });

  it('leaves browsers alone', async () => {
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('web');
    await push.initialize(USER);
    await push.disablePushNotifications();
    expect(phone).toEqual({});
    expect(OneSignal.User.pushSubscription.optOut).not.toHaveBeenCalled();
  });

  it('makes the phone known under the name that the learning service gives its user', async () => {
    enable('zuno');
    const ready = push.initialize(USER);
    const name = await requestTo(server, 'https://learning.test/v1/external-user-id');
    name.flush({ external_user_id: 'learner-31' });
    const { request } = await requestTo(server, PUSH_SERVICE);
    expect(request.body).toEqual({ app_id: '', device_type: 1, external_user_id: 'learner-31' });
    expect(request.headers.has('Authorization')).toBe(false);
    await ready;
    expect(OneSignal.login).toHaveBeenCalledWith('learner-31');
    expect(OneSignal.User.pushSubscription.optIn).toHaveBeenCalled();
  });

  it('says so when the phone can’t be made known, and listens once however often it is tried', async () => {
    enable();
    vi.spyOn(OneSignal, 'initialize').mockRejectedValueOnce(new Error('no play services'));
    await push.initialize(USER);
    const { notifier } = TestBed.inject(NotificationService);
    expect(notifier.notifications).toEqual([
      { type: 'error', message: 'notification.register-device-error' },
    ]);
    await push.initialize();
    expect(OneSignal.login).toHaveBeenCalledWith('31');
  });

  it('is off when the sign-out ends, since the page is loaded anew then', async () => {
    let isOff = false;
    vi.spyOn(OneSignal.User.pushSubscription, 'optOut').mockImplementation(async () => {
      await new Promise((resolve) => setTimeout(resolve));
      isOff = true;
    });
    await TestBed.inject(LogoutService).logout();
    expect(isOff).toBe(true);
  });

  it('tells time and attendance of the phone, where it is in use and for as long as somebody is signed in', async () => {
    enable();
    await push.initialize(USER);
    phone.change({ current: { id: 'without the product' } });
    enable('kivStaff');
    phone.change({ current: { id: null } });
    phone.change({ current: { id: 'p1' } });
    const { request } = await requestTo(server, REGISTRATION);
    expect(request.body).toMatchObject({ RegisterId: 'p1', VersionApp: '9999.99.99' });

    TestBed.inject(AuthService).logout();
    phone.change({ current: { id: 'p1' } });
    await new Promise((resolve) => setTimeout(resolve));
    server.expectNone(REGISTRATION);
  });

  it.each<{ payload: NotificationPayload; url: string }>([
    { payload: { link_type: 1, resource_id: 5 }, url: '/profile?recognitionId=5&recognitionType=Received' },
    { payload: { link_type: 16, resource_id: 5 }, url: '/profile?recognitionId=5&recognitionType=Given' },
    { payload: { link_type: 3, resource_id: 5 }, url: '/profile?reviewId=5' },
    { payload: { link_type: 6 }, url: '/feed?roomId=-1' },
    { payload: { link_type: 8 }, url: '/feed' },
    { payload: { link_type: 11, resource_id: 5 }, url: '/feed/5' },
    { payload: { link_type: 11 }, url: '/feed' },
    { payload: { link_type: 13, operator_id: 8 }, url: '/profile?openChat=true' },
    { payload: { link_type: 14, resource_id: 5 }, url: '/company/questions?surveyId=5' },
    { payload: { link_type: 20, resource_id: 5 }, url: '/career/evaluations?tab=received&evaluatedId=5' },
    { payload: { link_type: 21 }, url: '/career/evaluations?tab=toReview' },
    { payload: { link_type: 22 }, url: '/career/evaluations?tab=pending' },
    { payload: { link_type: 4, type: 1 }, url: '/home' },
    { payload: {}, url: '/home' },
    { payload: { link_type: 0, type: 1 }, url: '/shifts-and-absences?tab=assigned' },
    { payload: { type: '9', operator_id: 7 }, url: '/shifts-and-absences?tab=shift-finder' },
    { payload: { type: 5 }, url: '/shifts-and-absences' },
  ])('opens $url for $payload', async ({ payload, url }) => {
    enable();
    await push.initialize(USER);
    tap(payload);
    await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe(url));
  });

  it.each([
    { operatorId: 8, lastType: 'OS', url: 'https://platform.test/user/default-operator/8' },
    { operatorId: 7, lastType: 'ZUNO', url: 'https://learning.test/v1/lxp/operators/7' },
  ])('switches operator first: $operatorId after $lastType', async ({ operatorId, lastType, url }) => {
    vi.spyOn(console, 'error').mockReturnValue();
    enable();
    localStorage.setItem(LocalKey.LastOperatorType, lastType);
    await push.initialize(USER);
    tap({ link_type: 8, operator_id: operatorId });
    const activation = await requestTo(server, url);
    expect(TestBed.inject(Router).url).toBe('/');
    activation.flush(null, { status: 500, statusText: '' });
  });

  it('starts the page anew for another operator when single sign-on could not leave it', async () => {
    enable();
    await push.initialize(USER);
    TestBed.inject(AuthService).authMethod = AuthMethod.Oauth2;
    vi.spyOn(TestBed.inject(OperatorSwitchService), 'switchOperator').mockResolvedValue();
    const ask = vi.spyOn(window, 'fetch').mockReturnValue(new Promise(() => undefined));
    tap({ link_type: 8, operator_id: 8 });
    await vi.waitFor(() => expect(ask).toHaveBeenCalledWith(location.href, expect.anything()));
    expect(sessionStorage.getItem('interrupted-notification')).toContain('8');
  });

  it('opens nothing for somebody who would rather go on typing', async () => {
    enable();
    await push.initialize(USER);
    const answers = [false, true];
    TestBed.inject(UnsentTextsService).canLeave = () => of(answers.shift()!);
    tap({ link_type: 8 });
    await vi.waitFor(() => expect(answers).toEqual([true]));
    tap({ link_type: 14 });
    const { events } = TestBed.inject(Router);
    const start = await firstValueFrom(events.pipe(filter((event) => event instanceof NavigationStart)));
    expect(start.url).toBe('/company/questions');
  });

  it('opens nothing for an operator that is none of the user’s', async () => {
    enable();
    await push.initialize(USER);
    tap({ link_type: 8, operator_id: 9 });
    const { notifier } = TestBed.inject(NotificationService);
    await vi.waitFor(() =>
      expect(notifier.notifications).toEqual([{ type: 'error', message: 'common.error' }]),
    );
    expect(TestBed.inject(Router).url).toBe('/');
  });

  it.each([
    { link_type: 13, isOnBackground: false, isHidden: true },
    { link_type: 13, isOnBackground: true, isHidden: false },
    { link_type: 8, isOnBackground: false, isHidden: false },
  ])('hides a notification that the chat shows already: $isHidden', async (testCase) => {
    enable();
    await push.initialize(USER);
    TestBed.inject(PlatformService).isOnBackground = testCase.isOnBackground;
    const preventDefault = vi.fn();
    const notification = { additionalData: { link_type: testCase.link_type } };
    phone.foregroundWillDisplay({ getNotification: () => notification, preventDefault });
    expect(preventDefault).toHaveBeenCalledTimes(testCase.isHidden ? 1 : 0);
  });
});
