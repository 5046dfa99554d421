import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../icon/icon.component';

/** The cross of dialogs and panels. */
@Component({
  selector: 'qzv-ai-close-button',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button type="button" [attr.aria-label]="'globals.close' | translate">
      <qzv-ai-icon name="Close" />
    </button>
  `,
  styles: `
    @use '../controls';

    button {
      @include controls.larger-target;

      display: block;
      border-radius: 4px;

      &:focus-visible {
        outline-color: currentColor;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CloseButtonComponent {}
