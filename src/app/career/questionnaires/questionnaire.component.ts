import { HttpErrorResponse } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  afterRenderEffect,
  computed,
  effect,
  inject,
  input,
  signal,
  untracked,
  viewChild,
  viewChildren,
} from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import {
  BreadcrumbService,
  CaptionPipe,
  GuardedPage,
  I18nPipe,
  NavigationLinks,
  NotificationService,
  PlatformService,
  UnsentTextsService,
  pause,
} from '@app/core';
import { DetailsPageComponent } from '@app/learning/components';
import { BadgeType, OrvelModalService } from '@app/ui';
import { AccordionComponent, VeilComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { MarkupComponent } from '@app/widgets/components';
import { NEVER, Observable, catchError, defer, finalize, map, of, switchMap, timeout } from 'rxjs';
import { LinkedGoalComponent } from '../goals/linked-goal.component';
import { AnswerSheet } from './answer-sheet';
import { AutoSaveComponent } from './auto-save.component';
import { AutoSaveService } from './auto-save.service';
import { DocumentLinkComponent } from './document-link.component';
import { QuestionnaireCategoryComponent } from './questionnaire-category.component';
import { QuestionnaireMenuComponent } from './questionnaire-menu.component';
import { QuestionnaireModel } from './questionnaire-model';
import { QuestionnaireQuestionComponent } from './questionnaire-question.component';
import { isAnswered, listActionPlan } from './questionnaire-form';
import { QuestionnaireCategory, QuestionnaireType } from './questionnaire.models';
import { SaveQueue } from './save-queue';

/** Whoever leaves waits so long for an autosave before being asked. */
const PATIENCE_MS = 5000;

/** The form on which people answer an appraisal or a workbook. */
@Component({
  selector: 'orvel-questionnaire',
  imports: [
    AccordionComponent,
    AutoSaveComponent,
    CaptionPipe,
    DetailsPageComponent,
    DocumentLinkComponent,
    I18nPipe,
    LinkedGoalComponent,
    MarkupComponent,
    QuestionnaireCategoryComponent,
    QuestionnaireMenuComponent,
    QuestionnaireQuestionComponent,
    VeilComponent,
  ],
  templateUrl: './questionnaire.component.html',
  styleUrls: ['../../../styles/about.scss', './questionnaire.component.scss'],
  host: { '[attr.title]': 'null' }, // or the browser shows it as a hint everywhere
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QuestionnaireComponent implements GuardedPage {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly isMobile = inject(PlatformService).isMobile;
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly router = inject(Router);
  private readonly unsentTexts = inject(UnsentTextsService);

  readonly title = input.required<string>();
  readonly id = input.required<number>();
  readonly model = input.required<QuestionnaireModel>();
  readonly isPreview = input(false);
  readonly maxKBFileSize = input<number>();
  readonly acceptedExtensions = input('');
  readonly hideCategoryStatus = input(true);

  protected readonly sheet = new Loaded(() => this.loadSheet(this.id(), this.model()));
  private readonly autoSaveService = inject(AutoSaveService, { optional: true });
  protected readonly savesItself = !!this.autoSaveService;
  protected readonly saves = new SaveQueue();
  private readonly accordions = viewChildren(AccordionComponent);
  private readonly form = viewChild<ElementRef<HTMLElement>>('form');
  private readonly isLeaving = signal(false);

  protected readonly isSpinnerActive = computed(() => this.isLeaving() || this.saves.isAwaited());
  protected readonly showQuestionnaireMenu = computed(() => {
    const { completedDate, resourceType, traineeSignoff } = this.sheet.value()!.questionnaire;
    return !completedDate && !(resourceType === QuestionnaireType.Workbook && traineeSignoff);
  });
  protected readonly actionPlan = computed(() => {
    const fields = listActionPlan(this.sheet.value()!.questionnaire);
    return fields.length ? fields : null;
  });
  /** What is still to be answered, if anything is. */
  protected readonly firstToOpen = computed(() => {
    const { categories } = this.sheet.value()!.questionnaire;
    const isPending = (category: QuestionnaireCategory) =>
      this.getCategoryStatus(category) === BadgeType.Pending;
    return categories.find(isPending) ?? categories.at(0);
  });

  constructor() {
    this.unsentTexts.watch(() => {
      const sheet = this.sheet.value();
      return !this.isPreview() && !!sheet?.hasUnstoredAnswers && sheet.listTypedTexts();
    });
    effect(() => {
      if (this.sheet.value()?.form)
        untracked(() => this.accordions().forEach(({ hasError }) => hasError.set(false)));
    });
    effect(() => {
      this.id();
      this.autoSaveService?.forget(); // what it says is about another item
    });
    let couldSubmit = false;
    afterRenderEffect(() => {
      const canSubmit = this.sheet.value()?.questionnaire.traineeSignoff === false;
      // The button that was pressed has gone, and the focus with it.
      if (couldSubmit && !canSubmit && document.activeElement === document.body)
        this.form()?.nativeElement.focus({ preventScroll: true });
      couldSubmit = canSubmit;
    });
    const { queryParams } = inject(ActivatedRoute).snapshot;
    inject(BreadcrumbService).followTitle(
      () => (this.isPreview() ? undefined : this.sheet.value()?.questionnaire.title),
      () => queryParams.collectionTitle,
      () => queryParams.previousUrl,
    );
  }

  /** Asks before answers are lost. Those of a workbook are saved first, even in the middle of a sentence. */
  canLeave(): Observable<boolean> {
    const sheet = this.sheet.value();
    if (!sheet || !this.unsentTexts.areThere(this.host)) return of(true);
    if (!this.savesItself || this.saves.hasFailed) return this.askToSave(sheet);
    return this.waitFor(this.saves.saveAll(sheet, 'autosave')).pipe(
      timeout({ first: PATIENCE_MS, with: () => of(false) }),
      switchMap((isStored) => (isStored ? of(true) : this.askToSave(sheet))),
    );
  }

  private askToSave(sheet: AnswerSheet): Observable<boolean> {
    const question = this.modalService.ask('appraisal-save');
    return question.afterClosed$.pipe(
      switchMap(({ data }) => {
        if (data) return this.waitFor(this.saves.saveAll(sheet, 'progress'));
        const wantsToLeave = data === false; // a tap beside the question is no answer
        if (wantsToLeave) sheet.giveUp(); // only these answers: the page may lead on to another item
        return of(wantsToLeave);
      }),
      finalize(() => question.closeRef()), // whoever goes back twice answers once
    );
  }

  private waitFor(isStored$: Observable<boolean>): Observable<boolean> {
    return defer(() => {
      this.isLeaving.set(true);
      return isStored$.pipe(finalize(() => this.isLeaving.set(false)));
    });
  }

  protected submit(sheet: AnswerSheet, purpose: 'submit' | 'review'): void {
    const { categories } = sheet.questionnaire;
    const faulty = this.accordions().filter((accordion, index) => {
      const hasError = categories[index].questions.some((question) => sheet.isMissing(question));
      accordion.hasError.set(hasError);
      return hasError;
    });
    if (!faulty.length) return this.saves.save(sheet, purpose);
    this.notificationService.showToast('error', 'validators.required.some');
    sheet.form.markAllAsTouched();
    faulty[0].open();
    afterNextRender(() => this.focusMissingAnswer(faulty[0]), { injector: this.injector });
  }

  /** On a phone the keyboard would cover the question, so there its title takes the focus. */
  private focusMissingAnswer(category: AccordionComponent): void {
    const place = this.isMobile() ? 'h4' : ':is(input, textarea, button)';
    category
      .detailsElement()
      .nativeElement.querySelector<HTMLElement>(`.missing ${place}`)
      ?.focus({ preventScroll: true });
  }

  /** Says of a category whether something is missing, once the user has answered there. */
  protected checkCategoryErrors(
    sheet: AnswerSheet,
    { questions }: QuestionnaireCategory,
    { hasError }: AccordionComponent,
  ): void {
    const changed = questions.filter((question) => sheet.controlsOf(question)?.controls.answer.dirty);
    if (changed.length) hasError.set(changed.some((question) => sheet.isMissing(question)));
  }

  /** Workbooks are saved while they are answered. The user sees the answer first. */
  protected async saveAnswers(sheet: AnswerSheet): Promise<void> {
    if (!this.savesItself || this.isPreview()) return;
    await pause();
    // Covering the page has the user leave a text, which is being saved already.
    if (!this.isSpinnerActive()) this.saves.save(sheet, 'autosave');
  }

  /** One category at a time is open. It begins at the first answer that is missing, once the user knows of that. */
  protected onAccordionOpened(opened: AccordionComponent): void {
    for (const accordion of this.accordions()) if (accordion !== opened) accordion.close();
    const show = () => {
      const details = opened.detailsElement().nativeElement;
      (details.querySelector('.missing') ?? details).scrollIntoView({ behavior: 'smooth' });
    };
    afterNextRender(show, { injector: this.injector });
  }

  protected getCategoryStatus({ questions }: QuestionnaireCategory): BadgeType {
    const required = questions.filter((question) => question.requiredForTrainee && question.traineeCanAnswer);
    if (this.hideCategoryStatus() || !required.length) return BadgeType.None;
    return required.every(({ answers }) => isAnswered(answers.trainee)) ? BadgeType.Tick : BadgeType.Pending;
  }

  private loadSheet(id: number, model: QuestionnaireModel): Observable<AnswerSheet> {
    return model.getQuestionnaire(id).pipe(
      map((questionnaire) => {
        const handBack = (text: string) =>
          void this.modalService.handBack({ title: 'common.not-sent-yet', text });
        return new AnswerSheet(questionnaire, model, handBack);
      }),
      catchError((failure: unknown) => {
        if (!(failure instanceof HttpErrorResponse && failure.status === 403)) throw failure;
        this.notificationService.showToast('error', 'error.forbidden');
        void this.router.navigateByUrl(NavigationLinks.Home.link, { replaceUrl: true });
        return NEVER;
      }),
    );
  }
}
