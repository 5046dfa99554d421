import { Directive } from '@angular/core';

/** Marks the template of what is inside an `orvel-accordion-item`. */
@Directive({ selector: 'ng-template[orvelAccordionContent]' })
export class AccordionContentDirective {}
