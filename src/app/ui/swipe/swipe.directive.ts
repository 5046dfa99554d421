import { Directive, computed, input, output } from '@angular/core';

export type SwipeDirection = 'left' | 'right' | 'up' | 'down';

/** The swipes that an element takes. The browser keeps the others, for scrolling. */
export type SwipeGestureConfig = 'horizontal' | 'vertical' | 'none';

const TOUCH_ACTIONS = { horizontal: 'pan-y pinch-zoom', vertical: 'pan-x pinch-zoom', none: null };
const MIN_DISTANCE = 40;

/** Reports swipes by touch, pen or mouse. */
@Directive({
  selector: '[orvelSwipe]',
  host: {
    '[style.touch-action]': 'touchAction()',
    '(pointerdown)': 'start($event)',
    '(pointerup)': 'end($event)',
    '(pointerleave)': 'origin = null', // comes after every touch, and when the browser scrolls instead
  },
})
export class SwipeDirective {
  readonly orvelSwipe = input.required<SwipeGestureConfig>();
  readonly swipe = output<SwipeDirection>();

  protected readonly touchAction = computed(() => TOUCH_ACTIONS[this.orvelSwipe()]);
  protected origin: PointerEvent | null = null;

  protected start(event: PointerEvent): void {
    // Not captured: a capture would take the clicks away from buttons inside.
    if (event.isPrimary) this.origin = event;
  }

  protected end(event: PointerEvent): void {
    if (event.pointerId !== this.origin?.pointerId) return;
    const x = event.clientX - this.origin.clientX;
    const y = event.clientY - this.origin.clientY;
    if (Math.max(Math.abs(x), Math.abs(y)) < MIN_DISTANCE) return;
    const axis = Math.abs(x) > Math.abs(y) ? 'horizontal' : 'vertical';
    if (axis !== this.orvelSwipe()) return;
    if (axis === 'horizontal') this.swipe.emit(x < 0 ? 'left' : 'right');
    else this.swipe.emit(y < 0 ? 'up' : 'down');
  }
}
