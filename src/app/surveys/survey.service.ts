import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, PaginationReply, environment } from '@app/core';
import { Observable, map } from 'rxjs';
import { SurveyBlockMapper, SurveyBlockReadReply } from './block/survey-block.mapper';
import { SurveyBlock, SurveyBlockAnswers, SurveyBlockReply } from './block/survey-block.models';
import { PushSurveyReply } from './survey-tile.mapper';
import { PushSurvey, PushSurveysPage } from './survey.models';

interface PushSurveysReply {
  push_surveys: PushSurveyReply[];
  pagination: PaginationReply;
}

/** The blocks of every kind of survey, and their answers. */
@Injectable({ providedIn: 'root' })
export class SurveyService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getSurveys(): Observable<PushSurveysPage> {
    const url = this.api.engagement(environment.getPushSurveysApiEndpoint);
    return this.http.get<PushSurveysReply>(url).pipe(
      map(({ push_surveys: surveys, pagination }) => ({
        surveys: this.mapper.mapEach(surveys, toPushSurvey),
        pagination,
      })),
    );
  }

  getSurveyBlock(blockId: number): Observable<SurveyBlock> {
    return this.getBlock(this.api.engagement(environment.getPushSurveyBlockApiEndpoint, blockId));
  }

  getRecogntionSurveyBlock(blockId: number, recognitionId: number): Observable<SurveyBlock> {
    const url = this.api.engagement(environment.getRecognitionSurveyBlockApiEndpoint, blockId);
    return this.getBlock(url, aboutRecognition(recognitionId));
  }

  getEvaluationSurveyBlock(blockId: number, employeeId: number, periodId: number): Observable<SurveyBlock> {
    const url = this.api.engagement(environment.getEvaluationSurveyBlockApiEndpoint, blockId);
    return this.getBlock(url, aboutEmployee(employeeId, periodId));
  }

  /** All questions of an evaluation with their answers, as one block. */
  getEvaluationSurveyReadOnlyBlock(evaluationId: number): Observable<SurveyBlock> {
    return this.getBlock(
      this.api.engagement(environment.getEvaluationSurveyReadonlyBlockApiEndpoint, evaluationId),
    );
  }

  getKnowledgeCheckBlock(knowledgeCheckId: number, blockId: number): Observable<SurveyBlock> {
    return this.getBlock(this.api.learning(environment.getKnowledgeCheckBlock, knowledgeCheckId, blockId));
  }

  /** The same for a knowledge check that was completed. */
  getKnowledgeCheckReadOnlyBlock(knowledgeCheckId: number): Observable<SurveyBlock> {
    return this.getBlock(this.api.learning(environment.getKnowledgeCheckReadOnlyBlock, knowledgeCheckId));
  }

  postSurveyAnswers(blockId: number, answers: SurveyBlockAnswers): Observable<SurveyBlockReply> {
    const url = this.api.engagement(environment.postPushSurveyBlockAnswersApiEndpoint, blockId);
    return this.http.post<SurveyBlockReply>(url, answers);
  }

  postRecognitionSurveyAnswers(
    blockId: number,
    { push_answers: answers }: SurveyBlockAnswers,
    recognitionId: number,
  ): Observable<SurveyBlockReply> {
    const url = this.api.engagement(environment.postRecognitionSurveyBlockAnswersApiEndpoint, blockId);
    return this.http.post<SurveyBlockReply>(url, { answers }, { params: aboutRecognition(recognitionId) });
  }

  postEvaluationSurveyAnswers(
    blockId: number,
    { push_answers: answers }: SurveyBlockAnswers,
    employeeId: number,
    periodId: number,
  ): Observable<SurveyBlockReply> {
    const url = this.api.engagement(environment.postEvaluationBlockAnswersApiEndpoint, blockId);
    const params = aboutEmployee(employeeId, periodId);
    return this.http.post<SurveyBlockReply>(url, { answers }, { params });
  }

  /** The answer to the last block has the score. */
  postKnowledgeCheckAnswers(
    knowledgeCheckId: number,
    blockId: number,
    answers: SurveyBlockAnswers,
  ): Observable<SurveyBlockReply> {
    const url = this.api.learning(environment.postKnowledgeCheckAnswers, knowledgeCheckId, blockId);
    return this.http.post<SurveyBlockReply>(url, answers);
  }

  private getBlock(url: string, params?: Record<string, number>): Observable<SurveyBlock> {
    return this.http.get<SurveyBlockReadReply>(url, { params }).pipe(this.mapper.map(SurveyBlockMapper));
  }
}

const aboutRecognition = (recognitionId: number) => ({ internal_recognition_id: recognitionId });

const aboutEmployee = (employeeId: number, periodId: number) => ({
  employee_id: employeeId,
  period_id: periodId,
});

const toPushSurvey = (survey: PushSurveyReply): PushSurvey => ({
  id: survey.id,
  name: survey.name,
  endDate: survey.end_date,
  firstBlockId: survey.first_block_id,
});
