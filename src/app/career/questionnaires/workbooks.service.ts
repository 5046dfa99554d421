import { Injectable } from '@angular/core';
import { environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable } from 'rxjs';
import { WorkbookQuestionnaireMapper, WorkbookReply } from './questionnaire.mapper';
import { ActionPlanChange, AnswerChange, Questionnaire } from './questionnaire.models';
import { QuestionnaireItemReply, QuestionnaireService, toQuestionnaireTile } from './questionnaire.service';

/** The exercises that employees work through in writing. */
@Injectable({ providedIn: 'root' })
export class WorkbooksService extends QuestionnaireService<WorkbookReply> {
  protected readonly paths = {
    list: environment.workbooksApiEndpoint,
    item: environment.workbookByIdApiEndpoint,
    newFile: environment.workbookPostFile,
    storedFile: environment.workbookUpdateFile,
    deletion: environment.workbooksDeleteFile,
  };
  protected readonly itemMapper = WorkbookQuestionnaireMapper;

  getWorkbooks(): Observable<Tile[]> {
    return this.getTiles(mapToTile);
  }

  getWorkbook(id: number): Observable<Questionnaire> {
    return this.getItem(id);
  }

  patchWorkbook(
    workbook: Questionnaire,
    answers: AnswerChange[],
    actionPlanFields: ActionPlanChange[],
  ): Observable<Questionnaire> {
    return this.patchItem(workbook, answers, actionPlanFields);
  }
}

const mapToTile = (item: QuestionnaireItemReply): Tile => ({
  ...toQuestionnaireTile(item),
  type: 'workbook',
  url: `${environment.workbooksApiEndpoint}/${item.id}`,
  reviewer: item.reviewer ?? undefined,
});
