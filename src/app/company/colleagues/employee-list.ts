import { inject } from '@angular/core';
import { PlatformService, toListPage } from '@app/core';
import { CompanyUser, PagedList } from '@app/widgets';
import { Observable, map } from 'rxjs';
import { EmployeesPage } from './colleagues.models';

/** Colleagues page by page; `pageSize` is how many at once suit the window. */
export class EmployeeList extends PagedList<CompanyUser> {
  constructor(requestPage: (page: number, pageSize: number) => Observable<EmployeesPage>) {
    const platformService = inject(PlatformService);
    let pageSize: number;
    super((page) => {
      // Another size after the first page would leave people out.
      if (page === 1) pageSize = platformService.isDesktopSize() ? 15 : 5;
      return requestPage(page, pageSize).pipe(
        map(({ employees, pagination }) => toListPage(employees, pagination)),
      );
    });
  }
}
