import { ChangeDetectionStrategy, Component, ElementRef, inject, linkedSignal } from '@angular/core';
import { injectOpenedNotification } from '@app/core';
import { AvailableEvaluation } from '../evaluations.models';
import { EvaluationsPendingEmployeeListComponent } from './evaluations-pending-employee-list.component';
import { EvaluationsPendingListComponent } from './evaluations-pending-list.component';

/** Where feedback begins: with an evaluation, and then a colleague. */
@Component({
  selector: 'orvel-evaluations-panel-pending',
  imports: [EvaluationsPendingEmployeeListComponent, EvaluationsPendingListComponent],
  template: `
    @if (selectedEvaluation(); as evaluation) {
      <orvel-evaluations-pending-employee-list [evaluation]="evaluation" (goBackToList)="goBackToList()" />
    } @else {
      <orvel-evaluations-pending-list (openEvaluationEmployeeList)="selectedEvaluation.set($event)" />
    }
  `,
  styles: `
    :host {
      outline: none;
    }
  `,
  host: { tabindex: '-1' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationsPanelPendingComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly openedNotification = injectOpenedNotification();

  protected readonly selectedEvaluation = linkedSignal<AvailableEvaluation | undefined>(() => {
    this.openedNotification(); // it is about what the user can choose
    return undefined;
  });

  protected goBackToList(): void {
    this.host.focus({ preventScroll: true }); // the pressed button goes, and would take the focus with it
    this.selectedEvaluation.set(undefined);
  }
}
