import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler, inject } from '@angular/core';
import { Observable } from 'rxjs';
import { SessionOverError, SessionService } from '../auth/session.service';
import { NotificationService } from '../notifications/notification.service';
import { isUnanswered } from './is-unanswered';
import { nameFailure } from './name-failure';
import { OutboxService, Search } from './outbox.service';

/** What follows. The texts are for toasts. */
interface Ending<Answer> {
  /** Which of several things it is, such as the number of a comment in a list. */
  about?: string | number;
  success?: string;
  failure?: string | ((error: Error) => string);
  /** When nobody can look whether it has arrived. */
  unanswered?: string;
  search?: Search<Answer>;
  /** What its field no longer shows. Its writer gets it back when the app ends before there is an answer. */
  text?: string;
  onSuccess?: (answer: Answer) => void;
  onFailure?: (error: unknown) => void;
}

let count = 0;

/**
 * What a button sends: once until there is an answer. The user hears how it went, also after leaving the page; the next
 * user doesn't.
 */
export class Sending {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly notificationService = inject(NotificationService);
  private readonly outbox = inject(OutboxService);
  private readonly session = inject(SessionService);

  /** What has the same name waits for one another, also in other dialogs and on other pages. */
  constructor(private readonly name = `${++count}`) {}

  isSending(about?: string | number): boolean {
    return this.outbox.isSending(this.identify(about));
  }

  send<Answer>(request$: Observable<Answer>, ending: Ending<Answer> = {}): void {
    const { about, onFailure, onSuccess, search, success } = ending;
    const answer$ = this.outbox.send(this.identify(about), request$, search, ending.text);
    answer$.pipe(this.session.failAtEnd()).subscribe({
      next: (answer) => {
        onSuccess?.(answer);
        if (success) this.notificationService.showToast('success', success);
      },
      error: (error: unknown) => {
        onFailure?.(error);
        if (error instanceof SessionOverError) return;
        const { failure = nameFailure(error) } = ending;
        const text = (isUnanswered(error) && ending.unanswered) || failure;
        this.notificationService.showToast('error', typeof text === 'string' ? text : text(error as Error));
        // An answer that can't be read is a fault of ours, not of the connection.
        if (!(error instanceof HttpErrorResponse)) this.errorHandler.handleError(error);
      },
    });
  }

  private identify(about: string | number = ''): string {
    return `${this.name}/${about}`;
  }
}
