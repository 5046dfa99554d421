import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { HomeCarouselItem } from '@app/engagement';
import { SliderComponent } from '@app/widgets/slider/slider.component';
import { PinnedPostComponent } from './pinned-post.component';

/** The pinned posts and surveys in turn, and the operator's banner after them. */
@Component({
  selector: 'orvel-pinned-posts',
  imports: [I18nPipe, SliderComponent],
  template: `
    <orvel-slider
      [sliderConfig]="sliderConfig()"
      [slideData]="items()"
      [slideComponent]="slide"
      [template]="bannerUrl() ? banner : undefined"
    />
    <ng-template #banner>
      <img [src]="bannerUrl()" [alt]="'image-alt.home-banner' | i18n" />
    </ng-template>
  `,
  styles: `
    img {
      display: block;
      width: 100%;
      height: 250px;
      object-fit: cover;
      background: var(--orvel-color-base-100);
    }

    @media (width < 992px) {
      img {
        height: 263px;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PinnedPostsComponent {
  readonly items = input.required<HomeCarouselItem[]>();
  readonly bannerUrl = input<string>();

  protected readonly slide = PinnedPostComponent;
  protected readonly sliderConfig = computed(() => ({
    perPage: 1,
    clones: 1,
    drag: true,
    gap: 16,
    arrows: false,
    autoplay: true,
    interval: 7000,
    type: this.items().length === 1 ? 'fade' : 'loop',
  }));
}
