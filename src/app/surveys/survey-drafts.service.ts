import { Injectable } from '@angular/core';
import { Drafts, OpenViews } from '@app/core';
import { SurveyBlockReply, SurveyQuestion, SurveyQuestionType } from './block/survey-block.models';

interface Player {
  goOn(reply: SurveyBlockReply, blockId: number): void;
  close(): void;
}

/** By the block that they are in. */
type Questions = Map<number, SurveyQuestion[]>;

/** Questions that the user has begun to answer, by their surveys (`identifySurvey`) and blocks. */
@Injectable({ providedIn: 'root' })
export class SurveyDraftsService extends Drafts<string, Questions> {
  readonly players = new OpenViews<string, Player>();

  constructor() {
    super(
      () => new Map(),
      (blocks) => readTypedText(blocks) || !!blocks.size,
    );
  }
}

export function readTypedText(blocks: Questions): string {
  const texts = [...blocks.values()].flat().filter(isText);
  return texts.flatMap(({ answer }) => answer || []).join('\n\n');
}

/** A chosen option is a text too: its key. */
const isText = ({ questionType }: SurveyQuestion) => questionType === (SurveyQuestionType.Text as string);
