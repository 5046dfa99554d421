import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable } from 'rxjs';
import { AuthMethod } from '../auth/auth.models';
import { AuthService } from '../auth/auth.service';
import { OidcAuthService } from '../auth/oidc/oidc-auth.service';
import { SessionService } from '../auth/session.service';
import { REFRESH_URL, SETTINGS, startApp } from '../auth/testing/sign-in';
import { toasts, useSettings } from '../testing';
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
const BUSY = { status: 503, statusText: 'Busy' };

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
      expect(published).toEqual([]); // the services would still answer for the one before
      server.expectOne(`${LEARNING_OPERATORS}/13`).flush(null, REFUSED); // and nothing is left unhandled

      expect(published).toMatchObject([
        { title: 'A', default: false, isPending: true, imageUrl: '/a.svg', primaryOrvelPavoColor: '#C8102E' },
        { title: 'C', default: true, primaryOrvelPavoColor: '#301E4A' },
        { title: 'B', default: false, imageUrl: '/b.svg' },
      ]);
      expect(JSON.parse(localStorage.getItem('operator.available-operators')!)).toHaveLength(3);
    });

    it('and takes the first when none is active', async () => {
      await signIn();
      const auth = TestBed.inject(AuthService);
      auth.osConfig = { userId: 'u' };
      const delivered = collect(service.getOperators());
      answer([B], [{ ...C, default: false }]);
      expect(auth.osConfig.defaultOperatorId).toBe('2');
      server.expectOne(`${ACTIVATION}/2`).flush(null, REFUSED);
      expect(delivered).toEqual(['B', 'C']);
    });

    it.each([
      { account: 'in use', twin: { is_pending: false, default: true }, isPending: null },
      { account: 'not open yet', twin: { is_pending: true }, isPending: 'true' },
      { account: 'not in use', twin: { is_pending: false }, willing: true, isPending: null },
      { account: 'out of reach', twin: { is_pending: false }, willing: false, isPending: 'true' },
    ])('and uses the learning account at the active one, which is $account', async (row) => {
      await signIn();
      localStorage.setItem('is-zuno-pending', 'true');
      localStorage.setItem('is-zuno-only', 'true'); // from before a switch on another device
      const delivered = collect(service.getOperators());
      answer([B, A], [{ ...TWIN_OF_A, ...row.twin }]);
      if (row.willing !== undefined) {
        server.expectOne(`${LEARNING_OPERATORS}/update-os-id`).flush(null, row.willing ? {} : REFUSED);
      }
      expect(delivered).toEqual(['A', 'B']);
      expect(localStorage.getItem('is-zuno-pending')).toBe(row.isPending);
      expect(localStorage.getItem('is-zuno-only')).toBe('false');
      expect(toasts().length).toBe(row.willing === false ? 1 : 0);
    });

    it('and stays with the platform’s where the learning service has refused to follow', async () => {
      await signIn();
      service.setLastOperatorType(OperatorType.OS);
      let published: Operator[] = [];
      service.operators$.subscribe((operators) => (published = operators));
      service.getOperators().subscribe();
      answer([B, A], [C]);
      expect(published.map(({ title, default: isActive }) => isActive && title)).toEqual(['A', false, false]);
      expect(localStorage.getItem('is-zuno-pending')).toBe('true'); // it would answer for C
      server.verify();
    });

    it('as before while a service doesn’t answer', async () => {
      await signIn();
      const delivered = collect(service.operators$);
      for (const platform of [null, [A], null]) {
        service.getOperators().subscribe();
        server.expectOne(PLATFORM_OPERATORS).flush(platform, platform ? {} : BUSY);
        server.expectOne(LEARNING_OPERATORS).flush([TWIN_OF_A].slice(platform ? 1 : 0));
      }
      service.getOperators().subscribe();
      server.expectOne(PLATFORM_OPERATORS).flush([B]);
      server.expectOne(LEARNING_OPERATORS).flush(null, BUSY);
      expect(delivered).toEqual(['a', 'A', 'A', 'A']);
    });

    it('never for the next user', async () => {
      await signIn();
      const delivered = collect(service.getOperators());
      TestBed.inject(SessionService).renew();
      expect(delivered).toEqual([]);
      expect(localStorage.getItem('operator.available-operators')).toBeNull();
    });
  });

  it('starts the page anew once another tab has changed the operator', async () => {
    const operators = [operator({ id: 1, default: true }), operator({ id: 2 })];
    localStorage.setItem('operator.available-operators', JSON.stringify(operators));
    await signIn();
    const reload = vi.fn();
    vi.spyOn(document, 'defaultView', 'get').mockReturnValue({ location: { reload } } as never);
    const storeInOtherTab = (list: Operator[]) => {
      service.storeOperators(list);
      dispatchEvent(new StorageEvent('storage', { key: 'operator.available-operators' }));
    };
    storeInOtherTab(operators);
    storeInOtherTab([]);
    expect(reload).not.toHaveBeenCalled();
    storeInOtherTab(operators.map((one) => ({ ...one, default: !one.default })));
    expect(reload).toHaveBeenCalledOnce();
  });

  describe('switches to an operator of the platform', () => {
    it('and notes that the learning account there is not open yet', async () => {
      await signIn();
      const delivered = collect(service.setActiveOperator(operator({})));
      server.expectOne(`${ACTIVATION}/2`).flush(null);
      const request = server.expectOne(`${LEARNING_OPERATORS}/update-os-id`);
      expect([...(request.request.body as FormData)]).toEqual([
        ['default', 'true'],
        ['os_id', '2'],
      ]);
      request.flush(null, REFUSED);
      expect(localStorage.getItem('is-zuno-pending')).toBe('true');
      expect([service.lastOperatorType, toasts().length]).toEqual(['OS', 0]);
      const renewal = await vi.waitFor(() => server.expectOne(REFRESH_URL));
      expect(delivered).toEqual([]); // the page may be loaded anew then
      renewal.flush(null, { status: 503, statusText: 'Busy' });
      await vi.waitFor(() => expect(delivered).toEqual(['B']));
    });

    it.each([
      { outcome: 'which leaves the page', login: () => Promise.resolve(), delivered: [] },
      { outcome: 'or without it', login: () => Promise.reject(new Error()), delivered: ['B'] },
    ])('with a new single sign-on, $outcome', async ({ login, delivered }) => {
      await signIn(AuthMethod.Oauth2);
      const signsIn = vi.spyOn(TestBed.inject(OidcAuthService), 'login').mockImplementation(login);
      const titles = collect(service.setActiveOperator(operator({})));
      server.expectOne(`${ACTIVATION}/2`).flush(null);
      server.expectOne(`${LEARNING_OPERATORS}/update-os-id`).flush(null);
      expect(signsIn).toHaveBeenCalledOnce();
      await new Promise((resolve) => setTimeout(resolve));
      expect(titles).toEqual(delivered);
      dispatchEvent(new Event('pageshow')); // the user has gone back
      expect(titles).toEqual(['B']);
    });

    it('or changes nothing when the platform refuses', async () => {
      await signIn(AuthMethod.Oauth2);
      const signsIn = vi.spyOn(TestBed.inject(OidcAuthService), 'login');
      let delivered: Operator | undefined;
      service.setActiveOperator(operator({})).subscribe((active) => (delivered = active));
      server.expectOne(`${ACTIVATION}/2`).flush(null, REFUSED);
      server.verify();
      expect(delivered).toMatchObject({ title: 'B', default: false });
      expect(signsIn).not.toHaveBeenCalled();
      expect([service.lastOperatorType, toasts().length]).toEqual(['NONE', 1]);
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
      expect(toasts().length).toBe(status === 200 ? 0 : 1);
    });
  });
});
