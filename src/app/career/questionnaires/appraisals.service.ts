import { Injectable } from '@angular/core';
import { environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable } from 'rxjs';
import { AppraisalQuestionnaireMapper, AppraisalReply } from './questionnaire.mapper';
import { ActionPlanChange, AnswerChange, Questionnaire } from './questionnaire.models';
import { QuestionnaireItemReply, QuestionnaireService, toQuestionnaireTile } from './questionnaire.service';

/** The talks about their work that employees prepare in writing. */
@Injectable({ providedIn: 'root' })
export class AppraisalsService extends QuestionnaireService<AppraisalReply> {
  protected readonly paths = {
    list: environment.appraisalsApiEndpoint,
    item: environment.appraisalByIdApiEndpoint,
    newFile: environment.appraisalPostFile,
    storedFile: environment.appraisalUpdateFile,
    deletion: environment.appraisalDeleteFile,
  };
  protected readonly itemMapper = AppraisalQuestionnaireMapper;

  getAppraisals(): Observable<Tile[]> {
    return this.getTiles(mapToTile);
  }

  getAppraisal(id: number): Observable<Questionnaire> {
    return this.getItem(id);
  }

  patchAppraisal(
    appraisal: Questionnaire,
    answers: AnswerChange[],
    actionPlanFields: ActionPlanChange[],
  ): Observable<Questionnaire> {
    return this.patchItem(appraisal, answers, actionPlanFields);
  }
}

const mapToTile = (item: QuestionnaireItemReply): Tile => ({
  ...toQuestionnaireTile(item),
  type: 'appraisal',
  url: `${environment.appraisalsApiEndpoint}/${item.id}`,
  appraiser: item.reviewer ?? undefined,
  time: item.time || undefined,
});
