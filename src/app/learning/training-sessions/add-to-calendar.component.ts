import { ChangeDetectionStrategy, Component, DestroyRef, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FileMimeType, FileService, I18nPipe, Sending } from '@app/core';
import { OrvelIconComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { switchMap } from 'rxjs';
import { TrainingSessionDetails } from './training-session.models';
import { TrainingSessionService } from './training-session.service';

/** Hands a session that is still to come to the device's calendar. */
@Component({
  selector: 'orvel-add-to-calendar',
  imports: [I18nPipe, OrvelIconComponent, OrvelSpinnerComponent],
  template: `
    @if (session().isAddToCalendarVisible) {
      <button type="button" (click)="addToCalendar()">
        @if (file.isSending()) {
          <orvel-spinner mode="ring" />
        } @else {
          <orvel-icon icon="calendar" />
        }
        {{ 'training-session.add-to-calendar' | i18n }}
      </button>
    }
  `,
  styles: `
    :host {
      --orvel-icon-font-size: 2rem;
      --orvel-spinner-color: currentColor;

      display: flex;
      justify-content: center;
      margin-top: calc(-1 * var(--orvel-space-8)); /* its height is for thumbs, not for eyes */
    }

    :host:empty {
      display: none;
    }

    button {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-8);
      min-height: 4.4rem;
      padding-inline: var(--orvel-space-12);
      border-radius: var(--orvel-button-radius);
      color: var(--orvel-color-brand-text);
      font: var(--orvel-text-label);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddToCalendarComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly fileService = inject(FileService);
  private readonly trainingSessionService = inject(TrainingSessionService);

  readonly session = input.required<TrainingSessionDetails>();
  /** The user's booking of the session, where there is one. */
  readonly bookingId = input<number>();

  protected readonly file = new Sending();

  protected addToCalendar(): void {
    const { id, title } = this.session();
    const bookingId = this.bookingId();
    const file$ =
      bookingId === undefined
        ? this.trainingSessionService.addTrainingSessionToCalendar(id)
        : this.trainingSessionService.addTrainingSessionBookingToCalendar(bookingId);
    const name = `${title.replace(/[/\\]/g, '')}.ics`;
    this.file.send(
      file$.pipe(
        takeUntilDestroyed(this.destroyRef), // nothing may open over the next page
        switchMap((file) => this.fileService.openFile(name, file, FileMimeType.ics)),
      ),
    );
  }
}
