import { Injectable, inject } from '@angular/core';
import { Observable, map } from 'rxjs';
import { ReactionsService } from '../reactions.service';
import { RecognitionDetails, RecognitionType } from './recognition.models';
import { RecognitionService } from './recognition.service';

/** The user's likes of recognitions, and answers to them. */
@Injectable({ providedIn: 'root' })
export class RecognitionReactionsService extends ReactionsService<RecognitionDetails> {
  private readonly recognitionService = inject(RecognitionService);

  toggleLike(recognition: RecognitionDetails): void {
    const { id, isLiked } = recognition;
    this.sendLike(
      recognition,
      this.requestLike(recognition.recognitionType, id, !isLiked).pipe(
        map(({ likes_count: likes }) => ({ likes, isLiked: !isLiked })),
      ),
    );
  }

  respond(recognition: RecognitionDetails, response: string): Observable<unknown> {
    const { id, recognitionType } = recognition;
    const answer$ =
      recognitionType === RecognitionType.GROUP
        ? this.recognitionService.createGroupalRecognitionResponse(id, response)
        : this.recognitionService.createInternalRecognitionResponse(id, response);
    return this.send(
      recognition,
      answer$.pipe(map(() => ({ response, responseTime: new Date().toISOString() }))),
    );
  }

  /** Recognitions of one colleague and those of a group are numbered apart. */
  protected identify({ id, recognitionType }: RecognitionDetails): string {
    return `${recognitionType}/${id}`;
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
