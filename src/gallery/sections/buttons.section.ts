import { TitleCasePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ButtonSize, ButtonStyle } from '@app/ui';
import {
  ButtonComponent,
  OrvelActionButtonComponent,
  OrvelIconComponent,
  OrvelSpinnerComponent,
} from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-buttons',
  imports: [
    ButtonComponent,
    ExampleComponent,
    OrvelActionButtonComponent,
    OrvelIconComponent,
    OrvelSpinnerComponent,
    TitleCasePipe,
  ],
  template: `
    @for (size of sizes; track size) {
      <gallery-example class="wide" [name]="size | titlecase">
        @for (style of styles; track style) {
          <orvel-button [style]="style" [size]="size">{{ style | titlecase }}</orvel-button>
        }
      </gallery-example>
    }
    <gallery-example class="wide" name="Disabled">
      @for (style of styles; track style) {
        <orvel-button [style]="style" [disabled]="true">{{ style | titlecase }}</orvel-button>
      }
    </gallery-example>
    <gallery-example name="Busy, and with an icon">
      <orvel-button><orvel-spinner mode="ring" />Saving</orvel-button>
      <orvel-button><orvel-icon icon="send" />Send</orvel-button>
      <orvel-button [style]="'secondary'">Next<orvel-icon icon="arrow-right" /></orvel-button>
    </gallery-example>
    <gallery-example name="As wide as its place">
      <orvel-button class="full">Enter</orvel-button>
      <orvel-button class="full" [style]="'cancel'"
        >It may take a second line where the words of a language are long</orvel-button
      >
    </gallery-example>
    <gallery-example name="Action buttons">
      @for (size of actionSizes; track size) {
        <orvel-action-button [size]="size" [indicator]="true" [aria-label]="'More, ' + size" />
      }
    </gallery-example>
    <gallery-example name="Their states">
      <orvel-action-button icon="filter-1" size="l" aria-label="Filters" />
      <orvel-action-button icon="filter-1" size="l" mode="dark" aria-label="Filters, dark" />
      <orvel-action-button icon="filter-1" size="l" aria-label="Filters, applied" [selected]="true" />
      <orvel-action-button icon="filter-1" size="l" aria-label="Filters, disabled" [disabled]="true" />
      <orvel-action-button icon="spinner" size="l" aria-label="Loading" [spin]="true" />
      <orvel-action-button icon="send" size="l" label="common.send" />
      <orvel-action-button icon="send" size="l" label="common.send" [selected]="true" />
    </gallery-example>
  `,
  styles: `
    .full {
      width: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ButtonsSection {
  protected readonly sizes: ButtonSize[] = ['large', 'medium', 'small'];
  protected readonly styles: ButtonStyle[] = [
    'primary',
    'secondary',
    'tertiary',
    'cancel',
    'warning',
    'error',
    'link',
    'pill',
  ];
  protected readonly actionSizes = ['xs', 's', 'm', 'l', 'xl', 'xxl'] as const;
}
