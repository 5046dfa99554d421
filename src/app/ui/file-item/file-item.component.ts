import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { CaptionPipe, FileLink, I18nPipe, createLocalAddress, hasPhoneShell } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';

/** Opened from the device, these could run scripts in the app's name. So could a file whose type is unknown. */
const ACTIVE_TYPES = /^$|html|\b(xml|xsl)\b/;

/** One attached or downloadable file: a record of a service or one that the user has just picked. */
@Component({
  selector: 'orvel-file-item',
  imports: [CaptionPipe, I18nPipe, OrvelIconComponent],
  templateUrl: './file-item.component.html',
  styleUrl: './file-item.component.scss',
  host: { '[class]': "'bg--' + bgColor()", '[class.bordered]': 'showBorder()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FileItemComponent {
  readonly download = input.required<File | FileLink>();
  readonly mainIconType = input('image');
  readonly displayRemoveBtn = input(false);
  readonly displayDownloadBtn = input(true);
  readonly bgColor = input('base-50');
  readonly showImagePreview = input(false);
  readonly showBorder = input(false);
  readonly deleted = output<File | FileLink>();

  protected readonly size = computed(() => {
    const file = this.download();
    const size = file instanceof File ? Math.ceil(file.size / 1024) : file.size;
    return Number(size) ? `${size} KB` : '';
  });

  private readonly pickedFile = computed(() => {
    const file = this.download();
    const isAddressNeeded = this.showImagePreview() || this.displayDownloadBtn();
    return isAddressNeeded && file instanceof File ? file : null;
  });
  private readonly localAddress = createLocalAddress(this.pickedFile);
  protected readonly address = computed(() => {
    const file = this.download();
    return file instanceof File ? this.localAddress() : file.url;
  });
  protected readonly linkAddress = computed(() => {
    const file = this.pickedFile();
    // A phone's shell has no second window: the file would take the app's place, and the form with it.
    const isLocked = file && (hasPhoneShell() || ACTIVE_TYPES.test(file.type));
    return isLocked ? null : this.address() || null;
  });
}
