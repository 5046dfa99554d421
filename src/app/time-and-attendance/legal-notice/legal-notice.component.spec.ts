import { HttpTestingController } from '@angular/common/http/testing';
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { InitializationService, NotificationService } from '@app/core';
import { controlNamed, press, provideServer, provideTexts, useSettings } from '@app/core/testing';
import { firstValueFrom } from 'rxjs';
import { KivUserDataService } from '../user-data/kiv-user-data.service';
import { LegalNoticeComponent } from './legal-notice.component';

const NOTICE_URL = 'https://kiv.test/v5/api/StaffInfo/LegalNotice';
const ACCEPT_URL = 'https://kiv.test/v5/api/StaffInfo/InsertLegalNotice?warningOrvelId=7&warningOperatorId=';
const NOTICE = {
  LegalWarningOrvelId: 7,
  TermsUse: '<p>Clock in on time.</p>',
  PrivacyPolicy: '<b>Yours</b> <img src="data:," onerror="alert(1)">',
  LegalWarning: 'Hours are recorded by law.',
};

describe('LegalNoticeComponent', () => {
  useSettings({ kivApiEndpoint: 'https://kiv.test' });

  const steps: unknown[] = [];
  const configuration = {
    awaitsLegalNotice: signal(true),
    continueConfig: (answer: unknown) => steps.push(answer),
    loadConfiguration: async () => steps.push('configuration'),
    handleInitNavigationPage: async () => steps.push('first page'),
  };

  beforeEach(() => {
    steps.length = 0;
    TestBed.configureTestingModule({
      providers: [
        provideServer(),
        provideTexts(),
        { provide: InitializationService, useValue: configuration },
      ],
    });
  });

  async function openPage(notice: object | null = NOTICE) {
    const server = TestBed.inject(HttpTestingController);
    const fixture = TestBed.createComponent(LegalNoticeComponent);
    const request = server.expectOne(NOTICE_URL);
    if (notice) request.flush(notice);
    else request.error(new ProgressEvent('error'));
    await fixture.whenStable();
    return { page: fixture.nativeElement as HTMLElement, server };
  }

  it('offers the legal warning only when there is one', async () => {
    const { page } = await openPage({ ...NOTICE, LegalWarning: '' });
    expect(page.textContent).toContain('Privacy Policy');
    expect(page.textContent).not.toContain('Legal Warning');
  });

  it('opens the products once the ticked notice is accepted, whatever the service replies', async () => {
    const { server } = await openPage();
    TestBed.inject(KivUserDataService).getUserData().subscribe();
    server.expectOne('https://kiv.test/v5/api/StaffInfo/UserData').flush({ Id: 1, LegalWarning: false });
    await press('Accept Legal Notice');
    server.expectNone(ACCEPT_URL);

    await press('I have read and accept the Terms and Conditions of use');
    await press('Accept Legal Notice');
    server.expectOne(ACCEPT_URL).flush(null);
    await vi.waitFor(() => expect(steps).toEqual([true, 'configuration', 'first page']));
    // The next start of the configuration must not ask once more.
    const userData = await firstValueFrom(TestBed.inject(KivUserDataService).getUserData());
    expect(userData?.legalWarning).toBe(true);
  });

  it('can be accepted again when the connection was lost', async () => {
    const { server } = await openPage();
    await press('I have read and accept the Terms and Conditions of use');
    await press('Accept Legal Notice');
    server.expectOne(ACCEPT_URL).error(new ProgressEvent('error'));
    expect(TestBed.inject(NotificationService).notifier.notifications).toMatchObject([
      { type: 'error', message: 'An error has occurred' },
    ]);
    expect(steps).toEqual([]);

    await press('Accept Legal Notice');
    server.expectOne(ACCEPT_URL).flush(true);
    await vi.waitFor(() => expect(steps).toEqual([true, 'configuration', 'first page']));
  });

  it('answers no when the user declines', async () => {
    await openPage();
    await press('Decline Legal Notice');
    expect(steps).toEqual([false]);
  });

  it('lets the app go on when there is no notice to show, and reads it anew the next time', async () => {
    const { page } = await openPage(null);
    expect(page.textContent).toBe('');
    expect(steps).toEqual([null]);
    expect((await openPage()).page.textContent).toContain('Accept Terms and Conditions');
  });

  it('shows a text as markup that can do no harm', async () => {
    await openPage();
    await press('Privacy Policy');
    const dialog = await vi.waitUntil(() => document.querySelector('orvel-about-modal'));
    await vi.waitUntil(() => dialog.querySelector('b'));
    expect(dialog.querySelector('h2')?.textContent).toBe('Privacy Policy');
    expect(dialog.querySelector('img')?.hasAttribute('onerror')).toBe(false);

    controlNamed('Close', dialog).click();
    expect(document.querySelector('orvel-about-modal')).toBeNull();
  });
});
