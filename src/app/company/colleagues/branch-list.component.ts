import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { SkeletonComponent } from '@app/ui/components';
import { PagedList } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent } from '@app/widgets/components';
import { CompanyDetails } from './colleagues.models';
import { CompanyBranchComponent } from './company-branch.component';
import { EmployeeList } from './employee-list';

/** Companies below each other, each to be unfolded. */
@Component({
  selector: 'orvel-branch-list',
  imports: [CompanyBranchComponent, EmptyStateComponent, LoadingComponent, SkeletonComponent],
  template: `
    @let companies = of();
    @for (company of companies.items(); track company.id) {
      <orvel-company-branch
        [id]="company.id"
        [name]="company.name"
        [memberCount]="company.employees"
        [defaultExpanded]="company.id === ownCompanyId()"
        [knownMembers]="company.id === ownCompanyId() ? ownColleagues() : undefined"
        [highlight]="highlight()"
      />
    }
    @if (companies.isEmpty()) {
      <orvel-empty-state [title]="emptyText()" />
    }
    @if (companies.value()) {
      <orvel-loading [moreText]="moreText()" [of]="companies" />
    } @else {
      <orvel-loading [of]="companies">
        <orvel-skeleton />
        <orvel-skeleton />
        <orvel-skeleton />
      </orvel-loading>
    }
  `,
  styles: `
    :host,
    orvel-loading {
      --orvel-skeleton-height: 6.8rem;
      --orvel-skeleton-width: auto;

      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--orvel-space-12);
    }

    @media (width >= 992px) {
      :host,
      orvel-loading {
        gap: var(--orvel-space-16);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BranchListComponent {
  readonly of = input.required<PagedList<CompanyDetails>>();
  readonly moreText = input.required<string>();
  readonly emptyText = input('common.empty.title');
  /** Unfolded from the start. */
  readonly ownCompanyId = input<number>();
  readonly ownColleagues = input<EmployeeList>();
  /** Marked wherever a name has it. */
  readonly highlight = input('');
}
