import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  OnInit,
  afterRenderEffect,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import {
  AppEventType,
  EventNotifierService,
  I18nPipe,
  NotificationService,
  SecondTapService,
  Sending,
  UnsentTextsService,
  onStepBack,
  unlessFound,
} from '@app/core';
import { ModalContent, ModalRef, OrvelModalService } from '@app/ui';
import { ButtonComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent } from '@app/widgets/components';
import { Observable, defer, map, of, tap } from 'rxjs';
import { SurveyBlockComponent } from './block/survey-block.component';
import { SurveyBlock, SurveyBlockReply, SurveyBlockValidity } from './block/survey-block.models';
import { EvaluationRole } from './evaluations.models';
import { SurveyKinds, SurveyPlayer } from './survey-kinds';
import { SurveyDraftsService, readTypedText } from './survey-drafts.service';
import { SurveyEntry, identifySurvey } from './survey.models';

/** Plays a survey of any kind block by block, or shows its answers. */
@Component({
  selector: 'orvel-survey',
  imports: [ButtonComponent, EmptyStateComponent, I18nPipe, OrvelSpinnerComponent, SurveyBlockComponent],
  templateUrl: './survey.component.html',
  styleUrl: './survey.component.scss',
  host: { '(focusin)': 'hadFocus = true' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SurveyComponent implements OnInit, SurveyPlayer {
  private readonly destroyRef = inject(DestroyRef);
  private readonly drafts = inject(SurveyDraftsService);
  private readonly eventNotifier = inject(EventNotifierService);
  private readonly kinds = inject(SurveyKinds);
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly secondTap = inject(SecondTapService);

  readonly survey = input.required<SurveyEntry>();
  readonly isReadOnly = input(false);
  /** What the user has to do with an evaluation that is shown. */
  readonly role = input<EvaluationRole>();
  /** Whether the survey has been completed. */
  readonly onClose = output<boolean>();
  readonly hideDrawer = output<boolean>();

  /** The blocks that were answered, and the one to answer now. */
  private readonly path = signal<number[]>([]);
  protected readonly isFirst = computed(() => this.path().length < 2);
  protected readonly currentBlock = new Loaded(() => this.getBlock(this.readBlockId()));
  private readonly answers = new Sending('survey-answers');
  protected readonly busy = computed(
    () => this.currentBlock.isLoading() || this.answers.isSending(this.about()),
  );
  protected readonly validity = linkedSignal<unknown, SurveyBlockValidity>({
    source: this.currentBlock.value,
    computation: () => ({ valid: false }),
  });
  private readonly kind = computed(() => this.kinds.get(this.survey().surveyType));
  protected readonly buttonLabel = computed(() =>
    this.currentBlock.value()?.finishTheSurvey ? (this.kind().submitText ?? 'common.send') : 'common.next',
  );

  private readonly form = viewChild(SurveyBlockComponent);
  private readonly page = viewChild<ElementRef<HTMLElement>>('page');
  private readonly stage = viewChild.required<ElementRef<HTMLElement>>('stage');
  protected hadFocus = false;
  /** The service has all answers. Nothing leads back to what is changed after that. */
  private hasEnded = false;
  private modal?: ModalRef<unknown, boolean>;

  constructor() {
    const isLostWhenClosed = () => (!!this.kind().isOfferedOnce || this.hasEnded) && !!this.getDraft().size;
    inject(UnsentTextsService).watch(isLostWhenClosed);
    this.drafts.players.follow(() => identifySurvey(this.survey()), this);
    this.destroyRef.onDestroy(() => {
      this.modal?.closeRef();
      if (isLostWhenClosed()) this.getDraft().clear();
    });
    // From the first block it leads out of the drawer, or of the survey's own page.
    onStepBack(
      () => this.stepBack(),
      () => this.isReadOnly() || !this.isFirst(),
    );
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
    if (this.isFirst()) this.onClose.emit(false);
    else this.path.update((path) => path.slice(0, -1));
  }

  private stepBack(): void {
    if (this.isReadOnly()) this.return();
    else if (!this.busy()) this.prevBlock();
  }

  /** Answers that are under way arrive, also when the user has closed the survey. */
  protected nextBlock(): void {
    const block = this.currentBlock.value();
    const { blockAnswers } = this.validity();
    const reply$ = block && blockAnswers && this.kind().postAnswers?.(this.survey(), block.id, blockAnswers);
    if (!reply$) return;
    const blockId = this.readBlockId()!;
    const answered$ = this.kind()
      .isAnswered?.(this.survey())
      .pipe(map((isAnswered) => (isAnswered ? { errors: {} } : undefined)));
    const sent$ = answered$ ? reply$.pipe(unlessFound(answered$, () => this.giveUp())) : reply$;
    this.answers.send<SurveyBlockReply>(sent$, {
      about: this.about(),
      search: answered$ && { find: () => answered$ },
      onSuccess: (reply) => this.getPlayer().goOn(reply, blockId),
    });
  }

  protected return(): void {
    this.onClose.emit(false);
    this.kind().goBack?.(this.survey(), this.role());
  }

  protected followForm(validity: SurveyBlockValidity): void {
    this.validity.set(validity);
    const form = this.form();
    if (!form?.hasChanged) return;
    const { questions } = this.currentBlock.value()!;
    const answers = form.readAnswers();
    this.getDraft().set(
      this.readBlockId()!,
      questions.map((question, index) => ({ ...question, answer: answers[index].content })),
    );
  }

  private getBlock(blockId = 0): Observable<SurveyBlock | null> {
    // Stored answers come without naming one.
    if (!blockId && this.kind().postAnswers) return of(null);
    // Deferred, so that the block isn't loaded anew with the list that the survey is in.
    return defer(() => this.kind().getBlock(this.survey(), blockId)).pipe(
      map((block) => this.fillIn(block, blockId)),
      tap(() => this.secondTap.ignore()), // the same buttons are for this block now
    );
  }

  private fillIn(block: SurveyBlock, blockId: number): SurveyBlock {
    const draft = this.getDraft().get(blockId) ?? [];
    const questions = block.questions.map((question) => {
      const answer = draft.find(({ id }) => id === question.id)?.answer;
      return { ...question, answer: answer ?? question.answer };
    });
    return { ...block, questions };
  }

  private getDraft() {
    return this.drafts.get(identifySurvey(this.survey()));
  }

  /** The user may have closed the survey meanwhile, and opened it again. */
  private getPlayer() {
    return this.drafts.players.get(identifySurvey(this.survey())) ?? this;
  }

  /** Of the one to answer now, which may still be on its way. */
  private readBlockId(): number | undefined {
    return this.path().at(-1);
  }

  private about(): string {
    return `${identifySurvey(this.survey())}/${this.readBlockId()}`;
  }

  goOn(reply: SurveyBlockReply, blockId: number): void {
    const { errors, next_block_id: nextId } = reply;
    if (Object.keys(errors).length) return this.notificationService.showToast('error', 'surveys.error');
    if (nextId) {
      this.getDraft().delete(blockId);
      if (this.readBlockId() === blockId) this.path.update((path) => [...path, nextId]);
    } else {
      this.getDraft().clear();
      this.hasEnded = true;
      this.kind().end?.(this, reply);
    }
  }

  /** The survey has been answered elsewhere, and those answers stay. */
  private giveUp(): void {
    const text = readTypedText(this.getDraft());
    this.getDraft().clear();
    this.getPlayer().close();
    this.eventNotifier.emitEvent({ type: AppEventType.SurveyCompleted });
    if (text) void this.modalService.handBack({ title: 'surveys.already-answered', text });
    else this.notificationService.showToast('info', 'surveys.already-answered');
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
  }

  beginAnew(): void {
    this.hasEnded = false;
    this.hideDrawer.emit(false);
    const { firstBlockId } = this.survey();
    this.path.set(firstBlockId ? [firstBlockId] : []);
  }

  openModal(content: ModalContent, data: unknown, onClosed: (isAccepted: boolean) => void): void {
    if (!this.isOpen()) return onClosed(false);
    this.stage().nativeElement.focus({ preventScroll: true }); // the pressed button was blocked, and the dialog gives it back
    this.modal = this.modalService.open(content, data);
    this.hadFocus = false; // the dialog has it now
    this.modal.afterClosed$.subscribe((event) => onClosed(!!event.data));
  }

  private isOpen(): boolean {
    return !this.destroyRef.destroyed;
  }
}
