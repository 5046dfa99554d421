import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

/** Whether the search for colleagues is open. */
@Injectable({ providedIn: 'root' })
export class SearchService {
  private readonly searchOpen = new BehaviorSubject(false);
  readonly searchOpen$ = this.searchOpen.asObservable();

  openSearch(): void {
    this.searchOpen.next(true);
  }

  closeSearch(): void {
    this.searchOpen.next(false);
  }
}
