import { DOCUMENT, Directive, ElementRef, inject } from '@angular/core';

/** Brings a field back into view once a phone's keyboard has covered half of the screen. */
@Directive({
  selector: '[orvelKeyboardListener]',
  host: { '(window:keyboardDidShow)': 'showField()' }, // sent by @capacitor/keyboard; browsers have no such event
})
export class KeyboardListenerDirective {
  private readonly document = inject(DOCUMENT);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected showField(): void {
    if (!this.host.contains(this.document.activeElement)) return;
    this.host.scrollIntoView({ behavior: 'smooth', block: 'start', inline: 'nearest' });
  }
}
