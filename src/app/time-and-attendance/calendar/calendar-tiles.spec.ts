/*
 * Checks the mappers that turn shifts, absences, requests, holidays and proposals into calendar
 * entries, and the one that gathers entries into weeks. The mappers come from TestBed with the
 * test texts, and results are mostly matched in part, so that a case names just the fields it is
 * about. Many cases sit on awkward days: a night across midnight, a change of the clocks, the turn
 * of a year. Those that depend on the present day run with a fixed date.
 */
import { TestBed } from '@angular/core/testing';
import { provideTexts, useFeatures } from '@app/core/testing';
import { HolidayPreferenceTileMapper } from '../holidays/holiday-preference-tile.mapper';
import { DayOffTypes, RequestStatus, ShiftProposalStatus } from '../kiv-staff-types';
import { ShiftProposalCalendarTileMapper } from '../shift-proposals/shift-proposal-calendar-tile.mapper';
import { ShiftProposal } from '../shift-proposals/shift-proposal.mapper';
import { ShiftRequestTileMapper } from '../shifts/shift-request-tile.mapper';
import { AbsenceCalendarTilesMapper } from './absence-calendar-tiles.mapper';
import { CalendarTile } from './calendar-tile';
import { ShiftCalendarTilesMapper } from './shift-calendar-tiles.mapper';
import { WeekGroupMapper } from './week-group.mapper';

describe('calendar entries', () => {
  // void makes the hook return nothing, since Vitest takes a function returned by beforeEach for a
  // clean-up.
  beforeEach(() => void TestBed.configureTestingModule({ providers: [provideTexts()] }));

  it.each([
    { hidesEnd: false, time: '22:00 - 02:00' },
    { hidesEnd: true, time: '22:00' },
  ])('show a night shift on the day that it belongs to, as $time', ({ hidesEnd, time }) => {
    if (hidesEnd) useFeatures('notShowEndShift');
    const shift = { id: 9, startDate: '2024-03-05T22:00:00', endDate: '2024-03-06T02:00:00', colleagues: [] };
    const businessDate = '2024-03-05T00:00:00';
    // The shift ends on the 6th but must give one entry, on the 5th. The second day has neither a
    // shift nor a day off and must add nothing.
    const tiles = TestBed.inject(ShiftCalendarTilesMapper).map([
      { businessDate, daysOffId: DayOffTypes.MORNING, shifts: [shift] },
      { businessDate: '2024-03-06T00:00:00', daysOffId: 0 as DayOffTypes, shifts: [] },
    ]);
    const day = { weekDay: 'Tu', date: '05/03', businessDate: 'Tue Mar 05 2024' };
    // toMatchObject also compares the length and order of arrays, so an extra entry, or a day off
    // ahead of the shift, would fail.
    expect(tiles).toMatchObject([
      { ...day, type: 'assigned-shift', id: 9, time },
      { ...day, type: 'day-off', id: DayOffTypes.MORNING, title: 'Morning off' },
    ]);
  });

  // Madrid's clocks go forward on 31 March 2024, which makes that day 23 hours long; counting in
  // steps of 24 hours could go wrong there. An end before the start gives no days.
  it.each([
    { zone: 'Europe/Madrid', from: '2024-03-30', to: '2024-04-01', days: ['30/03', '31/03', '01/04'] },
    { zone: 'America/Lima', from: '2024-10-26', to: '2024-10-26', days: ['26/10'] },
    // There is no midnight on 8 September: the clocks go from 23:59 to 01:00.
    { zone: 'America/Santiago', from: '2024-09-08', to: '2024-09-09', days: ['08/09', '09/09'] },
    { zone: 'Europe/Madrid', from: '2024-04-02', to: '2024-04-01', days: [] },
    { zone: 'Europe/Madrid', from: '2024-04-02', to: null, days: ['02/04'] },
  ])('show an absence from $from to $to in $zone on $days', ({ zone, from, to, days }) => {
    // The zone has to be in place before the mapper makes its first date, as days are read in
    // local time.
    vi.stubEnv('TZ', zone);
    const tiles = TestBed.inject(AbsenceCalendarTilesMapper).map({
      startDate: `${from}T00:00:00`,
      endDate: to && `${to}T00:00:00`,
      absenceTypeId: 40,
    });
    // No absenceType is passed, so the title falls back to the translated "Absence".
    expect(tiles.map(({ date, title }) => `${title} ${date}`)).toEqual(days.map((day) => `Absence ${day}`));
  });

  describe('on 22 October 2026', () => {
    // Only Date is faked, so real timers go on running. At 18:30, today's midnight is already
    // past, yet an entry for today must not count as over.
    beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-10-22T18:30'), toFake: ['Date'] }));

    const [yesterday, today] = ['2026-10-21T00:00:00', '2026-10-22T00:00:00'];
    const grey = 'var(--orvel-color-base-200)';

    // The times inside a code have four digits: "<0930" gives 09:30, and "$00000800" gives 00:00
    // and 08:00. The last two cases show that an incomplete or missing code leaves the time empty
    // and does not throw.
    it.each([
      { code: '11111', title: 'Work', time: '', type: 'preference-shift' },
      { code: '00000', title: 'Day off', time: '', type: 'day-off' },
      { code: '<0930', title: 'Do not work before', time: '09:30' },
      { code: '>1800', title: 'Do not work later than', time: '18:00' },
      { code: '$00000800', title: 'Working period', time: '00:00 - 08:00', type: 'preference-shift' },
      { code: '<0', title: 'Do not work before', time: '' }, // saved without a time
      { code: null, title: '', time: '' },
    ])('read the request $code as "$title" "$time"', ({ code, ...shown }) => {
      const request = { businessDate: today, typeOfRequest: code, state: RequestStatus.Pending };
      const [tile] = TestBed.inject(ShiftRequestTileMapper).map([request]);
      expect(tile).toMatchObject({ ...shown, state: 'pending-shift', disabled: false, businessDate: today });
    });

    it('grey out what was denied, and know which requests are over', () => {
      // The request lies one day before the fixed date, which is what disables it; the denial
      // gives it the grey border.
      const request = { businessDate: yesterday, typeOfRequest: '00000', state: RequestStatus.Denied };
      const [tile] = TestBed.inject(ShiftRequestTileMapper).map([request]);
      expect(tile).toMatchObject({ state: 'rejected', borderedColor: grey, disabled: true });
    });

    // Only undefined stands for holidays still pending. null and false both mean accepted but not
    // yet viewed, so a plain test for a falsy value would mix them up. The durations differ as
    // well: 1 day agrees with daysOfDifference, 5 days with 22 to 26 October counted with both
    // ends.
    it.each([
      { confirmed: undefined, state: 'pending-shift', acceptedState: '', duration: '1 day' },
      { confirmed: null, state: 'mark-as-viewed', acceptedState: 'accepted', duration: '5 days' },
      { confirmed: false, state: 'mark-as-viewed', acceptedState: 'accepted', duration: '5 days' },
      { confirmed: true, state: 'viewed', acceptedState: 'accepted', duration: '5 days' },
    ])('show holidays whose answer was seen ($confirmed) as $state', ({ confirmed, ...shown }) => {
      const [startDate, endDate] = ['2026-10-22T00:00:00', '2026-10-26T00:00:00']; // the clocks change between them
      const preference = { id: 4, activePeriodId: 3, startDate, endDate, daysOfDifference: 1, confirmed };
      const [tile] = TestBed.inject(HolidayPreferenceTileMapper).map([preference]);
      expect(tile).toMatchObject({ ...shown, time: 'Thu 22/10 - Mon 26/10', disabled: false });
    });

    // A pending answer reads as pending only while the proposal is current; after that it looks
    // the same as a cancelled one.
    it.each([
      { answer: ShiftProposalStatus.PENDING, isCurrent: true, state: 'pending-shift', isGrey: false },
      { answer: ShiftProposalStatus.PENDING, isCurrent: false, state: 'unanswered', isGrey: true },
      { answer: ShiftProposalStatus.CANCELLED, isCurrent: false, state: 'unanswered', isGrey: true },
      { answer: ShiftProposalStatus.ACCEPTED, isCurrent: false, state: 'accepted', isGrey: false },
      { answer: ShiftProposalStatus.REJECTED, isCurrent: false, state: 'declined', isGrey: true },
    ])('show a proposal answered with $answer as $state', ({ answer, isCurrent, state, isGrey }) => {
      const proposal = { statusProposalEmployee: answer, jobColor: 'teal' } as ShiftProposal;
      const tile = TestBed.inject(ShiftProposalCalendarTileMapper).map(proposal, isCurrent);
      expect(tile).toMatchObject({ state, weekDay: '', time: '', title: '' }); // nobody knows when
      // Grey may be in the job's colour or in the border. Teal goes in as the job's colour, so
      // grey can only come from the mapper.
      expect([tile.jobColor, tile.borderedColor].includes(grey)).toBe(isGrey);
    });
  });

  it('stand in weeks, across the end of a year', () => {
    const day = (businessDate: string, title: string, more?: CalendarTile) => ({
      businessDate,
      title,
      ...more,
    });
    // Without the preference flag this is a day off of the plan, which WeekGroupMapper puts ahead
    // of the day's other entries.
    const morningOff: CalendarTile = { type: 'day-off', id: DayOffTypes.MORNING };
    // The entries are out of order on purpose. Friday 1 January 2027 is in the week whose Thursday
    // is 31 December 2026, so it must share a group with that day, while Monday 4 January opens
    // the next one.
    const weeks = TestBed.inject(WeekGroupMapper).map([
      day('Mon Jan 04 2027', 'first week'),
      day('Fri Jan 01 2027', 'evening shift'),
      day('Fri Jan 01 2027', 'morning off', morningOff),
      day('Thu Dec 31 2026', 'last day'),
      day('Mon Jan 05 2026', 'a year before'),
    ]);
    expect(weeks.map(({ dateRange, days }) => [dateRange, ...days.map(({ title }) => title)])).toEqual([
      ['05 Jan - 11 Jan', 'a year before'],
      ['28 Dec - 03 Jan', 'last day', 'morning off', 'evening shift'],
      ['04 Jan - 10 Jan', 'first week'],
    ]);
  });
});
