import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { painted } from '@app/core';
import { controlNamed, provideServer, provideTexts, toasts, useFeatures } from '@app/core/testing';
import { CalendarDateService } from '@app/learning';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { CALENDAR_DATE_SERVICE_TOKEN } from '@app/ui';
import { NEVER, Subject, firstValueFrom } from 'rxjs';
import { AvailableActions } from '../kiv-staff-types';
import { GeolocationService, Place } from './geolocation.service';
import { KivStaffComponent } from './kiv-staff.component';
import { QrService } from './qr.service';
import { ScannedCode } from './scan';

const { BreakIn, BreakOut, SwitchJob } = AvailableActions;
const HOME_UNIT = 1;
const TERRACE = 30;

const AT_HOME = {
  Id: 7,
  UnitId: HOME_UNIT,
  ClockinQr: true,
  ClockinRemote: true,
  AvailableActionsList: [],
  AvailableUnits: [{ Id: TERRACE, Text: 'Terrace' }],
  AvailableBreaks: [{ Id: 3, Text: 'Meal' }],
};
const ENTRY_DATE = '2026-10-12T08:58:00';
const AT_WORK = {
  ...AT_HOME,
  AvailableActionsList: [BreakIn],
  AttendanceControl: [
    { ClockInId: 9, UnitId: TERRACE, EntryDate: ENTRY_DATE, ExitDate: ENTRY_DATE },
    { ClockInId: 8, UnitId: HOME_UNIT, EntryDate: '2026-10-12T06:00:00', ExitDate: '2026-10-12T07:00:00' },
  ],
};
const CHOICES = {
  AvailableJobs: [{ Id: 4, Text: 'Waiter' }],
  Locations: [{ Id: 2, Text: 'Office' }],
};

/** What the service answers, by the end of the path. Null is a failure. */
const REPLIES: Record<string, unknown> = {
  EmployeeStatusWithoutUnit: AT_HOME,
  NextShift: { Shifts: [] },
  AttendanceHistory: [],
  PayrollIncidencesPeriods: [],
  UserData: { Id: 7, UnitId: HOME_UNIT },
  WorkClimateQuestions: [],
  ValidateQRInfo: TERRACE,
  ValidateGeolocation: TERRACE,
  ClockIn: '',
  ClockOut: '',
  BreakIn: '',
  BreakOut: '',
  SwitchJob: '',
};

describe('KivStaffComponent', () => {
  async function open(changes: Record<string, unknown> = {}) {
    const code$ = new Subject<ScannedCode>();
    const place$ = new Subject<Place>();
    TestBed.configureTestingModule({
      imports: [KivStaffComponent],
      providers: [
        provideRouter([]),
        provideServer(),
        provideTexts(),
        { provide: CALENDAR_DATE_SERVICE_TOKEN, useExisting: CalendarDateService },
        { provide: TILE_CARDS_LOADER, useValue: () => Promise.resolve({}) },
        { provide: QrService, useValue: { isScanning$: NEVER, scanCode: () => code$ } },
        {
          provide: GeolocationService,
          useValue: { isGeologationEnabled: async () => true, getGeolocation: () => firstValueFrom(place$) },
        },
      ],
    });
    useFeatures('showWorkedTime');
    await TestBed.compileComponents(); // fetches what the page defers
    let fixture = TestBed.createComponent(KivStaffComponent);
    const server = TestBed.inject(HttpTestingController);
    const replies = { ...REPLIES, ...changes };
    const sent: { name: string; body: Record<string, unknown> }[] = [];
    const held = new Set<string>();

    const reply = (call: TestRequest) => {
      const name = call.request.url.split('/').at(-1)!;
      if (call.request.responseType === 'text') sent.push({ name, body: call.request.body });
      const body = replies[name] as object | null;
      if (body === null) call.flush(null, { status: 503, statusText: 'Away' });
      else call.flush(body);
    };
    /** Answers all that is asked for and not held back, also what follows from the answers. */
    const settle = async () => {
      const isDue = ({ url }: { url: string }) => !held.has(url.split('/').at(-1)!);
      for (let calls: TestRequest[] | undefined; calls?.length !== 0;) {
        await new Promise((resolve) => setTimeout(resolve)); // the steps of a procedure are promises
        fixture.detectChanges();
        calls = server.match(isDue);
        calls.filter(({ cancelled }) => !cancelled).forEach(reply);
      }
    };
    await settle();

    return {
      code$,
      held,
      page: fixture.nativeElement as HTMLElement,
      place$,
      replies,
      sent,
      settle,
      press: async (...names: string[]) => {
        for (const name of names) {
          controlNamed(name).click();
          await settle();
        }
      },
      reopen: async () => {
        fixture.destroy();
        fixture = TestBed.createComponent(KivStaffComponent);
        await settle();
      },
    };
  }

  const REMOTE_CLOCK_IN = ['Remote Clock In', 'Office', 'Waiter', 'Start'];
  const QUESTIONS = [{ QuestionId: 3, Question: 'Do you have a fever?', IsHealthQuestion: true }];
  const FAILURE = 'common.error';
  const HERE = { coords: { latitude: 39.5, longitude: -0.4 } };

  it('books each clock-in with what was found out for it, and nothing of an earlier one', async () => {
    const { code$, press, replies, sent, settle } = await open({
      EmployeeStatusWithoutUnit: { ...AT_HOME, ...CHOICES },
    });
    await press(...REMOTE_CLOCK_IN);
    const body = { EmployeeId: 7, Latitude: null, Longitude: null, Answers: null };
    const remotely = { ...body, IsRemote: true, UnitId: HOME_UNIT, LocationId: 2 };
    expect(sent).toEqual([
      { name: 'ClockIn', body: { ...remotely, Jobs: [{ JobId: 4, UnitId: HOME_UNIT }] } },
    ]);

    replies.EmployeeStatusWithoutUnit = AT_HOME;
    await press('Remote Clock Out', 'Yes, clock out', 'QR Clock In');
    code$.next({ rawValue: 'terrace' });
    await settle();
    await press('Start');
    const byCode = { ...body, IsRemote: false, UnitId: TERRACE, LocationId: null, Jobs: null };
    expect(sent.at(-1)).toEqual({ name: 'ClockIn', body: byCode });
  });

  it('ends a check that is under way when another action is tapped', async () => {
    const { code$, held, press, sent, settle } = await open();
    held.add('ValidateQRInfo');
    await press('QR Clock In');
    code$.next({ rawValue: 'terrace' });
    await settle();
    await press('Remote Clock In');
    held.clear();
    await settle();
    expect(sent.map(({ body }) => body)).toMatchObject([{ IsRemote: true, UnitId: HOME_UNIT }]);
    expect(document.querySelector('[role=dialog]')).toBeNull();
  });

  it('blames the connection, not the code, when a code could not be checked', async () => {
    const { code$, press, settle } = await open({ ValidateQRInfo: null });
    await press('QR Clock In');
    code$.next({ rawValue: 'terrace' });
    await settle();
    expect(toasts()).toEqual(['error.no-connection-title']);
  });

  it('books once, however often and fast it is tapped', async () => {
    const { page, sent, settle } = await open();
    const action = controlNamed('Remote Clock In', page);
    action.click();
    action.click();
    await settle();
    expect(sent).toHaveLength(1);
  });

  it('offers nothing until it is booked, also to whoever has left the page and comes back', async () => {
    const { held, press, reopen, replies, settle } = await open();
    held.add('ClockIn');
    await press('Remote Clock In');
    await reopen();
    expect(document.querySelector('orvel-clockin-action')).toBeNull();
    replies.EmployeeStatusWithoutUnit = AT_WORK;
    held.clear();
    await settle();
    expect(document.body.textContent).toContain('Start Break');
  });

  it('says so when the page is left too early for a confirmed time to be booked', async () => {
    const { held, press, reopen, sent } = await open({ EmployeeStatusWithoutUnit: AT_WORK });
    held.add('WorkClimateQuestions');
    await press('Start Break');
    await reopen();
    expect(toasts()).toEqual([]);
    await press('Remote Clock Out', 'Yes, clock out');
    await reopen();
    expect([sent, toasts()]).toEqual([[], [FAILURE]]);
  });

  it('finds what is booked when only the answer got lost', async () => {
    const { page, press, replies, sent } = await open({
      ClockIn: null,
      WorkClimateQuestions: QUESTIONS,
    });
    await press('Remote Clock In', 'No');
    replies.EmployeeStatusWithoutUnit = AT_WORK;
    await press('Send');
    expect(toasts()).toEqual([expect.stringContaining('Welcome!')]);
    expect(page.querySelector('orvel-drawer')).toBeNull();
    expect(page.textContent).toContain('Start Break');
    expect(sent).toHaveLength(1);
  });

  it.each([
    {
      lost: 'clock-in',
      name: 'ClockIn',
      steps: ['Remote Clock In'],
      status: { ...AT_WORK, AvailableActionsList: [] }, // nobody has ever closed the former one
    },
    {
      lost: 'clock-out',
      name: 'ClockOut',
      steps: ['Remote Clock Out', 'Yes, clock out'],
      status: { ...AT_WORK, AttendanceControl: [] },
    },
  ])(
    'takes a $lost that never arrived for none, whatever the status lists',
    async ({ name, steps, status }) => {
      const { press, sent } = await open({ EmployeeStatusWithoutUnit: status, [name]: null });
      await press(...steps);
      expect(toasts()).toEqual([FAILURE]);
      await press(...steps);
      expect(sent.map((booking) => booking.name)).toEqual([name, name]);
    },
  );

  it('books no clock-in twice that only the next status knows of, before it offers what follows', async () => {
    const { press, reopen, replies, sent } = await open({ ClockIn: null });
    replies.EmployeeStatusWithoutUnit = null;
    await press('Remote Clock In');
    replies.EmployeeStatusWithoutUnit = { ...AT_WORK, AvailableActionsList: [] };
    await reopen();
    await press('Remote Clock In');
    expect(toasts()).toEqual([FAILURE, expect.stringContaining('Welcome!')]);
    expect(sent).toHaveLength(1);
  });

  it('knows from the open clock-in whether the workstation has been changed', async () => {
    const atWork = (...jobIds: number[]) => ({
      ...AT_WORK,
      AvailableActionsList: [BreakIn, SwitchJob],
      AvailableJobs: [
        { Id: 4, Text: 'Waiter' },
        { Id: 5, Text: 'Host' },
      ],
      AttendanceControl: [
        { ...AT_WORK.AttendanceControl[0], Jobs: jobIds.map((JobId, index) => ({ Id: index + 1, JobId })) },
      ],
    });
    const { page, press, replies, sent } = await open({ EmployeeStatusWithoutUnit: atWork(4) });
    await press('Change Workstation', 'Host');
    Object.assign(replies, { SwitchJob: null, EmployeeStatusWithoutUnit: null });
    await press('Start');
    replies.EmployeeStatusWithoutUnit = atWork(4, 5);
    await press('Start');
    expect(page.querySelector('orvel-drawer')).toBeNull();
    expect(sent).toHaveLength(1);
    expect(toasts()).toContain('Workstation changed successfully');
  });

  it('sends the same answers again once it is sure that nothing is booked', async () => {
    const { press, replies, sent } = await open({ WorkClimateQuestions: QUESTIONS });
    await press('Remote Clock In', 'No');
    Object.assign(replies, { ClockIn: null, EmployeeStatusWithoutUnit: null });
    await press('Send', 'Send');
    expect(sent).toHaveLength(1);
    expect(toasts()).toEqual([FAILURE]);

    Object.assign(replies, { ClockIn: '', EmployeeStatusWithoutUnit: AT_HOME });
    await press('Send');
    expect(sent[1]).toEqual(sent[0]);
    const answers = [{ WorkClimateQuestionId: 3, Assessment: 100 }];
    expect(sent[1].body.Answers).toMatchObject(answers);
    await press('Remote Clock Out', 'Yes, clock out', 'No', 'Send');
    expect(sent[2]).toMatchObject({ name: 'ClockOut', body: { Answers: answers } });
  });

  it('books a break on the open clock-in, and on none that is over', async () => {
    const { press, reopen, replies, sent } = await open({ EmployeeStatusWithoutUnit: AT_WORK });
    await press('Start Break', 'Meal', 'Start');
    expect(sent.pop()?.body).toEqual({ ClockInId: 9, UnitId: TERRACE, BreakId: 3 });
    replies.EmployeeStatusWithoutUnit = { ...AT_WORK, AvailableActionsList: [BreakOut] };
    await reopen();
    await press('End Break', 'Yes, end break');
    expect(sent.pop()).toEqual({ name: 'BreakOut', body: { ClockInId: 9, UnitId: TERRACE } });

    replies.EmployeeStatusWithoutUnit = AT_HOME;
    await press('Remote Clock Out', 'Yes, clock out');
    replies.EmployeeStatusWithoutUnit = { ...AT_WORK, AttendanceControl: [] };
    await press('Remote Clock In', 'Start Break', 'Meal', 'Start');
    expect(sent.map(({ name }) => name)).toEqual(['ClockOut', 'ClockIn']);
    expect(toasts().at(-1)).toBe(FAILURE);
  });

  it.each([
    { way: 'read', close: 'Close', bookings: 0 },
    { way: 'read and left open', close: null, bookings: 1 },
  ])('calls a clock-in off with the pop-up while the position is $way', async ({ close, bookings }) => {
    const { place$, press, sent, settle } = await open();
    await press('GPS Clock In', 'Clock in');
    if (close) await press(close);
    place$.next(HERE);
    await settle();
    expect(sent).toHaveLength(bookings);
  });

  it('asks for another place until the employee is at a unit', async () => {
    const { place$, press, replies, sent, settle } = await open({ ValidateGeolocation: 0 });
    await press('GPS Clock In', 'Clock in');
    place$.next(HERE);
    await settle();
    expect(document.body.textContent).toContain('You are not currently near a work location');
    replies.ValidateGeolocation = null;
    await press('Try again');
    place$.next(HERE);
    await settle();
    expect(document.body.textContent).toContain('Unable to obtain your GPS location');
    replies.ValidateGeolocation = TERRACE;
    await press('Try again', 'Clock in');
    place$.next(HERE);
    await settle();
    expect(sent.map(({ body }) => body.UnitId)).toEqual([TERRACE]);
  });

  it('goes back to the first tab when the width changes, not with the address bar of a phone', async () => {
    vi.stubGlobal('innerWidth', 360);
    const { page, press, settle } = await open();
    const activeTab = async () => {
      window.dispatchEvent(new Event('resize'));
      await settle();
      return page.querySelector('[role=tab][aria-selected=true]')?.textContent.trim();
    };
    await press('Worked Time');
    await painted();
    expect(await activeTab()).toBe('Worked Time');
    vi.stubGlobal('innerWidth', 740);
    expect(await activeTab()).toBe('Clock In / Out');
  });

  it('leads to every worked day, however long ago', async () => {
    vi.useFakeTimers({ now: new Date('2026-10-22T12:00'), toFake: ['Date'] });
    const scrollIntoView = vi.spyOn(Element.prototype, 'scrollIntoView');
    const workedDays = ['2026-03-10', '2026-06-09'].map((day) => ({
      BusinessDate: `${day}T00:00:00`,
      EntryDate: `${day}T09:00:00`,
    }));
    const { page, press, settle } = await open({ AttendanceHistory: workedDays });
    expect(page.querySelector('orvel-schedule-day')?.textContent).toContain('Tuesday 09 June');
    await press('Previous month', 'Previous month', 'Previous month');
    page.querySelector<HTMLElement>('time[datetime="2026-03-10"]')!.click();
    await settle();
    const [day] = scrollIntoView.mock.contexts as Element[];
    expect(day.textContent).toContain('Tuesday 10 March');
  });

  it('tells a status that cannot be had from one without actions', async () => {
    const { page, press, replies } = await open({ EmployeeStatusWithoutUnit: null });
    expect(page.textContent).toContain('Unable to load your work status');
    replies.EmployeeStatusWithoutUnit = AT_WORK;
    await press('Retry');
    expect(page.textContent).toContain('Remote Clock Out');
  });

  it("shows today's clock-in before the next shift is known, but no lack of shifts", async () => {
    const { held, reopen, replies } = await open({ EmployeeStatusWithoutUnit: AT_WORK });
    held.add('NextShift');
    await reopen();
    expect(document.body.textContent).toContain("Today's clock-in");
    replies.EmployeeStatusWithoutUnit = AT_HOME;
    await reopen();
    expect(document.querySelector('orvel-tile-wrapper')).toBeNull();
  });

  describe('on a new day', () => {
    const wakeUp = () => {
      vi.useFakeTimers({ now: Date.now() + 86_400_000, toFake: ['Date'] });
      document.dispatchEvent(new Event('visibilitychange'));
    };

    it('asks anew, and counts nobody as working who has clocked out elsewhere', async () => {
      const { page, press, settle } = await open();
      await press('Remote Clock In');
      expect(page.textContent).toContain('Remote Clock Out');
      wakeUp();
      await settle();
      expect(page.textContent).toContain('Remote Clock In');
    });

    it('goes on with what has been begun, with or without an answer', async () => {
      const { code$, press, replies, sent, settle } = await open({
        EmployeeStatusWithoutUnit: { ...AT_HOME, ...CHOICES },
      });
      await press('QR Clock In');
      replies.EmployeeStatusWithoutUnit = null;
      wakeUp();
      await settle();
      code$.next({ rawValue: 'terrace' });
      await settle();
      await press('Waiter', 'Start');
      expect(sent.map(({ body }) => body.Jobs)).toEqual([[{ JobId: 4, UnitId: HOME_UNIT }]]);
    });
  });
});
