declare global {
  var PAVO_MEASUREMENTS: EarlyMeasurements | undefined;
}

/** What only somebody who has watched from the very start can tell. Times are in milliseconds. */
export interface EarlyMeasurements {
  /** How much moved that the user had not moved. */
  cls: number;
  /** What long tasks took beyond 50 ms each, from the first paint on. */
  tbt: number;
  /** When the page's markup was complete. */
  dcl: number;
}

const LONG_TASK_MS = 50;
const SETTLING_MS = 1000;

/** Watches the page load and leaves the sums in `PAVO_MEASUREMENTS`. */
export function startEarlyMeasurements(): void {
  const measurements: EarlyMeasurements = { cls: 0, tbt: 0, dcl: 0 };
  let firstPaint = Infinity;
  const observers = [
    observe<LayoutShift>({ type: 'layout-shift', buffered: true }, (shifts) => {
      for (const { value, hadRecentInput } of shifts) if (!hadRecentInput) measurements.cls += value;
    }),
    observe({ type: 'paint', buffered: true }, ([paint]) => {
      if (paint) firstPaint = paint.startTime;
    }),
    observe({ type: 'longtask' }, (tasks) => {
      for (const { startTime, duration } of tasks)
        if (startTime > firstPaint) measurements.tbt += Math.max(0, duration - LONG_TASK_MS);
    }),
  ];
  addEventListener('DOMContentLoaded', ({ timeStamp }) => (measurements.dcl = timeStamp));
  addEventListener('load', () =>
    setTimeout(() => {
      for (const observer of observers) observer.disconnect();
      globalThis.PAVO_MEASUREMENTS = measurements;
    }, SETTLING_MS),
  );
}

interface LayoutShift extends PerformanceEntry {
  value: number;
  hadRecentInput: boolean;
}

function observe<Entry extends PerformanceEntry>(
  options: PerformanceObserverInit,
  note: (entries: Entry[]) => void,
): PerformanceObserver {
  const observer = new PerformanceObserver((list) => note(list.getEntries() as Entry[]));
  observer.observe(options);
  return observer;
}
