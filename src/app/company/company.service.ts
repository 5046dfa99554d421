import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import { SurveyDrawerRequest, SurveyType } from './surveys/survey.models';

@Injectable({ providedIn: 'root' })
export class CompanyService {
  /** Reaches whoever plays surveys at that moment; nothing is kept for later. */
  readonly surveyDrawerToggled = new Subject<SurveyDrawerRequest>();

  openSurveyDrawer(
    id: number,
    type: SurveyType,
    blockId: number,
    name: string,
    recognitionId: number,
    employeeId: number,
    periodId: number,
    isReadOnly = false,
  ): void {
    this.surveyDrawerToggled.next({
      id,
      type,
      blockId,
      name,
      recognitionId,
      employeeId,
      periodId,
      isReadOnly,
    });
  }
}
