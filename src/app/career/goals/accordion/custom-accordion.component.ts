import { CdkDrag } from '@angular/cdk/drag-drop';
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, contentChildren, inject, input } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';
import { AccordionItemComponent } from './accordion-item.component';
import { DragDelayDirective } from './drag-delay.directive';

/** Sections of which one is open at a time. To have them put in order, its owner places a drop list on it. */
@Component({
  selector: 'orvel-custom-accordion',
  imports: [CdkDrag, DragDelayDirective, NgTemplateOutlet, OrvelIconComponent],
  templateUrl: './custom-accordion.component.html',
  styleUrl: './custom-accordion.component.scss',
  host: { '[class.nested]': 'isNested' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomAccordionComponent {
  protected readonly isNested = !!inject(CustomAccordionComponent, { optional: true, skipSelf: true });

  readonly isDraggable = input(false);
  protected readonly items = contentChildren(AccordionItemComponent);

  protected toggleState(item: AccordionItemComponent): void {
    const isOpen = !item.isOpen();
    for (const other of this.items()) if (other.isOpen()) other.isOpen.set(false);
    item.isOpen.set(isOpen);
  }
}
