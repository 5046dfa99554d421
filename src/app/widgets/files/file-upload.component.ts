import {
  ChangeDetectionStrategy,
  Component,
  computed,
  forwardRef,
  inject,
  input,
  model,
  output,
} from '@angular/core';
import { NG_VALUE_ACCESSOR, ValidationErrors } from '@angular/forms';
import { CaptionPipe, FileService, I18nPipe, OutsideAddressService, PlatformService } from '@app/core';
import { FabButtonComponent, OrvelIconButtonComponent, OrvelIconComponent } from '@app/ui/components';
import { FileControl } from './file-control';
import { ToKBPipe } from './to-kb.pipe';

/** Takes the files that belong to an answer, and gives them back. */
@Component({
  selector: 'orvel-file-upload',
  imports: [
    CaptionPipe,
    FabButtonComponent,
    I18nPipe,
    OrvelIconButtonComponent,
    OrvelIconComponent,
    ToKBPipe,
  ],
  templateUrl: './file-upload.component.html',
  styleUrls: ['./file-rows.scss', './file-upload.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => FileUploadComponent), multi: true },
  ],
})
export class FileUploadComponent extends FileControl {
  private readonly fileService = inject(FileService);
  private readonly outsideAddressService = inject(OutsideAddressService);
  private readonly platformService = inject(PlatformService);

  readonly accept = input('pdf, csv, xls, xlsx, doc, docx, rtf, png, jpg, jpeg');
  readonly disabled = model(false);
  readonly fileUploadedRemoved = output<File>();

  protected readonly isDisabled = computed(() => this.disabled() || this.isFull());

  protected removeFile(file: File): void {
    this.fileUploadedRemoved.emit(file);
    this.removeUploadedFile(file);
  }

  /**
   * Saves the user's own copy in a browser. On a phone the stored copy is opened, if there is one, and everywhere when
   * the other is empty: that only stands for a file that couldn't be fetched.
   */
  protected async downloadFile(file: File): Promise<void> {
    const hasCopy = file.size > 0 && (await this.platformService.platformIs('web'));
    const stored = hasCopy ? undefined : this.fileUrls()?.find(({ name }) => name === file.name);
    if (stored?.url) void this.outsideAddressService.open(stored.url);
    else this.fileService.returnFile(file);
  }

  protected validateFiles(files: File[]): ValidationErrors | null {
    if (!this.multiple() && files.length + (this.files()?.length ?? 0) > 1) {
      return { singleFile: this.i18n.translate('file-upload.error.single-file') };
    }
    return this.findErrors(files, `${this.maxKBFileSize()}KB`)[0] ?? null;
  }

  writeValue(value: File | File[] | null): void {
    this.files.set(value ? [value].flat() : []);
  }
  setDisabledState(isDisabled: boolean): void {
    this.disabled.set(isDisabled);
  }
}
