import { inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavigationLink, NotificationService, SessionService } from '@app/core';
import { ModalRef } from '@app/ui';
import { Observable, finalize, takeUntil } from 'rxjs';

interface Success {
  message?: string;
  /** The page that opens then. */
  page: Required<Pick<NavigationLink, 'link'>>;
}

/**
 * What a button of a page or a dialog asks for: once until there is an answer. Only success closes the dialog and leads
 * on, unless the user has gone elsewhere by then.
 */
export class BookingRequest {
  private readonly modalRef = inject(ModalRef, { optional: true });
  private readonly notificationService = inject(NotificationService);
  private readonly router = inject(Router);
  private readonly session = inject(SessionService);

  readonly isSending = signal(false);

  send(request$: Observable<unknown>, { message, page }: Success): void {
    if (this.isSending()) return;
    const { url } = this.router;
    this.isSending.set(true);
    request$
      .pipe(
        takeUntil(this.session.ended$),
        finalize(() => this.isSending.set(false)),
      )
      .subscribe({
        next: () => {
          this.modalRef?.closeRef();
          if (message) this.notificationService.showToast('success', message);
          if (this.router.url === url) void this.router.navigateByUrl(page.link);
        },
        error: () => this.notificationService.showToast('error', 'common.error'),
      });
  }
}
