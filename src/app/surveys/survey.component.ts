import { HttpErrorResponse } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  ErrorHandler,
  OnInit,
  afterRenderEffect,
  computed,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { I18nPipe, NotificationService, SessionService, UnsentTextsService, onStepBack } from '@app/core';
import { ModalContent, ModalRef, OrvelModalService } from '@app/ui';
import { ButtonComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { EmptyStateComponent } from '@app/widgets/components';
import { Observable, takeUntil } from 'rxjs';
import { SurveyBlockComponent } from './block/survey-block.component';
import {
  SurveyAnswer,
  SurveyBlock,
  SurveyBlockReply,
  SurveyBlockValidity,
} from './block/survey-block.models';
import { EvaluationRole } from './evaluations.models';
import { SurveyKinds, SurveyPlayer } from './survey-kinds';
import { SurveyEntry } from './survey.models';

/** A block on its way, and the blocks that will have been answered before it. */
interface Step {
  blockId: number;
  blockIds: number[];
}

/** Plays a survey of any kind block by block, or shows its answers. */
@Component({
  selector: 'orvel-survey',
  imports: [ButtonComponent, EmptyStateComponent, I18nPipe, OrvelSpinnerComponent, SurveyBlockComponent],
  templateUrl: './survey.component.html',
  styleUrl: './survey.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SurveyComponent implements OnInit, SurveyPlayer {
  private readonly destroyRef = inject(DestroyRef);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly kinds = inject(SurveyKinds);
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly session = inject(SessionService);

  readonly survey = input.required<SurveyEntry>();
  readonly isReadOnly = input(false);
  /** What the user has to do with an evaluation that is shown. */
  readonly role = input<EvaluationRole>();
  /** Whether the survey has been completed. */
  readonly onClose = output<boolean>();
  readonly hideDrawer = output<boolean>();

  protected readonly currentBlock = signal<SurveyBlock | null>(null);
  /** The block that could not be loaded. */
  protected readonly missingStep = signal<Step | null>(null);
  /** The blocks that were answered before this one, the latest last. */
  protected readonly blockIds = signal<number[]>([]);
  protected readonly busy = signal(false);
  protected readonly validity = signal<SurveyBlockValidity>({ valid: false });
  private readonly kind = computed(() => this.kinds.get(this.survey().surveyType));
  protected readonly buttonLabel = computed(() =>
    this.currentBlock()?.finishTheSurvey ? (this.kind().submitText ?? 'common.send') : 'common.next',
  );

  private readonly form = viewChild(SurveyBlockComponent);
  /** Answers that were not sent when the user went back, by their blocks. */
  private readonly drafts = new Map<number, SurveyAnswer[]>();
  private readonly page = viewChild<ElementRef<HTMLElement>>('page');
  private readonly stage = viewChild.required<ElementRef<HTMLElement>>('stage');
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private hadFocus = false;
  private modal?: ModalRef<unknown, boolean>;

  constructor() {
    this.destroyRef.onDestroy(() => this.modal?.closeRef());
    inject(UnsentTextsService).watch(() => !!this.form()?.hasChanged && !this.busy());
    onStepBack(() => this.stepBack());
    // The button that was pressed loses the focus while it is blocked.
    afterRenderEffect(() => {
      const { nativeElement: place } = this.page() ?? this.stage();
      if (!this.busy() && this.hadFocus) place.focus({ preventScroll: true });
    });
  }

  ngOnInit(): void {
    this.beginAnew();
  }

  protected prevBlock(): void {
    const blockIds = [...this.blockIds()];
    const blockId = blockIds.pop();
    if (!blockId) return this.onClose.emit(false);
    const block = this.currentBlock();
    const form = this.form();
    if (block && form) this.drafts.set(block.id, form.readAnswers());
    this.loadBlock({ blockId, blockIds });
  }

  /** As the button does, but nobody loses answers by a slip of the finger: those of the first block have no draft. */
  private stepBack(): void {
    if (this.isReadOnly()) this.return();
    else if (!this.busy() && (this.blockIds().length || !this.form()?.hasChanged)) this.prevBlock();
  }

  protected nextBlock(): void {
    if (this.busy()) return;
    const block = this.currentBlock();
    const { blockAnswers } = this.validity();
    const reply$ = block && blockAnswers && this.kind().postAnswers?.(this.survey(), block.id, blockAnswers);
    if (!reply$) return;
    this.ask(
      reply$,
      (reply) => this.goOn(reply, block.id),
      () => this.notificationService.showToast('error', 'common.error'),
    );
  }

  protected return(): void {
    this.onClose.emit(false);
    this.kind().goBack?.(this.survey(), this.role());
  }

  protected loadBlock(step: Step): void {
    if (this.busy()) return;
    this.currentBlock.set(null);
    this.validity.set({ valid: false });
    this.missingStep.set(null);
    this.ask(
      this.kind().getBlock(this.survey(), step.blockId),
      (block) => {
        this.currentBlock.set(this.fillIn(block));
        this.blockIds.set(step.blockIds);
      },
      () => this.missingStep.set(step),
    );
  }

  private fillIn(block: SurveyBlock): SurveyBlock {
    const draft = this.drafts.get(block.id) ?? [];
    const questions = block.questions.map((question) => {
      const answer = draft.find(({ question_id: id }) => id === question.id)?.content;
      return { ...question, answer: answer ?? question.answer };
    });
    return { ...block, questions };
  }

  /** Answers that are under way arrive, also when the user has closed the survey. */
  private ask<Reply>(
    reply$: Observable<Reply>,
    onReply: (reply: Reply) => void,
    onFailure: () => void,
  ): void {
    this.busy.set(true);
    this.hadFocus ||= this.host.contains(document.activeElement);
    reply$.pipe(takeUntil(this.session.ended$)).subscribe({
      next: (reply) => {
        this.busy.set(false);
        onReply(reply);
      },
      error: (error: unknown) => {
        this.busy.set(false);
        onFailure();
        // An answer that can't be read is a fault of ours, not of the connection.
        if (!(error instanceof HttpErrorResponse)) this.errorHandler.handleError(error);
      },
    });
  }

  private goOn(reply: SurveyBlockReply, blockId: number): void {
    const { errors, next_block_id: nextId } = reply;
    if (Object.keys(errors).length) return this.notificationService.showToast('error', 'surveys.error');
    this.drafts.delete(blockId);
    if (!nextId) this.kind().end?.(this, reply);
    else if (this.isOpen()) this.loadBlock({ blockId: nextId, blockIds: [...this.blockIds(), blockId] });
  }

  complete(): void {
    this.close();
    this.notificationService.showToast('success', 'surveys.success');
  }

  close(): void {
    if (this.isOpen()) this.onClose.emit(true);
  }

  hide(): void {
    if (this.isOpen()) this.hideDrawer.emit(true);
    this.blockIds.set([]);
  }

  beginAnew(): void {
    this.hideDrawer.emit(false);
    const { firstBlockId } = this.survey();
    if (firstBlockId) this.loadBlock({ blockId: firstBlockId, blockIds: [] });
  }

  openModal(content: ModalContent, data: unknown, onClosed: (isAccepted: boolean) => void): void {
    if (!this.isOpen()) return onClosed(false);
    this.modal = this.modalService.open(content, data);
    this.modal.afterClosed$.subscribe((event) => onClosed(!!event.data));
  }

  private isOpen(): boolean {
    return !this.destroyRef.destroyed;
  }
}
