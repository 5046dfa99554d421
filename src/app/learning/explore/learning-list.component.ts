/*
 * Loads all explore items and hands them, with a heading key, to the filtered frame, which does
 * the filtering and the counting.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Loaded } from '@app/widgets';
import { FilteredLearningComponent } from './filtered-learning.component';
import { LearningService } from './learning.service';

/** Everything that the user may learn, also what they have opened before. */
@Component({
  selector: 'orvel-learning-list',
  imports: [FilteredLearningComponent],
  template: '<orvel-filtered-learning heading="menu.learning.explore" [list]="learnings" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningListComponent {
  private readonly learningService = inject(LearningService);
  /**
   * Given as a function and not as an observable, so that each load can ask the service anew.
   */
  protected readonly learnings = new Loaded(() => this.learningService.getLearnings());
}
