import { DestroyRef, Directive, ElementRef, afterNextRender, inject, output } from '@angular/core';

/** Tells at first, and whenever its element changes its size, whether all of the content has room. */
@Directive({ selector: '[orvelOverflowDetector]' })
export class OverflowDetectorDirective {
  readonly isOverflowing = output<boolean>();

  constructor() {
    const { nativeElement: element } = inject<ElementRef<HTMLElement>>(ElementRef);
    const observer = new ResizeObserver(() =>
      this.isOverflowing.emit(element.scrollHeight > element.clientHeight),
    );
    afterNextRender(() => observer.observe(element));
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }
}
