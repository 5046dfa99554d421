import { Injectable, InjectionToken, inject } from '@angular/core';
import { BehaviorSubject, Observable, skip } from 'rxjs';

declare global {
  var QZV_INITIAL_CONFIGURATION: object | undefined;
}

export const CONFIGURATION_PROVIDER = new InjectionToken<object>('CONFIGURATION_PROVIDER', {
  factory: () => {
    const configuration = globalThis.QZV_INITIAL_CONFIGURATION;
    if (!configuration) throw new Error('QzvConfiguration must be initialized.');
    return new BehaviorSubject(configuration);
  },
});

/** Holds one settings object, which may be replaced while the app runs. */
@Injectable({
  providedIn: 'root',
  useFactory: () => new QzvConfiguration(inject(CONFIGURATION_PROVIDER, { optional: true }) ?? {}),
})
export class QzvConfiguration<Settings extends object> {
  readonly data$: BehaviorSubject<Settings>;
  /** The later objects, without the current one. */
  readonly changed: Observable<Settings>;

  // eslint-disable-next-line @angular-eslint/prefer-inject -- only factories build it
  constructor(settings: Settings | BehaviorSubject<Settings>) {
    this.data$ = settings instanceof BehaviorSubject ? settings : new BehaviorSubject(settings);
    this.changed = this.data$.pipe(skip(1));
  }

  get snapshot(): Settings {
    return this.data$.value;
  }

  get<Key extends keyof Settings>(
    key: Key,
    fallback: NonNullable<Settings[Key]>,
  ): NonNullable<Settings[Key]> {
    return this.snapshot[key] ?? fallback;
  }
}
