import { Injectable, inject } from '@angular/core';
import { FileMimeType, NotificationService } from '@app/core';

/** Makes a file of what the crop dialog closed with. */
@Injectable({ providedIn: 'root' })
export class CroppedImageService {
  private readonly notifications = inject(NotificationService);

  /** A JPEG file, white where the picture is transparent. Null, and a toast, when the browser can't encode it. */
  async toFile(croppedImage: HTMLCanvasElement, name: string): Promise<File | null> {
    const type = FileMimeType.jpg;
    const context = croppedImage.getContext('2d')!;
    context.globalCompositeOperation = 'destination-over';
    context.fillStyle = 'white';
    context.fillRect(0, 0, croppedImage.width, croppedImage.height);
    const blob = await new Promise<Blob | null>((resolve) => croppedImage.toBlob(resolve, type, 1));
    croppedImage.width = 0; // phones have memory for few canvases, and clear them up late
    if (blob) return new File([blob], name, { type });
    this.notifications.showToast('error', 'common.error');
    return null;
  }
}
