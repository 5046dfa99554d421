import { startEarlyMeasurements } from './early-measurements';

type Entry = Partial<PerformanceEntry> & { value?: number; hadRecentInput?: boolean };

describe('startEarlyMeasurements', () => {
  it('sums up what moved and what blocked the page, until a moment after it has loaded', async () => {
    vi.useFakeTimers();
    const disconnect = vi.fn();
    const watched: Record<string, (...entries: Entry[]) => void> = {};
    vi.stubGlobal(
      'PerformanceObserver',
      class {
        constructor(private readonly note: (list: { getEntries: () => Entry[] }) => void) {}
        observe = ({ type }: { type: string }) =>
          (watched[type] = (...entries) => this.note({ getEntries: () => entries }));
        disconnect = disconnect;
      },
    );
    vi.stubGlobal('PAVO_MEASUREMENTS', undefined);
    startEarlyMeasurements();

    watched.longtask({ startTime: 10, duration: 300 }); // nothing to see yet, so nothing is blocked
    watched.paint({ startTime: 400 }, { startTime: 500 });
    watched.longtask({ startTime: 450, duration: 120 }, { startTime: 600, duration: 50 });
    watched['layout-shift']({ value: 0.25 }, { value: 0.5, hadRecentInput: true });
    const markup = new Event('DOMContentLoaded');
    dispatchEvent(markup);
    dispatchEvent(new Event('load'));
    await vi.advanceTimersByTimeAsync(999);
    expect(globalThis.PAVO_MEASUREMENTS).toBeUndefined();
    await vi.advanceTimersByTimeAsync(1);
    expect(globalThis.PAVO_MEASUREMENTS).toEqual({ cls: 0.25, tbt: 70, dcl: markup.timeStamp });
    expect(disconnect).toHaveBeenCalledTimes(3);
  });
});
