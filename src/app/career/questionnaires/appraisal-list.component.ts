import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, NavigationLinks, compareDates } from '@app/core';
import { CompletionGroupsComponent } from '@app/learning/components';
import { Tile } from '@app/tiles';
import { CareerSection } from '@app/ui';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, PageComponent } from '@app/widgets/components';
import { map } from 'rxjs';
import { CareerHeaderComponent } from '../career-header.component';
import { AppraisalsService } from './appraisals.service';

/** The user's appraisals: those to come by their day, and those that have been. */
@Component({
  selector: 'orvel-appraisal-list',
  imports: [CareerHeaderComponent, CompletionGroupsComponent, EmptyStateComponent, I18nPipe, PageComponent],
  template: `
    @let name = 'menu.career.appraisals' | i18n;
    <orvel-page>
      <orvel-career-header ngProjectAs="orvel-view-header" [section]="section" />
      @if (appraisals.isEmpty()) {
        <orvel-empty-state title="common.nothing-assigned" subtitle="common.nothing-assigned.check-back" />
      }
      <orvel-completion-groups
        [list]="appraisals"
        [openHeading]="'appraisals.uncompleted.title' | i18n: { appraisals: name }"
        [completeHeading]="'appraisals.completed.title' | i18n: { appraisals: name }"
        [navigationOption]="navigationOption"
        [skeletonCount]="1"
      />
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppraisalListComponent {
  private readonly appraisalsService = inject(AppraisalsService);

  protected readonly section = CareerSection.Appraisals;
  protected readonly navigationOption = NavigationLinks.Career;
  protected readonly appraisals = new Loaded(() =>
    this.appraisalsService.getAppraisals().pipe(map((tiles) => tiles.sort(compareAppraisals))),
  );
}

const compareAppraisals = (one: Tile, other: Tile): number =>
  compareDates(one.dueDate, other.dueDate) || one.title.localeCompare(other.title);
