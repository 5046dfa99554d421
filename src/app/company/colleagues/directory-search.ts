import { Injectable, inject, signal } from '@angular/core';
import { SessionService } from '@app/core';

export enum CompanySearchType {
  Colleague = 1,
  Branch,
}

/** What the directory is searched for. Whoever returns to it from a profile, or from another tab of the page, finds it again. */
@Injectable({ providedIn: 'root' })
export class DirectorySearch {
  readonly type = signal(CompanySearchType.Colleague);
  readonly term = signal('');
  /** The tab that the address named when the directory was left. It may be another one: the tab bar leaves that alone. */
  addressedTab?: string;

  constructor() {
    inject(SessionService).ended$.subscribe(() => this.clear());
  }

  clear(): void {
    this.type.set(CompanySearchType.Colleague);
    this.term.set('');
    this.addressedTab = undefined;
  }
}
