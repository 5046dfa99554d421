import { DestroyRef, Directive, ElementRef, OnInit, inject, input, output } from '@angular/core';

interface InViewportConfig<Item> {
  /** Whether to report at all. */
  watch: boolean;
  itemId?: number;
  item?: Item;
  /** Reports each time that the element comes into view, not only the first time. */
  watchConstantly?: boolean;
  /** The share of the element that has to be in view. Read once. */
  threshold?: number;
}

/** Reports that the user has had the element on the screen. */
@Directive({ selector: '[orvelInViewport]' })
export class InViewportDirective<Item> implements OnInit {
  private readonly destroyRef = inject(DestroyRef);
  private readonly element = inject<ElementRef<Element>>(ElementRef).nativeElement;

  readonly config = input.required<InViewportConfig<Item>>({ alias: 'orvelInViewport' });
  readonly markedAsVisible = output<{ itemId?: number; item?: Item }>();
  markedAsRead = false;

  ngOnInit(): void {
    const observer = new IntersectionObserver(
      (entries) => entries.forEach(({ isIntersecting }) => isIntersecting && this.report()),
      { threshold: this.config().threshold ?? 1 },
    );
    observer.observe(this.element);
    this.destroyRef.onDestroy(() => observer.disconnect());
  }

  private report(): void {
    const { watch, watchConstantly, itemId, item } = this.config();
    if (!watch || (this.markedAsRead && !watchConstantly)) return;
    this.markedAsRead = true;
    this.markedAsVisible.emit({ itemId, item });
  }
}
