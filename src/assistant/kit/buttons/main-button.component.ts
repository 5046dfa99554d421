import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { MainButtonColorType, MainButtonDesignType, MainButtonSizeType } from './button-types';
import { SpinnerComponent } from './spinner.component';

/** While disabled it still hands its clicks to the caller. */
@Component({
  selector: 'qzv-ai-main-button',
  imports: [NgTemplateOutlet, SpinnerComponent],
  template: `
    <ng-template #icon>
      @if (iconName()) {
        <i [class]="['main-button__icon', iconName()]"></i>
      }
    </ng-template>
    <button
      type="button"
      [class]="[design(), color(), size()]"
      [class.without-text]="!text()"
      [class.loading]="loading()"
      [attr.aria-busy]="loading() || null"
      [attr.aria-disabled]="disabled() || null"
      [attr.aria-label]="text() || ariaLabel()"
    >
      @if (loading()) {
        <qzv-ai-spinner />
      } @else {
        @if (!iconRightSide()) {
          <ng-container [ngTemplateOutlet]="icon" />
        }
        @if (text()) {
          <span>{{ text() }}</span>
        }
        @if (iconRightSide()) {
          <ng-container [ngTemplateOutlet]="icon" />
        }
      }
    </button>
  `,
  styleUrl: './main-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.aria-label]': 'null' },
})
export class MainButtonComponent {
  readonly text = input('');
  /** Names a button that shows only its icon. */
  readonly ariaLabel = input<string>(undefined, { alias: 'aria-label' });
  /** The class of a glyph in an icon font of the caller's. */
  readonly iconName = input<string>();
  readonly iconRightSide = input(false);
  readonly disabled = input(false);
  readonly loading = input(false);
  readonly size = input<`${MainButtonSizeType}`>(MainButtonSizeType.LARGE);
  readonly design = input<`${MainButtonDesignType}`>(MainButtonDesignType.PRIMARY);
  readonly color = input<`${MainButtonColorType}`>(MainButtonColorType.MAIN);
}
