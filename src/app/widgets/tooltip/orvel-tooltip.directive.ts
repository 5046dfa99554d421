import {
  ApplicationRef,
  ComponentRef,
  DOCUMENT,
  Directive,
  ElementRef,
  OnDestroy,
  TemplateRef,
  createComponent,
  inject,
  input,
  inputBinding,
} from '@angular/core';
import { OrvelTooltipComponent } from './orvel-tooltip.component';

/**
 * Explains its element in a bubble above it while the pointer or the keyboard's focus is there, or from one tap to the
 * next. Put it on a control: nothing else takes the focus.
 */
@Directive({
  selector: '[orvelTooltip]',
  host: {
    '(mouseenter)': 'show()',
    '(pointerleave)': 'hideForMouse($event)',
    '(document:pointerdown)': 'hide()',
    '(focusin)': 'showForKeyboard($event.target)',
    '(focusout)': 'hide()',
    '(document:keydown.escape)': 'hide()',
  },
})
export class OrvelTooltipDirective implements OnDestroy {
  private readonly app = inject(ApplicationRef);
  private readonly document = inject(DOCUMENT);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);
  private bubble?: ComponentRef<OrvelTooltipComponent>;

  readonly tooltip = input('');
  readonly tooltipColorClass = input('');
  readonly tooltipFilled = input(true);
  readonly disableTooltipView = input(false);
  readonly template = input<TemplateRef<void>>();

  protected show(): void {
    if (this.disableTooltipView()) return;
    this.hide();
    const { x, y, width } = this.host.nativeElement.getBoundingClientRect();
    const values = {
      tooltip: this.tooltip(),
      template: this.template(),
      colorClass: this.tooltipColorClass(),
      filled: this.tooltipFilled(),
      left: x + width / 2,
      top: y,
    };
    this.bubble = createComponent(OrvelTooltipComponent, {
      environmentInjector: this.app.injector,
      bindings: Object.entries(values).map(([name, value]) => inputBinding(name, () => value)),
    });
    this.document.body.append(this.bubble.location.nativeElement);
    this.app.attachView(this.bubble.hostView);
  }

  protected showForKeyboard(target: EventTarget | null): void {
    if ((target as Element).matches(':focus-visible')) this.show();
  }

  /** A finger leaves with every tap. */
  protected hideForMouse({ pointerType }: PointerEvent): void {
    if (pointerType === 'mouse') this.hide();
  }

  protected hide(): void {
    this.bubble?.destroy();
    this.bubble = undefined;
  }

  ngOnDestroy(): void {
    this.hide();
  }
}
