import { ChangeDetectionStrategy, Component, effect, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CustomSelectComponent, CustomSelectOptionComponent } from '@app/ui/components';
import { GoalCheckinValue } from '../goal.models';

/** Where the user chooses how far a task is. */
@Component({
  selector: 'orvel-task-progress',
  imports: [CustomSelectComponent, CustomSelectOptionComponent, ReactiveFormsModule],
  template: `
    <orvel-custom-select [id]="id()" [formControl]="control" [isBordered]="true">
      @for (option of values(); track option.id) {
        <orvel-custom-select-option [key]="option.value" [value]="option.title" />
      }
    </orvel-custom-select>
  `,
  host: { '[attr.id]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskProgressComponent {
  readonly id = input.required<string>();
  readonly value = input.required<number>();
  readonly values = input.required<GoalCheckinValue[]>();
  readonly isDisabled = input(false);
  readonly choose = output<number>();

  protected readonly control = new FormControl<number | ''>('', { nonNullable: true });

  constructor() {
    effect(() => this.control.setValue(this.value(), { emitEvent: false }));
    effect(() =>
      (this.isDisabled() ? this.control.disable : this.control.enable).call(this.control, {
        emitEvent: false,
      }),
    );
    // The select reports 0 as an empty text.
    this.control.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((value) => this.choose.emit(Number(value)));
  }
}
