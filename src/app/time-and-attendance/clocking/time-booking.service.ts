import { Injectable, inject, signal } from '@angular/core';
import { I18nService, NotificationService, OrvelDatePipe, SessionService } from '@app/core';
import { Observable, Subject, firstValueFrom, takeUntil } from 'rxjs';

/** Books one time after the other. Whoever leaves the page meanwhile still hears how it went, and can't book twice. */
@Injectable({ providedIn: 'root' })
export class TimeBookingService {
  private readonly date = inject(OrvelDatePipe);
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);
  private readonly session = inject(SessionService);

  private readonly sending = signal(false);
  readonly isSending = this.sending.asReadonly();
  private readonly ended = new Subject<void>();
  readonly ended$ = this.ended.asObservable();

  async send(request$: Observable<unknown>, message: string): Promise<void> {
    this.sending.set(true);
    try {
      await firstValueFrom(request$.pipe(takeUntil(this.session.ended$)));
    } finally {
      this.sending.set(false);
      this.ended.next();
    }
    const date = this.date.transform(new Date(), 'medium');
    const text = this.i18n.translate(`kiv-staff.toast-message.${message}`, { date });
    this.notificationService.showToast('success', text);
  }
}
