import { Injectable, inject } from '@angular/core';
import { PlatformService, UserService, toListPage } from '@app/core';
import { CompanyUser, PagedList } from '@app/widgets';
import { Observable, catchError, first, forkJoin, map, of, switchMap } from 'rxjs';
import { CompaniesPage, CompanyDetails, EmployeesPage } from './colleagues.models';
import { DirectoryService } from './directory.service';

const COMPANIES_PER_PAGE = 3;

/** Colleagues page by page; `pageSize` is how many at once suit the window. */
export class EmployeeList extends PagedList<CompanyUser> {
  constructor(requestPage: (page: number, pageSize: number) => Observable<EmployeesPage>) {
    const platformService = inject(PlatformService);
    let pageSize: number;
    super((page) => {
      // A window that is resized between two pages would leave people out.
      if (page === 1) pageSize = platformService.isDesktopSize() ? 15 : 5;
      return requestPage(page, pageSize).pipe(
        map(({ employees, pagination }) => toListPage(employees, pagination)),
      );
    });
  }
}

export const toCompanyList = ({ companies, pagination }: CompaniesPage) => toListPage(companies, pagination);

/** All companies, the user's own first. */
@Injectable()
export class CompanyList extends PagedList<CompanyDetails> {
  constructor() {
    const directoryService = inject(DirectoryService);
    const userService = inject(UserService);
    const ownCompany$ = userService.getUserInfo().pipe(
      first((user) => !!user),
      switchMap(({ companyId }) => (companyId ? directoryService.getEngCompanyDetails(companyId) : of(null))),
      catchError(() => of(null)), // it then stands where the service has it
    );
    super((page) => {
      const companies$ = directoryService.getEngCompanies(page, COMPANIES_PER_PAGE).pipe(map(toCompanyList));
      if (page > 1) return companies$;
      return forkJoin([ownCompany$, companies$]).pipe(
        map(([own, list]) => ({
          ...list,
          items: own ? [own, ...list.items.filter(({ id }) => id !== own.id)] : list.items,
        })),
      );
    });
  }
}
