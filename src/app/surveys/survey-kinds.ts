import { Injectable, inject } from '@angular/core';
import { AppEventType, EventNotifierService, isUnanswered } from '@app/core';
import { ModalContent } from '@app/ui';
import { MasterModalComponent } from '@app/ui/components';
import { Observable, catchError, map, of } from 'rxjs';
import {
  KnowledgeCheckResult,
  SurveyAnswerContent,
  SurveyBlock,
  SurveyBlockAnswers,
  SurveyBlockReply,
} from './block/survey-block.models';
import { CompanyService } from './company.service';
import { EvaluationRole } from './evaluations.models';
import { EvaluationDrawerService } from './evaluation-drawer.service';
import { KnowledgeCheckResultsModalComponent } from './knowledge-check-results-modal.component';
import { SurveyEntry, SurveyType } from './survey.models';
import { SurveyService } from './survey.service';

/** What each kind of survey does in its own way. Those that only show answers have nothing to send. */
export interface SurveyKind {
  /** What has to be switched on. */
  features: string[];
  /** Nothing leads back to it once it has been closed. */
  isOfferedOnce?: boolean;
  getBlock(survey: SurveyEntry, blockId: number): Observable<SurveyBlock>;
  /** Nothing for a survey that doesn't say what it is about. */
  postAnswers?(
    survey: SurveyEntry,
    blockId: number,
    answers: SurveyBlockAnswers,
  ): Observable<SurveyBlockReply> | undefined;
  /** Whether all answers have arrived although the service didn't say so. Others are sent again, which does no harm. */
  isAnswered?(survey: SurveyEntry): Observable<boolean>;
  /** Names the button below the last block. */
  submitText?: string;
  /** Follows the answers to the last block. */
  end?(player: SurveyPlayer, reply: SurveyBlockReply): void;
  /** Follows the look at stored answers. */
  goBack?(survey: SurveyEntry, role?: EvaluationRole): void;
}

/** What the end of a survey may ask of the component that plays it. */
export interface SurveyPlayer {
  /** Closes the survey with a word of thanks. */
  complete(): void;
  close(): void;
  /** Until the survey is closed or begun anew. */
  hide(): void;
  beginAnew(): void;
  /** Nobody is asked who has closed the survey. */
  openModal(content: ModalContent, data: unknown, onClosed: (isAccepted: boolean) => void): void;
}

const COMPANY_SURVEYS = ['engagement', 'surveys'];
const EVALUATIONS = ['engagement', 'evaluations'];
const KNOWLEDGE_CHECKS = ['zuno', 'knowledgeChecks'];

@Injectable({ providedIn: 'root' })
export class SurveyKinds {
  private readonly companyService = inject(CompanyService);
  private readonly evaluationDrawer = inject(EvaluationDrawerService);
  private readonly eventNotifier = inject(EventNotifierService);
  private readonly surveyService = inject(SurveyService);

  private readonly kinds: Record<SurveyType, SurveyKind> = {
    [SurveyType.Survey]: {
      features: COMPANY_SURVEYS,
      getBlock: (_, blockId) => this.surveyService.getSurveyBlock(blockId),
      postAnswers: (_, blockId, answers) => this.surveyService.postSurveyAnswers(blockId, answers),
      isAnswered: ({ id }) =>
        this.companyService.getSurveyTiles().pipe(map((open) => open.every((survey) => survey.id !== id))),
      end: (player) => {
        player.complete();
        this.eventNotifier.emitEvent({ type: AppEventType.SurveyCompleted });
      },
    },
    [SurveyType.Recognition]: {
      features: COMPANY_SURVEYS,
      isOfferedOnce: true,
      getBlock: ({ recognitionId }, blockId) =>
        recognitionId
          ? this.surveyService.getRecogntionSurveyBlock(blockId, recognitionId)
          : this.surveyService.getSurveyBlock(blockId),
      postAnswers: ({ recognitionId }, blockId, answers) =>
        recognitionId
          ? this.surveyService.postRecognitionSurveyAnswers(blockId, answers, recognitionId)
          : undefined,
      end: (player) => player.complete(),
    },
    [SurveyType.Evaluation]: {
      features: EVALUATIONS,
      getBlock: ({ employeeId, periodId }, blockId) =>
        employeeId && periodId
          ? this.surveyService.getEvaluationSurveyBlock(blockId, employeeId, periodId)
          : this.surveyService.getSurveyBlock(blockId),
      postAnswers: ({ employeeId, periodId }, blockId, answers) =>
        employeeId && periodId ? this.postEvaluation(blockId, answers, employeeId, periodId) : undefined,
      // The answers have been stored already: whoever says no can still change them.
      end: (player) => {
        this.eventNotifier.emitEvent({ type: AppEventType.SurveyCompleted });
        player.openModal(MasterModalComponent, 'questions-survey', (isConfirmed) => {
          if (isConfirmed) player.complete();
        });
      },
    },
    [SurveyType.EvaluationReadOnly]: {
      features: EVALUATIONS,
      getBlock: ({ id }) => this.surveyService.getEvaluationSurveyReadOnlyBlock(id!),
      goBack: ({ id }, role = EvaluationRole.Manager) => this.evaluationDrawer.openDrawer(id!, role),
    },
    [SurveyType.KnowledgeCheck]: {
      features: KNOWLEDGE_CHECKS,
      getBlock: ({ id }, blockId) => this.surveyService.getKnowledgeCheckBlock(id!, blockId),
      postAnswers: ({ id }, blockId, answers) =>
        this.surveyService.postKnowledgeCheckAnswers(id!, blockId, answers),
      submitText: 'common.submit',
      end: (player, reply) => {
        player.hide();
        player.openModal(KnowledgeCheckResultsModalComponent, toResult(reply), (triesAgain) => {
          if (triesAgain) return player.beginAnew();
          this.companyService.surveyCompleted.next();
          this.eventNotifier.emitEvent({ type: AppEventType.UpdateRequiredModule });
          this.eventNotifier.emitEvent({ type: AppEventType.UpdateRecommendedModule });
          player.close();
        });
      },
    },
    [SurveyType.KnowledgeCheckReadOnly]: {
      features: KNOWLEDGE_CHECKS,
      getBlock: ({ id }) => this.surveyService.getKnowledgeCheckReadOnlyBlock(id!),
    },
  };

  /** When no answer came, the block tells whether it was the last one and has arrived. Others are sent again. */
  private postEvaluation(
    blockId: number,
    answers: SurveyBlockAnswers,
    employeeId: number,
    periodId: number,
  ): Observable<SurveyBlockReply> {
    return this.surveyService.postEvaluationSurveyAnswers(blockId, answers, employeeId, periodId).pipe(
      catchError((failure: unknown) => {
        if (!isUnanswered(failure)) throw failure;
        return this.surveyService.getEvaluationSurveyBlock(blockId, employeeId, periodId).pipe(
          catchError(() => of(undefined)),
          map((block) => {
            if (block?.finishTheSurvey && isStored(block, answers)) return { errors: {} };
            throw failure;
          }),
        );
      }),
    );
  }

  /** Surveys of the company name no type. */
  get(type = SurveyType.Survey): SurveyKind {
    return this.kinds[type];
  }
}

/** Answers that say nothing don't tell. */
function isStored({ questions }: SurveyBlock, { push_answers: answers }: SurveyBlockAnswers): boolean {
  const read = (content?: SurveyAnswerContent) => [content ?? []].flat().join().trim();
  const contentOf = (id: number) => answers.find((answer) => answer.question_id === id)?.content;
  return (
    questions.some(({ answer }) => read(answer)) &&
    questions.every(({ answer, id }) => read(answer) === read(contentOf(id)))
  );
}

function toResult(reply: SurveyBlockReply): KnowledgeCheckResult {
  const { result, total_correct: correct = 0, total_questions: total = 0 } = reply;
  return {
    percentage: `${Math.round((total && correct / total) * 100)}%`,
    correctAnswers: `${correct}/${total}`,
    result,
  };
}
