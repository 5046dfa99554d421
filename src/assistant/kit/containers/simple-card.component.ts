import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A title and a line between two round buttons. Its caller listens for clicks on the element, also while disabled. */
@Component({
  selector: 'qzv-ai-simple-card',
  template: `
    <div class="slot"><ng-content select="qzv-ai-action-button[main]" /></div>
    <div class="lines">
      @if (clickable()) {
        <button type="button" [attr.aria-disabled]="disabled() || null">{{ title() }}</button>
      } @else {
        <strong>{{ title() }}</strong>
      }
      @if (description()) {
        <span>{{ description() }}</span>
      }
    </div>
    <div class="slot"><ng-content select="qzv-ai-action-button[actions]" /></div>
  `,
  styleUrl: './simple-card.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '[attr.title]': 'null',
    '[class.--clickable]': 'clickable()',
    '[class.--thin]': 'thin()',
    '[class.--gray-bg]': 'grayBg()',
    '[class.--disabled]': 'disabled()',
  },
})
export class SimpleCardComponent {
  readonly title = input('');
  readonly description = input('');
  readonly clickable = input(false);
  readonly thin = input(false);
  readonly grayBg = input(false);
  readonly disabled = input(false);
}
