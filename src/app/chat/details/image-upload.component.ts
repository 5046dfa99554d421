import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { I18nPipe, I18nService, NotificationService, isAccepted, toChooserTypes } from '@app/core';
import { AvatarComponent, OrvelIconComponent } from '@app/ui/components';
import { kilobytesToBytes } from '@app/widgets';
import { OrvelTooltipDirective } from '@app/widgets/components';

/** The picture of a group, which whoever may do so changes by a tap. It is checked here, and stored by the screen. */
@Component({
  selector: 'orvel-image-upload',
  imports: [AvatarComponent, I18nPipe, OrvelIconComponent, OrvelTooltipDirective],
  template: `
    <button
      type="button"
      orvelTooltip
      [tooltip]="'chats.edit-image' | i18n"
      [disableTooltipView]="!isPermissionAvailable()"
      [attr.aria-label]="'chats.edit-image' | i18n"
      [disabled]="!isPermissionAvailable()"
      (click)="handleSelectImage()"
    >
      @if (image(); as address) {
        <orvel-avatar size="xxl" mode="thumbnail" [thumbnailUrl]="address" />
      }
      @if (isPermissionAvailable() || !image()) {
        <orvel-icon icon="camera" [class.over]="image() && !newImageSelected()" />
      }
    </button>
    <input #picker type="file" hidden [accept]="chooserTypes" (change)="onFileSelected(picker)" />
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      --orvel-icon-font-size: 2.8rem;

      display: grid;
      place-items: center;
      width: 8rem;
      height: 8rem;
      border-radius: 50%;
      background: var(--orvel-color-base-500);
      color: var(--orvel-color-white);

      > * {
        grid-area: 1 / 1;
      }
    }

    button:not(:hover, :focus-visible) .over {
      visibility: hidden;
    }

    button:enabled:hover orvel-avatar,
    button:focus-visible orvel-avatar {
      opacity: 0.4;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ImageUploadComponent {
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);
  private readonly picker = viewChild.required<ElementRef<HTMLInputElement>>('picker');

  readonly image = input<string>();
  readonly isPermissionAvailable = input(false);
  readonly validExtensions = input('jpg,png,jpeg');
  readonly maxKBFileSize = input(1000);
  readonly onUpload = output<File>();

  /** From then on the camera stays in view. */
  protected readonly newImageSelected = signal(false);
  protected readonly chooserTypes = toChooserTypes('png,jpg,jpeg');

  protected handleSelectImage(): void {
    this.picker().nativeElement.value = ''; // the same file may be chosen again
    this.picker().nativeElement.click();
  }

  protected onFileSelected({ files }: HTMLInputElement): void {
    const file = files?.[0];
    if (!file || !this.validateFile(file)) return;
    this.newImageSelected.set(true);
    this.onUpload.emit(file);
  }

  private validateFile({ name, size }: File): boolean {
    let error = '';
    if (!isAccepted(name, this.validExtensions()))
      error = this.i18n.translate('file-upload.error.invalid-type');
    else if (size > kilobytesToBytes(this.maxKBFileSize()))
      error = `${this.i18n.translate('file-upload.error.maximum-size')} ${this.maxKBFileSize()}KB`;
    if (error) this.notificationService.showToast('error', error);
    return !error;
  }
}
