import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { OrvelTextareaComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-text-areas',
  imports: [ExampleComponent, OrvelTextareaComponent, ReactiveFormsModule],
  template: `
    <gallery-example name="States">
      <orvel-textarea label="Comment" placeholder="Write a comment..." [isBordered]="true" />
      <orvel-textarea label="Reason" [isBordered]="true" [formControl]="reason" />
      <orvel-textarea label="Notes of your manager" [isBordered]="true" [formControl]="notes" />
    </gallery-example>
    <gallery-example name="With mentions">
      <orvel-textarea
        label="What do you want to post?"
        placeholder="Type @ to mention a colleague"
        [isBordered]="true"
        [mentionConfig]="{ items: colleagues }"
      />
    </gallery-example>
  `,
  styles: `
    orvel-textarea {
      flex: 1 1 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class TextAreasSection {
  protected readonly reason = new FormControl('Too short', Validators.minLength(20));
  protected readonly notes = new FormControl({
    value: 'Calm under pressure, even on Sundays.',
    disabled: true,
  });
  protected readonly colleagues = ['Lucía Ferrer', 'Marco Bellini', 'Mei Tanaka'].map((label) => ({ label }));

  constructor() {
    this.reason.markAsTouched();
  }
}
