/*
 * Builds a single survey block from a unit's questions, in their given order, each of them
 * required and with one choice.
 */
import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { SurveyBlock, SurveyQuestionType } from '@app/surveys';
import { WorkClimateQuestion } from './work-climate';

/**
 * Yes has the key 0, which is falsy, so a check for a missing answer has to compare with null.
 */
const YES_OR_NO = [
  { key: 0, label: 'Yes' },
  { key: 100, label: 'No' },
];

/** Puts the questions into the form that surveys are played in. */
@Injectable({ providedIn: 'root' })
export class WorkClimateSurveyMapper implements Mapper<readonly WorkClimateQuestion[], SurveyBlock> {
  map(questions: readonly WorkClimateQuestion[]): SurveyBlock {
    // Without questions there is still a block, with an empty list; ActionDrawerService goes by
    // that length to skip the survey.
    return {
      id: 0,
      title: '',
      description: '',
      anonymousMessage: null,
      finishTheSurvey: false,
      questions: questions.map(({ QuestionId, Question, IsHealthQuestion }) => ({
        id: QuestionId,
        title: Question,
        questionType: IsHealthQuestion ? SurveyQuestionType.Options : SurveyQuestionType.Faces,
        options: IsHealthQuestion ? YES_OR_NO : [],
        isRequired: true,
        isMultiple: false,
        description: '',
        minChoices: null,
        maxChoices: null,
        numberOfAnswers: null,
        image: null,
        answer: null,
      })),
    };
  }
}
