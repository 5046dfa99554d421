import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';

/** Tells the host when the end or the start of a list comes into view, so that it loads more. */
@Component({
  selector: 'orvel-infinite-scroll',
  template: `
    <div #top class="top" aria-hidden="true">&nbsp;</div>
    <ng-content />
    <div #bottom class="bottom"></div>
  `,
  styles: `
    :host {
      display: block;
      position: relative;
    }

    .top {
      position: absolute;
      inset: 0 auto auto 0;
      width: 1px;
    }

    .bottom {
      padding: var(--anchor-padding, 4px);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InfiniteScrollComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly top = viewChild.required<ElementRef<HTMLElement>>('top');
  private readonly bottom = viewChild.required<ElementRef<HTMLElement>>('bottom');

  readonly options = input<IntersectionObserverInit>({});
  /** The host is loading: nothing is reported meanwhile. */
  readonly executingCallback = input(false);
  readonly scrolled = output();
  readonly scrollToTop = output();

  constructor() {
    afterRenderEffect((onCleanup) => {
      const report = (isVisible: boolean) => {
        if (isVisible && !this.executingCallback()) this.scrollToTop.emit();
      };
      onCleanup(this.watch(this.top(), report));
    });

    // Where the end stood when it was last reported; null once it has been out of view.
    let reportedPlace: number | null = null;
    afterRenderEffect((onCleanup) => {
      if (this.executingCallback()) return;
      // Watching anew after each load tells whether the end is still in view. If the load has brought nothing, there
      // is no more to ask for.
      const report = (isVisible: boolean) => {
        const place = isVisible ? this.bottom().nativeElement.offsetTop : null;
        const isNew = place !== reportedPlace;
        reportedPlace = place;
        if (isVisible && isNew) this.scrolled.emit();
      };
      onCleanup(this.watch(this.bottom(), report));
    });
  }

  private watch(anchor: ElementRef<HTMLElement>, report: (isVisible: boolean) => void): () => void {
    const { overflow, overflowY } = getComputedStyle(this.host);
    const root = overflow === 'auto' || overflowY === 'scroll' ? this.host : null;
    const observer = new IntersectionObserver((entries) => report(entries.at(-1)!.isIntersecting), {
      root,
      ...this.options(),
    });
    observer.observe(anchor.nativeElement);
    return () => observer.disconnect();
  }
}
