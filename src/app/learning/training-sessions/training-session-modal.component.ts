import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, NavigationLinks } from '@app/core';
import { ModalRef } from '@app/ui';
import { BookingRequest } from './booking-request';
import { createPlaceSearch } from './place-search';
import { TrainingSessionDialogComponent } from './training-session-dialog.component';
import { TrainingSessionService } from './training-session.service';

/** Books a place in the session whose number it gets. */
@Component({
  selector: 'orvel-training-session-modal',
  imports: [I18nPipe, TrainingSessionDialogComponent],
  template: `
    <orvel-training-session-dialog
      icon="chat"
      heading="modal.book-training-session.title"
      confirmText="modal.book-training-session.confirm-button"
      [isSending]="request.isSending()"
      (confirm)="confirm()"
    >
      <p>{{ 'modal.book-training-session.body' | i18n }}</p>
    </orvel-training-session-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionModalComponent {
  private readonly trainingSessionService = inject(TrainingSessionService);
  private readonly id = inject<ModalRef<number>>(ModalRef).data;
  private readonly hasPlace = createPlaceSearch();
  protected readonly request = new BookingRequest(() => `session/${this.id}`);

  protected confirm(): void {
    this.request.send(this.trainingSessionService.book(this.id), {
      isDone$: this.hasPlace(this.id),
      onlyOnce: 'training-session.already-booked',
      message: 'training-session.book-success',
      page: NavigationLinks.Schedule,
    });
  }
}
