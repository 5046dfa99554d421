import { Injectable, inject } from '@angular/core';
import type { WriteFileResult } from '@capacitor/filesystem';
import { openWindow } from '@shared/open-window';
import { PlatformService } from '../device/platform.service';
import { SecondTapService } from '../device/second-tap.service';
import { NotificationService } from '../notifications/notification.service';

export enum FileMimeType {
  pdf = 'application/pdf',
  jpg = 'image/jpeg',
  png = 'image/png',
  ics = 'text/calendar',
  ppt = 'application/vnd.ms-powerpoint',
}

/** A download starts after the click, and a PDF's tab may be reloaded for as long as its address is valid. */
const ADDRESS_RELEASE_MS = 3_600_000;

/** Brings a document to the user: through the device's own apps on a phone, through the browser elsewhere. */
@Injectable({ providedIn: 'root' })
export class FileService {
  private readonly notificationService = inject(NotificationService);
  private readonly platformService = inject(PlatformService);
  private readonly secondTap = inject(SecondTapService);

  async openFile(fileName: string, data: Blob, contentType?: string): Promise<void> {
    if (await this.platformService.platformIs('web'))
      return this.saveFileWebPlatform(fileName, data, contentType);
    const { uri } = await this.saveFileMobilePlatform(fileName, data);
    await this.openFileMobilePlatform(uri, contentType);
  }

  /** Writes into the app's private folder. The result's `uri` is what `openFileMobilePlatform` opens. */
  async saveFileMobilePlatform(fileName: string, blob: Blob): Promise<WriteFileResult> {
    const { Directory, Filesystem } = await import('@capacitor/filesystem');
    return Filesystem.writeFile({
      path: fileName.replace(/[/\\]/g, '-'), // a title's slash is no folder, and nothing leaves the folder
      data: await this.convertBlobToBase64(blob),
      directory: Directory.Library,
    });
  }

  async openFileMobilePlatform(filePath: string, contentType?: string): Promise<void> {
    try {
      const { FileOpener } = await import('@capacitor-community/file-opener');
      await FileOpener.open({
        filePath,
        contentType: contentType ?? this.getMimeType(filePath),
        openWithDefault: true,
      });
    } catch {
      this.notificationService.showToast('error', 'common.error');
    }
  }

  /** Shows a PDF in a new tab and downloads anything else; a PDF too when the browser refuses the tab. */
  saveFileWebPlatform(fileName: string, data: BlobPart, contentType?: string): void {
    this.secondTap.ignore();
    const type = contentType ?? this.getMimeType(fileName);
    const address = createAddress(new Blob([data], { type }));
    if (type !== FileMimeType.pdf || !openWindow(address)) download(address, fileName);
  }

  /** Gives the user's own file back to them. */
  returnFile(file: File): void {
    this.secondTap.ignore();
    download(createAddress(file), file.name);
  }

  /** The data as Base64 text; unstripped, as a whole data address. */
  async getBase64FromFile(data: BlobPart, strip = true): Promise<string> {
    const address = await this.convertBlobToBase64(new Blob([data]));
    return strip ? address.slice(address.indexOf(',') + 1) : address;
  }

  getBlobFromBase64(base64: string, contentType = '', sliceSize = 512): Blob {
    const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
    const slices: Uint8Array<ArrayBuffer>[] = [];
    for (let start = 0; start < bytes.length; start += sliceSize)
      slices.push(bytes.subarray(start, start + sliceSize));
    return new Blob(slices, { type: contentType });
  }

  /** The blob as a data address: its type, then its bytes as Base64 text. */
  convertBlobToBase64(blob: Blob): Promise<string> {
    return new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(reader.result as string);
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(blob);
    });
  }

  /** Guessed from a name with one of these endings anywhere in it; every other file counts as a PDF. */
  getMimeType(fileName: string): FileMimeType {
    const ending = (['ics', 'png', 'jpg', 'ppt'] as const).find((type) => fileName.indexOf(`.${type}`) > 0);
    return FileMimeType[ending ?? 'pdf'];
  }
}

function createAddress(data: Blob): string {
  const address = URL.createObjectURL(data);
  setTimeout(() => URL.revokeObjectURL(address), ADDRESS_RELEASE_MS);
  return address;
}

function download(address: string, fileName: string): void {
  const link = document.createElement('a');
  link.href = address;
  link.download = fileName;
  link.click();
}
