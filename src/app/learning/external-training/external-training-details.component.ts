import { Location } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  effect,
  inject,
  input,
  numberAttribute,
  signal,
  untracked,
} from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import {
  BreadcrumbService,
  I18nPipe,
  NavigationLinks,
  NotificationService,
  OrvelDatePipe,
  SessionService,
  SettingsService,
  sanitizeRedirectUrl,
} from '@app/core';
import { GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import {
  ButtonComponent,
  ChatButtonComponent,
  OrvelIconComponent,
  OrvelSpinnerComponent,
  SearchButtonComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { DragDropComponent, LoadingComponent, MarkupComponent, PageComponent } from '@app/widgets/components';
import { finalize, takeUntil } from 'rxjs';
import { EvidenceSender } from '../evidence-sender';
import { ResourceManagementService } from '../resource-management.service';
import { ExternalTrainingService } from './external-training.service';

/** What the training is about, when it takes place, and the learner's proof of it. */
@Component({
  selector: 'orvel-external-training-details',
  imports: [
    ButtonComponent,
    ChatButtonComponent,
    DragDropComponent,
    GridLayoutComponent,
    I18nPipe,
    LoadingComponent,
    MarkupComponent,
    OrvelDatePipe,
    OrvelIconComponent,
    OrvelSpinnerComponent,
    PageComponent,
    ReactiveFormsModule,
    SearchButtonComponent,
    TileWrapperComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './external-training-details.component.html',
  styleUrl: './external-training-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExternalTrainingDetailsComponent {
  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly externalTrainingService = inject(ExternalTrainingService);
  private readonly location = inject(Location);
  private readonly notificationService = inject(NotificationService);
  private readonly resourceManagementService = inject(ResourceManagementService);
  private readonly session = inject(SessionService);
  protected readonly settings = inject(SettingsService);

  readonly id = input.required({ transform: numberAttribute });
  /** The collection that has led here, and its address. */
  readonly collectionTitle = input<string>();
  readonly previousUrl = input<string>();

  protected readonly Schedule = NavigationLinks.Schedule;
  protected readonly allowedExtensions = 'jpg, png, pdf, doc, docx, csv, xls, xlsx, rtf';
  protected readonly externalTraining = new Loaded(() =>
    this.externalTrainingService.getExternalTraining(this.id()),
  );
  /** Those that the learner has attended, or else those that can be booked. */
  protected readonly sessions = computed(() => {
    const { upcomingSessions, bookedSessions } = this.externalTraining.value() ?? {};
    const attendedSessions = bookedSessions?.filter(({ extras }) => extras?.hasAttended);
    return attendedSessions?.length ? attendedSessions : (upcomingSessions ?? bookedSessions ?? []);
  });
  protected readonly formGroup = new FormGroup({ files: new FormControl<File[] | null>(null) });
  protected readonly showSpinner = signal(false);
  private readonly evidenceSender = new EvidenceSender();

  constructor() {
    effect(() => {
      const name = this.collectionTitle();
      const link = sanitizeRedirectUrl(this.previousUrl());
      if (name && link) untracked(() => this.breadcrumbService.appendBreadCrumb({ name, path: link, link }));
    });
    effect(() => {
      const name = this.externalTraining.value()?.title;
      if (name) untracked(() => this.breadcrumbService.appendBreadCrumb({ name }));
    });
  }

  /** In the tap itself, or the browser refuses the window. */
  protected openCertificate(url: string): void {
    void this.resourceManagementService.launchLink(this.externalTrainingService.getCertificateAddress(url));
  }

  protected onUploadedFileError(message: string): void {
    this.notificationService.showToast('error', message);
  }

  protected submit(): void {
    if (this.showSpinner()) return;
    const id = this.id();
    this.showSpinner.set(true);
    this.evidenceSender
      .store(this.formGroup.controls.files.value ?? [], (file) =>
        this.externalTrainingService.postTraineeExternalTrainingAttachment(file, id),
      )
      .pipe(
        takeUntil(this.session.ended$),
        finalize(() => this.showSpinner.set(false)),
      )
      .subscribe((isDone) => {
        // Large files take minutes, and the user may have gone elsewhere.
        if (isDone && !this.destroyRef.destroyed) this.location.back();
      });
  }
}
