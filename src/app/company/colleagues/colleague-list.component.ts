import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { SkeletonComponent } from '@app/ui/components';
import { CompanyUserListItemComponent, LoadingComponent } from '@app/widgets/components';
import { EmployeeList } from './employee-list';

/** Colleagues side by side where there is room. */
@Component({
  selector: 'orvel-colleague-list',
  imports: [CompanyUserListItemComponent, LoadingComponent, SkeletonComponent],
  template: `
    @let employees = of();
    @if (employees.value()) {
      <ul>
        @for (employee of employees.items(); track employee.id) {
          <li>
            <orvel-company-user-list-item
              [companyUser]="employee"
              [showCompany]="showCompany()"
              [highlight]="highlight()"
            />
          </li>
        }
      </ul>
      <orvel-loading [moreText]="moreText()" [of]="employees" />
    } @else {
      <orvel-loading [of]="employees"><orvel-skeleton /></orvel-loading>
    }
  `,
  styles: `
    :host {
      --orvel-company-user-list-item-width: 100%;
      --orvel-company-user-list-item-width-mobile: 100%;
      --orvel-skeleton-height: 28rem;
      --orvel-skeleton-width: auto;

      display: block;
    }

    ul {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
    }

    li {
      padding-inline: 16px;
    }

    orvel-skeleton {
      padding: 0 16px 16px;
    }

    @media (width >= 992px) {
      ul {
        grid-template-columns: repeat(auto-fill, minmax(36rem, 1fr));
        gap: var(--orvel-space-8);
        padding-inline: 8px;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ColleagueListComponent {
  readonly of = input.required<EmployeeList>();
  readonly moreText = input.required<string>();
  readonly showCompany = input(true);
  /** Marked wherever a name has it. */
  readonly highlight = input('');
}
