import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { IconComponent } from '../icon/icon.component';
import { TooltipDirective } from '../overlay/tooltip.directive';
import { BlockedDirective } from './blocked.directive';
import { IconButtonColorType } from './button-types';
import { RoundButton } from './round-button';

/** A picture that gets its disc under the pointer. */
@Component({
  selector: 'qzv-ai-icon-button',
  imports: [BlockedDirective, IconComponent, TooltipDirective],
  template: `
    <div
      class="circle"
      qzvAiTooltip
      [tooltipMsg]="tooltipText() ?? ''"
      [disabledTooltip]="tooltipText() === undefined"
    >
      <button type="button" [qzvAiBlocked]="disabled()" [attr.aria-label]="name()">
        @if (iconName()) {
          <qzv-ai-icon [name]="iconName()!" />
        }
      </button>
    </div>
    @if (text() !== undefined) {
      <span aria-hidden="true">{{ text() }}</span>
    }
  `,
  styleUrl: './icon-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '[class]': '`--${color()}-color-theme`',
    '[class.--disabled]': 'disabled()',
    '[class.--hover-disabled]': 'disabled() || hoverDisabled()',
    '[class.--on-gray-bg]': 'onGrayBg()',
  },
})
export class IconButtonComponent extends RoundButton {
  readonly color = input<`${IconButtonColorType}`>(IconButtonColorType.GRAY);
  readonly onGrayBg = input(false);
}
