import { effect, inject, linkedSignal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PushNotificationService, injectOpenedNotification } from '@app/core';
import { PagedList } from './paged-list';

/**
 * Opens the record that the address names, wherever in the list it is, and closes what is open when a notification
 * comes. The next one may name the same record once more.
 */
export function openNamedRecord<Item extends { id: number }>(
  list: PagedList<Item>,
  id: () => number | undefined,
  open: (record: Item | undefined) => void,
): void {
  const missingId = linkedSignal({ source: injectOpenedNotification(), computation: () => id() });
  inject(PushNotificationService)
    .forceCloseDrawer$.pipe(takeUntilDestroyed())
    .subscribe(() => open(undefined));
  effect(() => {
    const record = list.items().find((item) => item.id === missingId());
    if (record) {
      missingId.set(undefined);
      untracked(() => open(record));
    } else if (missingId() && !list.isLoading()) {
      untracked(() => list.loadMore());
    }
  });
}
