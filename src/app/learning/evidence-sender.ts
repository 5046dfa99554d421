import { inject } from '@angular/core';
import {
  FileLink,
  FileSender,
  I18nService,
  NotificationService,
  OutboxService,
  Search,
  SendFile,
  identifyFile,
} from '@app/core';
import { Observable, map, of } from 'rxjs';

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
  /** All files that it was given, by their identities. */
  private readonly given = new Map<string, File>();

  /** Yields whether all files are stored. */
  store(files: File[], send: SendFile, { about, uploads, uploads$ }: EvidencePlace): Observable<boolean> {
    for (const file of files) this.given.set(identifyFile(file), file);
    const sendOrFind = (file: File) => {
      const hasSameName = ({ name }: { name: string }) => name === file.name;
      const others = [...this.given.values()].filter((other) => other !== file);
      // Phones name their photos alike: this one has arrived when there are more than all others make.
      const search: Search<unknown> = {
        known$: of([...uploads, ...others].filter(hasSameName)),
        find: ({ size }) =>
          uploads$.pipe(map((stored) => stored.filter(hasSameName).length > size || undefined)),
      };
      return this.outbox.send(`${about}/${identifyFile(file)}`, send(file), search);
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
