import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { NotificationService } from '@app/core';
import { CountedPipe } from '@app/widgets';
import { EmptyStateComponent, ResultCountComponent } from '@app/widgets/components';
import { tap } from 'rxjs';
import { ColleagueListComponent } from './colleague-list.component';
import { DirectoryService } from './directory.service';
import { EmployeeList } from './employee-list';

/** The colleagues whose name or job title has a text. */
@Component({
  selector: 'orvel-company-search-colleagues',
  imports: [ColleagueListComponent, CountedPipe, EmptyStateComponent, ResultCountComponent],
  template: `
    <orvel-result-count [of]="employees.value() && employees.totalCount()" />
    @if (employees.value()) {
      @let count = employees.totalCount();
      <h2>{{ count | counted: 'common.result' : 'common.results' }}</h2>
    }
    @if (employees.isEmpty()) {
      <orvel-empty-state
        imageUrl="/assets/images/shared/empty-state/empty-state-rocket.png"
        title="search.no-results"
      />
    }
    <orvel-colleague-list moreText="common.see-more" [of]="employees" [highlight]="searchTerm()" />
  `,
  styles: `
    :host {
      display: block;
      padding-block: 16px;
      border-radius: var(--orvel-radius-card);
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-1);
    }

    h2 {
      padding: 0 16px 8px;
      font: var(--orvel-text-heading-3);
    }

    @media (width >= 992px) {
      h2 {
        padding-inline: 24px;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanySearchColleaguesComponent {
  private readonly directoryService = inject(DirectoryService);
  private readonly notificationService = inject(NotificationService);

  readonly searchTerm = input('');

  protected readonly employees = new EmployeeList((page, pageSize) =>
    this.directoryService
      .searchEmployees(this.searchTerm(), page, pageSize)
      .pipe(tap({ error: () => this.notificationService.showToast('error', 'common.error') })),
  );
}
