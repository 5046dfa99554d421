import { inject } from '@angular/core';
import { I18nService, NotificationService } from '@app/core';
import { identifyFile } from '@app/widgets';
import {
  EMPTY,
  Observable,
  catchError,
  concat,
  concatMap,
  defer,
  from,
  ignoreElements,
  map,
  of,
  tap,
} from 'rxjs';

type Send = (file: File) => Observable<unknown>;

/**
 * Has a service store the files that a user has chosen, one after the other. After a failure the same files may be
 * handed in again: only those that aren't stored yet are sent.
 */
export class EvidenceSender {
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);
  private readonly stored = new Set<string>();

  /** The user hears how it went. Yields whether all files are stored. */
  store(files: File[], send: Send): Observable<boolean> {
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

  /** Yields the files that could not be stored, once all have had their turn. */
  sendMissing(files: File[], send: Send): Observable<File[]> {
    return defer(() => {
      const failedFiles: File[] = [];
      const tryToSend = (file: File) =>
        this.sendOnce(file, send).pipe(
          catchError(() => {
            failedFiles.push(file);
            return EMPTY;
          }),
        );
      return concat(from(files).pipe(concatMap(tryToSend), ignoreElements()), of(failedFiles));
    });
  }

  private sendOnce(file: File, send: Send): Observable<unknown> {
    const identity = identifyFile(file);
    if (this.stored.has(identity)) return EMPTY;
    return send(file).pipe(tap({ complete: () => this.stored.add(identity) }));
  }
}
