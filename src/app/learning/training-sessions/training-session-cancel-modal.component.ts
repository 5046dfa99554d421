import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { I18nPipe, I18nService, NavigationLinks, UnsentTextsService } from '@app/core';
import { ModalRef } from '@app/ui';
import { OrvelTextareaComponent } from '@app/widgets/components';
import { BookingRequest } from './booking-request';
import { DropdownComponent, DropdownOption } from './dropdown.component';
import { TrainingSessionBookingService } from './training-session-booking.service';
import { TrainingSessionDialogComponent } from './training-session-dialog.component';
import { BookingCancellation } from './training-session.models';

const REASONS = ['anual-leaving', 'sickness', 'conflict', 'manager', 'other'];
const OTHER = REASONS.indexOf('other');

/** Asks why the user will not attend. The service wants to know it of invitations only. */
@Component({
  selector: 'orvel-training-session-cancel-modal',
  imports: [
    DropdownComponent,
    I18nPipe,
    OrvelTextareaComponent,
    ReactiveFormsModule,
    TrainingSessionDialogComponent,
  ],
  template: `
    @let texts = 'training-session.confirm-' + typeOfCancel + '-booking.';
    <orvel-training-session-dialog
      confirmText="training-session.confirm-cancel-booking"
      [heading]="texts + 'title'"
      [isIncomplete]="status() !== 'VALID'"
      [isSending]="request.isSending()"
      (confirm)="confirm()"
    >
      <p>{{ texts + 'subtitle' | i18n }}</p>
      <form [formGroup]="form">
        <orvel-dropdown
          [formControl]="form.controls.cancellationReason"
          [options]="options"
          [allowEmpty]="true"
        />
        @if (reason() === OTHER) {
          <orvel-textarea
            name="cancellationReasonDetails"
            [formControl]="form.controls.cancellationReasonDetails"
            label="training-session.cancellation-reason-other-specify"
            [title]="'training-session.cancellation-reason-other-specify' | i18n"
            [placeholder]="'training-session.cancellation-reason-other' | i18n"
            [isBordered]="true"
          />
        }
      </form>
    </orvel-training-session-dialog>
  `,
  styles: `
    form {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--orvel-space-16);
      min-width: 0; /* large letters would make the list wider than a phone */
      margin-top: var(--orvel-space-8);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionCancelModalComponent {
  private readonly bookingService = inject(TrainingSessionBookingService);
  private readonly i18n = inject(I18nService);
  private readonly data = inject<ModalRef<BookingCancellation>>(ModalRef).data;

  protected readonly OTHER = OTHER;
  protected readonly typeOfCancel = this.data.cancellationReason;
  protected readonly options: DropdownOption[] = REASONS.map((reason, id) => ({
    id,
    label: this.i18n.translate(`training-session.confirm-cancel-booking-${reason}`),
  }));
  protected readonly form = inject(NonNullableFormBuilder).group({
    cancellationReason: new FormControl<number | ''>('', {
      nonNullable: true,
      validators: Validators.required,
    }),
    cancellationReasonDetails: '',
  });
  protected readonly reason = toSignal(this.form.controls.cancellationReason.valueChanges);
  protected readonly status = toSignal(this.form.statusChanges);
  protected readonly request = new BookingRequest(() => `booking/${this.data.id}`);

  constructor() {
    inject(UnsentTextsService).watch(() => !!this.form.value.cancellationReasonDetails);
  }

  protected confirm(): void {
    const { id } = this.data;
    const isDone$ = this.bookingService.isGivenUp(id);
    if (this.typeOfCancel === 'decline') {
      this.request.send(this.bookingService.declineTrainingSessionBooking(id, this.getReasonText()), {
        isDone$,
        page: NavigationLinks.Home,
      });
    } else {
      this.request.send(this.bookingService.cancelTrainingSessionBooking(id), {
        isDone$,
        message: 'training-session.cancel-success',
        page: NavigationLinks.Schedule,
      });
    }
  }

  private getReasonText(): string {
    const { cancellationReason, cancellationReasonDetails } = this.form.getRawValue();
    if (cancellationReason === OTHER) return cancellationReasonDetails;
    return this.options.find(({ id }) => id === cancellationReason)?.label ?? '';
  }
}
