import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-colours',
  imports: [ExampleComponent],
  template: `
    @for (group of groups; track group.name) {
      <gallery-example class="wide" [name]="group.name">
        @for (color of group.colors; track color) {
          <figure>
            <div class="swatch" [class]="'bg--' + color"></div>
            <figcaption>{{ color }}</figcaption>
          </figure>
        }
      </gallery-example>
    }
  `,
  styles: `
    figure {
      width: 108px;
    }

    .swatch {
      height: 48px;
      border-radius: var(--orvel-radius-item);
      box-shadow: inset 0 0 0 1px var(--orvel-border-color);
    }

    figcaption {
      margin-top: var(--orvel-space-4);
      font: var(--orvel-text-body-extra-small);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ColoursSection {
  protected readonly groups = [
    {
      name: 'Brand',
      colors: ['brand', 'brand-text', 'brand-contrast', 'brand-100', 'brand-a200', 'brand-200', 'orvel'],
    },
    {
      name: 'Neutrals',
      colors: ['50', '75', '100', '200', '300', '400', '500'].map((step) => `base-${step}`),
    },
    {
      name: 'Signals',
      colors: ['error', 'warning', 'success'].flatMap((signal) => [`${signal}-100`, signal, `${signal}-400`]),
    },
    { name: 'Products', colors: ['zuno', 'engagement', 'tellar', 'default'] },
  ];
}
