import { ChangeDetectionStrategy, Component } from '@angular/core';
import { GoalItemFormComponent } from './goal-item-form.component';

@Component({
  selector: 'orvel-add-edit-task-modal',
  imports: [GoalItemFormComponent],
  template: '<orvel-goal-item-form kind="task" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddEditTaskModalComponent {}
