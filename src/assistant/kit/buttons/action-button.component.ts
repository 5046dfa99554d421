import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { IconComponent } from '../icon/icon.component';
import { TooltipDirective } from '../overlay/tooltip.directive';
import { ActionButtonColorType, ActionButtonSizeType } from './button-types';
import { RoundButton } from './round-button';
import { SpinnerComponent } from './spinner.component';

/** A disc with a picture or a few letters. While disabled or loading it still hands its clicks to the caller. */
@Component({
  selector: 'qzv-ai-action-button',
  imports: [IconComponent, NgTemplateOutlet, SpinnerComponent, TooltipDirective],
  templateUrl: './action-button.component.html',
  styleUrl: './action-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '[class]': '`--${color()}-color-theme --${size()}-size`',
    '[class.--disabled]': 'disabled()',
    '[class.--selected]': 'selected()',
    '[class.--gray-bg]': 'grayBg()',
    '[class.--hover-disabled]': 'loading() || hoverDisabled() || disabled()',
  },
})
export class ActionButtonComponent extends RoundButton {
  readonly keepIconColor = input(false);
  readonly color = input<`${ActionButtonColorType}`>(ActionButtonColorType.NONE);
  readonly size = input<`${ActionButtonSizeType}`>(ActionButtonSizeType.M);
  /** Whoever gives it has a switch. */
  readonly selected = input<boolean>();
  readonly grayBg = input(false);
  readonly loading = input(false);
  readonly hidden = input(false);

  /** Without a name, or with a text that doesn't react to the pointer, it only decorates or counts. */
  protected readonly isButton = computed(
    () => !!this.tooltipText() || (!!this.text() && !this.hoverDisabled()),
  );
}
