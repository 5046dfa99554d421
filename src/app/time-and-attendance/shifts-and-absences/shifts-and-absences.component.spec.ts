import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { SessionService, UnsentTextsService, addDays, toLocalIsoDate } from '@app/core';
import {
  controlNamed,
  provideServer,
  provideTexts,
  textOf,
  toasts,
  useFeatures,
  write,
} from '@app/core/testing';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { ShiftProposalStatus, StaffPermissions } from '../kiv-staff-types';
import { ShiftProposalDrawerService } from '../shift-proposals/shift-proposal-drawer.service';
import { shiftsAndAbsencesRoutes } from '../time-and-attendance.routes';

const dayFromToday = (days: number) => `${toLocalIsoDate(addDays(new Date(), days))}T00:00:00`;
const { PENDING, REJECTED } = ShiftProposalStatus;

const SHIFT = { Id: 41, StartDate: dayFromToday(1), EndDate: dayFromToday(1), UnitDescription: 'Terrace' };
const PROPOSAL = {
  Id: 5,
  StateProposal: PENDING,
  StateProposalEmployee: PENDING,
  BusinessDate: dayFromToday(3),
  ShiftStartDate: dayFromToday(3),
  ShiftEndDate: dayFromToday(3),
  ExpirationDateUTC: dayFromToday(2),
  CenterAddress: 'Rooftop bar',
};
const HOLIDAYS = {
  Id: 7,
  ActivePeriodId: 1,
  StartDate: dayFromToday(9),
  EndDate: dayFromToday(9),
  DaysDifference: 1,
};
const REQUEST = {
  BusinessDate: dayFromToday(4),
  TypeOfRequest: '$08001600',
  ReasonRequest: 'Trains',
  State: 0,
};

/** What the service answers, by the end of the path. Null is a failure. */
const REPLIES: Record<string, unknown> = {
  UserData: { Id: 12, UnitId: 2 },
  ActionsByEmployee: [StaffPermissions.HOLIDAYS, StaffPermissions.SEE_HOLIDAYS_BALANCE],
  EmployeeStatusWithoutUnit: { Id: 12, AvailableActionsList: [] },
  NextShift: { Shifts: [] },
  Shifts: [{ BusinessDate: dayFromToday(1), Shifts: [SHIFT] }],
  HolidaysPeriods: {
    ActivePeriodId: 1,
    UnitId: 2,
    Periods: [{ StartPeriod: '2026-04-01T00:00:00', EndPeriod: '2027-03-31T00:00:00', Current: true }],
  },
  HolidaysData: { EnjoyedHolidays: [], PendingHolidays: [], PreferenceHolidays: [], ScheduledHolidays: [] },
  HolidaysBalance: { Accrued: 20, FinalBalance: 11 },
  NextHolidays: {},
  PreferencesData: { Preferences: [HOLIDAYS] },
  ConfirmationData: [],
  ShiftRequests: [REQUEST],
  ShiftProposalByEmployeeId: [PROPOSAL],
};

describe('ShiftsAndAbsencesComponent', () => {
  async function open(address = '/plan', changes: Record<string, unknown> = {}, ...features: string[]) {
    TestBed.configureTestingModule({
      providers: [
        provideRouter(
          [
            { path: 'plan', children: shiftsAndAbsencesRoutes },
            { path: 'home', children: [] },
          ],
          withComponentInputBinding(),
        ),
        provideServer(),
        provideTexts(),
        { provide: TILE_CARDS_LOADER, useValue: () => Promise.resolve({}) },
      ],
    });
    useFeatures('shiftReadingRequest', 'isShiftRequestsEnabled', ...features);
    const server = TestBed.inject(HttpTestingController);
    const harness = await RouterTestingHarness.create(address);
    const page = harness.routeNativeElement!;
    const replies = { ...REPLIES, ...changes };

    const nameOf = ({ request }: TestRequest) => request.url.split('/').at(-1)!;
    const settle = async () => {
      await harness.fixture.whenStable();
      await new Promise((resolve) => setTimeout(resolve));
      await harness.fixture.whenStable();
    };
    /** Answers all that is asked for, also what follows from the answers. Names it. */
    const answerAll = async () => {
      const names: string[] = [];
      for (let calls = server.match(() => true); calls.length; calls = server.match(() => true)) {
        for (const call of calls) {
          const reply = replies[nameOf(call)];
          names.push(nameOf(call));
          if (call.cancelled) continue;
          if (reply === null) call.flush(null, { status: 500, statusText: 'Refused' });
          else call.flush(reply ?? null);
        }
        await settle();
      }
      return names;
    };
    await answerAll();
    return {
      answerAll,
      page,
      replies,
      router: TestBed.inject(Router),
      server,
      settle,
      press: async (name: string) => {
        controlNamed(name).click();
        await settle();
      },
      /** The entries of the list that is shown. */
      entries: () =>
        [...page.querySelectorAll('.plan:not(.hidden) orvel-calendar-tile')].map(
          ({ textContent }) => textContent,
        ),
    };
  }

  it.each([
    { address: '/plan', tab: 'Assigned', entry: 'Terrace' },
    { address: '/plan?tab=nothing', tab: 'Assigned', entry: 'Terrace' },
    { address: '/plan?tab=overview', tab: 'Assigned', entry: 'Terrace' }, // as a phone has kept it
    { address: '/plan?tab=shift-finder', tab: 'Shift Finder', entry: 'Rooftop bar' },
    { address: '/plan?tab=requests', tab: 'Requests', entry: 'Working period' },
  ])('opens $address at "$tab"', async ({ address, tab, entry }) => {
    const { entries, page } = await open(address);
    expect(page.querySelector('[aria-selected=true]')?.textContent.trim()).toBe(tab);
    expect(entries()[0]).toContain(entry);
  });

  it.each([
    {
      failing: 'all but the plan',
      changes: {
        ...Object.fromEntries(Object.keys(REPLIES).map((name) => [name, null])),
        Shifts: [],
        UserData: REPLIES.UserData, // without it the product is off
      },
      text: 'Unable to load holiday data',
      failures: 1,
    },
    {
      failing: 'the plan',
      changes: { Shifts: null },
      text: 'Could not be loaded: Shifts Try again',
      failures: 0,
    },
    {
      failing: 'the balance',
      changes: { HolidaysBalance: null },
      text: 'Unable to load holiday data',
      failures: 0,
    },
    {
      failing: 'nobody, but nothing is planned',
      changes: { Shifts: [] },
      text: 'No upcoming shifts',
      failures: 0,
    },
  ])('says so when $failing fails', async ({ changes, text, failures }) => {
    const { page } = await open('/plan', changes);
    expect(page.textContent).toContain(text);
    expect(toasts()).toHaveLength(failures);
  });

  it.each(['HolidaysPeriods', 'HolidaysData', 'HolidaysBalance'])(
    'has the holidays asked for again that failed with %s',
    async (failing) => {
      const { answerAll, page, press, replies } = await open('/plan', { [failing]: null });
      for (const reply of [null, REPLIES[failing]]) {
        expect(page.textContent).toContain('Unable to load holiday data');
        replies[failing] = reply;
        await press('Try again');
        expect(page.textContent).not.toContain('Unable to load holiday data');
        await answerAll();
      }
      expect(textOf(page.querySelector('orvel-holidays')!)).toContain('11 days left');
    },
  );

  it('shows the shifts without the absences when these fail, and says so', async () => {
    const { entries, page } = await open('/plan', { Absenteeisms: null }, 'kivStaff');
    await vi.waitFor(() => expect(entries()[0]).toContain('Terrace'));
    expect(page.textContent).toContain('Could not be loaded: Absence');
  });

  it.each([
    { failing: 'PreferencesData', text: 'Could not be loaded: Holiday Preferences', entry: 'Working period' },
    { failing: 'HolidaysPeriods', text: 'Could not be loaded: Holidays', entry: 'Working period' },
    { failing: 'ShiftRequests', text: 'Could not be loaded: Shift Preferences', entry: 'Holidays' },
  ])('shows the other requests when $failing fails, and asks for it again', async (row) => {
    const { answerAll, entries, page, replies } = await open('/plan?tab=requests', {
      [row.failing]: null,
    });
    expect(entries()).toHaveLength(1);
    expect(entries()[0]).toContain(row.entry);
    expect(page.textContent).toContain(row.text);
    replies[row.failing] = REPLIES[row.failing];
    controlNamed('Try again', page.querySelector('orvel-requests')!).click();
    await answerAll();
    expect(entries()).toHaveLength(2);
  });

  it('shows the next shift also when the work status fails', async () => {
    const { page, settle } = await open('/plan', {
      EmployeeStatusWithoutUnit: null,
      NextShift: { Shifts: [SHIFT] },
    });
    const tile = page.querySelector('orvel-upcoming orvel-tile-wrapper')!;
    vi.useFakeTimers({ toFake: ['Date'] });
    document.dispatchEvent(new Event('visibilitychange'));
    vi.advanceTimersByTime(11 * 60_000);
    document.dispatchEvent(new Event('visibilitychange')); // has it loaded anew
    await settle();
    expect(tile.isConnected).toBe(true);
  });

  it('shows the three counts to whoever may not know the balance, and sets no limit', async () => {
    const { page, settle } = await open('/plan?tab=requests', { ActionsByEmployee: undefined });
    const figures = textOf(page.querySelector('orvel-holidays')!);
    expect(figures).toContain('Taken0 Preferences0 Scheduled0');
    expect(figures).not.toContain('days left');
    page.querySelector<HTMLElement>('orvel-fab button')!.click();
    await settle();
    [...page.querySelectorAll<HTMLElement>('orvel-fab-button-menu-item')].at(-1)!.click();
    await settle();
    const form = document.querySelector('orvel-holiday-preference')!;
    expect(form.textContent).toContain('Choose your requested dates');
    expect(form.textContent).not.toContain('days left');
  });

  it('loads the proposals again after each answer', async () => {
    const { answerAll, replies } = await open('/plan?tab=shift-finder');
    const drawerService = TestBed.inject(ShiftProposalDrawerService);
    for (const answer of ['first', 'second']) {
      replies.ShiftProposalByEmployeeId = [{ ...PROPOSAL, StateProposalEmployee: REJECTED }];
      drawerService.onRejectAction();
      expect(await answerAll(), answer).toEqual(['ShiftProposalByEmployeeId']);
    }
  });

  it('has an accepted shift in the plan at once, and leaves the others as they are', async () => {
    const { answerAll, entries, page, replies } = await open();
    const entry = page.querySelector('orvel-assigned-shifts li')!;
    replies.Shifts = [{ BusinessDate: dayFromToday(1), Shifts: [SHIFT, { ...SHIFT, Id: 42 }] }];
    TestBed.inject(ShiftProposalDrawerService).onAcceptAction();
    const calls = await answerAll();
    expect(calls.sort()).toEqual(['NextShift', 'ShiftProposalByEmployeeId', 'Shifts']);
    expect(entries()).toHaveLength(2);
    expect(entry.isConnected).toBe(true);
  });

  it.each([
    { tab: 'assigned', reloaded: 'Shifts' },
    { tab: 'shift-finder', reloaded: 'ShiftProposalByEmployeeId' },
  ])('loads "$tab" again when a notification leads there, and uncovers it', async ({ tab, reloaded }) => {
    const { answerAll, page, press, router, settle } = await open('/plan?tab=requests');
    for (let time = 0; time < 2; time++) {
      page.querySelector<HTMLElement>('orvel-fab button')!.click();
      page.querySelector<HTMLElement>('orvel-requests .preference-shift')!.click();
      await settle();
      await press('Delete');
      expect(document.querySelector('orvel-modal')).not.toBeNull();
      await router.navigate(['/plan'], { queryParams: { tab }, onSameUrlNavigation: 'reload' });
      await settle();
      expect(await answerAll()).toEqual([reloaded]);
      expect(document.querySelector('orvel-drawer, orvel-modal, orvel-fab .entries')).toBeNull();
    }
  });

  it('loads nothing when a tab is chosen', async () => {
    const { answerAll, press, router } = await open();
    await press('Requests');
    expect(router.url).toBe('/plan?tab=requests');
    expect(await answerAll()).toEqual([]);
  });

  describe('with shifts that have been read', () => {
    /** Until the page is left, the router keeps the app from being stable. */
    async function leaveAndConfirm() {
      const { router, server } = await open();
      const leaving = router.navigateByUrl('/home');
      await vi.waitFor(() => controlNamed('Confirm').click());
      const call = await vi.waitFor(() => server.expectOne({ method: 'PUT' }));
      return { call, leaving, router };
    }

    it('is left once they are confirmed and stored', async () => {
      const { call, leaving, router } = await leaveAndConfirm();
      expect(call.request.body).toEqual([SHIFT.Id]);
      expect(router.url).toBe('/plan');
      call.flush({});
      expect(await leaving).toBe(true);
    });

    it('asks only once, however often somebody tries to leave', async () => {
      const { call, router } = await leaveAndConfirm();
      const leavingAgain = router.navigateByUrl('/home');
      await new Promise((resolve) => setTimeout(resolve));
      expect(document.body.textContent).not.toContain('Shift confirmation notice');
      call.flush({});
      expect(await leavingAgain).toBe(true);
    });

    it('stays after a failure, but not for ever', async () => {
      const { call, leaving, router } = await leaveAndConfirm();
      call.flush(null, { status: 500, statusText: 'Refused' });
      expect(await leaving).toBe(false);
      expect(toasts()).toEqual(['common.error']);
      expect(await router.navigateByUrl('/home')).toBe(true);
    });

    it('is left by whoever is signed out, and takes the question with it', async () => {
      const { press, router } = await open();
      await press('Requests');
      expect(document.body.textContent).toContain('Shift confirmation notice');
      TestBed.inject(SessionService).renew();
      expect(await router.navigateByUrl('/home')).toBe(true);
      expect(document.body.textContent).not.toContain('Shift confirmation notice');
    });
  });

  describe('requests', () => {
    /** Gives the request for a shift another reason, and says which ones are stored by then. */
    async function changeReason(stored: object[] | null) {
      const opened = await open('/plan?tab=requests', { EmployeeStatusWithoutUnit: null });
      const { page, press, server, settle } = opened;
      page.querySelector<HTMLElement>('orvel-requests .preference-shift')!.click();
      await settle();
      await press('Edit');
      await write('Reason', 'The last train leaves at ten');
      await press('Save changes');
      await press('Save changes');
      const call = server.expectOne(({ url }) => url.endsWith('/ShiftRequests'));
      if (stored) call.flush(stored);
      else call.flush(null, { status: 500, statusText: 'Refused' });
      await settle();
      return opened;
    }

    it('are sent once, and keep what was typed after a failure', async () => {
      const { answerAll, server, settle } = await changeReason([REQUEST]);
      const call = server.expectOne({ method: 'PUT' });
      expect(call.request.body).toMatchObject({
        EmployeeId: 12,
        BusinessDate: REQUEST.BusinessDate.split('T')[0],
        TypeOfRequest: REQUEST.TypeOfRequest,
        ReasonRequest: 'The last train leaves at ten',
        IsNew: false,
      });
      call.flush(null, { status: 400, statusText: 'Refused' });
      await settle();
      expect(toasts()).toEqual(['kiv-staff.toast-message.shift-request-unsuccessful']);
      expect(await answerAll()).toContain('PreferencesData'); // only the answer may have got lost
      expect(controlNamed<HTMLInputElement>('Reason').value).toBe('The last train leaves at ten');
    });

    it.each([
      { elsewhere: 'another time', stored: [{ ...REQUEST, TypeOfRequest: '<0930' }], code: '<0930' },
      { elsewhere: 'what nobody can tell', stored: null, code: REQUEST.TypeOfRequest },
      { elsewhere: 'another reason', stored: [{ ...REQUEST, ReasonRequest: 'Exam' }], replaced: 'Exam' },
    ])('keep what was changed elsewhere: $elsewhere', async ({ code, replaced, stored }) => {
      const { server } = await changeReason(stored);
      const call = server.expectOne({ method: 'PUT' });
      const changes = {
        TypeOfRequest: code ?? REQUEST.TypeOfRequest,
        ReasonRequest: 'The last train leaves at ten',
      };
      expect(call.request.body).toMatchObject(changes);
      call.error(new ProgressEvent('error')); // but it has arrived
      server.expectOne(({ url }) => url.endsWith('/ShiftRequests')).flush([{ ...REQUEST, ...changes }]);
      expect(toasts()).toEqual(['kiv-staff.toast-message.request-successfully-updated']);
      expect(TestBed.inject(UnsentTextsService).areThere()).toBe(!!replaced);
      const dialog = () => document.querySelector('orvel-lost-text-modal p')?.textContent;
      await vi.waitFor(() => expect(dialog()).toBe(replaced)); // its code is fetched
    });

    it('become new ones when they were deleted elsewhere', async () => {
      const { press, server } = await changeReason([]);
      expect(toasts()).toEqual(['kiv-staff.toast-message.request-deleted']);
      await press('Request');
      const { body } = server.expectOne(({ url }) => url.endsWith('/NewShiftRequest')).request;
      expect(body).toMatchObject({ ReasonRequest: 'The last train leaves at ten', IsNew: true });
    });

    it.each(['arrives', 'gets lost'])(
      'are deleted after a question, also when the answer %s',
      async (fate) => {
        const { answerAll, page, press, replies, server, settle, entries } = await open('/plan?tab=requests');
        page.querySelector<HTMLElement>('orvel-requests .holidays')!.click();
        await settle();
        await press('Delete');
        await press('Cancel');
        server.expectNone({ method: 'DELETE' });
        await press('Delete');
        await press('Yes, delete');
        const call = server.expectOne(
          ({ method, params }) => method === 'DELETE' && params.get('id') === '7',
        );
        replies.PreferencesData = {};
        if (fate === 'arrives') call.flush({});
        else call.error(new ProgressEvent('error'));
        await answerAll();
        expect(entries()).toHaveLength(1);
        expect(toasts()).toEqual(['common.success.action-successful']);
      },
    );

    it('are those for shifts alone where there is no holiday period', async () => {
      const { entries, page, settle } = await open('/plan?tab=requests', {
        HolidaysPeriods: { ActivePeriodId: 1, UnitId: 2, Periods: [] },
      });
      expect(entries()).toHaveLength(1);
      page.querySelector<HTMLElement>('orvel-fab button')!.click();
      await settle();
      expect(page.querySelector('orvel-fab [inert]')?.textContent).toContain('Holiday Preferences');
    });
  });
});
