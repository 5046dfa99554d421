import { ChangeDetectionStrategy, Component, DestroyRef, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe, NotificationService, PreviousRouteService, SessionService } from '@app/core';
import { ButtonComponent, VeilComponent } from '@app/ui/components';
import { DragDropComponent } from '@app/widgets/components';
import { finalize, takeUntil } from 'rxjs';
import { EvidenceSender } from '../evidence-sender';
import { ExternalTrainingDetails } from './external-training.models';
import { ExternalTrainingService } from './external-training.service';

/** The learner's proof of a training: what has been handed in, and what is to follow. */
@Component({
  selector: 'orvel-external-training-uploads',
  imports: [ButtonComponent, DragDropComponent, I18nPipe, ReactiveFormsModule, VeilComponent],
  template: `
    <form class="media" [formGroup]="formGroup" (ngSubmit)="submit()">
      <h2>{{ 'common.learner-uploads' | i18n }}</h2>
      <orvel-drag-drop
        icon="upload-cloud"
        [formControl]="formGroup.controls.files"
        [fileUrls]="training().traineeUploads"
        [maxKBFileSize]="100000"
        [accept]="allowedExtensions"
        (fileError)="onUploadedFileError($event)"
      />
      <orvel-button type="submit">{{ 'common.submit' | i18n }}</orvel-button>
    </form>
    @if (showSpinner()) {
      <orvel-veil />
    }
  `,
  styleUrl: '../details/media.scss',
  styles: `
    form.media {
      display: grid;
      gap: var(--orvel-space-12);
      padding: 24px;
    }

    @media (width >= 992px) {
      form.media {
        padding: 20px;
      }

      orvel-button {
        justify-self: end;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExternalTrainingUploadsComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly externalTrainingService = inject(ExternalTrainingService);
  private readonly notificationService = inject(NotificationService);
  private readonly previousRoute = inject(PreviousRouteService);
  private readonly session = inject(SessionService);

  readonly training = input.required<ExternalTrainingDetails>();

  protected readonly allowedExtensions = 'jpg, png, pdf, doc, docx, csv, xls, xlsx, rtf';
  protected readonly formGroup = new FormGroup({ files: new FormControl<File[] | null>(null) });
  protected readonly showSpinner = signal(false);
  private readonly evidenceSender = new EvidenceSender();

  protected onUploadedFileError(message: string): void {
    this.notificationService.showToast('error', message);
  }

  protected submit(): void {
    if (this.showSpinner()) return;
    const { id } = this.training();
    const files = this.formGroup.controls.files.value ?? [];
    this.showSpinner.set(true);
    this.evidenceSender
      .store(files, (file) => this.externalTrainingService.postTraineeExternalTrainingAttachment(file, id))
      .pipe(
        takeUntil(this.session.ended$),
        finalize(() => this.showSpinner.set(false)),
      )
      .subscribe((isDone) => {
        // Who has left the page meanwhile stays where they are.
        if (isDone && !this.destroyRef.destroyed) this.previousRoute.stepBack();
      });
  }
}
