import { TestBed } from '@angular/core/testing';
import { whenOutdated } from './when-outdated';

describe('whenOutdated', () => {
  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  it.each([
    { back: '2026-10-12T09:01', times: 0 },
    { back: '2026-10-12T16:00', times: 1 },
    { back: '2026-10-13T07:00', times: 1 },
  ])('tells $times times whoever has left at nine and is back at $back', ({ back, times }) => {
    vi.useFakeTimers({ now: new Date('2026-10-12T09:00'), toFake: ['Date'] });
    const isHidden = vi.spyOn(document, 'hidden', 'get');
    const turn = (hidden: boolean) => {
      isHidden.mockReturnValue(hidden);
      document.dispatchEvent(new Event('visibilitychange'));
      TestBed.tick();
    };
    const tell = vi.fn();
    TestBed.runInInjectionContext(whenOutdated).subscribe(tell);
    TestBed.tick();
    turn(true);
    vi.setSystemTime(new Date(back));
    turn(false);
    expect(tell).toHaveBeenCalledTimes(times);
  });
});
