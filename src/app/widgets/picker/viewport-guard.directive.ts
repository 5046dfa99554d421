import { DOCUMENT, Directive, ElementRef, afterNextRender, inject } from '@angular/core';
import { PlatformService } from '@app/core';

/** How far below the header a panel begins that would have left the window. */
const GAP_BELOW_WINDOW_TOP = 50;

/** Moves a panel that opens upwards out of the way of the page's header, and of the rooms below it on phones. */
@Directive({ selector: '[orvelViewportGuard]' })
export class ViewportGuardDirective {
  private readonly document = inject(DOCUMENT);
  private readonly platform = inject(PlatformService);
  private readonly panel = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    afterNextRender({
      mixedReadWrite: () => {
        this.stayBetweenEdges();
        this.clearHeader();
      },
    });
  }

  private stayBetweenEdges(): void {
    const { left, right } = this.panel.getBoundingClientRect();
    const beyondRight = Math.max(0, right - this.document.documentElement.clientWidth);
    const beyondLeft = Math.max(0, -left);
    this.panel.style.marginRight = `${beyondRight - beyondLeft}px`;
  }

  private clearHeader(): void {
    const header = [...this.document.querySelectorAll('orvel-view-header')].at(-1);
    const rooms = this.platform.isDesktopSize() ? null : this.document.querySelector('.feed__channels');
    const limit = heightOf(header) + heightOf(rooms);
    const { top } = this.panel.getBoundingClientRect();
    if (top > limit) return;
    const offset = top < 0 ? limit - top + GAP_BELOW_WINDOW_TOP : limit - top;
    this.panel.style.bottom = `calc(100% - ${offset}px)`;
  }
}

const heightOf = (element?: Element | null): number => element?.getBoundingClientRect().height ?? 0;
