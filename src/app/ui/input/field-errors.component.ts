import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { BoundControlDirective, FieldError } from './bound-control.directive';

/** Says below a field what is wrong with its text. */
@Component({
  selector: 'orvel-field-errors',
  template: `
    @for (error of errors() ?? control.errorTexts(); track error.kind) {
      <p>{{ error.text }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
      color: var(--orvel-color-error-400);
      font: var(--orvel-text-body-small);
    }

    p {
      animation: make-room 1ms;
    }

    /* Leaving a field by pressing a button must not move that button away from under the pointer. */
    :host-context(:active) p {
      animation-play-state: paused;
    }

    p:first-child {
      margin-top: var(--orvel-space-4);
    }

    @keyframes make-room {
      from,
      to {
        position: absolute;
        opacity: 0;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { 'aria-live': 'polite' },
})
export class FieldErrorsComponent {
  /** For a field that words its errors itself. */
  readonly errors = input<FieldError[]>();
  protected readonly control = inject(BoundControlDirective);
}
