import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent, OrvelSpinnerComponent } from '@app/ui/components';
import type {
  AttachmentManager,
  LocalAttachment,
  LocalAttachmentUploadMetadata,
  LocalUploadAttachment,
} from 'stream-chat';

/** A picture, file or GIF that will go out with the next message. */
@Component({
  selector: 'orvel-custom-attachment-preview',
  imports: [I18nPipe, OrvelIconComponent, OrvelSpinnerComponent],
  template: `
    @if (picture(); as picture) {
      <img [src]="picture" [alt]="name()" />
    } @else {
      <orvel-icon icon="file-attachement" />
      <span>{{ name() }}</span>
    }
    @if (state() === 'uploading') {
      <div class="cover" role="progressbar" [attr.aria-label]="name()" [attr.aria-valuenow]="progress()">
        <orvel-spinner mode="ring" />
      </div>
    } @else if (state() === 'failed') {
      <button type="button" class="cover" (click)="retry()">{{ 'common.try-again' | i18n }}</button>
    }
    <button
      type="button"
      class="remove hit-area"
      [attr.aria-label]="'chats.remove-attachment' | i18n: { name: name() }"
      (click)="deleteCustomAttachment()"
    >
      <orvel-icon icon="close" />
    </button>
  `,
  styleUrl: './custom-attachment-preview.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomAttachmentPreviewComponent {
  readonly attachment = input.required<LocalAttachment>();
  readonly service = input.required<AttachmentManager>();
  /** The one that was pressed, and the focus with it. */
  readonly buttonGone = output();

  protected readonly name = computed(() => this.attachment().title ?? this.attachment().fallback ?? '');
  protected readonly state = computed(() => this.metadata().uploadState);
  protected readonly progress = computed(() => this.metadata().uploadProgress);
  protected readonly picture = computed(() => {
    const { image_url, thumb_url, type } = this.attachment();
    return thumb_url ?? image_url ?? (type === 'image' ? this.metadata().previewUri : undefined);
  });
  /** A GIF isn't uploaded. */
  private readonly metadata = computed<Partial<LocalAttachmentUploadMetadata>>(
    () => this.attachment().localMetadata,
  );

  protected retry(): void {
    this.buttonGone.emit();
    void this.service().uploadAttachment(this.attachment() as LocalUploadAttachment);
  }

  protected deleteCustomAttachment(): void {
    this.buttonGone.emit();
    this.service().removeAttachments([this.attachment().localMetadata.id]);
  }
}
