import { inject } from '@angular/core';
import { FileSender, I18nService, NotificationService, SendFile } from '@app/core';
import { Observable, map } from 'rxjs';

/** Sends what proves that something was learned. The user hears how it went. */
export class EvidenceSender extends FileSender {
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);

  /** Yields whether all files are stored. */
  store(files: File[], send: SendFile): Observable<boolean> {
    return this.sendMissing(files, send).pipe(
      map((failedFiles) => {
        const text = this.i18n.translate('competences.error.file-uploaded');
        for (const { name } of failedFiles) this.notificationService.showToast('error', `${name}, ${text}`);
        const isDone = !failedFiles.length;
        if (isDone) this.notificationService.showToast('success', 'competences.success.file-uploaded');
        return isDone;
      }),
    );
  }
}
