import { ConnectedPosition, OverlayRef, createFlexibleConnectedPositionStrategy } from '@angular/cdk/overlay';
import { ComponentPortal } from '@angular/cdk/portal';
import {
  DOCUMENT,
  Directive,
  ElementRef,
  Injector,
  OnDestroy,
  Type,
  effect,
  inject,
  input,
  inputBinding,
  output,
  signal,
} from '@angular/core';
import { createOverlay } from '@app/ui';
import { fromEvent, takeUntil } from 'rxjs';
import { FeedService } from '../feed.service';
import { OverlayTooltipRef } from './overlay-tooltip-ref';
import { TooltipAlignment, TooltipPosition } from './overlay-tooltip.models';

const DESKTOP_TOOLTIP_DELAY = 500;
const LONG_TOUCH_DURATION = 500;
const HIDE_DELAY = 150;
const NARROW_HALF_WIDTH = 16;

/**
 * Shows a component in a box beside its element, for as long as the pointer or the keyboard's focus rests on either. On
 * phones a long touch asks the host for more instead.
 */
@Directive({
  selector: '[orvelOverlayTooltip]',
  host: {
    '(mouseenter)': 'showTooltip()',
    '(mouseleave)': 'onTriggerMouseLeave()',
    '(focusin)': 'showForKeyboard($event.target)',
    '(focusout)': 'onTriggerMouseLeave()',
    '(touchstart)': 'onTouchStart()',
    '(touchend)': 'onTouchEnd($event)',
    '(pointercancel)': 'onTouchCancel()', // the touch itself goes on while the finger scrolls
  },
})
export class OverlayTooltipDirective implements OnDestroy {
  /** Takes the inputs `data`, `position`, `alignment`, `maxWidth` and `isMobile`; closes itself by `OverlayTooltipRef`. */
  readonly tooltipComponent = input.required<Type<unknown>>({ alias: 'orvelOverlayTooltip' });
  readonly tooltipContent = input<object>();
  readonly tooltipPosition = input(TooltipPosition.Bottom);
  readonly tooltipAlignment = input(TooltipAlignment.Center);
  readonly tooltipOffset = input(6);
  readonly tooltipMaxWidth = input('100%');
  readonly tooltipDisabled = input(false);
  readonly mobileMode = input(false);
  /** "see-more" after a long touch, else the reason with which the content has closed its box. */
  readonly tooltipEvent = output<string>();

  private readonly document = inject(DOCUMENT);
  private readonly feedService = inject(FeedService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  private overlay?: OverlayRef;
  private mouseInTooltip = false;
  private isLongTouch = false;
  private showTimer?: ReturnType<typeof setTimeout>;
  private hideTimer?: ReturnType<typeof setTimeout>;
  private longTouchTimer?: ReturnType<typeof setTimeout>;

  constructor() {
    effect(() => {
      if (this.tooltipDisabled()) this.endTooltip();
    });
  }

  ngOnDestroy(): void {
    this.endTooltip();
  }

  protected showTooltip(): void {
    if (this.tooltipDisabled() || this.mobileMode()) return;
    clearTimeout(this.showTimer);
    this.showTimer = setTimeout(() => {
      this.mouseInTooltip = false;
      if (this.overlay?.hasAttached()) clearTimeout(this.hideTimer);
      else this.createAndShowTooltip();
    }, DESKTOP_TOOLTIP_DELAY);
  }

  protected showForKeyboard(target: EventTarget | null): void {
    if ((target as Element).matches(':focus-visible')) this.showTooltip();
  }

  protected onTriggerMouseLeave(): void {
    clearTimeout(this.showTimer);
    this.scheduleHideTooltip();
  }

  protected onTouchStart(): void {
    this.isLongTouch = false;
    if (this.tooltipDisabled() || !this.mobileMode()) return;
    clearTimeout(this.longTouchTimer);
    this.longTouchTimer = setTimeout(() => {
      this.isLongTouch = true;
      this.tooltipEvent.emit('see-more');
    }, LONG_TOUCH_DURATION);
  }

  protected onTouchEnd(event: Event): void {
    clearTimeout(this.longTouchTimer);
    // Or the tap that follows would press the element.
    if (this.isLongTouch) event.preventDefault();
  }

  protected onTouchCancel(): void {
    clearTimeout(this.longTouchTimer);
  }

  private scheduleHideTooltip(): void {
    clearTimeout(this.hideTimer);
    this.hideTimer = setTimeout(() => {
      if (!this.mouseInTooltip) this.overlay?.dispose();
    }, HIDE_DELAY);
  }

  private endTooltip(): void {
    clearTimeout(this.showTimer);
    clearTimeout(this.hideTimer);
    clearTimeout(this.longTouchTimer);
    this.overlay?.dispose();
  }

  private createAndShowTooltip(): void {
    const position = signal(this.tooltipPosition());
    const alignment = signal(this.tooltipAlignment());
    const positionStrategy = createFlexibleConnectedPositionStrategy(this.injector, this.host)
      .withPositions(this.choosePlaces())
      .withFlexibleDimensions(false);
    const overlay = createOverlay(this.injector, { positionStrategy });
    this.overlay = overlay;
    this.feedService.trackOverlayRef(overlay);

    positionStrategy.positionChanges
      .pipe(takeUntil(overlay.detachments()))
      .subscribe(({ connectionPair: { overlayX, overlayY } }) => {
        position.set(overlayY === 'top' ? TooltipPosition.Top : TooltipPosition.Bottom);
        alignment.set(overlayX as TooltipAlignment);
      });
    // Whatever it is that scrolls, the box follows its element.
    fromEvent(this.document, 'scroll', { capture: true })
      .pipe(takeUntil(overlay.detachments()))
      .subscribe(() => overlay.updatePosition());
    overlay.keydownEvents().subscribe((event) => this.followKey(event, overlay));

    const tooltipRef = new OverlayTooltipRef(overlay);
    tooltipRef.afterClosed$.subscribe((reason) => {
      this.focusHost();
      this.tooltipEvent.emit(reason);
    });
    const providers = [{ provide: OverlayTooltipRef, useValue: tooltipRef }];
    const injector = Injector.create({ parent: this.injector, providers });
    const bindings = [
      inputBinding('data', this.tooltipContent),
      inputBinding('position', position),
      inputBinding('alignment', alignment),
      inputBinding('maxWidth', this.tooltipMaxWidth),
      inputBinding('isMobile', this.mobileMode),
    ];
    overlay.attach(new ComponentPortal(this.tooltipComponent(), null, injector, null, bindings));

    const stay = () => {
      this.mouseInTooltip = true;
      clearTimeout(this.hideTimer);
    };
    const leave = () => {
      this.mouseInTooltip = false;
      this.scheduleHideTooltip();
    };
    const { overlayElement } = overlay;
    overlayElement.addEventListener('mouseenter', stay);
    overlayElement.addEventListener('focusin', stay);
    overlayElement.addEventListener('mouseleave', leave);
    overlayElement.addEventListener('focusout', leave);
  }

  /** Below the element where there is room, else above it; the other way round for a tooltip at the top. */
  private choosePlaces(): ConnectedPosition[] {
    const nudge = Math.max(0, NARROW_HALF_WIDTH - this.host.clientWidth / 2);
    const offsetX = { start: -nudge, center: 0, end: nudge }[this.tooltipAlignment()];
    const offsetY = this.tooltipOffset();
    const places: ConnectedPosition[] = [
      { originX: 'center', originY: 'bottom', overlayX: 'center', overlayY: 'top', offsetX, offsetY },
      {
        originX: 'center',
        originY: 'top',
        overlayX: 'center',
        overlayY: 'bottom',
        offsetX,
        offsetY: -offsetY,
      },
    ];
    return this.tooltipPosition() === TooltipPosition.Top ? places.reverse() : places;
  }

  /** The box lies at the end of the page, so the tab key has to be led from its element into it, and out again. */
  private followKey(event: KeyboardEvent, overlay: OverlayRef): void {
    const { activeElement } = this.document;
    const link = overlay.overlayElement.querySelector<HTMLElement>('button, a');
    const isInBox = !!link && link === activeElement;
    if (event.key === 'Tab' && link && !event.shiftKey && this.host.contains(activeElement)) {
      event.preventDefault();
      link.focus();
    } else if (event.key === 'Escape' || (event.key === 'Tab' && isInBox)) {
      if (isInBox) this.focusHost();
      overlay.dispose();
    }
  }

  private focusHost(): void {
    (this.host.querySelector<HTMLElement>('button, a') ?? this.host).focus();
  }
}
