import { createGlobalPositionStrategy } from '@angular/cdk/overlay';
import { ComponentPortal } from '@angular/cdk/portal';
import { Injectable, Injector, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import {
  PlatformService,
  PushNotificationService,
  SessionService,
  UnsentTextsService,
  withoutQuery,
} from '@app/core';
import { NEVER, Observable, filter, finalize, firstValueFrom, map, merge, of, skip, takeUntil } from 'rxjs';
import { createOverlay } from '../overlay/create-overlay';
import type { LostText } from './lost-text-modal.component';
import { ModalContent, ModalRef } from './modal-ref';
import { MasterModalType } from './modal-types';
import { ModalComponent } from './modal.component';
import { PageCoverService } from './page-cover.service';

/**
 * Shows dialogs. They stay until their content, their opener or a click beside them closes them. Those that the user may
 * leave also end with the session, and with the page that they were opened on. A panel's outlive the page as it does.
 */
@Injectable({ providedIn: 'root' })
export class OrvelModalService {
  private readonly injector = inject(Injector);
  private readonly pageCover = inject(PageCoverService);
  private readonly platform = inject(PlatformService);
  private readonly pushNotifications = inject(PushNotificationService);
  private readonly router = inject(Router);
  private readonly session = inject(SessionService);
  private readonly unsentTexts = inject(UnsentTextsService);

  /** On their way to whoever wrote them. Without a connection their dialog doesn't come. */
  private readonly lostTexts = new Set<LostText>();

  constructor() {
    this.unsentTexts.canLeave = (element) => this.canLeave(element);
    this.unsentTexts.watch(() => [...this.lostTexts].map(({ text }) => text).join('\n\n'));
    this.session.ended$.subscribe(() => this.lostTexts.clear());
  }

  open<Result>(content: ModalContent, data?: unknown, backdropClose = true): ModalRef<unknown, Result> {
    const isOfPanel = this.pageCover.isUnderPanel();
    const uncoverPage = this.pageCover.coverPage();
    const position = createGlobalPositionStrategy(this.injector).centerHorizontally();
    const overlay = createOverlay(this.injector, {
      hasBackdrop: true,
      backdropClass: 'orvel-modal-background',
      panelClass: ['orvel-modal-container', 'is-active'],
      positionStrategy: this.platform.isDesktopSize() ? position.centerVertically() : position.bottom('0'),
    });
    overlay.detachments().subscribe(uncoverPage);
    const canLeave = () => this.canLeave(overlay.overlayElement);
    const ref = new ModalRef<unknown, Result>(overlay, content, data, backdropClose, canLeave);
    if (backdropClose) {
      // What one user has been asked and has typed is not for the next. Nobody has answered, so nobody hears of it.
      this.session.ended$.pipe(takeUntil(overlay.detachments())).subscribe(() => overlay.dispose());
      const notification$ = this.pushNotifications.forceCloseDrawer$.pipe(skip(1)); // the first is an earlier one
      merge(notification$, isOfPanel ? NEVER : this.whenPageLeft())
        .pipe(takeUntil(overlay.detachments()))
        .subscribe(() => ref.close('close', null));
    }
    overlay.attach(new ComponentPortal(ModalComponent, null, this.createInjector(ref, this.injector)));
    return ref;
  }

  /** Asks one of the everyday questions. Closes with true for a yes. */
  ask(question: MasterModalType): ModalRef<unknown, boolean> {
    const dialog = import('./master-modal.component').then(
      ({ MasterModalComponent }) => MasterModalComponent,
    );
    return this.open<boolean>(dialog, question);
  }

  /** Asks, too. Only a yes comes back. */
  confirm(question: MasterModalType): Observable<true> {
    return this.ask(question).afterClosed$.pipe(
      map(({ data }) => data),
      filter((data) => data === true),
    );
  }

  async handBack(lost: LostText): Promise<void> {
    this.lostTexts.add(lost);
    // The way to the first page after a sign-in would ask whether to leave the text behind.
    const arrival$ = this.router.events.pipe(filter((event) => event instanceof NavigationEnd));
    if (this.router.currentNavigation()) await firstValueFrom(arrival$);
    if (!this.lostTexts.has(lost)) return;
    const dialog = import('./lost-text-modal.component').then(({ LostTextModalComponent }) => {
      this.lostTexts.delete(lost);
      return LostTextModalComponent;
    });
    this.open(dialog, lost);
  }

  /** Asks whoever would lose something typed: anywhere, or within the element that they are about to leave. */
  canLeave(element?: Element): Observable<boolean> {
    if (!this.unsentTexts.areThere(element)) return of(true);
    const question = this.ask('lose-progress');
    return question.afterClosed$.pipe(
      map(({ data }) => !!data),
      finalize(() => question.closeRef()), // nobody waits for the answer any longer
    );
  }

  createInjector(ref: ModalRef, parent: Injector): Injector {
    return Injector.create({ parent, providers: [{ provide: ModalRef, useValue: ref }] });
  }

  /** Another tab is still the same page. */
  private whenPageLeft(): Observable<unknown> {
    const page = withoutQuery(this.router.url);
    return this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd && withoutQuery(event.urlAfterRedirects) !== page),
    );
  }
}
