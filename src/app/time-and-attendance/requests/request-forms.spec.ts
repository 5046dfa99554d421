import { Type, inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { addDays, startOfDay, toLocalIsoDate } from '@app/core';
import { controlNamed, provideTexts, write } from '@app/core/testing';
import { DrawerComponent } from '@app/ui/components';
import { CalendarTile } from '../calendar/calendar-tile';
import { HolidayPreferenceComponent } from './holiday-preference.component';
import { ShiftRequestsComponent } from './shift-requests.component';

describe('the form for', () => {
  const day = addDays(startOfDay(new Date()), 5);

  async function edit(form: Type<unknown>, tile: CalendarTile, inputs: Record<string, unknown> = {}) {
    const drawer = { provide: DrawerComponent, useValue: null };
    TestBed.configureTestingModule({ providers: [drawer, provideTexts()] });
    const sent: unknown[] = [];
    const fixture = TestBed.createComponent(form, {
      bindings: [
        ...Object.entries({ tile, isEdit: true, ...inputs }).map(([name, value]) =>
          inputBinding(name, () => value),
        ),
        outputBinding('onEdit', (request) => sent.push(request)),
      ],
    });
    await fixture.whenStable();
    return {
      sent,
      page: fixture.nativeElement as HTMLElement,
      submit: () => controlNamed<HTMLButtonElement>('Save changes', fixture.nativeElement),
    };
  }

  describe('shifts', () => {
    const request = (code: string): CalendarTile => ({
      businessDate: `${toLocalIsoDate(day)}T00:00:00`,
      workRequestType: code,
      reason: 'Trains',
    });

    it.each(['11111', '00000', '<0930', '>2200', '$08001600'])('sends "%s" unchanged', async (code) => {
      const { sent, submit } = await edit(ShiftRequestsComponent, request(code), { id: 12 });
      expect(controlNamed<HTMLInputElement>('Date').disabled).toBe(true); // another day would be another request
      submit().click();
      expect(sent).toEqual([
        {
          EmployeeId: 12,
          BusinessDate: toLocalIsoDate(day),
          TypeOfRequest: code,
          ShiftRequestDate: new Date(`${toLocalIsoDate(new Date())}T00:00Z`),
          ReasonRequest: 'Trains',
          State: 0,
          IsScheduledShifts: false,
          IsNew: false,
        },
      ]);
    });

    it.each([
      { what: 'a period that ends as it begins', code: '$08001600', field: 'To', text: '08:00' },
      { what: 'no time', code: '<0930', field: 'From', text: '' },
      { what: 'a time that could not be read', code: '<0', field: 'Reason', text: 'Trains' },
      { what: 'a long reason', code: '00000', field: 'Reason', text: 'x'.repeat(141) },
    ])('takes no request with $what', async ({ code, field, text }) => {
      const { submit } = await edit(ShiftRequestsComponent, request(code));
      await write(field, text);
      expect(submit().disabled).toBe(true);
    });
  });

  describe('holidays', () => {
    const preference: CalendarTile = {
      businessDate: day.toDateString(),
      dueDate: addDays(day, 4),
      preferencesData: { id: 7, activePeriodId: 3, startDate: '', endDate: '', daysOfDifference: 5 },
    };

    it('sends both days whole', async () => {
      const { sent, submit } = await edit(HolidayPreferenceComponent, preference);
      submit().click();
      const endDate = new Date(addDays(day, 5).getTime() - 1000);
      expect(sent).toEqual([{ id: 7, activePeriodId: 3, startDate: day, endDate, daysOfDifference: 5 }]);
    });

    it.each([
      { totalDays: 5, isRefused: false, text: 'You have 5 days left to request' },
      { totalDays: 4, isRefused: true, text: 'Not enough days available' },
      { totalDays: undefined, isRefused: false, text: 'Choose your requested dates' },
    ])('with $totalDays days left says "$text"', async ({ totalDays, isRefused, text }) => {
      const { page, submit } = await edit(HolidayPreferenceComponent, preference, { totalDays });
      expect(page.textContent).toContain(text);
      expect(submit().disabled).toBe(isRefused);
    });
  });
});
