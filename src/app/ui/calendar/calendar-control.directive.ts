import { Directive } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { CalendarComponent } from './calendar.component';

/** Makes a calendar a form control. The pages that only show one do without Angular's forms. */
@Directive({
  selector: 'orvel-calendar[formControl]',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: CalendarComponent, multi: true }],
})
export class CalendarControlDirective {}
