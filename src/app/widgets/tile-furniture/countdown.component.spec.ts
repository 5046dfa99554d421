import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts, textOf } from '@app/core/testing';
import { CountdownComponent } from './countdown.component';

const NOW = new Date('2026-10-12T12:00');
const inHours = (hours: number) => new Date(NOW.getTime() + hours * 3_600_000);
const shiftsIn = (...hours: number[]) => hours.map((hour) => ({ startDate: inHours(hour).toISOString() }));

describe('CountdownComponent', () => {
  const endDate = signal<Date | string | null>(null);
  const shifts = signal<{ startDate: string }[]>([]);
  let element: HTMLElement;

  beforeEach(() => {
    vi.useFakeTimers({ now: NOW });
    TestBed.configureTestingModule({ providers: [provideTexts()] });
  });
  afterEach(() => vi.useRealTimers());

  /** Such as "0 Days, [1 hour], 30 min": the brackets mark what stands out. */
  async function show(inputs: { endDate?: Date | string; shifts?: { startDate: string }[] }) {
    endDate.set(inputs.endDate ?? null);
    shifts.set(inputs.shifts ?? []);
    const bindings = [inputBinding('endDate', endDate), inputBinding('shifts', shifts)];
    element = TestBed.createComponent(CountdownComponent, { bindings }).nativeElement;
    return after(0);
  }

  async function after(ms: number) {
    await vi.advanceTimersByTimeAsync(ms + 20); // and a moment to draw
    return [...element.children]
      .map((box) => {
        const text = textOf(box);
        return box.className ? `[${text}]` : text;
      })
      .join(', ');
  }

  it.each([
    { inputs: { endDate: inHours(53.51) }, text: '[2 Days], 5 hours, 30 min' },
    { inputs: { endDate: inHours(24.01) }, text: '[1 Day], 0 hours, 0 min' },
    { inputs: { endDate: inHours(1.02) }, text: '0 Days, [1 hour], 1 min' },
    { inputs: { endDate: inHours(0.99) }, text: '0 Days, 0 hours, [59 min]' },
    { inputs: { endDate: inHours(-30) }, text: '0 Days, 0 hours, [0 min]' },
    { inputs: { endDate: '2026-10-14T00:00' }, text: '[1 Day], 12 hours, 0 min' },
    { inputs: { endDate: inHours(2.01), shifts: shiftsIn(1) }, text: '0 Days, [2 hours], 0 min' },
    { inputs: { shifts: shiftsIn(-24, 3.01, 1.01) }, text: '0 Days, [1 hour], 0 min' },
    { inputs: { shifts: [{ startDate: 'soon' }, ...shiftsIn(-1)] }, text: '[0 Days], 0 hours, 0 min' },
    { inputs: { endDate: 'soon' }, text: '[0 Days], 0 hours, 0 min' },
  ])('reads "$text" for $inputs', async ({ inputs, text }) => {
    expect(await show(inputs)).toBe(text);
  });

  it('keeps counting until the time has come, and again for a new one', async () => {
    expect(await show({ endDate: inHours(0.02) })).toBe('0 Days, 0 hours, [1 min]');
    expect(await after(20_000)).toBe('0 Days, 0 hours, [0 min]');
    expect(vi.getTimerCount()).toBe(1);
    await after(60_000);
    expect(vi.getTimerCount()).toBe(0);

    endDate.set(inHours(1));
    expect(await after(0)).toBe('0 Days, 0 hours, [58 min]');
    expect(await after(60_000)).toBe('0 Days, 0 hours, [57 min]');
  });
});
