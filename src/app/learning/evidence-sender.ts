import { inject } from '@angular/core';
import {
  FileLink,
  FileSender,
  I18nService,
  NotificationService,
  OutboxService,
  SendFile,
  identifyFile,
  searchList,
} from '@app/core';
import { Observable, map } from 'rxjs';

/** The item that the evidence is for, and what has been handed in for it: as the page shows it, and by now. */
interface EvidencePlace {
  about: string;
  uploads: readonly FileLink[];
  uploads$: Observable<readonly FileLink[]>;
}

/** Sends what proves that something was learned. The user hears how it went. */
export class EvidenceSender extends FileSender {
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);
  private readonly outbox = inject(OutboxService);

  /** Yields whether all files are stored. */
  store(files: File[], send: SendFile, { about, uploads, uploads$ }: EvidencePlace): Observable<boolean> {
    const sendOrFind = (file: File) => {
      const search = searchList(
        uploads$,
        ({ name }) => name === file.name,
        uploads,
        ({ url }) => url,
      );
      return this.outbox.send<unknown>(`${about}/${identifyFile(file)}`, send(file), search);
    };
    return this.sendMissing(files, sendOrFind).pipe(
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
