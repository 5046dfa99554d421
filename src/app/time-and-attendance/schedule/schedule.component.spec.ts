/*
 * Drives the schedule page with prepared HTTP answers and a clock that starts on Monday 12 October
 * 2026. `open` renders the page, keeps the days shown before any answer, and lets `answerAll`
 * reply until no skeleton is left. The functions it returns read the page anew at each call, so
 * tests press buttons by name and compare the text before and after. `ANSWERS` is shared, and a
 * test that needs a failing service passes a copy.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { MenuService } from '@app/core';
import { operatorProducts, press, provideServer, provideTexts, textOf, useFeatures } from '@app/core/testing';
import { CalendarDateService } from '@app/learning';
import { firstValueFrom } from 'rxjs';
import { AbsenceTypes } from '../kiv-staff-types';
import { ScheduleComponent } from './schedule.component';

const LEARNING = '/v1/lxp/schedule';
const SESSIONS = '/v2/lxp/training-session';
const SHIFTS = '/ShiftStaff/Shifts';
const FEATURES = ['zuno', 'kivStaff', 'engagement', 'surveys'];

/**
 * The day is not padded, so it needs two digits. Without an offset the time counts as local.
 */
const at = (day: number) => `2026-10-${day}T00:00:00`;
/**
 * Lasts a single day, as both ends are the same. The number of the type is part of the name, which
 * is how `Absence 93` gets into the expected texts.
 */
const absence = (day: number, AbsenceTypeId: AbsenceTypes) => ({
  StartDate: at(day),
  EndDate: at(day),
  AbsenceTypeId,
  AbsenceType: `Absence ${AbsenceTypeId}`,
});

/** What the services answer. All others are out of order. */
const ANSWERS: Record<string, object | null> = {
  [LEARNING]: [{ id: 1, title: 'Wine', resource_type: 'module', status: 'Unread', due_date: '2026-10-12' }],
  [SESSIONS]: [],
  '/v1/eng/push_surveys': { push_surveys: [{ id: 2, name: 'How was it?', end_date: '2026-10-16T20:00:00' }] },
  [SHIFTS]: [
    {
      BusinessDate: at(12),
      DaysOffId: 2, // the morning
      Shifts: [{ Id: 1, UnitDescription: 'Terrace', StartDate: '2026-10-12T17:00:00' }],
    },
    { BusinessDate: at(13), DaysOffId: 1 },
  ],
  '/HolidaysStaff/HolidaysPeriods': { Periods: [] },
  '/StaffInfo/UserData': { Id: 7, UnitId: 3 },
  '/AbsenteeismIncidences/Absenteeisms': [
    absence(14, AbsenceTypes.DayOffWorkedHoliday),
    absence(15, AbsenceTypes.AuthorisedPaidAbsence),
  ],
};

describe('ScheduleComponent', () => {
  // Only `Date` is faked: the real timers go on, and `waitFor` needs them to try again.
  beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-10-12T10:00'), toFake: ['Date'] }));

  // The width decides what there is to press: 1440 has tabs for the views, 375 has none.
  async function open({ answers = ANSWERS, width = 1440 } = {}) {
    TestBed.configureTestingModule({
      imports: [ScheduleComponent],
      providers: [provideRouter([]), provideServer(), provideTexts()],
    });
    await TestBed.compileComponents(); // fetches what the page defers
    useFeatures(...FEATURES);
    // All tests share the menu's table, and an earlier one may have left the calendar out of it.
    TestBed.inject(MenuService).buildMenu([{ featureKey: 'calendar', enabled: true }], operatorProducts());
    vi.stubGlobal('innerWidth', width);
    const fixture = TestBed.createComponent(ScheduleComponent);
    const page: HTMLElement = fixture.nativeElement;
    const days = () => [...page.querySelectorAll('orvel-schedule-day')].map(textOf);

    // One answer may lead to further requests, so a single round is not enough. `waitFor` repeats
    // the whole round as long as the expectation at its end fails.
    async function answerAll(replies: typeof ANSWERS) {
      await vi.waitFor(async () => {
        // `match` also takes the requests off the list, so none is answered twice.
        for (const call of TestBed.inject(HttpTestingController).match(() => true)) {
          // Flushing a cancelled request would throw.
          if (call.cancelled) continue;
          // Only the end of the address is compared, so the host doesn't matter.
          const path = Object.keys(replies).find((end) => call.request.url.endsWith(end));
          // A path that isn't listed and one with null both get a 503, which is how a test puts a
          // service out of order.
          if (path && replies[path]) call.flush(replies[path]);
          else call.flush(null, { status: 503, statusText: 'Out of order' });
        }
        await fixture.whenStable();
        // A skeleton that is left means that entries are still awaited, and starts another round.
        expect(page.querySelector('orvel-skeleton')).toBeNull();
      });
    }

    await fixture.whenStable();
    // Has to be read before the answers, as it shows that the days don't wait for them.
    const firstDays = days();
    await answerAll(answers);
    return {
      answerAll,
      days,
      firstDays,
      fixture,
      page,
      month: () => page.querySelector('h2')?.textContent,
      // Undefined when today is not among the days shown.
      today: () => days().find((day) => day.startsWith('Today')),
    };
  }

  it('has the days at once, then each entry on its own, and days off only as colours', async () => {
    const { days, firstDays } = await open();
    expect(firstDays).toContain('Today: Monday 12 October');
    // On the 12th the shift stays despite its `DaysOffId` of 2, while the 1 on the 13th makes that
    // day free of work. The absence of the 14th only marks a holiday, but that of the 15th is an
    // entry. The survey stands on the day it ends.
    expect(days().filter((day) => /(12|13|14|15|16|17) October/.test(day))).toEqual([
      'Today: Monday 12 October Mo 12/10 Terrace 17:00 WineUnread',
      'Tomorrow: Tuesday 13 October Not working',
      'Wednesday 14 October Holiday',
      'Thursday 15 October Th 15/10 Absence 93',
      'Friday 16 October How was it?Incomplete',
      'Saturday 17 October Nothing scheduled',
    ]);
  });

  // `rest` is what Monday still shows. There are no training sessions in the answers, so without
  // that service only the note differs.
  it.each([
    { failing: LEARNING, name: 'Learning', rest: 'Mo 12/10 Terrace 17:00' },
    { failing: SESSIONS, name: 'Training sessions', rest: 'Mo 12/10 Terrace 17:00 WineUnread' },
    { failing: SHIFTS, name: 'Shifts', rest: 'WineUnread' },
  ])('shows all but $name when $failing fails, until they are here', async ({ failing, name, rest }) => {
    const { answerAll, days, page, today } = await open({ answers: { ...ANSWERS, [failing]: null } });
    const note = () => textOf(page.querySelector('orvel-missing-parts')!);
    expect(today()).toBe(`Today: Monday 12 October ${rest}`);
    expect(note()).toBe(`Could not be loaded: ${name} Try again`);
    // An empty day may be missing an entry, so no day may claim to have none.
    expect(days().join()).not.toContain('Nothing scheduled');
    // Kept across the second attempt, to see that the same element is still in the page.
    const shownEntry = page.querySelector('orvel-schedule-day li');
    await press('Try again');
    // The new attempt sends requests of its own, which get the full answers this time.
    await answerAll(ANSWERS);
    expect(today()).toBe('Today: Monday 12 October Mo 12/10 Terrace 17:00 WineUnread');
    expect([note(), days().join()]).toEqual(['', expect.stringContaining('Nothing scheduled')]);
    expect(shownEntry?.isConnected).toBe(true); // it may have the focus
  });

  it('moves by days and by months, and no further than there are days', async () => {
    const { days, month } = await open();
    await press('Day');
    await press('Next');
    expect(days()).toEqual(['Tomorrow: Tuesday 13 October Not working']);
    await press('Month');
    await press('Previous');
    expect(month()).toBe('September 2026');
    await press('Today');
    await press('Week');
    // Twenty weeks from 12 October would end in March. The days end in December, and steps beyond
    // the last one change nothing.
    for (let week = 0; week < 20; week++) await press('Next');
    expect(month()).toBe('December 2026');
    await press('Day');
    // The last step that counted left the view on a day that exists. With a date outside the
    // schedule the day view would be empty.
    expect(days()).toHaveLength(1);
  });

  it('opens a day of the month by itself', async () => {
    const { days, page } = await open();
    await press('Month');
    const cells = [...page.querySelectorAll<HTMLButtonElement>('orvel-schedule-month button')];
    // October 2026 runs from a Thursday to a Saturday, so weeks from Monday to Sunday have three
    // days before it and one after.
    expect(cells.filter(({ disabled }) => disabled)).toHaveLength(4);
    // A cell goes by its number and the titles of its entries.
    await press('15 Absence 93');
    expect(days()).toEqual(['Thursday 15 October Th 15/10 Absence 93']);
    // The tap has changed the view along with the date.
    expect(page.querySelector('[role=tab][aria-selected=true]')?.textContent.trim()).toBe('Day');
  });

  it('shows what has changed to whoever comes back after a while', async () => {
    const { fixture } = await open();
    document.dispatchEvent(new Event('visibilitychange'));
    // Two hours pass between the two events.
    vi.setSystemTime(new Date('2026-10-12T12:00'));
    document.dispatchEvent(new Event('visibilitychange'));
    await fixture.whenStable();
    // Fails unless exactly one new request for shifts is waiting, so the page must have begun to
    // load again by itself.
    TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('/ShiftStaff/Shifts'));
  });

  it('returns to the day that was picked in the calendar before', async () => {
    const { days } = await open();
    await press('Day');
    // The same day is picked twice with today in between. The second pick must count, although the
    // calendar had that date before.
    for (const name of ['Saturday, October 17, 2026', 'Today', 'Saturday, October 17, 2026'])
      await press(name);
    expect(days()).toEqual(['Saturday 17 October Nothing scheduled']);
  });

  it('goes on to the next day when it was left open at today', async () => {
    const { days, fixture } = await open();
    await press('Day');
    vi.setSystemTime(new Date('2026-10-13T07:00'));
    // Moving the clock alone changes nothing on the page: this event makes it look at the date
    // again.
    document.dispatchEvent(new Event('visibilitychange'));
    await fixture.whenStable();
    expect(days()).toEqual(['Today: Tuesday 13 October Not working']);
  });

  it('keeps shifts when all statuses are unchecked, and goes back to what was shown before', async () => {
    const { page, today } = await open();
    await press('Filters');
    // Wine is unread and the survey incomplete, so with both unchecked no entry with a status is
    // left. The shift has none and stays.
    await press('Unread');
    await press('Incomplete');
    expect(today()).toBe('Today: Monday 12 October Mo 12/10 Terrace 17:00');
    // Leaving the filters this way has to undo what was already visible behind them.
    await press('Cancel');
    expect(today()).toContain('Wine');
    expect(page.querySelector('orvel-filters-schedule')).toBeNull();
  });

  it('resets on phones also what was filtered before', async () => {
    const { fixture, page, today } = await open({ width: 375 });
    const openFilters = async () => {
      // Phones open the filters with the floating button.
      page.querySelector<HTMLElement>('orvel-fab button')!.click();
      await fixture.whenStable();
    };
    await openFilters();
    await press('Unread');
    await press('Apply');
    expect(today()).not.toContain('Wine');
    // Opened a second time, so that the reset has to clear a filter that was applied earlier and
    // not only a change made since.
    await openFilters();
    // Its link to the same effect is for wide windows.
    page.querySelector<HTMLElement>('orvel-filters-schedule orvel-button button')!.click();
    // A plain click doesn't wait for the rendering.
    await fixture.whenStable();
    expect(today()).toContain('Wine');
  });

  it('has its views and steps from the width on at which the week is one row', async () => {
    const { month } = await open({ width: 992 });
    await press('Month');
    await press('Next');
    expect(month()).toBe('November 2026');
  });

  it('follows the week strip of phones, and both go on to a new day', async () => {
    // The last evening of a month, so that the new day is in another week and another month as
    // well.
    vi.setSystemTime(new Date('2026-10-31T22:00'));
    const { fixture, page } = await open({ width: 375 });
    const strip = () => [...page.querySelectorAll('orvel-calendar [role=option]')].map(textOf);
    // Resolves with the first value, which the observable gives at once to whoever subscribes.
    const selectedDay = async () =>
      (await firstValueFrom(TestBed.inject(CalendarDateService).selectedDate$)).getDate();
    vi.setSystemTime(new Date('2026-11-02T07:00'));
    document.dispatchEvent(new Event('visibilitychange'));
    await fixture.whenStable();
    // 2 November is a Monday, so it is both the first day of the strip and the selected one.
    expect([strip()[0], await selectedDay()]).toEqual(['2', 2]);

    // The first day is looked up anew for each swipe, since the strip may have been drawn again.
    // Its distance is `x`, as the pointer goes down at 0.
    const swipe = async (x: number) => {
      const day = page.querySelector('orvel-calendar [role=option]')!;
      for (const [type, clientX] of [
        ['pointerdown', 0],
        ['pointerup', x],
      ] as const)
        day.dispatchEvent(new PointerEvent(type, { isPrimary: true, bubbles: true, clientX }));
      await fixture.whenStable();
    };
    // To the left leads a week ahead, from the 2nd to the 9th, and to the right leads back.
    await swipe(-50);
    expect([strip()[0], await selectedDay()]).toEqual(['9', 9]);
    await swipe(50);
    expect([strip()[0], await selectedDay()]).toEqual(['2', 2]);
  });

  it('has only the week on phones, and leaves the others at today', async () => {
    const { fixture, page } = await open({ width: 375 });
    expect(page.querySelector('[role=tab]')).toBeNull();
    // Other pages share this service, so a date left in it would show there too.
    const dates = TestBed.inject(CalendarDateService);
    dates.setSelectedDate(new Date('2026-11-03'));
    fixture.destroy();
    // Destroying the page has put the date back to today, the 12th.
    expect((await firstValueFrom(dates.selectedDate$)).getDate()).toBe(12);
  });
});
