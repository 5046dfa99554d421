import { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { distinctUntilChanged, map, startWith, switchMap, timer } from 'rxjs';

/** What to ask a service for: nothing while the user is still typing. */
export function settledText(search: FormControl<string>, pauseMs: number): Signal<string | undefined> {
  return toSignal(
    search.valueChanges.pipe(
      distinctUntilChanged(),
      switchMap((text) =>
        timer(pauseMs).pipe(
          map(() => text),
          startWith(undefined),
        ),
      ),
    ),
    { initialValue: search.value || undefined },
  );
}
