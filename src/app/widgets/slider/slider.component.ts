import { NgComponentOutlet, NgTemplateOutlet } from '@angular/common';
import {
  ApplicationRef,
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  TemplateRef,
  Type,
  ViewEncapsulation,
  afterNextRender,
  afterRenderEffect,
  computed,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { I18nPipe, I18nService, restsNearWindow, whenIdle } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import type { Options, Splide } from '@splidejs/splide';

/** Slides to swipe through: one for each item, drawn by the screen's own component, and one from a template. */
@Component({
  selector: 'orvel-slider',
  imports: [I18nPipe, NgComponentOutlet, NgTemplateOutlet, OrvelIconComponent],
  templateUrl: './slider.component.html',
  styleUrl: './slider.component.scss',
  encapsulation: ViewEncapsulation.None, // the engine writes the dots
  host: { '[style]': 'firstSizes()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SliderComponent {
  private readonly application = inject(ApplicationRef);
  private readonly destroyRef = inject(DestroyRef);
  private readonly i18nService = inject(I18nService);

  readonly sliderConfig = input<Options>({ perPage: 1, drag: true, gap: 16, arrows: false });
  readonly slideData = input<readonly unknown[]>([]);
  /** Takes its item as `data`. */
  readonly slideComponent = input<Type<unknown>>();
  readonly template = input<TemplateRef<unknown>>();
  readonly noBorder = input(false);

  private readonly slider = viewChild.required<ElementRef<HTMLElement>>('slider');
  protected readonly engine = signal<typeof Splide | null>(null);
  private position = 0;
  private isMovedByUser = false;

  protected readonly hasFailed = signal(false);
  protected readonly hasPages = computed(() => {
    const { pagination, perPage = 1 } = this.sliderConfig();
    return pagination !== false && this.slideData().length + (this.template() ? 1 : 0) > perPage;
  });
  /** Until the engine is there, the slides take the room that it will give them. */
  protected readonly firstSizes = computed(() => {
    const { fixedWidth, fixedHeight, heightRatio, gap } = this.sliderConfig();
    return {
      '--slide-width': toLength(fixedWidth),
      '--slide-height': toLength(fixedHeight),
      '--slide-ratio': heightRatio && 1 / heightRatio,
      '--slide-gap': toLength(gap),
    };
  });

  constructor() {
    afterNextRender(() => {
      Promise.all([import('./slider-engine'), restsNearWindow(this.slider().nativeElement)]).then(
        ([{ SliderEngine }]) =>
          // It measures the page over and over. When nothing else is to be drawn, that costs little.
          whenIdle(() => {
            if (this.destroyRef.destroyed) return;
            this.engine.set(SliderEngine);
            this.application.tick();
          }),
        () => this.hasFailed.set(true),
      );
    });
    // Anew for other slides or options: the engine keeps copies of the slides, and can't change its type.
    afterRenderEffect((onCleanup) => {
      const engine = this.engine();
      if (!engine) return;
      const splide = this.start(engine);
      onCleanup(() => {
        this.position = splide.index;
        splide.destroy();
      });
    });
  }

  private start(engine: typeof Splide): Splide {
    this.slideData();
    const splide = new engine(this.slider().nativeElement, {
      start: this.position,
      i18n: this.labels(),
      ...this.sliderConfig(),
      pagination: this.hasPages(),
    }).mount();
    // Who has moved the slides wants to look at them: they no longer move by themselves.
    const { Autoplay } = splide.Components;
    const stop = () => {
      this.isMovedByUser = true;
      Autoplay.pause();
    };
    if (this.isMovedByUser) stop();
    splide.on('dragging', stop);
    splide.on('move', () => {
      if (Autoplay.isPaused()) stop(); // it rests while the pointer or the focus is on the slider
    });
    return splide;
  }

  private labels(): Record<string, string> {
    const [previous, next] = ['common.previous', 'common.next'].map((key) => this.i18nService.translate(key));
    const numbers = { slideX: '%s', pageX: '%s', slideLabel: '%s / %s' };
    return {
      prev: previous,
      last: previous,
      next,
      first: next,
      ...numbers,
      carousel: '',
      slide: '',
      select: '',
    };
  }
}

const toLength = (size: string | number | undefined) => (typeof size === 'number' ? `${size}px` : size);
