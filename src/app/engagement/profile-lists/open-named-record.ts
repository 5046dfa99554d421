import { Signal, effect, inject, linkedSignal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PushNotificationService } from '@app/core';
import { PagedList } from '@app/widgets';

/** Changes with each notification that the user opens, also when it leads to the same address as the last one. */
export const injectNotification = (): Signal<boolean | undefined> =>
  toSignal(inject(PushNotificationService).forceCloseDrawer$, { equal: () => false });

/**
 * Opens the record that the address names, wherever in the list it is, and closes what is open when a notification
 * comes. The next one may name the same record once more.
 */
export function openNamedRecord<Item extends { id: number }>(
  list: PagedList<Item>,
  id: () => number | undefined,
  open: (record: Item | undefined) => void,
): void {
  const notification = injectNotification();
  const missingId = linkedSignal({ source: notification, computation: () => id() });
  effect(() => {
    if (notification()) untracked(() => open(undefined));
  });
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
