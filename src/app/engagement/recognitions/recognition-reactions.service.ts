import { Injectable, inject, signal } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { Drafts, Sending } from '@app/core';
import { Observable, map } from 'rxjs';
import { findInPages } from '../find-in-pages';
import { ReactionsService } from '../reactions.service';
import { isSameText } from '../same-text';
import { RecognitionDetails, RecognitionType, identifyRecognition } from './recognition.models';
import { RecognitionService } from './recognition.service';

/** The user's likes of recognitions, and answers to them. */
@Injectable({ providedIn: 'root' })
export class RecognitionReactionsService extends ReactionsService<RecognitionDetails> {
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
    const isSaved = (saved?: RecognitionDetails) =>
      !!saved && isSameText(response, saved.response ?? '', this.sanitizer);
    this.answers.send(answer$, {
      about: this.identify(recognition),
      search: { find: () => this.find(recognition).pipe(map((saved) => isSaved(saved) || undefined)) },
      onSuccess: () => {
        unsentAnswer.set(undefined);
        this.change(recognition, { response, responseTime: new Date().toISOString() });
      },
    });
  }

  protected getLikes(recognition: RecognitionDetails): Observable<Partial<RecognitionDetails> | undefined> {
    return this.find(recognition).pipe(
      map((saved) => saved && { likes: saved.likes, isLiked: saved.isLiked }),
    );
  }

  /** As the service has it by now. */
  private find(recognition: RecognitionDetails): Observable<RecognitionDetails | undefined> {
    const identity = this.identify(recognition);
    return findInPages(
      (page) => this.recognitionService.getTimeLineRecognitions(page),
      (other) => this.identify(other) === identity,
    );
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
