/*
 * Checks what one patch means for a subscriber to the whole state and for one to a single field.
 */
import { LeaderboardStateStore } from './leaderboard-state.store';

it('hands every change on at once, and a field only when it has changed', () => {
  const store = new LeaderboardStateStore();
  const events: string[] = [];
  store.data$.subscribe(({ currentPage, total }) => events.push(`page ${currentPage} of ${total}`));
  store.select('total').subscribe((total) => events.push(`total ${total}`));
  // Both subscriptions have fired with the initial state already; only what the patches cause
  // should count.
  events.length = 0;

  store.patch({ currentPage: 2 });
  store.patch({ total: 130 });
  expect(events).toEqual(['page 2 of undefined', 'page 2 of 130', 'total 130']);
  expect(store.snapshot).toMatchObject({ currentPage: 2, total: 130, pageSize: 25 });
});
