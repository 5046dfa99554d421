import { InjectionToken } from '@angular/core';
import { Observable, of } from 'rxjs';

/** What the start-up chain needs of the time-and-attendance product. */
export interface StaffRecords {
  /** The user's staff record; null when it can't be loaded. */
  getUserData(): Observable<{ legalWarning?: boolean } | null>;
}

/** Without the product nobody has a staff record. */
export const KIV_STAFF_SERVICE_TOKEN = new InjectionToken<StaffRecords>('KIV_STAFF_SERVICE_TOKEN', {
  factory: () => ({ getUserData: () => of(null) }),
});
