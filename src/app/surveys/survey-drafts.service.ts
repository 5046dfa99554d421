import { Injectable } from '@angular/core';
import { Drafts } from '@app/core';
import { SurveyAnswer } from './block/survey-block.models';

/** Answers that the user has begun to give, by their surveys (`identifySurvey`) and blocks. */
@Injectable({ providedIn: 'root' })
export class SurveyDraftsService extends Drafts<string, Map<number, SurveyAnswer[]>> {
  constructor() {
    super(
      () => new Map(),
      (blocks) => {
        const answers = [...blocks.values()].flat().map(({ content }) => content);
        return answers.filter((answer) => answer && typeof answer === 'string').join('\n\n') || !!blocks.size;
      },
    );
  }
}
