import { ChangeDetectionStrategy, Component, inject, input, numberAttribute } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { ButtonComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent, PageComponent } from '@app/widgets/components';
import { DetailsSkeletonComponent } from '../details/details-skeleton.component';
import { AddToCalendarComponent } from './add-to-calendar.component';
import { followBookings } from './follow-bookings';
import { TrainingSessionDetailsComponent } from './training-session-details.component';
import { TrainingSessionDialogsService } from './training-session-dialogs.service';
import { TrainingSessionNoWaitingListModalComponent } from './training-session-no-waiting-list-modal.component';
import { TrainingSessionDetails } from './training-session.models';
import { TrainingSessionService } from './training-session.service';

/** A session that the user may book. */
@Component({
  selector: 'orvel-training-session',
  imports: [
    AddToCalendarComponent,
    ButtonComponent,
    DetailsSkeletonComponent,
    I18nPipe,
    LoadingComponent,
    PageComponent,
    TrainingSessionDetailsComponent,
    ViewHeaderComponent,
  ],
  template: `
    <orvel-page fullWidth>
      <orvel-view-header class="untitled" type="secondary" />
      @if (trainingSession.value(); as session) {
        <orvel-training-session-details [trainingSession]="session">
          <orvel-button (click)="bookTraining(session)">
            {{ 'training-session.book-training' | i18n }}
          </orvel-button>
          <orvel-add-to-calendar [session]="session" />
        </orvel-training-session-details>
      } @else {
        <orvel-loading [of]="trainingSession"><orvel-details-skeleton /></orvel-loading>
      }
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionComponent {
  private readonly dialogs = inject(TrainingSessionDialogsService);
  private readonly modalService = inject(OrvelModalService);
  private readonly trainingSessionService = inject(TrainingSessionService);

  readonly id = input.required({ transform: numberAttribute });

  protected readonly trainingSession = new Loaded(() =>
    this.trainingSessionService.getTrainingSession(this.id()),
  );

  constructor() {
    followBookings(this.trainingSession);
  }

  protected bookTraining({ id, availablePlaces = 0, isWaitingListEnabled }: TrainingSessionDetails): void {
    if (availablePlaces > 0 || isWaitingListEnabled) this.dialogs.offerPlace(id, availablePlaces);
    else this.modalService.open(TrainingSessionNoWaitingListModalComponent);
  }
}
