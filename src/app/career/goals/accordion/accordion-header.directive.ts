import { Directive } from '@angular/core';

/** Marks the template of what stands beside the title of an `orvel-accordion-item`. */
@Directive({ selector: 'ng-template[orvelAccordionHeader]' })
export class AccordionHeaderDirective {}
