import { EMPTY, Observable, catchError, concat, concatMap, defer, from, ignoreElements, of, tap } from 'rxjs';
import { identifyFile } from './identify-file';

export type SendFile = (file: File) => Observable<unknown>;

/**
 * Has a service store the files that a user has chosen, one after the other. After a failure the same files may be
 * handed in again: only those that aren't stored yet are sent.
 */
export class FileSender {
  private readonly stored = new Set<string>();

  /** Yields the files that could not be stored, once all have had their turn. */
  sendMissing(files: File[], send: SendFile): Observable<File[]> {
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

  private sendOnce(file: File, send: SendFile): Observable<unknown> {
    const identity = identifyFile(file);
    if (this.stored.has(identity)) return EMPTY;
    return send(file).pipe(tap({ complete: () => this.stored.add(identity) }));
  }
}
