import { createGlobalPositionStrategy } from '@angular/cdk/overlay';
import { ComponentPortal } from '@angular/cdk/portal';
import { Injectable, Injector, inject } from '@angular/core';
import { PlatformService } from '@app/core';
import { createOverlay } from '../overlay/create-overlay';
import { ModalContent, ModalRef } from './modal-ref';
import { ModalComponent } from './modal.component';
import { PageCoverService } from './page-cover.service';

/** Shows dialogs. They stay until their content, their opener or a click beside them closes them. */
@Injectable({ providedIn: 'root' })
export class OrvelModalService {
  private readonly injector = inject(Injector);
  private readonly pageCover = inject(PageCoverService);
  private readonly platform = inject(PlatformService);

  open<Result>(content: ModalContent, data?: unknown, backdropClose = true): ModalRef<unknown, Result> {
    const uncoverPage = this.pageCover.coverPage();
    const position = createGlobalPositionStrategy(this.injector).centerHorizontally();
    const overlay = createOverlay(this.injector, {
      hasBackdrop: true,
      backdropClass: 'orvel-modal-background',
      panelClass: ['orvel-modal-container', 'is-active'],
      positionStrategy: this.platform.isDesktopSize() ? position.centerVertically() : position.bottom('0'),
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
