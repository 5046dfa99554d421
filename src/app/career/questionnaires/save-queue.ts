import { computed, inject, signal } from '@angular/core';
import { I18nService, NotificationService, Sending } from '@app/core';
import { Observable, Subject, first, of, switchMap } from 'rxjs';
import { AnswerSheet, ClosedItemError, SavePurpose, isSubmission } from './answer-sheet';
import { AutoSaveService, AutoSaveStatus } from './auto-save.service';
import { Omission } from './file-answers';

const SUCCESS: Partial<Record<SavePurpose, string>> = {
  progress: 'questionnaire.save-success',
  submit: 'questionnaire.submit-success',
  review: 'review.review-requested',
};

interface Save {
  sheet: AnswerSheet;
  purpose: SavePurpose;
}

/** Saves the answers of a page, one save at a time. Whatever asks for one meanwhile leads to one more after it. */
export class SaveQueue {
  private readonly autoSaveService = inject(AutoSaveService, { optional: true });
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);
  private readonly sending = new Sending();
  /** What is under way, and what follows: perhaps of another item, to which the page has led on. */
  private readonly queue = signal<Save[]>([]);
  private readonly ended$ = new Subject<boolean>();

  /** Whether the user waits for a save. */
  readonly isAwaited = computed(() => this.queue().some(({ purpose }) => purpose !== 'autosave'));
  hasFailed = false;

  save(sheet: AnswerSheet, purpose: SavePurpose): void {
    // What else comes before the page is covered is a second tap, or a text that the user leaves: both are in that save.
    if (this.isAwaited()) return;
    const [current] = this.queue();
    const next = { sheet, purpose };
    this.queue.set(current ? [current, next] : [next]);
    if (!current) this.start();
  }

  /** Yields whether nothing is left to be stored in the end. */
  saveAll(sheet: AnswerSheet, purpose: SavePurpose): Observable<boolean> {
    if (!sheet.hasUnstoredAnswers) return of(true);
    if (!this.queue().length) this.save(sheet, purpose);
    return this.ended$.pipe(
      first(),
      switchMap((isStored) => (isStored ? this.saveAll(sheet, purpose) : of(!sheet.hasUnstoredAnswers))),
    );
  }

  private start(): void {
    const [{ purpose, sheet }] = this.queue();
    const isAutosave = purpose === 'autosave';
    if (isAutosave) this.autoSaveService?.report(AutoSaveStatus.loading);
    this.sending.send(sheet.store(purpose), {
      failure: (error) =>
        error instanceof ClosedItemError ? 'questionnaire.already-submitted' : 'questionnaire.save-error',
      search: isSubmission(purpose) ? { find: () => sheet.find(purpose) } : undefined,
      onSuccess: (omissions) => {
        this.autoSaveService?.report(isAutosave ? AutoSaveStatus.justCompleted : AutoSaveStatus.lastSave);
        if (omissions.length) this.autoSaveService?.report(AutoSaveStatus.error);
        this.tell(purpose, omissions);
        this.end(!omissions.length);
      },
      onFailure: (error) => {
        if (error instanceof ClosedItemError) this.autoSaveService?.forget();
        else if (isAutosave) this.autoSaveService?.report(AutoSaveStatus.error);
        this.end(false);
      },
    });
  }

  private tell(purpose: SavePurpose, omissions: Omission[]): void {
    const success = SUCCESS[purpose];
    if (success && !omissions.length) this.notificationService.showToast('success', success);
    for (const { name, reason } of omissions)
      if (reason) this.notificationService.showToast('error', `${name}, ${this.i18n.translate(reason)}`);
  }

  private end(isStored: boolean): void {
    this.hasFailed = !isStored;
    this.queue.update(([, ...next]) => next);
    if (this.queue().length) this.start();
    else this.ended$.next(isStored);
  }
}
