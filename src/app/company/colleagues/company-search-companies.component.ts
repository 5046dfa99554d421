import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { NotificationService } from '@app/core';
import { SkeletonComponent } from '@app/ui/components';
import { PagedList } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent } from '@app/widgets/components';
import { map, tap } from 'rxjs';
import { toCompanyList } from './colleague-lists';
import { CompanyBranchComponent } from './company-branch.component';
import { DirectoryService } from './directory.service';

/** The companies whose name has a text. */
@Component({
  selector: 'orvel-company-search-companies',
  imports: [CompanyBranchComponent, EmptyStateComponent, LoadingComponent, SkeletonComponent],
  template: `
    @for (company of companies.items(); track company.id) {
      <orvel-company-branch
        [id]="company.id"
        [name]="company.name"
        [memberCount]="company.employees"
        [highlight]="searchTerm()"
      />
    }
    @if (companies.isEmpty()) {
      <orvel-empty-state
        imageUrl="/assets/images/shared/empty-state/empty-state-rocket.png"
        title="search.no-results"
      />
    }
    @if (companies.value()) {
      <orvel-loading moreText="common.show-more" [of]="companies" />
    } @else {
      <orvel-loading [of]="companies">
        <orvel-skeleton />
        <orvel-skeleton />
        <orvel-skeleton />
      </orvel-loading>
    }
  `,
  styleUrl: './branches.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanySearchCompaniesComponent {
  private readonly directoryService = inject(DirectoryService);
  private readonly notificationService = inject(NotificationService);

  readonly searchTerm = input('');

  protected readonly companies = new PagedList((page) =>
    this.directoryService
      .searchCompanies(this.searchTerm(), page)
      .pipe(map(toCompanyList), tap({ error: (error) => this.notificationService.showHttpError(error) })),
  );
}
