import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ImagePreviewDirective } from '@app/engagement/components';
import { FileItemComponent } from '@app/ui/components';
import type { AttachmentLink } from './attachment-links';

/** The pictures and files of a message. */
@Component({
  selector: 'orvel-chat-attachments',
  imports: [FileItemComponent, ImagePreviewDirective],
  template: `
    @if (pictures().length) {
      <div class="pictures" [class.single]="pictures().length === 1">
        @for (picture of pictures(); track $index) {
          <img orvelImagePreview loading="lazy" [src]="picture.url" [alt]="picture.name" />
        }
      </div>
    }
    @for (file of files(); track $index) {
      <orvel-file-item mainIconType="file-attachement" [download]="file" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--orvel-space-8);
      margin-inline: -10px;
    }

    :host(:first-child) {
      margin-top: -6px;
    }

    :host(:last-child) {
      margin-bottom: -6px;
    }

    .pictures {
      display: grid;
      grid-template-columns: minmax(0, 3fr) minmax(0, 2fr);
      gap: var(--orvel-space-4);
    }

    .single {
      grid-template-columns: minmax(0, 1fr);
    }

    img {
      width: 360px;
      max-width: 100%;
      height: 200px;
      border-radius: 8px;
      background: var(--orvel-color-base-100);
      object-fit: cover;

      @media (width < 992px) {
        height: 148px;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AttachmentsComponent {
  readonly links = input.required<readonly AttachmentLink[]>();
  protected readonly pictures = computed(() => this.links().filter(({ isPicture }) => isPicture));
  protected readonly files = computed(() => this.links().filter(({ isPicture }) => !isPicture));
}
