import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelSpinnerComponent } from '@app/ui/components';

/** Asks the host for the next part of a list, and waits while it loads. */
@Component({
  selector: 'orvel-show-more',
  imports: [I18nPipe, OrvelSpinnerComponent],
  template: `
    @if (loading()) {
      <orvel-spinner />
    } @else {
      <button type="button" class="hit-area" [class]="[fontSize(), fontColor()]" (click)="showMore.emit()">
        {{ innerText() | i18n }}
      </button>
    }
  `,
  styles: `
    button {
      color: var(--orvel-show-more-color, var(--orvel-color-brand-text));
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShowMoreComponent {
  readonly innerText = input('common.see-more');
  readonly loading = input(false);
  /** A class for the text's size, and one for its colour. */
  readonly fontSize = input('text-body');
  readonly fontColor = input('');
  readonly showMore = output();
}
