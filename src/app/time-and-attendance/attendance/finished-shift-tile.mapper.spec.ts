/*
 * Checks how the clock-ins of one day are folded into a single tile, or into nothing.
 */
import { TestBed } from '@angular/core/testing';
import { provideTexts } from '@app/core/testing';
import { FinishedShiftTileMapper } from './finished-shift-tile.mapper';

describe('FinishedShiftTileMapper', () => {
  beforeEach(() => void TestBed.configureTestingModule({ providers: [provideTexts()] }));

  // The first entry lasts four hours, 14400 seconds, less a break of 90: that makes 14310. The
  // break is shown in whole minutes, 1.5 rounded up to 2. The open entry adds a question mark but
  // no time.
  it('sums up a day with two clock-ins, of which one has no end', () => {
    const clockIn = { UnitId: 30, UnitName: 'Harbour Hotel', ClockInId: 1 };
    const entries = [
      {
        ...clockIn,
        EntryDate: '2024-03-05T08:00:00',
        ExitDate: '2024-03-05T12:00:00',
        ComputableTimeCompliance: 14310,
        Breaks: [{ TotalTime: 90 }],
      },
      { ...clockIn, EntryDate: '2024-03-05T13:00:00', ExitDate: null },
    ];
    // The entries carry only the fields that matter here, hence the cast to the parameter's type.
    const day = { businessDate: '2024-03-05T00:00:00', entries } as Parameters<
      FinishedShiftTileMapper['map']
    >[0];
    expect(TestBed.inject(FinishedShiftTileMapper).map(day)).toMatchObject({
      clockins: '08:00 - 12:00, 13:00 - ?',
      shiftUnit: 'Harbour Hotel',
      breakTimes: '2min',
      workedTime: 14310,
    });
  });

  it('has nothing to say about a day without clock-ins', () => {
    expect(
      TestBed.inject(FinishedShiftTileMapper).map({ businessDate: '2024-03-05T00:00:00', entries: [] }),
    ).toBeUndefined();
  });
});
