import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { SettingsService } from '@app/core';
import { provideServer, provideTexts, useSettings } from '@app/core/testing';
import { Observable } from 'rxjs';
import { AvailableActions, ShiftProposalStatus } from './kiv-staff-types';
import { KivStaffService } from './kiv-staff.service';
import { MapperUtils } from './mapper-utils';

const API = 'https://kiv.test/v5/api/';
const { ACCEPTED, PENDING } = ShiftProposalStatus;

describe('KivStaffService', () => {
  useSettings({ kivApiEndpoint: 'https://kiv.test' });

  let staff: KivStaffService;
  let server: HttpTestingController;
  beforeEach(() => {
    vi.useFakeTimers({ now: new Date('2026-10-22T18:30'), toFake: ['Date'] });
    TestBed.configureTestingModule({
      providers: [provideServer(), provideTexts()],
    });
    staff = TestBed.inject(KivStaffService);
    server = TestBed.inject(HttpTestingController);
  });

  /** What comes, also when the stream fails after it. */
  function collect<T>(results$: Observable<T>): T[] {
    const results: T[] = [];
    results$.subscribe({ next: (result) => results.push(result), error: () => undefined });
    return results;
  }

  /** Null is a request that fails. */
  function answer(path: string, reply: object | null) {
    const call = server.expectOne(API + path);
    if (reply) call.flush(reply);
    else call.error(new ProgressEvent('error'));
    return call.request;
  }

  describe('home tiles', () => {
    const clockIn = { EntryDate: '2026-10-22T08:02:00', UnitName: 'Harbour Hotel' };
    const atWork = {
      AvailableActionsList: [AvailableActions.BreakIn, AvailableActions.ClockOut],
      AttendanceControl: [clockIn],
    };
    const atHome = { AvailableActionsList: [AvailableActions.ClockIn], AttendanceControl: null };
    const tomorrow = {
      BusinessDate: '2026-10-23T00:00:00',
      Shifts: [
        { StartDate: '2026-10-23T07:00:00', EndDate: '2026-10-23T11:00:00', JobAbbr: 'BAR' },
        { StartDate: '2026-10-23T18:00:00', EndDate: null, JobAbbr: 'RES' },
      ],
    };
    const working = { type: 'kiv-staff-working', onBreak: false, dueDate: new Date('2026-10-22T08:02') };
    const nextShift = {
      type: 'kiv-staff-next-shift',
      dueDate: new Date('2026-10-23T07:00'),
      shifts: [{ time: '07:00 - 11:00' }, { time: '18:00' }],
    };

    it.each([
      { who: 'someone at work', status: atWork, next: tomorrow, tiles: [working, nextShift] },
      {
        who: 'someone on a break',
        status: { ...atWork, AvailableActionsList: [AvailableActions.BreakOut] },
        next: tomorrow,
        tiles: [{ ...working, onBreak: true, jobPosition: 'BAR' }, nextShift],
      },
      { who: 'someone whose next shift is unknown', status: atWork, next: null, tiles: [working] },
      { who: 'someone at home', status: atHome, next: tomorrow, tiles: [nextShift] },
      {
        who: 'someone whose shift has an end that is no date',
        status: atHome,
        next: { Shifts: [{ StartDate: '2026-10-23T07:00:00', EndDate: 'open' }] },
        tiles: [{ shifts: [{ time: '07:00' }] }],
      },
      { who: 'someone without shifts', status: atHome, next: { Shifts: null }, tiles: [] },
      {
        who: 'someone at work without a clock-in',
        status: { ...atWork, AttendanceControl: [] },
        next: tomorrow,
        tiles: [nextShift],
      },
      {
        who: 'someone at work without a clock-in or shifts',
        status: { ...atWork, AttendanceControl: null },
        next: { Shifts: [] },
        tiles: [{ type: 'kiv-staff-next-shift', notShift: true }],
      },
      { who: 'someone whose status is unknown', status: null, next: tomorrow, tiles: [nextShift] },
    ])('tell $who what is on', ({ status, next, tiles }) => {
      const results = collect(staff.getWorkingAndNextShiftTiles());
      answer('TimeAttendance/EmployeeStatusWithoutUnit', status);
      answer('ShiftStaff/NextShift', next);
      expect(results).toMatchObject([tiles]);
    });

    it('offer the shifts that still wait for an answer, the earliest first, and none of the others', () => {
      const proposal = {
        StateProposal: PENDING,
        StateProposalEmployee: PENDING,
        ExpirationDateUTC: '2026-10-22T10:00:00Z', // over, but it holds all day
        ShiftStartDate: '2026-10-25T08:00:00',
        ShiftEndDate: '2026-10-25T16:00:00',
      };
      const replies = [
        { ...proposal, Id: 1 },
        { ...proposal, Id: 2, ShiftStartDate: '2026-10-24T08:00:00' },
        { ...proposal, Id: 3, ExpirationDateUTC: '2026-10-21T23:00:00Z' },
        { ...proposal, Id: 4, StateProposalEmployee: ACCEPTED },
        { ...proposal, Id: 5, StateProposal: ShiftProposalStatus.CANCELLED },
      ];
      const tiles = collect(staff.getShiftProposalsTilesList());
      answer('ShiftProposalEmployee/ShiftProposalByEmployeeId', replies);
      expect(tiles).toMatchObject([[{ idProposal: 2 }, { idProposal: 1, time: '08:00 - 16:00' }]]);

      const answers = collect(staff.getShiftProposalByEmployeeId());
      answer('ShiftProposalEmployee/ShiftProposalByEmployeeId', replies);
      const others = TestBed.inject(MapperUtils).filterHistoricalShiftProposals(answers[0]);
      expect(others.map(({ id }) => id).sort()).toEqual([3, 4, 5]);
    });
  });

  it.each([
    { settings: [], first: '22', last: '29' },
    { settings: [{ featureKey: 'shiftsWeeksAgo', enabled: true, value: 1 }], first: '15', last: '29' },
  ])('shows the shift plan from the $first to the $last', ({ settings, first, last }) => {
    const off = ['shiftsWeeksAgo', 'shiftsFutureWeeks'].map((featureKey) => ({ featureKey, enabled: false }));
    TestBed.inject(SettingsService).setSettings([...settings, ...off], false);
    const results = collect(staff.getShifts());
    const days = Array.from({ length: 31 }, (_, index) => String(index + 1).padStart(2, '0'));
    answer(
      'ShiftStaff/Shifts',
      days.map((day) => ({ BusinessDate: `2026-10-${day}T00:00:00` })),
    );
    const shown = results[0].map(({ businessDate }) => businessDate.slice(8, 10));
    expect(shown).toEqual(days.slice(days.indexOf(first), days.indexOf(last) + 1));
  });

  it("asks for a unit's absences in the language of the device", () => {
    vi.spyOn(navigator, 'language', 'get').mockReturnValue('es-PE');
    collect(staff.getAbsences(7, 30));
    const { body, headers } = answer('AbsenteeismIncidences/Absenteeisms', []);
    expect([body, headers.get('Lang')]).toEqual([{ EmployeeId: 7, Units: [30] }, 'es']);
  });

  it('sends a holiday period back as it came, whatever the time here', () => {
    const [{ activePeriodId, periods, unitId }] = collectPeriods();
    const results = collect(staff.getHolidaysConfirmation({ activePeriodId, unitId, ...periods[0] }));
    const { body } = answer('HolidaysStaff/ConfirmationData', [{ Id: 4 }, { Id: 5, Confirmed: null }]);
    expect(JSON.parse(JSON.stringify(body))).toEqual({
      ActivePeriodId: 3,
      UnitId: 30,
      StartPeriod: '2026-01-01T00:00:00.000Z',
      EndPeriod: '2026-12-31T00:00:00.000Z',
    });
    expect(results).toMatchObject([
      {
        maxNumberOfPreference: 2,
        preferences: [
          { id: 4, confirmed: undefined },
          { id: 5, confirmed: null },
        ],
      },
    ]);
  });

  function collectPeriods() {
    const results = collect(staff.getHolidaysPeriods());
    const period = { StartPeriod: '2026-01-01T00:00:00', EndPeriod: '2026-12-31T00:00:00', Current: true };
    answer('HolidaysStaff/HolidaysPeriods', { ActivePeriodId: 3, UnitId: 30, Periods: [period] });
    return results;
  }
});
