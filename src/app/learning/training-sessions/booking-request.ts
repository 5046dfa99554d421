import { DestroyRef, computed, effect, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AppEventType, EventNotifierService, NavigationLink, NotificationService, Sending } from '@app/core';
import { ModalRef } from '@app/ui';
import { Observable, map } from 'rxjs';

interface Ending {
  /** Whether the service has done it although no answer came. */
  isDone$: Observable<boolean>;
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

  send(request$: Observable<unknown>, { isDone$, message, page }: Ending): void {
    this.sending.send(request$, {
      about: this.about(),
      search: { find: () => isDone$.pipe(map((isDone) => isDone || undefined)) },
      onSuccess: () => {
        const isLeft = this.destroyRef.destroyed;
        const text = message ?? (isLeft && 'common.success.action-successful');
        if (text) this.notificationService.showToast('success', text);
        if (isLeft) this.reportChange();
        else void this.openPage(page.link);
      },
    });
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
