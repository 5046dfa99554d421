import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import {
  ClientConfigurationService,
  LoadConfigRetryService,
  NotificationService,
  SessionService,
} from '@app/core';
import { provideServer, provideTexts, useSettings } from '@app/core/testing';
import { KivUserDataService } from './kiv-user-data.service';

const USER_DATA_URL = 'https://kiv.test/v5/api/StaffInfo/UserData';

describe('KivUserDataService', () => {
  useSettings({ kivApiEndpoint: 'https://kiv.test' });

  function setUp() {
    TestBed.configureTestingModule({
      providers: [provideServer(), provideTexts()],
    });
    const staff = TestBed.inject(KivUserDataService);
    const server = TestBed.inject(HttpTestingController);
    const answers: unknown[] = [];
    return {
      answers,
      ask: () => staff.getUserData().subscribe((userData) => answers.push(userData?.id)),
      follow: () => staff.kivUserData$.subscribe((userData) => answers.push(userData?.id)),
      request: () => server.expectOne(USER_DATA_URL),
      endSession: () => TestBed.inject(SessionService).renew(),
    };
  }

  it('asks the service once for everybody, and again only after a failure', () => {
    const { answers, ask, request } = setUp();
    ask();
    ask();
    request().error(new ProgressEvent('error'));
    ask();
    request().flush({ Id: 1201 });
    ask();
    expect(answers).toEqual([undefined, undefined, 1201, 1201]);
  });

  it('reports a failure, but none of a session that is over', async () => {
    const { ask, endSession, request } = setUp();
    const toasts = TestBed.inject(NotificationService).notifier;
    const { hasSettingsErrorOccured } = TestBed.inject(ClientConfigurationService);
    ask();
    request();
    endSession();
    expect(toasts.notifications).toEqual([]);
    expect(hasSettingsErrorOccured.value).toBe(false);

    ask();
    request().error(new ProgressEvent('error'));
    expect(toasts.notifications).toMatchObject([
      { message: 'Connection to Kexal has failed. This will be retried in 10 mins.' },
    ]);
    expect(hasSettingsErrorOccured.value).toBe(true);
    const retry = await vi.waitUntil(() => TestBed.inject(LoadConfigRetryService).getLoadConfigRetryInfo());
    expect(retry.products).toEqual(['Kexal']);
  });

  it("never shows an earlier session's record", () => {
    const { answers, ask, endSession, follow, request } = setUp();
    follow();
    request().flush({ Id: 1 });
    endSession();
    ask();
    const lateReply = request();
    endSession();
    expect(lateReply.cancelled).toBe(true);
    ask();
    request().flush({ Id: 2 });
    expect(answers).toEqual([1, undefined, 2, 2]);
  });
});
