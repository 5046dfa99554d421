import { Injectable, inject } from '@angular/core';
import { UserService, toListPage } from '@app/core';
import { PagedList } from '@app/widgets';
import { catchError, first, forkJoin, map, of, switchMap } from 'rxjs';
import { CompaniesPage, CompanyDetails } from './colleagues.models';
import { DirectoryService } from './directory.service';

const PAGE_SIZE = 3;

export const toCompanyList = ({ companies, pagination }: CompaniesPage) => toListPage(companies, pagination);

/** All companies, the user's own first. It lives as long as the company page, which provides it. */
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
      const companies$ = directoryService.getEngCompanies(page, PAGE_SIZE).pipe(map(toCompanyList));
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
