import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import {
  ActionButtonColorType,
  ActionButtonComponent,
  ActionButtonSizeType,
  IconButtonColorType,
  IconButtonComponent,
  IconComponent,
  MainButtonColorType,
  MainButtonComponent,
  MainButtonDesignType,
  MainButtonSizeType,
  PillButtonComponent,
  PillButtonSizeType,
  PillButtonTheme,
  SpinnerComponent,
} from '../../assistant/kit';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-kit-buttons',
  imports: [
    ActionButtonComponent,
    ExampleComponent,
    IconButtonComponent,
    IconComponent,
    MainButtonComponent,
    PillButtonComponent,
    SpinnerComponent,
  ],
  templateUrl: './kit-buttons.component.html',
  styles: `
    // An icon font of the caller's.
    .glyph-plus::before {
      content: '+';
    }

    .glyph-arrow::before {
      content: '→';
    }

    .own-colours {
      --qzv-ai-action-button-background-color: var(--qzv-ai-assistant-brand-color-300);
      --qzv-ai-action-button-icon-color: var(--qzv-ai-assistant-brand-color-300);
      --qzv-ai-action-button-opacity: 0.1;
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KitButtonsComponent {
  protected readonly mainColors = Object.values(MainButtonColorType);
  protected readonly mainDesigns = Object.values(MainButtonDesignType);
  protected readonly mainSizes = Object.values(MainButtonSizeType);
  protected readonly actionColors = Object.values(ActionButtonColorType).slice(1);
  protected readonly actionSizes = Object.values(ActionButtonSizeType);
  protected readonly iconColors = Object.values(IconButtonColorType).slice(1);
  protected readonly pillSizes = Object.values(PillButtonSizeType);
  protected readonly pillThemes = Object.values(PillButtonTheme);
}
