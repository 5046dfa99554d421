import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { NotificationService } from '@app/core';
import { PagedList } from '@app/widgets';
import { ResultCountComponent } from '@app/widgets/components';
import { map, tap } from 'rxjs';
import { BranchListComponent } from './branch-list.component';
import { toCompanyList } from './company-list';
import { DirectoryService } from './directory.service';

/** The companies whose name has a text. */
@Component({
  selector: 'orvel-company-search-companies',
  imports: [BranchListComponent, ResultCountComponent],
  template: `
    <orvel-result-count [of]="companies.value() && companies.totalCount()" />
    <orvel-branch-list
      moreText="common.show-more"
      emptyText="search.no-results"
      [of]="companies"
      [highlight]="searchTerm()"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanySearchCompaniesComponent {
  private readonly directoryService = inject(DirectoryService);
  private readonly notificationService = inject(NotificationService);

  readonly searchTerm = input('');

  protected readonly companies = new PagedList((page) =>
    this.directoryService
      .searchCompanies(this.searchTerm(), page)
      .pipe(
        map(toCompanyList),
        tap({ error: () => this.notificationService.showToast('error', 'common.error') }),
      ),
  );
}
