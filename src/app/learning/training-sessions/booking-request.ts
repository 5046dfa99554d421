import { DestroyRef, computed, effect, inject } from '@angular/core';
import { Router } from '@angular/router';
import {
  AppEventType,
  EventNotifierService,
  NavigationLink,
  NotificationService,
  Sending,
  explainRefusal,
  unlessFound,
} from '@app/core';
import { ModalRef } from '@app/ui';
import { Observable, map } from 'rxjs';

interface Ending {
  /** Whether the service has done it although no answer came. */
  isDone$: Observable<boolean>;
  /** Says why a refusal is no wonder, if it is none. Without it, it isn't when the thing is done already. */
  reason$?: Observable<string | undefined>;
  /** Says that it is done already, where the service would do it twice. */
  onlyOnce?: string;
  /** For success, as is the page. */
  message?: string;
  /** The page that opens then. */
  page: Required<Pick<NavigationLink, 'link'>>;
}

/**
 * What a button of a page or a dialog asks for. Only success closes the dialog and leads on, unless the user has closed
 * it or gone elsewhere by then.
 */
export class BookingRequest {
  private readonly destroyRef = inject(DestroyRef);
  private readonly eventNotifier = inject(EventNotifierService);
  private readonly modalRef = inject(ModalRef, { optional: true });
  private readonly notificationService = inject(NotificationService);
  private readonly router = inject(Router);
  private readonly sending = new Sending('booking');

  readonly isSending = computed(() => this.sending.isSending(this.about()));

  constructor(private readonly about: () => string) {
    // An earlier dialog has asked for the same, and says how it went.
    if (this.modalRef && this.isSending()) {
      effect(() => {
        if (!this.isSending()) this.modalRef!.closeRef();
      });
    }
  }

  send(request$: Observable<unknown>, ending: Ending): void {
    const { isDone$, message, onlyOnce, page } = ending;
    const done$ = isDone$.pipe(map((isDone) => isDone || undefined));
    const doneReason$ = done$.pipe(map((isDone) => isDone && (onlyOnce ?? 'common.no-longer-available')));
    const giveUp = (reason: string) => this.giveUp(reason);
    const explained$ = request$.pipe(explainRefusal(ending.reason$ ?? doneReason$, giveUp));
    this.sending.send(onlyOnce ? explained$.pipe(unlessFound(doneReason$, giveUp)) : explained$, {
      about: this.about(),
      search: { find: () => done$ },
      onSuccess: () => {
        const isLeft = this.destroyRef.destroyed;
        const text = message ?? (isLeft && 'common.success.action-successful');
        if (text) this.notificationService.showToast('success', text);
        if (isLeft) this.reportChange();
        else void this.openPage(page.link);
      },
    });
  }

  /** The page behind the dialog is out of date, too. */
  private giveUp(reason: string): void {
    this.notificationService.showToast('info', reason);
    if (!this.destroyRef.destroyed) this.modalRef?.closeRef();
    this.reportChange();
  }

  private async openPage(link: string): Promise<void> {
    this.modalRef?.closeRef();
    const hasOpened = await this.router.navigateByUrl(link);
    if (!hasOpened) this.reportChange(); // the user has stayed for something unsent
  }

  private reportChange(): void {
    this.eventNotifier.emitEvent({ type: AppEventType.BookingUpdated });
  }
}
