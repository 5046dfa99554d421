import { OverlayRef, PositionStrategy, createGlobalPositionStrategy } from '@angular/cdk/overlay';
import { ComponentPortal } from '@angular/cdk/portal';
import { DestroyRef, Injectable, Injector, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { BehaviorSubject, first, take } from 'rxjs';
import { AssistantToastComponent } from './assistant-toast.component';
import { createOverlay } from './create-overlay';
import { ToastType } from './toast-type';

const MAX_TOASTS = 3;
const LIFETIME_MS = 3000;
const GAP_BETWEEN_TOASTS = 10;

interface ActiveToast {
  overlayRef: OverlayRef;
  toast: AssistantToastComponent;
  /** In pixels. Missing until the toast has been drawn. */
  height?: number;
}

/** Short messages in the corner of the screen, the newest on top. */
@Injectable({ providedIn: 'root' })
export class ToastService {
  private readonly destroyRef = inject(DestroyRef);
  private readonly injector = inject(Injector);
  private activeToasts: ActiveToast[] = [];
  /** The next toast waits until the newest has its height, and so its place. */
  private readonly toastBlocked$ = new BehaviorSubject(false);

  openSuccess(title: string, description?: string): void {
    this.openToast(title, description, ToastType.SUCCESS);
  }

  openWarning(title: string, description?: string): void {
    this.openToast(title, description, ToastType.WARNING);
  }

  openError(title: string, description?: string): void {
    this.openToast(title, description, ToastType.ERROR);
  }

  openToast(title: string, description = '', type: `${ToastType}` = ToastType.SUCCESS): void {
    // Of several that wait, the first to hear of it blocks the others again.
    this.toastBlocked$
      .pipe(
        first(() => !this.toastBlocked$.value),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(() => this.show({ title, description, type }));
  }

  private show(inputs: Record<string, string>): void {
    if (this.activeToasts.length >= MAX_TOASTS) this.activeToasts.at(-1)!.overlayRef.detach();
    const overlayRef = createOverlay(this.injector, { positionStrategy: this.placeBelow(0) });
    const view = overlayRef.attach(new ComponentPortal(AssistantToastComponent));
    for (const [name, value] of Object.entries(inputs)) view.setInput(name, value);
    const active: ActiveToast = { overlayRef, toast: view.instance };
    this.activeToasts.unshift(active);
    this.toastBlocked$.next(true);

    active.toast.heightChange.subscribe((height) => {
      active.height = height;
      this.updateToastPositions();
      this.toastBlocked$.next(false);
    });
    active.toast.closeToast.subscribe(() => overlayRef.detach());
    const timer = setTimeout(() => overlayRef.detach(), LIFETIME_MS);
    overlayRef
      .detachments()
      .pipe(take(1))
      .subscribe(() => {
        clearTimeout(timer);
        this.activeToasts = this.activeToasts.filter((other) => other !== active);
        this.updateToastPositions();
        if (active.height === undefined) this.toastBlocked$.next(false);
      });
  }

  private updateToastPositions(): void {
    let top = 0;
    for (const { overlayRef, height = 0 } of this.activeToasts) {
      overlayRef.updatePositionStrategy(this.placeBelow(top));
      top += height + GAP_BETWEEN_TOASTS;
    }
  }

  private placeBelow(top: number): PositionStrategy {
    return createGlobalPositionStrategy(this.injector).top(`${top}px`).right('0px');
  }
}
