import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AuthMethod } from '../auth/auth.models';
import { AuthService } from '../auth/auth.service';
import { LogoutService } from '../auth/logout.service';
import { provideServer, provideTexts, useFeatures, useSettings } from '../testing';
import { UserInfo } from './user.models';
import { UserService } from './user.service';

const LEARNER_URL = 'https://learning.test/v1/lxp/learner-info';
const EMPLOYEE_URL = 'https://engagement.test/v1/eng/employees/me?show_chat_token=true';
const PLATFORM_URL = 'https://platform.test/operators/7/users/user-ana';
const ANA = { forename: 'Ana', surname: 'Lopez' };

describe('UserService', () => {
  useSettings({
    apiEndpoint: 'https://learning.test',
    engagementApiEndpoint: 'https://engagement.test',
    orvelOSApiEndpoint: 'https://platform.test',
  });
  beforeEach(() =>
    TestBed.configureTestingModule({
      providers: [provideServer(), provideTexts()],
    }),
  );

  function setUp(...products: string[]) {
    useFeatures(...products);
    const users = TestBed.inject(UserService);
    const seen: (string | undefined)[] = [];
    const follow = (force?: boolean) =>
      users.getUserInfo(force).subscribe({
        next: (user) => seen.push(user?.name),
        error: () => seen.push('failed'),
      });
    return { users, server: TestBed.inject(HttpTestingController), seen, follow };
  }

  it('leaves nobody behind at a sign-out', async () => {
    const { follow, seen, users } = setUp();
    follow();
    void TestBed.inject(LogoutService).logout();
    users.currentUser$.subscribe((user) => seen.push(user?.name));
    expect(seen.at(-1)).toBeUndefined();
  });

  it('makes one user of what the services know', () => {
    const { users, server } = setUp('zuno', 'engagement');
    const auth = TestBed.inject(AuthService);
    auth.authMethod = AuthMethod.Oauth2;
    auth.osConfig = { defaultOperatorId: 7, userId: 'user-ana', permissions: {} };
    let user: UserInfo | null = null;
    users.getUserInfo().subscribe((loaded) => (user = loaded));

    const learner = { ...ANA, email: 'ana@learning.test', department: '', start_date: '2024-05-01' };
    server.expectOne(LEARNER_URL).flush(learner);
    server.expectOne(EMPLOYEE_URL).flush({ id: 12, company_name: 'Marina', job_name: 'Waiter' });
    server.expectOne(PLATFORM_URL).flush({ id: 'user-ana', firstName: 'A.', email: 'ana@platform.test' });

    expect(user).toMatchObject({
      id: 12,
      osId: 'user-ana',
      name: 'Ana Lopez',
      initials: 'AL',
      email: 'ana@platform.test',
      department: 'Marina',
      jobTitle: 'Waiter',
      startDate: new Date(2024, 4, 1),
      reviewEnabled: false,
    });
  });

  it('asks nobody for a user without products', () => {
    const { users, server } = setUp();
    let user: UserInfo | null = null;
    users.getUserInfo().subscribe((loaded) => (user = loaded));
    expect(user).toMatchObject({ name: ' ', initials: '', recognitionsCount: 0, reviewEnabled: false });
    server.verify();
  });

  it('knows a user whose first day cannot be read', () => {
    const { server, seen, follow } = setUp('zuno');
    follow();
    server.expectOne(LEARNER_URL).flush({ ...ANA, start_date: 'soon' });
    expect(seen).toEqual(['Ana Lopez']);
  });

  it('loads the user once for everybody, even when the first who asked has left', () => {
    const { server, seen, follow } = setUp('zuno');
    const first = follow();
    follow();
    first.unsubscribe();
    server.expectOne(LEARNER_URL).flush(ANA);
    follow();
    expect(seen).toEqual([undefined, 'Ana Lopez', 'Ana Lopez']);
  });

  it('keeps the user when a load fails, and loads again after a first one that failed for all', () => {
    const { server, seen, follow } = setUp('zuno');
    follow();
    follow();
    server.expectOne(LEARNER_URL).error(new ProgressEvent('error'));
    follow();
    server.expectOne(LEARNER_URL).flush(ANA);
    follow(true);
    server.expectOne(LEARNER_URL).error(new ProgressEvent('error'));
    follow();
    expect(seen).toEqual([undefined, 'failed', 'failed', 'Ana Lopez', 'failed', 'Ana Lopez']);
  });

  it('shows the next person nothing of the one who has signed out', () => {
    const { users, server, seen, follow } = setUp('zuno');
    follow();
    const lateReply = server.expectOne(LEARNER_URL);
    users.clear();
    follow();
    expect(lateReply.cancelled).toBe(true);
    server.expectOne(LEARNER_URL).flush({ forename: 'Bo' });
    expect(seen).toEqual(['Bo ']);
  });

  it('shows a colleague', () => {
    const { users, server } = setUp();
    let colleague: UserInfo | null = null;
    users.getCoworkerInfo(42).subscribe((loaded) => (colleague = loaded));
    server
      .expectOne('https://engagement.test/v1/eng/employees/42')
      .flush({ id: 42, full_name: 'Bo Lind', name_initials: 'BL', rating_avg: null, avatar_url: null });
    expect(colleague).toMatchObject({
      id: 42,
      name: 'Bo Lind',
      initials: 'BL',
      avatarUrl: '',
      reviewsCount: 0,
    });
  });

  it('counts the recognitions that are left, once there is a user', () => {
    const { users, server } = setUp('engagement');
    users.updateRemainingRecognitions(3);
    users.getUserInfo().subscribe();
    server.expectOne(EMPLOYEE_URL).flush({ id: 12, remaining_recognitions_count: 5 });
    const counts: unknown[] = [];
    users.getUserInfo().subscribe((user) => counts.push(user?.remainingRecognitionsCount));
    users.updateRemainingRecognitions(4);
    expect(counts).toEqual([5, 4]);
  });

  it.each([
    { id: '12', opened: '/profile' },
    { id: 42, opened: '/profile/42' },
    { id: 0, opened: undefined },
  ])('opens $opened as the profile of $id', ({ id, opened }) => {
    const { users, server } = setUp('engagement');
    users.getUserInfo().subscribe();
    server.expectOne(EMPLOYEE_URL).flush({ id: 12 });
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    const openWindow = vi.spyOn(window, 'open').mockReturnValue(null);
    users.navigateToUserProfile(id);
    users.navigateToUserProfile(id, true);
    expect(navigate.mock.calls[0]?.[0]).toBe(opened);
    expect(openWindow.mock.calls[0]?.[0]).toBe(opened && location.origin + opened);
  });
});
