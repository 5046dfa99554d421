import { Directive, InputSignal, computed, inject, input, output, signal } from '@angular/core';
import { ControlValueAccessor, ValidationErrors } from '@angular/forms';
import { FileLink, I18nService, isAccepted, toChooserTypes } from '@app/core';
import { kilobytesToBytes } from './kilobytes';

/** A form control whose value is a list of files that the user picks on the device. */
@Directive()
export abstract class FileControl implements ControlValueAccessor {
  protected readonly i18n = inject(I18nService);

  abstract readonly accept: InputSignal<string>;
  readonly fileUrls = input<FileLink[]>();
  readonly maxKBFileSize = input<number>();
  readonly multiple = input(true);
  readonly fileError = output<string>();

  protected readonly files = signal<File[] | null>(null);
  protected readonly isFull = computed(() => !this.multiple() && !!this.files()?.length);
  protected readonly chooserTypes = computed(() => toChooserTypes(this.accept()));
  private reportChange: (files: File[] | null) => void = () => undefined;
  private reportTouch: () => void = () => undefined;

  protected onInputChange(chooser: HTMLInputElement): void {
    const files = chooser.disabled ? [] : [...chooser.files!];
    chooser.value = ''; // so that the same file can be chosen again
    if (!files.length) return;
    this.reportTouch();
    const error = this.validateFiles(files);
    if (error) this.fileError.emit(Object.values(error)[0]);
    else this.changeFiles(files);
  }

  protected changeFiles(files: File[] | null): void {
    this.files.set(files);
    this.reportChange(files);
  }

  /** Phones name their photos alike, so only the very file that was tapped goes. */
  protected removeUploadedFile(file: File): void {
    this.changeFiles(this.files()!.filter((other) => other !== file));
  }

  /** The one error to show, under its kind; its value is the text for the user. */
  protected abstract validateFiles(files: File[]): ValidationErrors | null;

  /** Everything that is wrong with the files, in their order, the size of each before its type. */
  protected findErrors(files: File[], limitText: string): ValidationErrors[] {
    const limit = kilobytesToBytes(this.maxKBFileSize() ?? Infinity);
    return files.flatMap(({ name, size }) => {
      const errors: ValidationErrors[] = [];
      if (size > limit) {
        const text = this.i18n.translate('file-upload.error.maximum-size');
        errors.push({ invalidSize: `${text} ${limitText}` });
      }
      if (!isAccepted(name, this.accept())) {
        errors.push({ invalidType: this.i18n.translate('file-upload.error.invalid-type') });
      }
      return errors;
    });
  }

  abstract writeValue(value: unknown): void;
  abstract setDisabledState(isDisabled: boolean): void;
  registerOnChange(reportChange: (files: File[] | null) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(reportTouch: () => void): void {
    this.reportTouch = reportTouch;
  }
}
