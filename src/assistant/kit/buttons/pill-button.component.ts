import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { BlockedDirective } from './blocked.directive';
import { PillButtonSizeType, PillButtonTheme } from './button-types';
import { SpinnerComponent } from './spinner.component';

@Component({
  selector: 'qzv-ai-pill-button',
  imports: [BlockedDirective, SpinnerComponent],
  template: `
    <button
      type="button"
      [qzvAiBlocked]="disabled() || selected()"
      [attr.aria-busy]="loading() || null"
      [attr.aria-label]="text()"
      [attr.aria-pressed]="selected() || null"
    >
      @if (loading()) {
        <qzv-ai-spinner />
      } @else {
        <ng-content select="qzv-ai-icon[left]" />
        <span>{{ text() }}</span>
        <ng-content select="qzv-ai-icon[right]" />
      }
    </button>
  `,
  styleUrl: './pill-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '[class]': 'hostClasses()',
    '[class.--disabled]': 'disabled()',
    '[class.--selected]': 'selected()',
    '[class.--secondary]': 'secondary()',
  },
})
export class PillButtonComponent {
  readonly text = input('');
  readonly size = input<`${PillButtonSizeType}` | undefined>(PillButtonSizeType.CHIP);
  readonly theme = input<`${PillButtonTheme}` | undefined>(PillButtonTheme.BRAND_REVERSE);
  readonly disabled = input(false);
  readonly selected = input(false);
  readonly secondary = input(false);
  readonly loading = input(false);

  protected readonly hostClasses = computed(() => ({
    [`--${this.size()}-size`]: !!this.size(),
    [`--${this.theme()}-theme`]: !!this.theme(),
  }));
}
