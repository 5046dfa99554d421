import { ChangeDetectionStrategy, Component, ElementRef, input, viewChild } from '@angular/core';

/** Scrolls its content in one direction, sideways with an ordinary mouse wheel too. */
@Component({
  selector: 'orvel-scroll-container',
  template: `
    <div
      #box
      [class]="[direction(), innerClass()]"
      [class.still]="scrollDisabled()"
      (wheel)="handleWheel($event)"
    >
      <ng-content />
    </div>
  `,
  styles: `
    :host {
      display: block;
      min-height: 0;
    }

    div {
      display: flex;
      flex-direction: column;
      gap: var(--orvel-scroll-container-gap, 0);
      width: 100%;
      height: 100%;
      overflow: auto;
    }

    .vertical {
      overflow: hidden auto;
    }

    .horizontal {
      flex-direction: row;
      overflow: auto hidden;
    }

    .still {
      overflow: hidden;
    }
  `,
  host: { '[style.height]': 'height()', '[style.width]': 'width()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ScrollContainerComponent {
  readonly direction = input<'both' | 'vertical' | 'horizontal'>('both');
  readonly height = input('100%');
  readonly width = input('100%');
  readonly scrollDisabled = input(false);
  readonly innerClass = input('');
  private readonly box = viewChild.required<ElementRef<HTMLElement>>('box');

  protected handleWheel(event: WheelEvent): void {
    if (this.direction() !== 'horizontal') return;
    event.preventDefault();
    this.box().nativeElement.scrollLeft += event.deltaY;
  }
}
