import {
  ApplicationRef,
  ComponentRef,
  DOCUMENT,
  DestroyRef,
  Directive,
  ElementRef,
  createComponent,
  inject,
  input,
  inputBinding,
  linkedSignal,
} from '@angular/core';
import { Observable, Subscription } from 'rxjs';
import { TooltipComponent } from './tooltip.component';

const GAP_PX = 3;
const ARROW_HEIGHT_PX = 6;
const EDGE_PX = 20;
/** A finger that has tapped a button never leaves it. */
const TOUCH_MS = 2000;

/**
 * A hint below its element, or above it at the end of the screen, while the pointer or the keyboard's focus is there. It
 * lies within the element, and so in the same shadow root, but takes its place from the screen: no further right or left
 * than its panel reaches.
 */
@Directive({
  selector: '[qzvAiTooltip]',
  host: {
    '(mouseenter)': 'enter()',
    '(mouseleave)': 'leave()',
    '(focusin)': 'enterByKeyboard($event.target)',
    '(focusout)': 'leave()',
    '(document:pointerdown)': 'leave()', // a finger that taps or scrolls elsewhere sends no mouseleave
    '(document:keydown.escape)': 'leave()',
  },
})
export class TooltipDirective {
  private readonly app = inject(ApplicationRef);
  private readonly document = inject(DOCUMENT);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** May hold markup, such as line breaks. */
  readonly tooltipMsg = input('');
  /** Replaces the message with each of its values. */
  readonly tooltipMsgAsync = input<Observable<string>>();
  readonly disabledTooltip = input(false);
  /** On touch screens it stays until the next tap. For what can be read nowhere else. */
  readonly lastingTooltip = input(false);

  private readonly message = linkedSignal(this.tooltipMsg);
  private followed?: Observable<string>;
  private messages?: Subscription;
  private isEntered = false;
  private customTooltip?: ComponentRef<TooltipComponent>;
  private tooltipArrow?: HTMLElement;
  private touchTimer?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => {
      this.messages?.unsubscribe();
      this.leave();
    });
  }

  protected enter(): void {
    if (this.disabledTooltip()) return;
    this.isEntered = true;
    this.follow(this.tooltipMsgAsync());
    this.show();
  }

  protected enterByKeyboard(target: EventTarget | null): void {
    if ((target as Element).matches(':focus-visible')) this.enter();
  }

  protected leave(): void {
    this.isEntered = false;
    this.remove();
  }

  private follow(messages: Observable<string> | undefined): void {
    if (messages === this.followed) return;
    this.followed = messages;
    this.messages?.unsubscribe();
    this.messages = messages?.subscribe((message) => {
      this.message.set(message);
      if (this.isEntered && !this.customTooltip) this.show();
    });
  }

  private show(): void {
    this.remove();
    const message = this.message();
    if (!message) return;
    const { left, width, top, bottom } = this.host.getBoundingClientRect();
    const x = left + width / 2;
    const y = bottom + GAP_PX;
    this.customTooltip = createComponent(TooltipComponent, {
      environmentInjector: this.app.injector,
      bindings: [inputBinding('message', () => message)],
    });
    const tooltip: HTMLElement = this.customTooltip.location.nativeElement;
    this.host.prepend(tooltip);
    this.app.attachView(this.customTooltip.hostView);
    this.customTooltip.changeDetectorRef.detectChanges();
    this.place(tooltip, x, y);
    if (y + tooltip.offsetHeight > innerHeight)
      tooltip.style.top = `${top - GAP_PX - tooltip.offsetHeight}px`;

    this.tooltipArrow = this.document.createElement('div');
    this.tooltipArrow.className = 'tooltip-arrow';
    Object.assign(this.tooltipArrow.style, { top: `${y - ARROW_HEIGHT_PX}px`, left: `${x}px` });
    this.host.prepend(this.tooltipArrow);
    if (!this.lastingTooltip() && matchMedia('(hover: none)').matches)
      this.touchTimer = setTimeout(() => this.leave(), TOUCH_MS);
  }

  private place(tooltip: HTMLElement, x: number, y: number): void {
    const base = (this.host.closest('[qzvAiTooltipBase]') ?? this.document.body).getBoundingClientRect();
    const maxWidth = `${base.width - 2 * EDGE_PX}px`;
    Object.assign(tooltip.style, { top: `${y}px`, left: `${x}px`, maxWidth });
    if (x + tooltip.offsetWidth > base.right) {
      tooltip.classList.add('transform-none');
      Object.assign(tooltip.style, { left: 'auto', right: `${EDGE_PX}px` });
    }
    if (tooltip.getBoundingClientRect().left < base.left) {
      tooltip.classList.add('transform-none');
      Object.assign(tooltip.style, { left: `${base.left + EDGE_PX}px`, right: 'auto' });
    }
  }

  private remove(): void {
    clearTimeout(this.touchTimer);
    this.customTooltip?.destroy();
    this.customTooltip = undefined;
    this.tooltipArrow?.remove();
  }
}
