/*
 * Lists the quizzes through the shared completion list, giving it the section, the name and the
 * test for a completed tile. The quizzes are loaded again whenever a survey is reported as
 * completed, so that their status keeps up.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { I18nService, LearningSection, capitalizeFirst } from '@app/core';
import { CompanyService } from '@app/surveys';
import { Tile, isStatus } from '@app/tiles';
import { Loaded } from '@app/widgets';
import { CompletionListComponent } from '../lists/completion-list.component';
import { LearningService } from './learning.service';

/** Short quizzes. A tap plays one in the survey drawer. */
@Component({
  selector: 'orvel-knowledge-checks',
  imports: [CompletionListComponent],
  template: `
    <orvel-completion-list
      [section]="activeTab"
      [list]="knowledgeChecks"
      [name]="name"
      [isComplete]="isComplete"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KnowledgeChecksComponent {
  private readonly i18n = inject(I18nService);
  private readonly learningService = inject(LearningService);

  protected readonly activeTab = LearningSection.KnowledgeChecks;
  /**
   * Worked out once, when the component is made. It needs `i18n`, so it has to stay below that
   * field.
   */
  protected readonly name = this.nameInHeadings();
  protected readonly knowledgeChecks = new Loaded(() => this.learningService.getKnowledgeChecksList());

  constructor() {
    // `takeUntilDestroyed()` without an argument needs an injection context, which the constructor
    // gives. It ends the subscription together with the component; without it the service would
    // keep on reloading a list that nobody sees.
    inject(CompanyService)
      .surveyCompleted$.pipe(takeUntilDestroyed())
      .subscribe(() => this.knowledgeChecks.reload());
  }

  /** As the card sees it. */
  protected readonly isComplete = ({ status, statusValue }: Tile) =>
    isStatus(statusValue || status, 'common.complete', this.i18n);

  /** English headings have capitals. Angular's own pipe for them would bring 8 kB to everybody's first page. */
  private nameInHeadings(): string {
    const name = this.i18n.translate('menu.learning.knowledge-checks');
    // `\S+` takes each run of characters between spaces, so "knowledge checks" becomes "Knowledge
    // Checks". Other cultures keep the translation as it is.
    return this.i18n.getCurrentCulture() === 'en' ? name.replace(/\S+/g, capitalizeFirst) : name;
  }
}
