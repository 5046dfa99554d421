import { Directive, ElementRef, OnDestroy, afterNextRender, inject, input } from '@angular/core';

/** Moves a panel in when it joins the page and out before it leaves; its items follow one after another. */
@Directive({
  selector: '[orvelAnimation]',
  host: {
    '[animate.enter]': 'orvelAnimation()',
    '[animate.leave]': 'orvelAnimation() + "-leave"',
  },
})
export class AnimationDirective implements OnDestroy {
  readonly orvelAnimation = input.required<'dropDownFilterMenu' | 'dropDownMenu' | 'slideInOut'>();
  private readonly panel = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    afterNextRender(() => this.countItems());
  }

  ngOnDestroy(): void {
    this.countItems();
  }

  private countItems(): void {
    const items = this.panel.querySelectorAll<HTMLElement>('.menu-item');
    this.panel.style.setProperty('--items', `${items.length}`);
    items.forEach((item, index) => item.style.setProperty('--item', `${index}`));
  }
}
