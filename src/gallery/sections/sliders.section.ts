import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { SliderComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-slide',
  template: `<button type="button">{{ data() }}</button>`,
  styles: `
    :host {
      display: grid;
      place-items: center;
      height: 100%;
      min-height: 14rem;
      background: var(--orvel-color-brand-100);
      font: var(--orvel-text-heading-2);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class SlideComponent {
  readonly data = input.required<string>();
}

@Component({
  selector: 'gallery-sliders',
  imports: [ExampleComponent, SliderComponent],
  template: `
    <gallery-example name="One after another">
      <orvel-slider [sliderConfig]="loop" [slideComponent]="slide" [slideData]="dishes" [template]="last" />
    </gallery-example>
    <gallery-example name="One, and a picture">
      <orvel-slider [sliderConfig]="fade" [slideComponent]="slide" [slideData]="['Menu']" [template]="last" />
    </gallery-example>
    <gallery-example name="Pictures with arrows">
      <orvel-slider
        [noBorder]="true"
        [sliderConfig]="pictures"
        [slideComponent]="slide"
        [slideData]="dishes"
      />
    </gallery-example>
    <gallery-example name="A strip of cards">
      <orvel-slider [noBorder]="true" [sliderConfig]="strip" [slideComponent]="slide" [slideData]="reasons" />
    </gallery-example>
    <ng-template #last
      ><img src="assets/images/shared/empty-state/empty-state-explore.png" alt="" height="140"
    /></ng-template>
  `,
  styles: `
    orvel-slider {
      width: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class SlidersSection {
  protected readonly slide = SlideComponent;
  protected readonly dishes = ['Soup', 'Fish', 'Cake'];
  protected readonly reasons = ['Teamwork', 'Kindness', 'Speed', 'Ideas', 'Courage', 'Care'];
  protected readonly loop = {
    perPage: 1,
    gap: 16,
    arrows: false,
    autoplay: true,
    interval: 7000,
    type: 'loop',
  };
  protected readonly fade = { ...this.loop, type: 'fade' };
  protected readonly pictures = { perPage: 1, heightRatio: 9 / 16, drag: false, width: '100%' };
  protected readonly strip = {
    arrows: false,
    fixedWidth: '120px',
    fixedHeight: '148px',
    perPage: 4,
    gap: 8,
    omitEnd: true,
    focus: 0 as const,
  };
}
