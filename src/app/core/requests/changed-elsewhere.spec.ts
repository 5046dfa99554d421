import { NEVER, of } from 'rxjs';
import { unlessFound } from './changed-elsewhere';

describe('unlessFound', () => {
  afterEach(() => vi.useRealTimers());

  it('sends although nobody says in time whether it has been done elsewhere', () => {
    vi.useFakeTimers();
    const hear = vi.fn();
    of('sent').pipe(unlessFound(NEVER, vi.fn())).subscribe(hear);
    vi.advanceTimersByTime(10_000);
    expect(hear).toHaveBeenCalledWith('sent');
  });
});
