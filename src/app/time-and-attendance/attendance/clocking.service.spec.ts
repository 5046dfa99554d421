/*
 * Runs the service against a fake server and checks the buttons it picks, the body it posts and
 * the query it builds.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { answer, provideServer } from '@app/core/testing';
import { AvailableActions } from '../kiv-staff-types';
import { ClockingService } from './clocking.service';

describe('ClockingService', () => {
  beforeEach(() => void TestBed.configureTestingModule({ providers: [provideServer()] }));

  // `ClockIn` has no entry in the table of buttons, so three actions give two buttons.
  it('offers a button for each action that has one', () => {
    const { ClockIn, QR, BreakIn } = AvailableActions;
    const buttons = TestBed.inject(ClockingService).getAvailableActions([ClockIn, QR, BreakIn]);
    expect(buttons.map(({ title, mobile }) => `${title} ${mobile}`)).toEqual([
      'kiv-staff.qr-clock-in true',
      'kiv-staff.to-start-break false',
    ]);
  });

  it('books whatever the service says', () => {
    const isBooked = vi.fn();
    TestBed.inject(ClockingService).breakOut(8, 30).subscribe(isBooked);
    const call = TestBed.inject(HttpTestingController).expectOne({ method: 'POST' });
    expect(call.request.body).toEqual({ ClockInId: 8, UnitId: 30 });
    call.flush('Enjoy your meal');
    expect(isBooked).toHaveBeenCalled();
  });

  // Unescaped, `&` would start another parameter and `+` could be read as a space, while `=` does
  // no harm inside a value. An empty code sends no parameter.
  it.each([
    { text: 'kitchen&key=a+b', query: '?data=kitchen%26key=a%2Bb' },
    { text: '', query: '' },
  ])('has the code "$text" checked', ({ text, query }) => {
    let unitId: number | undefined;
    TestBed.inject(ClockingService)
      .validateQrCode(text)
      .subscribe((id) => (unitId = id));
    // The reply is a bare number, hence the cast to an object type.
    answer(`/ValidateQRInfo${query}`, 30 as unknown as object);
    expect(unitId).toBe(30);
  });
});
