import { TestBed } from '@angular/core/testing';
import { answer, provideServer } from '@app/core/testing';
import { HolidaysService } from './holidays.service';

describe('HolidaysService', () => {
  const filter = { activePeriodId: 3, unitId: 30, startPeriod: new Date(), endPeriod: new Date() };
  beforeEach(() => void TestBed.configureTestingModule({ providers: [provideServer()] }));

  it('has a record without dates when no holidays are ahead', () => {
    const results: unknown[] = [];
    TestBed.inject(HolidaysService)
      .getNextHolidays()
      .subscribe((next) => results.push(next));
    answer('/NextHolidays', null);
    expect(results).toEqual([{}]);
  });

  it('fills the gaps of a balance, and has none where the service has none', () => {
    const results: unknown[] = [];
    for (const reply of [{ FinalBalance: 9, Expired: null }, null]) {
      TestBed.inject(HolidaysService)
        .getHolidaysBalance(filter)
        .subscribe((balance) => results.push(balance));
      answer('/HolidaysBalance', reply);
    }
    const balance = { initBalance: 0, finalBalance: 9, payed: 0, accrued: 0, scheduled: 0, expired: 0 };
    expect(results).toEqual([{ ...balance, showExpired: false }, null]);
  });

  it('reads days as those of the calendar here', () => {
    vi.stubEnv('TZ', 'America/Lima');
    const days: string[] = [];
    TestBed.inject(HolidaysService)
      .getHolidaysData(filter)
      .subscribe(({ enjoyedHolidays }) => days.push(...enjoyedHolidays.map((day) => day.toDateString())));
    const none = { PendingHolidays: [], PreferenceHolidays: [], ScheduledHolidays: [] };
    answer('/HolidaysData', { ...none, EnjoyedHolidays: ['2026-08-03', '2026-08-04T00:00:00'] });
    expect(days).toEqual(['Mon Aug 03 2026', 'Tue Aug 04 2026']);
  });
});
