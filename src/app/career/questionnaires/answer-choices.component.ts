import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { AbstractControl, FormArray, FormControl, ReactiveFormsModule } from '@angular/forms';
import { CheckboxComponent, RadioButtonComponent } from '@app/widgets/components';
import { QuestionOption } from './questionnaire.models';

/** The options of a question: one can be chosen, or several where the control is a list. */
@Component({
  selector: 'orvel-answer-choices',
  imports: [CheckboxComponent, RadioButtonComponent, ReactiveFormsModule],
  template: `
    @if (choices(); as choices) {
      <div role="group" [attr.aria-labelledby]="titleId()">
        @for (choice of choices; track choice) {
          <orvel-checkbox
            [label]="options()[$index].label"
            [isInvalid]="isInvalid()"
            [isRow]="true"
            [formControl]="choice"
          />
        }
      </div>
    } @else {
      <orvel-radio-button
        [name]="name()"
        [options]="options()"
        [hasRows]="true"
        [attr.aria-labelledby]="titleId()"
        [formControl]="field()"
      />
    }
  `,
  styles: `
    :host {
      display: block;
    }

    div {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 300px), 1fr));
      gap: var(--orvel-space-8);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AnswerChoicesComponent {
  readonly name = input.required<string>();
  readonly titleId = input.required<string>();
  readonly options = input.required<QuestionOption[]>();
  readonly control = input.required<AbstractControl>();
  readonly isInvalid = input(false);

  protected readonly field = computed(() => this.control() as FormControl);
  protected readonly choices = computed(() => {
    const control = this.control();
    return control instanceof FormArray ? (control.controls as FormControl[]) : null;
  });
}
