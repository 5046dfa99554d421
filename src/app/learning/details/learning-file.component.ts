import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FileMimeType, FileService, I18nPipe, NotificationService, createLocalAddress } from '@app/core';
import { ButtonComponent, OrvelIconComponent, TryAgainComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { tap } from 'rxjs';
import { LearningDetails } from '../explore/learning.models';
import { LearningService } from '../explore/learning.service';
import { PdfPreviewComponent } from './pdf-preview.component';

/** An item's document or picture, to look at and to keep. */
@Component({
  selector: 'orvel-learning-file',
  imports: [
    ButtonComponent,
    I18nPipe,
    LoadingComponent,
    OrvelIconComponent,
    PdfPreviewComponent,
    TryAgainComponent,
  ],
  templateUrl: './learning-file.component.html',
  styleUrls: ['./media.scss', './document.scss', './learning-file.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningFileComponent {
  private readonly fileService = inject(FileService);
  private readonly learningService = inject(LearningService);
  private readonly notificationService = inject(NotificationService);

  readonly learning = input.required<LearningDetails>();
  /** "pdf", "powerpoint" or "image". */
  readonly type = input.required<string>();
  readonly isBitesizeLearning = input.required<boolean>();

  protected readonly fileData = new Loaded(() =>
    this.learningService
      .getLearningMedia(this.learning().id, this.isBitesizeLearning())
      .pipe(tap({ error: () => this.showError() })),
  );
  protected readonly imageUrl = createLocalAddress(() =>
    this.type() === 'image' ? this.fileData.value() : null,
  );
  /** A phone takes a while for a large file. */
  private isSaving = false;

  protected fetchAnew(): void {
    this.fileData.value.set(undefined);
    this.fileData.retry();
  }

  protected async download(): Promise<void> {
    const data = this.fileData.value();
    const { fileName } = this.learning();
    if (!data || !fileName || this.isSaving) return;
    this.isSaving = true;
    // The file service knows few endings, and takes all other pictures for a PDF.
    const pictureType = data.type.startsWith('image/') ? data.type : undefined;
    const type = fileName.endsWith('.pdf') ? FileMimeType.pdf : pictureType;
    try {
      await this.fileService.openFile(fileName, data, type);
    } catch {
      this.showError();
    } finally {
      this.isSaving = false;
    }
  }

  private showError(): void {
    this.notificationService.showToast('error', 'common.error');
  }
}
