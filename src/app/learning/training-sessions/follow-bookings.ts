import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AppEventType, EventNotifierService } from '@app/core';
import { Loaded } from '@app/widgets';

/** For a page that may still be open when the answer to one of its closed dialogs comes. */
export function followBookings(shown: Loaded<unknown>): void {
  inject(EventNotifierService)
    .on(AppEventType.BookingUpdated)
    .pipe(takeUntilDestroyed())
    .subscribe(() => shown.reload());
}
