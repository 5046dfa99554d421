import { Directive, ElementRef, inject, output } from '@angular/core';

/** Tells of every click beside its element. */
@Directive({ selector: '[orvelClickOutside]', host: { '(document:click)': 'watch($event)' } })
export class ClickOutsideDirective {
  readonly clickOutside = output();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected watch(click: MouseEvent): void {
    if (click.composedPath().includes(this.host)) return; // the Enter key clicks without a place
    const { left, right, top, bottom } = this.host.getBoundingClientRect();
    const { clientX: x, clientY: y } = click;
    if (x < left || x >= right || y < top || y >= bottom) this.clickOutside.emit();
  }
}
