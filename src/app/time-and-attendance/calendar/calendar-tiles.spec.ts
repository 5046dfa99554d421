import { TestBed } from '@angular/core/testing';
import { SettingsService } from '@app/core';
import { provideTexts } from '@app/core/testing';
import { DayOffTypes } from '../kiv-staff-types';
import { AbsenceCalendarTilesMapper } from './absence-calendar-tiles.mapper';
import { ShiftCalendarTilesMapper } from './shift-calendar-tiles.mapper';

describe('calendar entries', () => {
  beforeEach(() => void TestBed.configureTestingModule({ providers: [provideTexts()] }));

  it.each([
    { hidesEnd: false, time: '22:00 - 02:00' },
    { hidesEnd: true, time: '22:00' },
  ])('show a night shift on the day that it belongs to, as $time', ({ hidesEnd, time }) => {
    const settings = [{ featureKey: 'notShowEndShift', enabled: hidesEnd }];
    TestBed.inject(SettingsService).setSettings(settings, false);
    const shift = { id: 9, startDate: '2024-03-05T22:00:00', endDate: '2024-03-06T02:00:00', colleagues: [] };
    const businessDate = '2024-03-05T00:00:00';
    const tiles = TestBed.inject(ShiftCalendarTilesMapper).map([
      { businessDate, daysOffId: DayOffTypes.MORNING, shifts: [shift] },
      { businessDate: '2024-03-06T00:00:00', daysOffId: 0 as DayOffTypes, shifts: [] },
    ]);
    const day = { weekDay: 'Tu', date: '05/03', businessDate: 'Tue Mar 05 2024' };
    expect(tiles).toMatchObject([
      { ...day, type: 'assigned-shift', id: 9, time },
      { ...day, type: 'day-off', id: DayOffTypes.MORNING, title: 'Morning off' },
    ]);
  });

  it.each([
    { zone: 'Europe/Madrid', from: '2024-03-30', to: '2024-04-01', days: ['30/03', '31/03', '01/04'] },
    { zone: 'America/Lima', from: '2024-10-26', to: '2024-10-26', days: ['26/10'] },
    // There is no midnight on 8 September: the clocks go from 23:59 to 01:00.
    { zone: 'America/Santiago', from: '2024-09-08', to: '2024-09-09', days: ['08/09', '09/09'] },
    { zone: 'Europe/Madrid', from: '2024-04-02', to: '2024-04-01', days: [] },
    { zone: 'Europe/Madrid', from: '2024-04-02', to: null, days: ['02/04'] },
  ])('show an absence from $from to $to in $zone on $days', ({ zone, from, to, days }) => {
    vi.stubEnv('TZ', zone);
    const tiles = TestBed.inject(AbsenceCalendarTilesMapper).map({
      startDate: `${from}T00:00:00`,
      endDate: to && `${to}T00:00:00`,
      absenceTypeId: 40,
    });
    expect(tiles.map(({ date, title }) => `${title} ${date}`)).toEqual(days.map((day) => `Absence ${day}`));
  });
});
