import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { I18nPipe, I18nService, LearningSection, capitalizeFirst } from '@app/core';
import { CompanyService } from '@app/surveys';
import { Tile, isStatus } from '@app/tiles';
import { Loaded } from '@app/widgets';
import { CompletionListComponent } from '../lists/completion-list.component';
import { LearningService } from './learning.service';

/** Short quizzes. A tap plays one in the survey drawer. */
@Component({
  selector: 'orvel-knowledge-checks',
  imports: [CompletionListComponent, I18nPipe],
  template: `
    <orvel-completion-list
      [section]="activeTab"
      [list]="knowledgeChecks"
      [name]="toTitleCase('menu.learning.knowledge-checks' | i18n)"
      [isComplete]="isComplete"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KnowledgeChecksComponent {
  private readonly i18n = inject(I18nService);
  private readonly learningService = inject(LearningService);

  protected readonly activeTab = LearningSection.KnowledgeChecks;
  protected readonly knowledgeChecks = new Loaded(() => this.learningService.getKnowledgeChecksList());

  constructor() {
    inject(CompanyService)
      .surveyCompleted$.pipe(takeUntilDestroyed())
      .subscribe(() => this.knowledgeChecks.reload());
  }

  /** As the card sees it. */
  protected readonly isComplete = ({ status, statusValue }: Tile) =>
    isStatus(statusValue || status, 'common.complete', this.i18n);

  /** Angular's own pipe would bring 8 kB to everybody's first page. */
  protected toTitleCase(text: string): string {
    return text.toLocaleLowerCase().replace(/\S+/g, capitalizeFirst);
  }
}
