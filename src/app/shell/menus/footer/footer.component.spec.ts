import { HttpTestingController } from '@angular/common/http/testing';
import { inject, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import {
  InitializationService,
  KIV_STAFF_SERVICE_TOKEN,
  NotificationService,
  Operator,
  OperatorType,
  SettingsService,
  UnsentTextsService,
} from '@app/core';
import { controlNamed, provideServer, provideTexts, useSettings } from '@app/core/testing';
import { FooterComponent } from './footer.component';

const operators = ['Alameda', 'Brasa'].map(
  (title, id) => ({ id, title, default: !id, type: OperatorType.ZUNO }) as Operator,
);

const REFUSED = { status: 500, statusText: 'Refused' };

describe('FooterComponent', () => {
  useSettings({ apiEndpoint: 'https://learning.test', kivApiEndpoint: 'https://staff.test' });

  async function show(hasKivStaff = false) {
    TestBed.configureTestingModule({
      providers: [
        provideServer(),
        provideRouter([]),
        provideTexts(),
        { provide: KIV_STAFF_SERVICE_TOKEN, useValue: {} },
      ],
    });
    TestBed.inject(SettingsService).setSettings([{ featureKey: 'kivStaff', enabled: hasKivStaff }]);
    const isBusy = TestBed.inject(InitializationService).isApplyingConfig;
    const fixture = TestBed.createComponent(FooterComponent, {
      bindings: [inputBinding('operators', () => operators)],
    });
    const footer: HTMLElement = fixture.nativeElement;
    const server = TestBed.inject(HttpTestingController);
    await fixture.whenStable();
    const pick = async (name: string) => {
      footer.querySelector<HTMLElement>('[aria-haspopup]')!.click();
      await fixture.whenStable();
      [...document.querySelectorAll<HTMLElement>('[role=option]')]
        .find((option) => option.textContent.includes(name))!
        .click();
      await fixture.whenStable();
    };
    return { isBusy, fixture, footer, pick, server };
  }

  it.each([
    { notice: undefined, links: ['Terms of Use', 'Privacy Policy'] },
    {
      notice: { TermsUse: 't', PrivacyPolicy: 'p' },
      links: ['Kexal Terms of Use', 'Kexal Privacy Policy', 'Terms of Use', 'Privacy Policy'],
    },
    {
      notice: { TermsUse: 't', PrivacyPolicy: 'p', LegalWarning: 'w' },
      links: [
        'Kexal Terms of Use',
        'Kexal Privacy Policy',
        'Legal Warning',
        'Terms of Use',
        'Privacy Policy',
      ],
    },
  ])('offers the legal texts that there are: $links', async ({ notice, links }) => {
    const { fixture, footer, server } = await show(!!notice);
    if (notice) server.expectOne(({ url }) => url.startsWith('https://staff.test')).flush(notice);
    await fixture.whenStable();
    const shown = [...footer.querySelectorAll('p :is(a, button)')].map((link) => link.textContent.trim());
    expect(shown).toEqual(links);
  });

  it('asks before a change of operator loses something typed', async () => {
    const { isBusy, footer, pick, server } = await show();
    TestBed.runInInjectionContext(() => inject(UnsentTextsService).watch(() => true));
    const answerQuestion = async (button: string) =>
      (await vi.waitFor(() => controlNamed(button, document.querySelector('[role=dialog]')!))).click();

    await pick('Brasa');
    await answerQuestion('Cancel, keep editing');
    const field = footer.querySelector('[aria-haspopup]');
    await vi.waitFor(() => expect(field?.textContent).toContain('Alameda'));
    expect(isBusy()).toBe(false);

    await pick('Brasa');
    await answerQuestion('Exit');
    await vi.waitFor(() => server.expectOne(({ method }) => method === 'PUT'));
    expect(TestBed.inject(UnsentTextsService).areThere()).toBe(false); // or the browser asks once more
  });

  it('lets a refused change of operator be tried again', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    const { isBusy, fixture, footer, pick, server } = await show();
    await pick('Alameda');
    expect(isBusy()).toBe(false);

    const request = async () => {
      await pick('Brasa');
      return vi.waitFor(() => server.expectOne(({ method }) => method === 'PUT'));
    };
    const { notifier } = TestBed.inject(NotificationService);
    (await request()).flush(null, REFUSED);
    expect(isBusy()).toBe(true);
    await vi.waitFor(() => expect(isBusy()).toBe(false));
    expect(notifier.notifications.at(-1)?.message).toBe('An error has occurred');
    const field = footer.querySelector('[aria-haspopup]');
    expect(field?.textContent).toContain('Alameda');
    await vi.waitFor(() => expect(document.activeElement).toBe(field));

    const second = await request();
    expect(isBusy()).toBe(true);
    fixture.destroy();
    const firstToast = notifier.notifications.at(-1);
    second.flush(null, REFUSED);
    await vi.waitFor(() => expect(notifier.notifications.at(-1)).not.toBe(firstToast));
    await vi.waitFor(() => expect(isBusy()).toBe(false));
  });
});
