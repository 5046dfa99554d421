import { FocusTrapFactory } from '@angular/cdk/a11y';
import { OverlayRef, createBlockScrollStrategy, createGlobalPositionStrategy } from '@angular/cdk/overlay';
import { ComponentPortal } from '@angular/cdk/portal';
import { DOCUMENT, Injectable, Injector, Type, inject } from '@angular/core';
import { take } from 'rxjs';
import { createOverlay } from './create-overlay';

/** The page sees no further than the element whose shadow root the focus is in. */
function findFocus(root: DocumentOrShadowRoot): HTMLElement | null {
  const element = root.activeElement as HTMLElement | null;
  return element?.shadowRoot ? findFocus(element.shadowRoot) : element;
}

/** Shows dialogs. Their content closes itself by detaching the `OverlayRef` that it injects. */
@Injectable({ providedIn: 'root' })
export class ModalService {
  private readonly document = inject(DOCUMENT);
  private readonly injector = inject(Injector);
  private readonly focusTraps = inject(FocusTrapFactory);

  openModal(content: Type<unknown>): OverlayRef {
    const overlay = createOverlay(this.injector, {
      hasBackdrop: true,
      scrollStrategy: createBlockScrollStrategy(this.injector),
      positionStrategy: createGlobalPositionStrategy(this.injector).centerHorizontally().centerVertically(),
    });
    const opener = findFocus(this.document);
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
    // Its panel may have closed while this was still on its way. The dialog would block the page unseen.
    if (!overlay.overlayElement.isConnected) queueMicrotask(() => this.closeModal(overlay));
    return overlay;
  }

  closeModal(overlay: OverlayRef): void {
    overlay.detach();
  }
}
