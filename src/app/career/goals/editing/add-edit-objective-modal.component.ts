import { ChangeDetectionStrategy, Component } from '@angular/core';
import { GoalItemFormComponent } from './goal-item-form.component';

@Component({
  selector: 'orvel-add-edit-objective-modal',
  imports: [GoalItemFormComponent],
  template: '<orvel-goal-item-form kind="objective" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddEditObjectiveModalComponent {}
