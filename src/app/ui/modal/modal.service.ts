import {
  createBlockScrollStrategy,
  createGlobalPositionStrategy,
  createOverlayRef,
} from '@angular/cdk/overlay';
import { ComponentPortal } from '@angular/cdk/portal';
import { DOCUMENT, Injectable, Injector, inject } from '@angular/core';
import { PlatformService } from '@app/core';
import { ModalContent, ModalRef } from './modal-ref';
import { ModalComponent } from './modal.component';
import { coverPage } from './page-cover';

/** Shows dialogs. They stay until their content, their opener or a click beside them closes them. */
@Injectable({ providedIn: 'root' })
export class OrvelModalService {
  private readonly document = inject(DOCUMENT);
  private readonly injector = inject(Injector);
  private readonly platform = inject(PlatformService);

  open<Result>(content: ModalContent, data?: unknown, backdropClose = true): ModalRef<unknown, Result> {
    const uncoverPage = coverPage(this.document);
    const position = createGlobalPositionStrategy(this.injector).centerHorizontally();
    const overlay = createOverlayRef(this.injector, {
      hasBackdrop: true,
      backdropClass: 'orvel-modal-background',
      panelClass: ['orvel-modal-container', 'is-active'],
      positionStrategy: this.platform.isDesktopSize() ? position.centerVertically() : position.bottom('0'),
      scrollStrategy: createBlockScrollStrategy(this.injector),
      usePopover: false, // the browser's top layer would hide the toasts
    });
    overlay.detachments().subscribe(uncoverPage);
    const ref = new ModalRef<unknown, Result>(overlay, content, data, backdropClose);
    overlay.attach(new ComponentPortal(ModalComponent, null, this.createInjector(ref, this.injector)));
    return ref;
  }

  createInjector(ref: ModalRef, parent: Injector): Injector {
    return Injector.create({ parent, providers: [{ provide: ModalRef, useValue: ref }] });
  }
}
