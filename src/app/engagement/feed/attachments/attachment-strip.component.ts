import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  inject,
  input,
  output,
} from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { PickerConnectorService } from '@app/widgets';
import { CommentImage } from '../feed.models';
import { AttachmentUrlPipe } from './attachment-url.pipe';

/** The GIF and the pictures that a comment is to have. */
@Component({
  selector: 'orvel-attachment-strip',
  imports: [AttachmentUrlPipe, I18nPipe, OrvelIconComponent, OrvelSpinnerComponent],
  template: `
    <ul>
      @for (attachment of attachments(); track attachment) {
        <li>
          @if (!isAttachmentLoading(attachment)) {
            <img [src]="attachment | orvelAttachmentUrl" [alt]="'comment.attachment' | i18n" />
          }
          @if (isPosting()) {
            <div class="cover"><orvel-spinner /></div>
          } @else {
            <button
              type="button"
              class="hit-area"
              [attr.aria-label]="'common.delete' | i18n"
              (click)="removeAttachment.emit($index)"
            >
              <orvel-icon icon="close" />
            </button>
          }
        </li>
      }
    </ul>
  `,
  styles: `
    ul {
      display: flex;
      gap: var(--orvel-space-12);
      padding-block: var(--orvel-space-8);
    }

    li,
    img {
      width: 70px;
      height: 70px;
      border-radius: var(--orvel-radius-item);
    }

    li {
      position: relative;
      background: var(--orvel-color-base-50);
    }

    img {
      object-fit: cover;
    }

    .cover {
      position: absolute;
      inset: 0;
      display: grid;
      place-items: center;
      border-radius: inherit;
      background: rgb(255 255 255 / 0.7);
    }

    button {
      --orvel-icon-font-size: 1.4rem;

      position: absolute;
      top: -8px;
      right: -8px;
      display: grid;
      place-items: center;
      width: 24px;
      height: 24px;
      border-radius: 50%;
      background: var(--orvel-color-base-500);
      color: var(--orvel-color-white);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AttachmentStripComponent {
  private readonly pickerConnectorService = inject(PickerConnectorService);

  readonly attachments = input.required<readonly (string | CommentImage | File)[]>();
  readonly isPosting = input(false);
  /** Gives its place in the strip. */
  readonly removeAttachment = output<number>();

  constructor() {
    const { nativeElement: host } = inject<ElementRef<HTMLElement>>(ElementRef);
    // Where the page has been scrolled, what is new above the field stays outside.
    afterNextRender(() => host.scrollIntoView({ block: 'nearest' }));
  }

  protected isAttachmentLoading(attachment: unknown): boolean {
    return this.pickerConnectorService.isGiphyAttachmentLoading(attachment);
  }
}
