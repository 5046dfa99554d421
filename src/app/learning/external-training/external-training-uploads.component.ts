import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  inject,
  input,
  output,
} from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe, NotificationService, PreviousRouteService, Sending, UnsentTextsService } from '@app/core';
import { ButtonComponent, VeilComponent } from '@app/ui/components';
import { DragDropComponent } from '@app/widgets/components';
import { map, skip, takeWhile } from 'rxjs';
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
    @if (isSending()) {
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

  readonly training = input.required<ExternalTrainingDetails>();
  /** Whoever left the page during an upload and came back sees the former files until then. */
  readonly arrived = output();

  protected readonly allowedExtensions = 'jpg, png, pdf, doc, docx, csv, xls, xlsx, rtf';
  protected readonly formGroup = new FormGroup({ files: new FormControl<File[] | null>(null) });
  private readonly uploads = new Sending('external training');
  protected readonly isSending = computed(() => this.uploads.isSending(this.training().id));
  private readonly evidenceSender = new EvidenceSender();

  constructor() {
    inject(UnsentTextsService).watch(() => !!this.formGroup.value.files?.length && !this.isSending());
    toObservable(this.isSending)
      .pipe(
        takeWhile((isSending) => isSending, true),
        skip(1),
      )
      .subscribe(() => this.arrived.emit());
  }

  protected onUploadedFileError(message: string): void {
    this.notificationService.showToast('error', message);
  }

  protected submit(): void {
    const { id, traineeUploads: uploads } = this.training();
    const files = this.formGroup.controls.files.value ?? [];
    const send = (file: File) => this.externalTrainingService.postTraineeExternalTrainingAttachment(file, id);
    const uploads$ = this.externalTrainingService
      .getExternalTraining(id)
      .pipe(map(({ traineeUploads }) => traineeUploads));
    const place = { about: `external training/${id}`, uploads, uploads$ };
    this.uploads.send(this.evidenceSender.store(files, send, place), {
      about: id,
      onSuccess: (isDone) => {
        if (!isDone || this.destroyRef.destroyed) return; // who has left the page meanwhile stays where they are
        this.formGroup.reset();
        this.previousRoute.stepBack();
      },
    });
  }
}
