import {
  ChangeDetectionStrategy,
  Component,
  computed,
  forwardRef,
  inject,
  input,
  model,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import {
  AbstractControl,
  NG_VALIDATORS,
  NG_VALUE_ACCESSOR,
  ValidationErrors,
  Validator,
} from '@angular/forms';
import { from } from 'rxjs';
import { CaptionPipe, FileService, I18nPipe, PlatformService } from '@app/core';
import { OrvelIconButtonComponent, OrvelIconComponent } from '@app/ui/components';
import { FileControl } from './file-control';

/** Takes files that are chosen, dropped or, on Android, photographed. */
@Component({
  selector: 'orvel-drag-drop',
  imports: [CaptionPipe, I18nPipe, OrvelIconButtonComponent, OrvelIconComponent],
  templateUrl: './drag-drop.component.html',
  styleUrls: ['./file-rows.scss', './drag-drop.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => DragDropComponent), multi: true },
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => DragDropComponent), multi: true },
  ],
  host: { '(document:dragover)': 'keepPage($event)', '(document:drop)': 'keepPage($event)' },
})
export class DragDropComponent extends FileControl implements Validator {
  private readonly fileService = inject(FileService);

  readonly accept = input('jpg, png, pdf, doc, docx, csv, xls, xlsx, rtf');
  readonly isDisabled = model(false);
  readonly iconColor = input<string>();
  readonly icon = input<string>();
  readonly hasMinimalWriting = input(false);

  protected readonly platform = toSignal(from(inject(PlatformService).getPlatform()));
  protected readonly isClosed = computed(() => this.isDisabled() || this.isFull());

  protected async takePhoto(): Promise<void> {
    const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera');
    const photo = await Camera.getPhoto({
      source: CameraSource.Camera,
      resultType: CameraResultType.Base64,
      quality: 75,
      saveToGallery: true,
    }).catch(() => null); // cancelled, or not allowed
    if (!photo) return;
    const type = `image/${photo.format}`;
    const content = this.fileService.getBlobFromBase64(photo.base64String!, type);
    const time = new Date().toISOString().replace(/[:.]/g, '-');
    const extension = photo.format.replace('e', ''); // "jpeg" becomes "jpg"
    this.changeFiles([new File([content], `IMG-${time}.${extension}`, { type })]);
  }

  /** A file that is dropped anywhere but on a chooser would open in place of the app. */
  protected keepPage(event: DragEvent): void {
    const isFile = event.dataTransfer?.types.includes('Files');
    if (isFile && !(event.target as Element).matches('input[type=file]:enabled')) event.preventDefault();
  }

  protected validateFiles(files: File[]): ValidationErrors | null {
    return this.findErrors(files, `${this.maxKBFileSize()! / 1000}MB`).at(-1) ?? null;
  }

  validate({ value }: AbstractControl<File[] | null>): ValidationErrors | null {
    return this.validateFiles(value || []);
  }
  writeValue(files: File[] | null): void {
    if (files) this.files.set(files);
  }
  setDisabledState(isDisabled: boolean): void {
    this.isDisabled.set(isDisabled);
  }
}
