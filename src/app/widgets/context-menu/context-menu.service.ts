import { ConnectedPosition, createFlexibleConnectedPositionStrategy } from '@angular/cdk/overlay';
import { ComponentPortal, ComponentType } from '@angular/cdk/portal';
import { DOCUMENT, Injectable, Injector, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { Subject, filter, merge, takeUntil } from 'rxjs';
import { createOverlay } from '@app/ui';
import { ContextMenuOption, ContextMenuRef } from './context-menu-ref';
import { ContextMenuComponent } from './context-menu.component';

interface Point {
  x: number;
  y: number;
}

const AT_POINT: ConnectedPosition[] = [
  { originX: 'start', originY: 'top', overlayX: 'end', overlayY: 'top' },
];

/** Below what the menu is about, or else above it. */
const BESIDE_ELEMENT: ConnectedPosition[] = (['start', 'end'] as const).flatMap((x) => [
  { originX: x, originY: 'bottom', overlayX: x, overlayY: 'top' },
  { originX: x, originY: 'top', overlayX: x, overlayY: 'bottom' },
]);

/** Opens a short list of actions at a point, such as the click on the menu's button, or beside an element. */
@Injectable({ providedIn: 'root' })
export class ContextMenuService {
  private readonly document = inject(DOCUMENT);
  private readonly injector = inject(Injector);
  private readonly router = inject(Router);
  /** Where options are asked for first, two menus may be on their way: the last one replaces the other. */
  private readonly opens$ = new Subject<void>();

  /** Another component than the plain list has an `orvel-context-menu` in it. */
  open(
    options: ContextMenuOption[],
    place: Point | Element,
    menu: ComponentType<unknown> = ContextMenuComponent,
  ): ContextMenuRef {
    this.opens$.next();
    const isElement = place instanceof Element;
    const overlay = createOverlay(this.injector, {
      hasBackdrop: true,
      backdropClass: 'orvel-context-menu-backdrop',
      positionStrategy: createFlexibleConnectedPositionStrategy(
        this.injector,
        isElement ? place : this.placeOf(place),
      )
        .withPositions(isElement ? BESIDE_ELEMENT : AT_POINT)
        .withFlexibleDimensions(false), // moves the menu into the window instead of cutting it off
    });
    const ref = new ContextMenuRef(overlay, options);
    const providers = [{ provide: ContextMenuRef, useValue: ref }];
    const injector = Injector.create({ parent: this.injector, providers });
    // First of all: a step back is for the menu, which only then gives way to other pages.
    overlay.attach(new ComponentPortal(menu, null, injector));
    const escapes$ = overlay.keydownEvents().pipe(filter((event) => event.key === 'Escape'));
    const navigations$ = this.router.events.pipe(filter((event) => event instanceof NavigationStart));
    merge(overlay.backdropClick(), escapes$, navigations$, this.opens$)
      .pipe(takeUntil(ref.afterClosed$))
      .subscribe(() => ref.close('backdropClick', null));
    return ref;
  }

  /** A click by keyboard has no place of its own: the menu then hangs below its button. */
  private placeOf({ x, y }: Point): Point {
    const button = this.document.activeElement;
    if (x || y || !button) return { x, y };
    const { right, bottom } = button.getBoundingClientRect();
    return { x: right, y: bottom };
  }
}
