import { Injectable } from '@angular/core';
import { Drafts, OpenViews } from '@app/core';
import { SurveyBlockReply, SurveyQuestion, SurveyQuestionType } from './block/survey-block.models';

interface Player {
  goOn(reply: SurveyBlockReply, blockId: number): void;
}

/** Questions that the user has begun to answer, by their surveys (`identifySurvey`) and blocks. */
@Injectable({ providedIn: 'root' })
export class SurveyDraftsService extends Drafts<string, Map<number, SurveyQuestion[]>> {
  readonly players = new OpenViews<string, Player>();

  constructor() {
    super(
      () => new Map(),
      (blocks) => {
        const texts = [...blocks.values()].flat().filter(isText);
        return texts.flatMap(({ answer }) => answer || []).join('\n\n') || !!blocks.size;
      },
    );
  }
}

/** A chosen option is a text too: its key. */
const isText = ({ questionType }: SurveyQuestion) => questionType === (SurveyQuestionType.Text as string);
