import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { AvailableEvaluation } from '../evaluations.models';
import { EvaluationsPendingEmployeeListComponent } from './evaluations-pending-employee-list.component';
import { EvaluationsPendingListComponent } from './evaluations-pending-list.component';

/** Where feedback begins: with an evaluation, and then a colleague. */
@Component({
  selector: 'orvel-evaluations-panel-pending',
  imports: [EvaluationsPendingEmployeeListComponent, EvaluationsPendingListComponent],
  template: `
    @if (selectedEvaluation(); as evaluation) {
      <orvel-evaluations-pending-employee-list
        [evaluation]="evaluation"
        (goBackToList)="selectedEvaluation.set(undefined)"
      />
    } @else {
      <orvel-evaluations-pending-list (openEvaluationEmployeeList)="selectedEvaluation.set($event)" />
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationsPanelPendingComponent {
  protected readonly selectedEvaluation = signal<AvailableEvaluation | undefined>(undefined);
}
