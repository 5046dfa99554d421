import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { OrvelDatePipe } from '@app/core';
import { EvaluationNote } from '../evaluations.models';

/** What a manager has written to whoever gives the feedback. */
@Component({
  selector: 'orvel-evaluation-note',
  imports: [OrvelDatePipe],
  template: `
    <p>{{ note().message }}</p>
    <small>{{ note().createdAt | orvelDate: 'evaluationNote' }}</small>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--orvel-space-4);
      padding-inline-start: 56px; /* below the manager's name */
    }

    p {
      padding: 1rem 1.4rem;
      border-radius: 4px 16px 16px;
      background: var(--orvel-color-base-50);
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-reading);
      overflow-wrap: anywhere;
      white-space: pre-line;
    }

    small {
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-body-extra-small);
      text-align: end;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationNoteComponent {
  readonly note = input.required<EvaluationNote>();
}
