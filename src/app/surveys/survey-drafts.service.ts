import { Injectable, inject } from '@angular/core';
import { SessionService, UnsentTextsService } from '@app/core';
import { SurveyAnswer } from './block/survey-block.models';
import { SurveyEntry, identifySurvey } from './survey.models';

/** Answers that were not sent, by their blocks. */
type SurveyDraft = Map<number, SurveyAnswer[]>;

/** Keeps what the user has begun to answer in each survey, also while it is closed. */
@Injectable({ providedIn: 'root' })
export class SurveyDraftsService {
  private readonly drafts = new Map<string, SurveyDraft>();

  constructor() {
    inject(SessionService).ended$.subscribe(() => this.drafts.clear());
    inject(UnsentTextsService).watch(() => [...this.drafts.values()].some((draft) => !!draft.size));
  }

  getDraft(survey: SurveyEntry): SurveyDraft {
    const key = identifySurvey(survey);
    const draft = this.drafts.get(key) ?? new Map();
    this.drafts.set(key, draft);
    return draft;
  }
}
