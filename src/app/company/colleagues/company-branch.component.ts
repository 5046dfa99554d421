import { ChangeDetectionStrategy, Component, inject, input, linkedSignal } from '@angular/core';
import { HighlightPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { CountedPipe } from '@app/widgets';
import { NEVER } from 'rxjs';
import { ColleagueListComponent } from './colleague-list.component';
import { DirectoryService } from './directory.service';
import { EmployeeList } from './employee-list';

/** A company, which unfolds to the people who work there. */
@Component({
  selector: 'orvel-company-branch',
  imports: [ColleagueListComponent, CountedPipe, HighlightPipe, OrvelIconComponent],
  template: `
    <h2>
      <button type="button" [attr.aria-expanded]="expanded()" (click)="toggleExpanded()">
        <orvel-icon [icon]="expanded() ? 'chevron-down' : 'chevron-right'" />
        <span class="name" [innerHTML]="name() | highlight: highlight()"></span>
        <span class="count">{{ memberCount() | counted: 'common.member' : 'common.members' }}</span>
      </button>
    </h2>
    @if (hasBeenExpanded()) {
      <div [hidden]="!expanded()">
        <orvel-colleague-list
          moreText="common.show-more"
          [of]="knownMembers() ?? members"
          [showCompany]="false"
        />
      </div>
    }
  `,
  styleUrl: './company-branch.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanyBranchComponent {
  private readonly directoryService = inject(DirectoryService);

  readonly id = input(0);
  readonly name = input('');
  readonly memberCount = input(0);
  readonly defaultExpanded = input(false);
  /** Where somebody has asked for them already. */
  readonly knownMembers = input<EmployeeList>();
  /** Marked wherever the name has it. */
  readonly highlight = input('');

  protected readonly expanded = linkedSignal<boolean, boolean>({
    source: this.defaultExpanded,
    computation: (isDefault, previous) => isDefault || !!previous?.value,
  });
  /** Folded again, the company keeps its members. */
  protected readonly hasBeenExpanded = linkedSignal<boolean, boolean>({
    source: this.expanded,
    computation: (isExpanded, previous) => isExpanded || !!previous?.value,
  });
  protected readonly members = new EmployeeList((page, pageSize) =>
    this.hasBeenExpanded() && !this.knownMembers()
      ? this.directoryService.getEngCompanyEmployees(this.id(), page, pageSize)
      : NEVER,
  );

  protected toggleExpanded(): void {
    this.expanded.update((isExpanded) => !isExpanded);
  }
}
