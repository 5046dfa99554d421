/*
 * Turns survey answers into the service's records, one for each answer and in the same order,
 * stamped with the user's id and unit.
 */
import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { SurveyAnswer } from '@app/surveys';
import { KivUserData } from '../user-data/kiv-user-data.mapper';
import { WorkClimateAnswer } from './work-climate';

/** Takes the answers as the survey gives them, and who has given them. */
@Injectable({ providedIn: 'root' })
export class WorkClimateAnswersMapper implements Mapper<
  readonly SurveyAnswer[],
  WorkClimateAnswer[],
  KivUserData
> {
  map(answers: readonly SurveyAnswer[], { id, unitId }: KivUserData): WorkClimateAnswer[] {
    return answers.map(({ question_id, content }) => {
      // String() lets numbers and texts go the same way: '100' gives 100, while null becomes
      // "null" and parses to NaN.
      const assessment = parseFloat(String(content));
      return {
        WorkClimateQuestionId: question_id,
        Assessment: isNaN(assessment) ? null : assessment,
        EmployeeId: id,
        UnitId: unitId,
      };
    });
  }
}
