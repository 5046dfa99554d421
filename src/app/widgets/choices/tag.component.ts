import { ChangeDetectionStrategy, Component, forwardRef, input } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { I18nPipe } from '@app/core';
import { FlagControl } from './flag-control';

/** A pill that is switched on and off. */
@Component({
  selector: 'orvel-tag',
  imports: [I18nPipe],
  template: `
    <label class="hit-area">
      <input #box class="visually-hidden" type="checkbox" [disabled]="isDisabled()" (change)="check()" />
      {{ label() | i18n }}
    </label>
  `,
  styles: `
    :host {
      display: inline-block;
    }

    label {
      display: flex;
      align-items: center;
      padding: 0.6rem 1.4rem;
      border-radius: var(--pill-radius);
      background: var(--orvel-color-brand-100);
      color: var(--orvel-color-brand-text);
      font: var(--orvel-text-body);
      cursor: pointer;
    }

    label:has(:checked) {
      background: var(--orvel-color-brand);
      box-shadow: inset 0 0 0 1px var(--orvel-color-brand-edge);
      color: var(--orvel-color-brand-contrast);
    }

    label:has(:disabled) {
      opacity: 0.4;
      cursor: default;
    }

    label:has(:focus-visible) {
      outline: var(--orvel-focus-ring);
      outline-offset: var(--orvel-focus-ring-offset);
    }

    @media (forced-colors: active) {
      label:has(:checked) {
        background: SelectedItem;
        color: SelectedItemText;
        forced-color-adjust: none;
      }
    }

    @media (width < 992px) {
      :host {
        margin-block: 0.6rem;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => TagComponent), multi: true }],
})
export class TagComponent extends FlagControl {
  readonly label = input('');
}
