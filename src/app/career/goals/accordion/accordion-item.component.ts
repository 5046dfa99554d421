import { Directive, TemplateRef, contentChild, input, signal } from '@angular/core';
import { AccordionContentDirective } from './accordion-content.directive';
import { AccordionHeaderDirective } from './accordion-header.directive';

/** One section of an `orvel-custom-accordion`, which draws it. */
@Directive({ selector: 'orvel-accordion-item' })
export class AccordionItemComponent {
  readonly title = input('');
  /** How many things are inside. */
  readonly count = input<number>();
  /** The word for them, which only screen readers need. */
  readonly countWord = input('');
  /** What its look says besides, for screen readers. */
  readonly state = input('');
  readonly faded = input(false);

  readonly customHeader = contentChild(AccordionHeaderDirective, { read: TemplateRef });
  readonly content = contentChild.required(AccordionContentDirective, { read: TemplateRef });

  /** Undefined until it has been open: most sections of a goal are never looked at. */
  readonly isOpen = signal<boolean | undefined>(undefined);
}
