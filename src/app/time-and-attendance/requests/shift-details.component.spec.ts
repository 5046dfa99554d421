import { HttpTestingController } from '@angular/common/http/testing';
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { addDays } from '@app/core';
import { answer, provideServer, provideTexts, textOf } from '@app/core/testing';
import { BadgeType } from '@app/ui';
import { CalendarTile } from '../calendar/calendar-tile';
import { ShiftDetailsComponent } from './shift-details.component';

describe('ShiftDetailsComponent', () => {
  async function show(tile: CalendarTile, allowShiftMates = false) {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
    const fixture = TestBed.createComponent(ShiftDetailsComponent, {
      bindings: [inputBinding('tile', () => tile), inputBinding('allowShiftMates', () => allowShiftMates)],
    });
    await fixture.whenStable();
    return { fixture, page: fixture.nativeElement as HTMLElement };
  }

  const at = (time: string) => `2026-10-13T${time}:00`;
  const shift: CalendarTile = {
    type: 'assigned-shift',
    businessDate: 'Tue Oct 13 2026',
    extras: { startDate: new Date(at('12:00')), endDate: new Date(at('18:00')) },
  };

  it('names who works at the same time, the earliest first', async () => {
    const { fixture, page } = await show(shift, true);
    const record = (start: string, end: string, Name: string, Surname: string | null = 'Lopez') => ({
      StartDate: at(start),
      EndDate: at(end),
      Colleagues: [{ Id: 1, Name, Surname, Image: '/eva.svg', ShiftStart: at(start), ShiftEnd: at(end) }],
    });
    answer('/ShiftStaff/ColleaguesOnShift?date=Tue%20Oct%2013%202026', [
      record('17:00', '23:00', 'Eva'),
      record('08:00', '12:00', 'Gone'),
      record('18:00', '23:00', 'Late'),
      record('10:00', '14:00', 'Ana', null),
    ]);
    await fixture.whenStable();
    const lines = [...page.querySelectorAll('li')].map(textOf);
    expect(lines).toEqual(['Unknown User 10:00 - 14:00', 'Eva Lopez 17:00 - 23:00']);
  });

  it('asks for nobody where the employee may not know them', async () => {
    await show(shift);
    TestBed.inject(HttpTestingController).verify();
  });

  const request: CalendarTile = {
    type: 'preference-shift',
    businessDate: addDays(new Date(), 1).toDateString(),
    preference: true,
    state: BadgeType.PendingShift,
  };

  it.each([
    { what: 'a request that waits', tile: request, buttons: 'Delete Close Edit' },
    {
      what: 'an accepted one',
      tile: { ...request, state: BadgeType.Accepted },
      buttons: 'Delete Close Edit',
    },
    { what: 'a refused one', tile: { ...request, state: BadgeType.Rejected }, buttons: 'Close' },
    { what: 'one for a day that is over', tile: { ...request, disabled: true }, buttons: 'Close' },
    { what: 'a shift', tile: { ...shift, state: BadgeType.Assigned }, buttons: 'Close' },
  ])('offers "$buttons" for $what', async ({ tile, buttons }) => {
    const { page } = await show(tile);
    const names = [...page.querySelectorAll('footer button')].map(textOf);
    expect(names.join(' ')).toBe(buttons);
  });
});
