import { DestroyRef, Directive, ElementRef, afterNextRender, inject, output } from '@angular/core';

/** An empty element right after a text, which tells when the user has come so far. */
@Directive({ selector: '[orvelTextEnd]' })
export class TextEndDirective {
  private readonly anchor = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly destroyRef = inject(DestroyRef);

  readonly reached = output();

  constructor() {
    afterNextRender(() => this.watch());
  }

  private async watch(): Promise<void> {
    const pictures = this.anchor.previousElementSibling?.querySelectorAll('img') ?? [];
    // Without their pictures all texts are short.
    await Promise.allSettled([...pictures].map((picture) => picture.decode()));
    if (this.destroyRef.destroyed) return;
    const observer = new IntersectionObserver(
      (entries) => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) this.reached.emit();
      },
      { threshold: 1 },
    );
    observer.observe(this.anchor);
    this.destroyRef.onDestroy(() => observer.disconnect());
  }
}
