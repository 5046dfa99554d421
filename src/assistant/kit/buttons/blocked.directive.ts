import { Directive, input } from '@angular/core';

/** For a button whose clicks must not get to the caller for now. Unlike `disabled`, it leaves the focus where it is. */
@Directive({
  selector: 'button[qzvAiBlocked]',
  host: { '[attr.aria-disabled]': 'qzvAiBlocked() || null', '(click)': 'keep($event)' },
})
export class BlockedDirective {
  readonly qzvAiBlocked = input<boolean>();

  protected keep(event: Event): void {
    if (this.qzvAiBlocked()) event.stopPropagation();
  }
}
