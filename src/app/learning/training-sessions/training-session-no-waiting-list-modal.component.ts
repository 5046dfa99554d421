import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { I18nPipe, NavigationLinks } from '@app/core';
import { ModalRef } from '@app/ui';
import { TrainingSessionDialogComponent } from './training-session-dialog.component';

/** Says that nobody can join the session any more. */
@Component({
  selector: 'orvel-training-session-no-waiting-list-modal',
  imports: [I18nPipe, TrainingSessionDialogComponent],
  template: `
    <orvel-training-session-dialog
      heading="training-session.fully-booked-title"
      [canCancel]="false"
      (confirm)="confirm()"
    >
      <p>
        {{ 'training-session.fully-booked-not-allowed' | i18n }}
        {{ 'common.try-again-later' | i18n }}
      </p>
    </orvel-training-session-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionNoWaitingListModalComponent {
  private readonly ref = inject(ModalRef);
  private readonly router = inject(Router);

  protected confirm(): void {
    this.ref.closeRef();
    void this.router.navigateByUrl(NavigationLinks.Schedule.link);
  }
}
