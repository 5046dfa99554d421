import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, PaginationReply, environment, toListPage } from '@app/core';
import { BehaviorSubject, Observable, Subject, map } from 'rxjs';
import { RecognitionDetailsMapper, RecognitionReply } from './recognition-details.mapper';
import { RecognitionDetails, RecognitionReason, RecognitionsPage } from './recognition.models';

interface RecognitionsReply {
  recognitions: {
    recognition_object: {
      internal_recognition?: RecognitionReply | null;
      groupal_recognition?: RecognitionReply | null;
    };
  }[];
  pagination: PaginationReply;
}

interface RecognitionReasonReply {
  id: number;
  name: string;
  image_url?: string | null;
  description?: string | null;
}

interface RecognitionWords {
  recognitionReasonId: number;
  comment: string;
}

export interface InternalRecognitionForm extends RecognitionWords {
  /** A key of `coworkerRelationshipsObj`; null where the operator doesn't ask. */
  relationship: number | null;
}

export interface GroupRecognitionForm extends RecognitionWords {
  groupName: string;
  employeeIds: number[];
}

export interface CreatedRecognitionReply {
  id: number;
  /** How many the user may still give. */
  remaining_recognitions_count: number;
  /** Offered to whoever has recognised one colleague. */
  survey?: RecognitionSurveyReply | null;
}

export interface RecognitionSurveyReply {
  id: number;
  first_block_id: number;
  name: string;
}

export interface LikesReply {
  likes_count: number;
}

/** What colleagues recognise in one another. */
@Injectable({ providedIn: 'root' })
export class RecognitionService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  /** The reason that is chosen in the give-recognition form. */
  readonly selectedReasonId = new BehaviorSubject<number | null>(null);
  readonly selectedElementId$ = this.selectedReasonId.asObservable();

  private readonly given = new Subject<void>();
  /** The user has given a recognition. */
  readonly given$ = this.given.asObservable();

  reportGiven(): void {
    this.given.next();
  }

  getReceivedRecognitions(employeeId: number | string, page: number): Observable<RecognitionsPage> {
    return this.getPage(
      this.api.engagement(environment.userReceivedRecognitionsApiEndpoint, employeeId),
      page,
    );
  }

  getSentRecognitions(employeeId: number | string, page: number): Observable<RecognitionsPage> {
    return this.getPage(this.api.engagement(environment.userSentRecognitionsApiEndpoint, employeeId), page);
  }

  /** Everybody's. */
  getTimeLineRecognitions(page: number): Observable<RecognitionsPage> {
    return this.getPage(this.api.engagement(environment.getTimeLineRecognitionsApiEndpoint), page);
  }

  getGroupRecognitionDetails(id: number): Observable<RecognitionDetails> {
    const url = this.api.engagement(environment.getGroupRecognitionDetailsApiEndpoint, id);
    return this.http.get<RecognitionReply>(url).pipe(this.mapper.map(RecognitionDetailsMapper));
  }

  getRecognitionReasons(): Observable<RecognitionReason[]> {
    const url = this.api.engagement(environment.getRecognitionReasonsApiEndpoint);
    return this.http.get<RecognitionReasonReply[]>(url).pipe(this.mapper.mapEach(toRecognitionReason));
  }

  createInternalRecognition(
    employeeId: number | string,
    { recognitionReasonId, relationship, comment }: InternalRecognitionForm,
  ): Observable<CreatedRecognitionReply> {
    const url = this.api.engagement(environment.createInternalRecognitionApiEndpoint, employeeId);
    return this.give(url, { recognition_reason_id: recognitionReasonId, position: relationship, comment });
  }

  createGroupRecognition(form: GroupRecognitionForm): Observable<CreatedRecognitionReply> {
    return this.give(this.api.engagement(environment.createGroupRecognitionApiEndpoint), {
      groupal_recognition: {
        recognition_reason_id: form.recognitionReasonId,
        group_name: form.groupName,
        comment: form.comment,
        employee_ids: form.employeeIds,
      },
    });
  }

  createInternalRecognitionLike(id: number): Observable<LikesReply> {
    return this.sendLike(environment.createInternalRecognitionLikeApiEndpoint, id);
  }

  deleteInternalRecognitionLike(id: number): Observable<LikesReply> {
    return this.sendLike(environment.deleteInternalRecognitionLikeApiEndpoint, id);
  }

  createGroupRecognitionLike(id: number): Observable<LikesReply> {
    return this.sendLike(environment.createGroupalRecognitionLike, id);
  }

  deleteGroupRecognitionLike(id: number): Observable<LikesReply> {
    return this.sendLike(environment.deleteGroupalRecognitionLike, id);
  }

  createInternalRecognitionResponse(id: number, message: string): Observable<unknown> {
    const url = this.api.engagement(environment.createInternalRecognitionResponseApiEndpoint, id);
    return this.http.post(url, { message });
  }

  createGroupalRecognitionResponse(id: number, message: string): Observable<unknown> {
    const url = this.api.engagement(environment.createGroupalRecognitionResponseApiEndpoint, id);
    return this.http.post(url, { message });
  }

  private getPage(url: string, page: number): Observable<RecognitionsPage> {
    return this.http.get<RecognitionsReply>(url, { params: { page } }).pipe(
      map(({ recognitions, pagination }) => {
        const records = recognitions.flatMap(
          ({ recognition_object: { internal_recognition: internal, groupal_recognition: groupal } }) =>
            [internal, groupal].filter((record) => !!record),
        );
        return toListPage(this.mapper.mapEach(records, RecognitionDetailsMapper), pagination);
      }),
    );
  }

  private give(url: string, recognition: object): Observable<CreatedRecognitionReply> {
    return this.http.post<CreatedRecognitionReply>(url, recognition);
  }

  private sendLike(path: string, id: number): Observable<LikesReply> {
    return this.http.post<LikesReply>(this.api.engagement(path, id), {});
  }
}

const toRecognitionReason = (reply: RecognitionReasonReply): RecognitionReason => ({
  id: reply.id,
  name: reply.name,
  imageUrl: reply.image_url ?? '',
  description: reply.description ?? '',
});
