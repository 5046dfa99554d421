import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, NavigationLinks } from '@app/core';
import { CompletionGroupsComponent } from '@app/learning/components';
import { CareerSection } from '@app/ui';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, PageComponent } from '@app/widgets/components';
import { CareerHeaderComponent } from '../career-header.component';
import { CompetencesService } from './competences.service';

/** The user's skills. A tap shows one in the drawer of learning items. */
@Component({
  selector: 'orvel-competences-list',
  imports: [CareerHeaderComponent, CompletionGroupsComponent, EmptyStateComponent, I18nPipe, PageComponent],
  template: `
    @let name = 'menu.career.competences' | i18n;
    <orvel-page>
      <orvel-career-header ngProjectAs="orvel-view-header" [section]="section" />
      @if (competences.isEmpty()) {
        <orvel-empty-state title="common.nothing-assigned" subtitle="common.nothing-assigned.check-back" />
      }
      <orvel-completion-groups
        [list]="competences"
        [openHeading]="'competences.review.title' | i18n: { competences: name }"
        [completeHeading]="'competences.completed-reviewed.title' | i18n: { competences: name }"
        [navigationOption]="navigationOption"
        [skeletonCount]="1"
      />
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompetencesListComponent {
  private readonly competencesService = inject(CompetencesService);

  protected readonly section = CareerSection.Competences;
  protected readonly navigationOption = NavigationLinks.Career;
  protected readonly competences = new Loaded(() => this.competencesService.getCompetences());
}
