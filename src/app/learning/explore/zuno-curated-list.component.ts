/*
 * Loads the curated content and leaves heading, filters and count to the filtered frame.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Loaded } from '@app/widgets';
import { FilteredLearningComponent } from './filtered-learning.component';
import { LearningService } from './learning.service';

/** What the learning product's own editors have chosen. */
@Component({
  selector: 'orvel-zuno-curated-list',
  imports: [FilteredLearningComponent],
  template: '<orvel-filtered-learning heading="explore.learning.zuno-curated" [list]="curatedContent" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ZunoCuratedListComponent {
  private readonly learningService = inject(LearningService);
  /**
   * With `bitesizeContent` off the service answers with an empty list and sends no request, so the
   * page is then empty and has not failed.
   */
  protected readonly curatedContent = new Loaded(() => this.learningService.getZunoCuratedContent());
}
