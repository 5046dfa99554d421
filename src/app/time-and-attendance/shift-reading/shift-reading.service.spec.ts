import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideServer, provideTexts, useFeatures } from '@app/core/testing';
import { ShiftReadingService } from './shift-reading.service';

describe('ShiftReadingService', () => {
  function readShifts(needsConfirmation: boolean) {
    vi.useFakeTimers();
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts(), ShiftReadingService] });
    if (needsConfirmation) useFeatures('shiftReadingRequest');
    const server = TestBed.inject(HttpTestingController);
    const reading = TestBed.inject(ShiftReadingService);
    return {
      see: (id: number) => reading.markedAsViewedShift({ itemId: id, item: { id } }),
      sent: () => server.match({ method: 'PUT' }),
    };
  }

  it('sends the shifts of a scroll together, and those seen meanwhile after them', () => {
    const { see, sent } = readShifts(false);
    for (const id of [7, 5, 6]) {
      see(id);
      vi.advanceTimersByTime(400);
    }
    expect(sent()).toEqual([]);
    vi.advanceTimersByTime(100);
    const [call] = sent();
    expect(call.request.body).toEqual([7, 5, 6]);

    see(8);
    call.flush('');
    vi.advanceTimersByTime(500);
    expect(sent().map(({ request }) => request.body)).toEqual([[8]]);
  });

  it('sends nothing by itself where employees have to confirm', () => {
    const { see, sent } = readShifts(true);
    see(7);
    vi.advanceTimersByTime(5000);
    expect(sent()).toEqual([]);
  });
});
