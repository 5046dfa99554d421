import { Injectable, computed, inject } from '@angular/core';
import { I18nService, NotificationService, OrvelDatePipe, OutboxService } from '@app/core';
import { Observable, map, of } from 'rxjs';
import { AttendanceControl } from '../attendance/attendance-control.mapper';
import { EmployeeStatus } from '../attendance/employee-status.mapper';
import { KivStaffService } from '../kiv-staff.service';
import { firstOrCallOff } from './procedure';

const CLOCKING = 'clocking';

/** Looks into a new status, and is told which clock-ins there were before the first try. */
export type BookingCheck = (status: EmployeeStatus, known: ReadonlySet<unknown>) => boolean;

/** Books one time after the other. Whoever leaves the page meanwhile still hears how it went, and can't book twice. */
@Injectable({ providedIn: 'root' })
export class TimeBookingService {
  private readonly date = inject(OrvelDatePipe);
  private readonly i18n = inject(I18nService);
  private readonly kivStaffService = inject(KivStaffService);
  private readonly notificationService = inject(NotificationService);
  private readonly outbox = inject(OutboxService);

  readonly isSending = computed(() => this.outbox.isSending(CLOCKING));
  get mayBeBooked(): boolean {
    return this.outbox.mayHaveArrived(CLOCKING);
  }

  /** Where no answer comes, the employee's new status tells whether it is booked. */
  async send(
    request$: Observable<unknown>,
    message: string,
    isBooked: BookingCheck,
    clockIns: readonly AttendanceControl[] = [],
  ): Promise<void> {
    const known$ = of(clockIns.map(({ clockInId }) => clockInId));
    const find = (known: ReadonlySet<unknown>) =>
      this.kivStaffService
        .getEmployeeStatusWithoutUnit()
        .pipe(map((status) => isBooked(status, known) || undefined));
    await firstOrCallOff(this.outbox.send(CLOCKING, request$, { known$, find }));
    const date = this.date.transform(new Date(), 'medium');
    const text = this.i18n.translate(`kiv-staff.toast-message.${message}`, { date });
    this.notificationService.showToast('success', text);
  }
}
