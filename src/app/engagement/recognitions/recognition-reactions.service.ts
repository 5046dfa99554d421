import { Injectable, inject, signal } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { Drafts, NotificationService, Sending, unlessFound } from '@app/core';
import { Observable, map } from 'rxjs';
import { findInPages } from '../find-in-pages';
import { ReactionsService } from '../reactions.service';
import { isSameText } from '../same-text';
import {
  RecognitionDetails,
  RecognitionType,
  RecognitionsPage,
  identifyRecognition,
  isGroup,
} from './recognition.models';
import { RecognitionService } from './recognition.service';

/** The user's likes of recognitions, and answers to them. */
@Injectable({ providedIn: 'root' })
export class RecognitionReactionsService extends ReactionsService<RecognitionDetails> {
  private readonly notificationService = inject(NotificationService);
  private readonly recognitionService = inject(RecognitionService);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly answers = new Sending();
  /** They stay until they have arrived, also when their recognition is closed. */
  private readonly unsentAnswers = new Drafts(
    () => signal<string | undefined>(undefined),
    (text) => text() || text() !== undefined,
  );
  protected readonly identify = identifyRecognition;

  toggleLike(recognition: RecognitionDetails): void {
    const { id, isLiked } = recognition;
    this.sendLike(
      recognition,
      this.requestLike(recognition.recognitionType, id, !isLiked).pipe(
        map(({ likes_count: likes }) => ({ likes, isLiked: !isLiked })),
      ),
    );
  }

  isResponding(recognition: RecognitionDetails): boolean {
    return this.answers.isSending(this.identify(recognition));
  }

  getUnsentAnswer(recognition: RecognitionDetails): string | undefined {
    return this.unsentAnswers.get(this.identify(recognition))();
  }

  respond(recognition: RecognitionDetails, response: string): void {
    const { id, recognitionType } = recognition;
    const unsentAnswer = this.unsentAnswers.get(this.identify(recognition));
    unsentAnswer.set(response);
    const answer$ =
      recognitionType === RecognitionType.GROUP
        ? this.recognitionService.createGroupalRecognitionResponse(id, response)
        : this.recognitionService.createInternalRecognitionResponse(id, response);
    const saved$ = this.findReceived(recognition);
    const isSaved = (saved?: RecognitionDetails) =>
      !!saved && isSameText(response, saved.response ?? '', this.sanitizer);
    // The user may have answered on another device. That is shown first, and this text stays to be sent or not.
    const isOther = (saved?: RecognitionDetails) =>
      !!saved?.response && saved.response !== recognition.response && !isSaved(saved);
    const other$ = saved$.pipe(map((saved) => (isOther(saved) ? saved : undefined)));
    const sent$ = answer$.pipe(
      unlessFound(other$, ({ response, responseTime }) => {
        this.change(recognition, { response, responseTime });
        this.notificationService.showToast('info', 'recognition.already-replied');
      }),
    );
    this.answers.send(sent$, {
      about: this.identify(recognition),
      search: { find: () => saved$.pipe(map((saved) => isSaved(saved) || undefined)) },
      onSuccess: () => {
        unsentAnswer.set(undefined);
        this.change(recognition, { response, responseTime: new Date().toISOString() });
      },
    });
  }

  protected getLikes(recognition: RecognitionDetails): Observable<Partial<RecognitionDetails> | undefined> {
    const timeline = (page: number) => this.recognitionService.getTimeLineRecognitions(page);
    return this.find(recognition, timeline).pipe(
      map((saved) => saved && { likes: saved.likes, isLiked: saved.isLiked }),
    );
  }

  /** Who may answer has received it, and needn't look through everybody's. */
  private findReceived(recognition: RecognitionDetails): Observable<RecognitionDetails | undefined> {
    const { id, recognizedUser } = recognition;
    return !recognizedUser || isGroup(recognizedUser)
      ? this.recognitionService.getGroupRecognitionDetails(id)
      : this.find(recognition, (page) =>
          this.recognitionService.getReceivedRecognitions(recognizedUser.id!, page),
        );
  }

  /** As the service has it by now. */
  private find(
    recognition: RecognitionDetails,
    getPage: (page: number) => Observable<RecognitionsPage>,
  ): Observable<RecognitionDetails | undefined> {
    const identity = this.identify(recognition);
    return findInPages(getPage, (other) => this.identify(other) === identity);
  }

  private requestLike(type: RecognitionType, id: number, isLiked: boolean) {
    if (type === RecognitionType.GROUP)
      return isLiked
        ? this.recognitionService.createGroupRecognitionLike(id)
        : this.recognitionService.deleteGroupRecognitionLike(id);
    return isLiked
      ? this.recognitionService.createInternalRecognitionLike(id)
      : this.recognitionService.deleteInternalRecognitionLike(id);
  }
}
