import { FocusTrapFactory } from '@angular/cdk/a11y';
import { OverlayRef, createBlockScrollStrategy, createGlobalPositionStrategy } from '@angular/cdk/overlay';
import { _getFocusedElementPierceShadowDom as getFocusedElement } from '@angular/cdk/platform';
import { ComponentPortal } from '@angular/cdk/portal';
import { Injectable, Injector, Type, inject } from '@angular/core';
import { take } from 'rxjs';
import { createOverlay } from './create-overlay';

/** Shows dialogs. Their content closes itself by detaching the `OverlayRef` that it injects. */
@Injectable({ providedIn: 'root' })
export class ModalService {
  private readonly injector = inject(Injector);
  private readonly focusTraps = inject(FocusTrapFactory);

  openModal(content: Type<unknown>): OverlayRef {
    const overlay = createOverlay(this.injector, {
      hasBackdrop: true,
      scrollStrategy: createBlockScrollStrategy(this.injector),
      positionStrategy: createGlobalPositionStrategy(this.injector).centerHorizontally().centerVertically(),
    });
    const opener = getFocusedElement();
    // Only what the whole assistant has reaches the content, nothing of the panel that has opened it.
    const injector = Injector.create({ providers: [{ provide: OverlayRef, useValue: overlay }] });
    overlay.attach(new ComponentPortal(content, null, injector));
    const focusTrap = this.focusTraps.create(overlay.overlayElement);
    void focusTrap.focusInitialElementWhenReady();
    overlay
      .backdropClick()
      .pipe(take(1))
      .subscribe(() => this.closeModal(overlay));
    overlay
      .detachments()
      .pipe(take(1))
      .subscribe(() => {
        focusTrap.destroy();
        opener?.focus();
      });
    return overlay;
  }

  closeModal(overlay: OverlayRef): void {
    overlay.detach();
  }
}
