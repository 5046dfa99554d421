import { Injectable, inject } from '@angular/core';
import { SessionService } from '@app/core';

/** What was searched for last, for whoever returns from a profile. */
@Injectable({ providedIn: 'root' })
export class SearchMemory {
  term = '';

  constructor() {
    inject(SessionService).ended$.subscribe(() => (this.term = ''));
  }
}
