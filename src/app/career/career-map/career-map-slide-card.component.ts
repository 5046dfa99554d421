import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { MarkupComponent } from '@app/widgets/components';
import { CareerMap } from './career-map.models';

const PICTURE = '/assets/images/shared/career-map-slide-card-no-image';

/** What a career map is about, on its picture. */
@Component({
  selector: 'orvel-career-map-slide-card',
  imports: [I18nPipe, MarkupComponent],
  template: `
    @let map = data();
    @let alt = 'image-alt.career-map-slide-card' | i18n;
    @if (map.imageUrl) {
      <img [src]="map.imageUrl" [alt]="alt" />
    } @else {
      <picture>
        <source media="(width < 992px)" srcset="${PICTURE}-mobile.svg" />
        <img src="${PICTURE}.svg" [alt]="alt" />
      </picture>
    }
    <div class="text" [class.text--on-picture]="map.imageUrl">
      <h2 class="three-lines">{{ map.name }}</h2>
      @if (map.description) {
        <orvel-markup class="three-lines without-pictures" [markup]="map.description" />
      }
    </div>
  `,
  styleUrl: './career-map-slide-card.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CareerMapSlideCardComponent {
  readonly data = input.required<CareerMap>();
}
