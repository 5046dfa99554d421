/*
 * Shows one item section by section and runs the buttons that its type allows. The input `details`
 * drives the bookmark, the buttons and the list of uploads through signals, while the chosen files
 * and the rating are held here until they are sent. A submit hands both to the details service,
 * which also knows what is still being sent or removed. The drawer closes by itself only if all
 * was stored and the user has changed nothing in the meantime.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  signal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { I18nPipe, NotificationService, OrvelDatePipe, RemovableFile, UnsentTextsService } from '@app/core';
import { toResourceType } from '@app/tiles';
import {
  BadgeComponent,
  ButtonComponent,
  DetailsDrawerComponent,
  FileItemComponent,
  OrvelIconComponent,
  OrvelSpinnerComponent,
} from '@app/ui/components';
import { DragDropComponent, FavouriteButtonComponent, MarkupComponent } from '@app/widgets/components';
import { EvidenceSender } from '../evidence-sender';
import { Bookmark } from '../favourites/bookmark';
import { CompanyRatingPickerComponent } from './company-rating-picker.component';
import { ComplianceLocationComponent } from './compliance-location.component';
import {
  CompetenceSubmitPayload,
  LearningItemActionButton,
  LearningItemActionType,
  LearningItemDetails,
  learningItemActionButtons,
} from './learning-item-details.models';
import { LearningItemDetailsService } from './learning-item-details.service';
import { LearningItemService } from './learning-item.service';
import { QrCodePresenterComponent } from './qr-code-presenter.component';
import { TagsComponent } from './tags.component';

/** All that is known of an item, section by section, and what the user can do with it. */
@Component({
  selector: 'orvel-learning-item-details',
  imports: [
    BadgeComponent,
    ButtonComponent,
    CompanyRatingPickerComponent,
    ComplianceLocationComponent,
    DragDropComponent,
    FavouriteButtonComponent,
    FileItemComponent,
    I18nPipe,
    MarkupComponent,
    OrvelDatePipe,
    OrvelIconComponent,
    OrvelSpinnerComponent,
    QrCodePresenterComponent,
    ReactiveFormsModule,
    TagsComponent,
  ],
  templateUrl: './learning-item-details.component.html',
  styleUrl: './learning-item-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningItemDetailsComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly detailsService = inject(LearningItemDetailsService);
  protected readonly drawer = inject(DetailsDrawerComponent);
  private readonly learningItemService = inject(LearningItemService);
  private readonly notificationService = inject(NotificationService);

  readonly details = input.required<LearningItemDetails>();

  /**
   * Both arguments are read later, not here: `details` is a required input and throws when it is
   * read while the fields are set up.
   */
  protected readonly bookmark = new Bookmark(
    computed(() => ({ id: this.details().id, isFavourite: this.details().header.isFavourite })),
    () => toResourceType(this.details().type),
  );

  protected readonly competenceAllowedExtenstions = 'jpg, png, pdf, doc, docx, csv, xls, xlsx, rtf, mp4';
  /**
   * Valid only with at least one file, as `Validators.required` also refuses an empty array.
   */
  protected readonly formGroup = new FormGroup({
    files: new FormControl<File[] | null>(null, Validators.required),
  });
  /**
   * Undefined until the form's first change of status, as `statusChanges` does not give the
   * present one.
   */
  private readonly formStatus = toSignal(this.formGroup.statusChanges);
  private readonly evidenceSender = new EvidenceSender();
  /**
   * The checks below test for a truthy value, so 0 counts as no rating, just like undefined.
   */
  protected readonly competenceRatingValue = signal<number | undefined>(undefined);
  /**
   * A copy that can be written to: a removed upload leaves it at once, and new `details` replace
   * it with the list they bring.
   */
  protected readonly traineeUploads = linkedSignal(() => this.details().traineeUploads ?? []);
  protected readonly showQrCodePresenter = signal(false);

  /**
   * A type without an entry in the table gets an empty list, so the item simply has no buttons.
   */
  protected readonly actionButtons = computed(() =>
    (learningItemActionButtons[this.details().type] ?? []).filter((button) =>
      this.shouldShowActionButton(button),
    ),
  );

  constructor() {
    // True while a rating or at least one file is chosen and no submit of this item is under way.
    // The callback reads the required input, so it must not run before that is set.
    inject(UnsentTextsService).watch(() => {
      const { rating, uploadedFiles } = this.createPayload();
      return !!(rating || uploadedFiles?.length) && !this.detailsService.isSubmitting(this.details().id);
    });
    // An effect, because the input has no value yet in the constructor. A disabled form has the
    // status DISABLED, not VALID, so from then on only a rating can enable the submit button.
    effect(() => {
      if (this.details().isCompleted) this.formGroup.disable();
    });
  }

  /**
   * Submitting needs something to submit, and the QR button needs a URL. A button without a type,
   * such as the one of a module, always passes.
   */
  private shouldShowActionButton({ type }: LearningItemActionButton): boolean {
    const { allowLearnerRating, allowTraineeUpload, qrCodeUrl } = this.details();
    if (type === LearningItemActionType.CompetenceSubmitButton) {
      return !!(allowLearnerRating || allowTraineeUpload);
    }
    return type !== LearningItemActionType.CompetenceQrButton || !!qrCodeUrl;
  }

  /**
   * Either a file or a rating is enough. With a rating of 0.5 and no file the form is not valid,
   * but `!0.5` is false, so the button is enabled.
   */
  protected isActionButtonDisabled({ type }: LearningItemActionButton): boolean {
    return (
      type === LearningItemActionType.CompetenceSubmitButton &&
      this.formStatus() !== 'VALID' &&
      !this.competenceRatingValue()
    );
  }

  /**
   * Asks the service by id and keeps no flag here, so an item that is closed and opened again
   * during a submit still shows as busy.
   */
  protected isBusy({ type }: LearningItemActionButton): boolean {
    const { id } = this.details();
    return type === LearningItemActionType.CompetenceSubmitButton && this.detailsService.isSubmitting(id);
  }

  protected buttonActionHandler(button: LearningItemActionButton): void {
    // Keeps a second tap from starting another submit while the first is under way.
    if (this.isBusy(button)) return;
    if (button.type === LearningItemActionType.CompetenceQrButton) this.showQrCodePresenter.set(true);
    else if (button.type === LearningItemActionType.CompetenceSubmitButton) void this.submitCompetence();
    else this.detailsService.launchModule(this.details());
  }

  private async submitCompetence(): Promise<void> {
    // Taken before the wait, to be compared afterwards with what is chosen by then.
    const payload = this.createPayload();
    const { id } = this.details();
    const isStored = await this.detailsService.submitCompetence(
      id,
      payload,
      this.evidenceSender,
      this.traineeUploads(),
    );
    if (!isStored || this.destroyRef.destroyed) return; // closed meanwhile, the drawer may show another item
    // Files are compared by array, not by content, so a new selection counts as a change even with
    // the same files. If 0.5 was sent and the rating is 0.75 by now, the drawer stays open and the
    // new choice is kept.
    const { rating, uploadedFiles } = this.createPayload();
    const hasChanged = rating !== payload.rating || uploadedFiles !== payload.uploadedFiles;
    if (!hasChanged) this.learningItemService.initialDataSrc$.next(null);
  }

  /**
   * Hands out the control's own array, not a copy; the comparison after a submit relies on that.
   */
  private createPayload(): CompetenceSubmitPayload {
    return { rating: this.competenceRatingValue(), uploadedFiles: this.formGroup.controls.files.value };
  }

  protected onUploadedFileError(message: string): void {
    this.notificationService.showToast('error', message);
  }

  protected isLeaving({ id }: RemovableFile): boolean {
    return this.detailsService.isRemoving(id);
  }

  /**
   * The row goes only once the service confirms the removal. After a failure it stays, and the
   * service tells the user.
   */
  protected onDeleteUploadedFile({ id }: RemovableFile): void {
    this.detailsService.removeCompetenceAttachmentFile(id).subscribe((isGone) => {
      if (isGone) this.traineeUploads.update((uploads) => uploads.filter((upload) => upload.id !== id));
    });
  }
}
