import { Directive, inject, input, numberAttribute, viewChild } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { GuardedPage } from '@app/core';
import { Observable } from 'rxjs';
import { QuestionnaireComponent } from './questionnaire.component';

/** A page for one questionnaire, or for a look at its form before people get it. */
@Directive()
export abstract class QuestionnairePage implements GuardedPage {
  readonly id = input.required({ transform: numberAttribute });

  /** The address of a form has no title. */
  protected readonly isPreview = !inject(ActivatedRoute).snapshot.paramMap.has('title');
  private readonly questionnaireComponent = viewChild.required(QuestionnaireComponent);

  canLeave(): Observable<boolean> {
    return this.questionnaireComponent().canLeave();
  }
}
