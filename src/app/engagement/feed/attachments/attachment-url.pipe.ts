import { OnDestroy, Pipe, PipeTransform } from '@angular/core';

/** The address of a GIF, of a stored picture or of a file that was just picked, for as long as it is shown. */
@Pipe({ name: 'orvelAttachmentUrl' })
export class AttachmentUrlPipe implements PipeTransform, OnDestroy {
  private localUrl = '';

  transform(attachment?: string | File | { url: string } | null): string {
    this.ngOnDestroy();
    if (attachment instanceof File) return (this.localUrl = URL.createObjectURL(attachment));
    return typeof attachment === 'string' ? attachment : (attachment?.url ?? '');
  }

  /** Until then the browser keeps the whole file. */
  ngOnDestroy(): void {
    URL.revokeObjectURL(this.localUrl);
  }
}
