import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';

/** A chip round a short label. */
@Component({
  selector: 'orvel-pill',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    <ng-content />
    @if (closeButton()) {
      <button
        class="hit-area"
        type="button"
        [attr.aria-label]="'chats.remove-attachment' | i18n: { name: name() }"
        (click)="onClose.emit()"
      >
        <orvel-icon icon="close-circle" />
      </button>
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: var(--orvel-space-8);
      width: fit-content;
      height: 2.7rem;
      padding: 0 1.2rem;
      border: var(--border-width, 0) var(--border-type, solid) var(--border-color, transparent);
      border-radius: var(--pill-radius);
      background: var(--background, var(--orvel-pill-background));
      color: var(--color, var(--orvel-pill-color));
      font: var(--orvel-text-body-small);
      font-weight: 600;
      white-space: nowrap;
    }

    button {
      --orvel-icon-font-size: 1.4rem;

      border-radius: 50%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PillComponent {
  readonly closeButton = input(false);
  /** What that button removes. */
  readonly name = input('');
  readonly onClose = output();
}
