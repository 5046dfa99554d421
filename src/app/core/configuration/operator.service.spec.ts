import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable } from 'rxjs';
import { AuthMethod } from '../auth/auth.models';
import { AuthService } from '../auth/auth.service';
import { OidcAuthService } from '../auth/oidc/oidc-auth.service';
import { SessionService } from '../auth/session.service';
import { REFRESH_URL, SETTINGS, startApp } from '../auth/testing/sign-in';
import { NotificationService } from '../notifications/notification.service';
import { useSettings } from '../testing';
import { Operator, OperatorType } from './configuration.models';
import { OperatorService } from './operator.service';

const LEARNING_OPERATORS = `${SETTINGS.apiEndpoint}/v1/lxp/operators`;
const PLATFORM_OPERATORS = `${SETTINGS.orvelOSApiEndpoint}/user/active-operators`;
const ACTIVATION = `${SETTINGS.orvelOSApiEndpoint}/user/default-operator`;

const A = { id: 1, name: 'A', logoPath: '', isDefault: true };
const B = { id: 2, name: 'B', logoPath: '/b.svg', isDefault: false };
const TWIN_OF_A = {
  ...{ id: 11, title: 'a', os_id: '1', default: false, is_pending: true, image_url: '/a.svg' },
  ...{ primary_orvel_pavo_color: '#C8102E', primary_orvel_pavo_color_rgb: [200, 16, 46] },
};
const C = { id: 13, title: 'C', os_id: null, default: true };

const operator = (fields: Partial<Operator>): Operator => ({
  ...{ id: 2, osId: 2, type: OperatorType.OS, title: 'B', default: false },
  ...{ primaryOrvelPavoColor: '#fff', primaryOrvelPavoColorRgb: [0, 0, 0] },
  ...fields,
});

const REFUSED = { status: 403, statusText: 'Refused' };

describe('OperatorService', () => {
  useSettings(SETTINGS);

  let service: OperatorService;
  let server: HttpTestingController;
  beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue()); // refusals are logged

  async function signIn(method = AuthMethod.PasswordLogin) {
    ({ server } = await startApp({ method, token: { access_token: 't', refresh_token: 'r' } }));
    service = TestBed.inject(OperatorService);
  }

  function collect(operators$: Observable<Operator | Operator[]>) {
    const titles: string[] = [];
    const note = (value: Operator | Operator[]) => titles.push(...[value].flat().map(({ title }) => title));
    operators$.subscribe({ next: note, error: () => titles.push('failure') });
    return titles;
  }

  const shownToasts = () => TestBed.inject(NotificationService).notifier.notifications.length;

  describe('lists the operators', () => {
    function answer(platform: object[] | null, learning: object[] | null) {
      server.expectOne(PLATFORM_OPERATORS).flush(platform, platform ? {} : REFUSED);
      server.expectOne(LEARNING_OPERATORS).flush(learning, learning ? {} : REFUSED);
    }

    it.each([
      { platform: [A, B], learning: null, titles: ['A', 'B'] },
      { platform: null, learning: [TWIN_OF_A, C], titles: ['a', 'C'] },
      { platform: [], learning: [null], titles: [] },
    ])('as they come when one service has none: $titles', async ({ platform, learning, titles }) => {
      await signIn();
      localStorage.setItem('is-zuno-pending', 'true');
      const delivered = collect(service.getOperators());
      answer(platform, learning as object[] | null);
      expect(delivered).toEqual(titles);
      expect(localStorage.getItem('is-zuno-pending')).toBe('true');
      server.verify();
    });

    it('once each, and settles on one that is active', async () => {
      await signIn();
      let published: Operator[] = [];
      service.operators$.subscribe((operators) => (published = operators));
      service.getOperators().subscribe();
      answer([A, B], [TWIN_OF_A, C]);

      expect(published).toMatchObject([
        { title: 'A', default: false, isPending: true, imageUrl: '/a.svg', primaryOrvelPavoColor: '#C8102E' },
        { title: 'C', default: true, primaryOrvelPavoColor: '#301E4A' },
        { title: 'B', default: false, imageUrl: '/b.svg' },
      ]);
      expect(JSON.parse(localStorage.getItem('available-operators')!)).toHaveLength(3);
      server.expectOne(`${LEARNING_OPERATORS}/13`).flush(null, REFUSED); // and nothing is left unhandled
    });

    it('and takes the first when none is active', async () => {
      await signIn();
      const auth = TestBed.inject(AuthService);
      auth.osConfig = { userId: 'u' };
      const delivered = collect(service.getOperators());
      answer([B], [{ ...C, default: false }]);
      expect(delivered).toEqual(['B', 'C']);
      expect(auth.osConfig.defaultOperatorId).toBe('2');
      server.expectOne(`${ACTIVATION}/2`);
    });

    it.each([
      { account: 'open', twin: { ...TWIN_OF_A, is_pending: false }, isPending: null },
      { account: 'not open yet', twin: TWIN_OF_A, isPending: 'true' },
    ])('and knows that the learning account at the active one is $account', async ({ twin, isPending }) => {
      await signIn();
      localStorage.setItem('is-zuno-pending', 'true');
      service.getOperators().subscribe();
      answer([B, A], [twin]);
      expect(localStorage.getItem('is-zuno-pending')).toBe(isPending);
    });

    it('never for the next user', async () => {
      await signIn();
      const delivered = collect(service.getOperators());
      TestBed.inject(SessionService).renew();
      expect(delivered).toEqual([]);
      expect(localStorage.getItem('available-operators')).toBeNull();
    });
  });

  describe('switches to an operator of the platform', () => {
    const answer = (isPlatformWilling: boolean, isLearningWilling: boolean) => {
      server.expectOne(`${ACTIVATION}/2`).flush(null, isPlatformWilling ? {} : REFUSED);
      const request = server.expectOne(`${LEARNING_OPERATORS}/update-os-id`);
      expect([...(request.request.body as FormData)]).toEqual([
        ['default', 'true'],
        ['os_id', '2'],
      ]);
      request.flush(null, isLearningWilling ? {} : REFUSED);
    };

    it('and notes that the learning account there is not open yet', async () => {
      await signIn();
      const delivered = collect(service.setActiveOperator(operator({})));
      answer(true, false);
      expect(delivered).toEqual(['B']);
      expect(localStorage.getItem('is-zuno-pending')).toBe('true');
      expect([service.lastOperatorType, shownToasts()]).toEqual(['OS', 0]);
      await vi.waitFor(() => server.expectOne(REFRESH_URL));
    });

    it.each([
      { isAccepted: true, signIns: 1, toasts: 0 },
      { isAccepted: false, signIns: 0, toasts: 1 },
    ])('with a new single sign-on only when it was accepted: $isAccepted', async (row) => {
      await signIn(AuthMethod.Oauth2);
      const login = vi.spyOn(TestBed.inject(OidcAuthService), 'login').mockResolvedValue();
      const delivered = collect(service.setActiveOperator(operator({})));
      answer(row.isAccepted, true);
      expect(delivered).toEqual(['B']);
      expect(login).toHaveBeenCalledTimes(row.signIns);
      expect(shownToasts()).toBe(row.toasts);
    });
  });

  describe('switches to an operator of the learning service', () => {
    const learningOperator = operator({ id: 13, osId: null, type: OperatorType.ZUNO, title: 'C' });
    const storedValues = () =>
      ['is-zuno-only', 'is-zuno-pending', 'last-operator-type'].map((key) => localStorage.getItem(key));

    it.each([
      { status: 200, reply: { ...C, title: 'New C' }, delivered: 'New C', stored: ['true', 'false', 'ZUNO'] },
      { status: 200, reply: null, delivered: 'C', stored: ['true', 'false', 'ZUNO'] },
      { status: 500, reply: null, delivered: 'failure', stored: [null, 'true', 'OS'] },
    ])('and yields "$delivered"', async ({ status, reply, delivered, stored }) => {
      await signIn();
      localStorage.setItem('is-zuno-pending', 'true');
      service.setLastOperatorType(OperatorType.OS);
      const titles = collect(service.setActiveOperator(learningOperator));
      const request = server.expectOne(`${LEARNING_OPERATORS}/13`);
      expect(request.request.body).toEqual({ default: true });
      request.flush(reply, { status, statusText: 'Answered' });
      expect(titles).toEqual([delivered]);
      expect(storedValues()).toEqual(stored);
      expect(shownToasts()).toBe(status === 200 ? 0 : 1);
    });
  });
});
