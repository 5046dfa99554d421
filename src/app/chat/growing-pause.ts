import { Observable, fromEvent, race, timer } from 'rxjs';

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 60_000;

/** After a failure, and longer after each further one. It is over when the device has a connection again. */
export const growingPause = (attempt: number): Observable<unknown> =>
  race(timer(Math.min(LONGEST_PAUSE_MS, FIRST_PAUSE_MS * 2 ** (attempt - 1))), fromEvent(window, 'online'));
