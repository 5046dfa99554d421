import { CdkDrag } from '@angular/cdk/drag-drop';
import { Directive, inject } from '@angular/core';

/** A finger that moves at once scrolls the page. On the icon for moving it drags. */
@Directive({ selector: '[cdkDrag]', host: { '(pointerdown)': 'setDelay($event.target)' } })
export class DragDelayDirective {
  private readonly drag = inject(CdkDrag, { self: true });

  protected setDelay(target: EventTarget | null): void {
    const isOnIcon = !!(target as Element).closest('.move');
    this.drag.dragStartDelay = { touch: isOnIcon ? 0 : 250, mouse: 0 };
  }
}
