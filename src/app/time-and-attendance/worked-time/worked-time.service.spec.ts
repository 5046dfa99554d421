import { TestBed } from '@angular/core/testing';
import { SettingsService } from '@app/core';
import { answer, provideServer, provideTexts } from '@app/core/testing';
import { Observable } from 'rxjs';
import { WorkedTimeService } from './worked-time.service';

describe('WorkedTimeService', () => {
  const results: unknown[] = [];
  const follow = (ask: (workedTime: WorkedTimeService) => Observable<unknown>) =>
    ask(TestBed.inject(WorkedTimeService)).subscribe((result) => results.push(result));

  beforeEach(() => {
    results.length = 0;
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
  });

  it('puts the clock-ins of a day into one tile, from as far back as the operator shows', () => {
    vi.useFakeTimers({ now: new Date('2026-10-22T18:30Z'), toFake: ['Date'] });
    const settings = [{ featureKey: 'visiblePastWeeksTA', enabled: true, value: 2 }];
    TestBed.inject(SettingsService).setSettings(settings, false);
    follow((workedTime) => workedTime.getAttendanceHistory());
    const [monday, tuesday] = ['2026-10-19', '2026-10-20'];
    const entry = (day: string, from: string, to: string) => ({
      BusinessDate: `${day}T00:00:00`,
      EntryDate: `${day}T${from}:00`,
      ExitDate: `${day}T${to}:00`,
    });
    answer('/AttendanceHistory?dateFrom=2026-10-08T18:30:00.000Z', [
      entry(monday, '09:00', '13:00'),
      entry(tuesday, '10:00', '16:00'),
      entry(monday, '18:00', '22:00'),
    ]);
    expect(results).toMatchObject([
      [{ clockins: '09:00 - 13:00, 18:00 - 22:00' }, { clockins: '10:00 - 16:00' }],
    ]);
  });

  it('tells a time that is 0 from one that the service does not know', () => {
    for (const reply of [{ TotalWorkedTime: 7200 }, {}, { TotalWorkedTime: null }]) {
      follow((workedTime) => workedTime.getWorkedTime(3));
      answer('/WorkedTime?periodId=3', reply);
    }
    expect(results).toEqual([7200, 0, null]);
  });

  it('names a payroll period by its days', () => {
    follow((workedTime) => workedTime.getWorkedTimePeriods());
    answer('/PayrollIncidencesPeriods', [
      { Id: 3, StartDate: '2026-10-01T00:00:00', EndDate: '2026-10-31T00:00:00' },
    ]);
    expect(results).toEqual([[{ id: 3, periodLabel: '01/10/2026 - 31/10/2026' }]]);
  });
});
