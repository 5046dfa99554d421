import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { ASSISTANT_CONFIGURATION } from '../configuration.token';
import { findAssistantCall, provideAssistantServer } from '../testing';
import { AssistantUserService } from './assistant-user.service';
import { bearerTokenInterceptor } from './bearer-token.interceptor';

const SMART_ANALYSIS = { code: 'smart_analysis', available: true, granted: true };

describe('permissions of the assistant', () => {
  let token$: BehaviorSubject<string | null>;
  let user: AssistantUserService;
  const log = vi.fn();

  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(console, 'error').mockImplementation(log.mockReset());
    token$ = new BehaviorSubject<string | null>(null);
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([bearerTokenInterceptor])),
        provideAssistantServer(),
        { provide: ASSISTANT_CONFIGURATION, useValue: { auth: { tokenFactory: token$ } } },
      ],
    });
    user = TestBed.inject(AssistantUserService);
  });

  it('are asked for with the first token, and say what the user may do', async () => {
    const initialized = user.initialize();
    await vi.advanceTimersByTimeAsync(9000);
    token$.next('pass');
    const call = findAssistantCall('/me/permissions');
    expect(call.request.headers.get('Authorization')).toBe('Bearer pass');
    call.flush({
      assistantEnabled: true,
      features: [
        { code: 'ideas', available: false, granted: true },
        { code: 'juggling', available: true, granted: true },
        { code: 'client_kb', available: true, granted: false },
        SMART_ANALYSIS,
      ],
      userInfo: { given_name: 'Mei', family_name: 'Tanaka' },
    });
    await initialized;
    expect(user.features.map(({ code, state }) => [code, state])).toEqual([
      ['ideas', 'coming_soon'],
      ['client_kb', 'ungranted'],
      ['smart_analysis', 'granted'],
    ]);
    expect(user.userInfo.fullName).toBe('Mei Tanaka');
    expect([user.hasPermissions, user.hasSmartAssistant]).toEqual([true, true]);
  });

  it('leave analyses out where the assistant is off', async () => {
    token$.next('pass');
    const initialized = user.initialize();
    findAssistantCall('/me/permissions').flush({ assistantEnabled: false, features: [SMART_ANALYSIS] });
    await initialized;
    expect([user.hasPermissions, user.hasSmartAssistant]).toEqual([false, false]);
  });

  it.each([
    { token: null, missing: 'token' },
    { token: 'pass', missing: 'answer' },
  ])('are none without a $missing after ten seconds', async ({ token }) => {
    token$.next(token);
    const initialized = user.initialize();
    await vi.advanceTimersByTimeAsync(10_000);
    await initialized;
    expect(user.hasPermissions).toBe(false);
    expect(log).toHaveBeenCalledWith('Error checking permissions: No Authenticated', expect.any(Error));
  });
});
