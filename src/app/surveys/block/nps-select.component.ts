import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RadioGroup } from '@app/widgets/components';

/** A score from 0 to 10. */
@Component({
  selector: 'orvel-nps-select',
  template: `
    @for (score of scores; track score) {
      <label>
        <input
          #radio
          type="radio"
          [name]="name()"
          [value]="score"
          [disabled]="isDisabled()"
          (change)="select(score)"
        />
        <span>{{ score }}</span>
      </label>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: 5px;
    }

    label {
      position: relative;
      flex: 1;
    }

    input {
      position: absolute;
      inset: 0;
      margin: 0;
      opacity: 0;
    }

    span {
      display: grid;
      place-items: center;
      height: 4.4rem;
      border: 1px solid transparent; /* seen in forced colours only */
      border-radius: var(--orvel-radius-control);
      background: var(--orvel-color-base-50);
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-heading-3);
      font-variant-numeric: tabular-nums;
      transition: background var(--orvel-duration-step);
    }

    :enabled:hover + span {
      background: var(--orvel-color-base-75);
    }

    :checked + span,
    :checked:hover + span {
      border: 2px solid var(--orvel-color-brand-edge);
      background: var(--orvel-color-brand);
      color: var(--orvel-color-brand-contrast);
    }

    :focus-visible + span {
      outline: var(--orvel-focus-ring);
      outline-offset: var(--orvel-focus-ring-offset);
    }

    :disabled:not(:checked) + span {
      color: var(--orvel-text-color-secondary);
      font-weight: 500;
    }

    /* A phone has no room for eleven thumbs: six and five. */
    @media (width < 992px) {
      :host {
        flex-wrap: wrap;
        justify-content: center;
        gap: var(--orvel-space-8);
      }

      label {
        flex: 0 0 calc((100% - 5 * var(--orvel-space-8)) / 6);
        max-width: 6.4rem;
      }

      span {
        height: 4.8rem;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NpsSelectComponent extends RadioGroup<number> {
  protected readonly scores = Array.from({ length: 11 }, (_, score) => score);
}
