import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ImagePreviewDirective } from '../image-preview/image-preview.directive';

/** One picture of a post that has several. */
@Component({
  selector: 'orvel-post-slide',
  imports: [I18nPipe, ImagePreviewDirective],
  template: `
    <!-- The slider leaves the buttons of hidden slides out of the keyboard's way. -->
    <button type="button" orvelImagePreview>
      <img loading="lazy" decoding="async" [alt]="'image-alt.post-thumbnail' | i18n" [src]="data()" />
    </button>
  `,
  styles: `
    button {
      display: block;
      width: 100%;
      height: 100%;
      background: var(--orvel-color-base-100);
      cursor: zoom-in;

      &:focus-visible {
        outline-offset: -2px;
      }
    }

    img {
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PostSlideComponent {
  readonly data = input.required<string>();
}
