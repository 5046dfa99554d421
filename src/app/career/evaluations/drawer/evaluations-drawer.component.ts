import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import {
  I18nPipe,
  NotificationService,
  PushNotificationService,
  Sending,
  SettingsService,
  searchList,
} from '@app/core';
import { CompanyService, EvaluationDrawerRequest, EvaluationRole, SurveyType } from '@app/surveys';
import { BadgeType, OrvelModalService } from '@app/ui';
import {
  AvatarInfoComponent,
  ButtonComponent,
  DrawerComponent,
  OrvelIconComponent,
  PageWaitComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { OrvelTextareaComponent, OverviewCardComponent } from '@app/widgets/components';
import { EMPTY, map, merge, tap } from 'rxjs';
import { EvaluationBlockComponent } from '../display/evaluation-block.component';
import { EvaluationValidateModalComponent } from '../display/evaluation-validate-modal.component';
import { EvaluationsInfoComponent } from '../display/evaluations-info.component';
import { EvaluationDetails, EvaluationNote } from '../evaluations.models';
import { EvaluationsService } from '../evaluations.service';
import { EvaluationValidationComponent } from './evaluation-validation.component';
import { NoteDraftsService } from './note-drafts.service';

/** Shows the evaluation that `EvaluationsService` opens, with what the user may do about it. */
@Component({
  selector: 'orvel-evaluations-drawer',
  imports: [
    AvatarInfoComponent,
    ButtonComponent,
    DrawerComponent,
    EvaluationBlockComponent,
    EvaluationValidationComponent,
    EvaluationsInfoComponent,
    I18nPipe,
    OrvelIconComponent,
    OrvelTextareaComponent,
    OverviewCardComponent,
    PageWaitComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './evaluations-drawer.component.html',
  styleUrls: ['../../../../styles/details.scss', './evaluations-drawer.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationsDrawerComponent {
  private readonly companyService = inject(CompanyService);
  private readonly evaluationsService = inject(EvaluationsService);
  private readonly modalService = inject(OrvelModalService);
  private readonly noteDrafts = inject(NoteDraftsService);
  private readonly notificationService = inject(NotificationService);

  private readonly request = signal<EvaluationDrawerRequest | undefined>(undefined);
  private readonly evaluation = new Loaded(() => this.getEvaluation(this.request()));
  private readonly notes = new Sending('evaluation-note');
  private readonly validation = new Sending('evaluation-validation');

  protected readonly isWaiting = computed(
    () => !!this.request() && (this.evaluation.isLoading() || this.isValidating()),
  );
  private readonly isValidating = computed(() => this.validation.isSending(this.request()?.id));
  /** None while it is being sent to the colleague. */
  protected readonly selectedEvaluation = computed(() =>
    this.isValidating() ? undefined : this.evaluation.value(),
  );

  protected readonly role = computed(() => this.request()?.type ?? EvaluationRole.Evaluated);
  private readonly isManager = computed(() => this.role() === EvaluationRole.Manager);
  private readonly isEvaluator = computed(() => this.role() === EvaluationRole.Evaluator);
  private readonly isPending = computed(() => !!this.evaluation.value()?.canEdit);
  protected readonly canReview = computed(() => this.isManager() && this.isPending());
  protected readonly canEditAnswers = computed(() => this.isEvaluator() && this.isPending());
  protected readonly showsValidation = computed(
    () => this.isManager() || (this.isEvaluator() && !!this.evaluation.value()?.manager),
  );
  /** The other one, where no manager takes part. */
  protected readonly userInfo = computed(() => {
    const evaluation = this.evaluation.value();
    return this.isEvaluator() ? evaluation?.employee : evaluation?.evaluator;
  });
  private readonly isReturned = linkedSignal(() => !!this.evaluation.value()?.notes.length);
  protected readonly currentStep = computed(() => (this.isPending() ? Number(this.isReturned()) : 2));

  protected readonly title = computed(() => {
    if (this.isEvaluator()) return 'evaluation.feedback-given-to';
    if (!this.isManager()) return 'evaluation.feedback-received-from';
    return this.isPending() ? 'evaluation.feedback-to-review' : 'evaluation.reviewed-feedback';
  });
  protected readonly badge = computed(() => {
    if (this.role() === EvaluationRole.Evaluated) return BadgeType.None;
    return [BadgeType.Pending, BadgeType.Ongoing, BadgeType.Validated][this.currentStep()];
  });

  /** Whether the manager writes to the evaluator. Each evaluation begins without. */
  protected readonly onReviewForm = linkedSignal({ source: this.request, computation: () => false });
  protected readonly managerComment = computed(() => this.noteDrafts.get(this.request()?.id ?? 0));
  protected readonly isSendingNote = computed(() => this.notes.isSending(this.request()?.id));

  constructor() {
    const settings = inject(SettingsService);
    if (!['engagement', 'evaluations'].every((feature) => settings.isSettingEnabled(feature))) return;
    this.evaluationsService.evaluationsDrawerToggled
      .pipe(takeUntilDestroyed())
      .subscribe((request) => this.request.set(request));
    // Whoever has gone on to a colleague doesn't want this one any longer, should it still be on its way.
    merge(
      inject(PushNotificationService).forceCloseDrawer$,
      this.evaluationsService.EvaluationPeriodDrawerToggled,
    )
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.closeDrawer());
  }

  protected closeDrawer(): void {
    this.request.set(undefined);
  }

  /** A note takes at least one character. */
  protected isBlocked(): boolean {
    return this.onReviewForm() && (!this.managerComment().value || this.isSendingNote());
  }

  protected requestReview({ id }: EvaluationDetails): void {
    const message = this.managerComment().value;
    const notes$ = this.evaluationsService.getEvaluation(id).pipe(map((evaluation) => evaluation.notes));
    this.notes.send<unknown>(this.evaluationsService.createEvaluationNote(id, message), {
      about: id,
      success: 'evaluation.submit',
      search: searchList(notes$, (note) => note.message === message, undefined, timeOf),
      onSuccess: () => {
        this.noteDrafts.get(id).reset();
        if (this.request()?.id !== id) return;
        this.onReviewForm.set(false);
        this.isReturned.set(true);
      },
    });
  }

  protected submit({ id }: EvaluationDetails): void {
    this.modalService.open<true>(EvaluationValidateModalComponent).afterClosed$.subscribe(({ data }) => {
      if (data) this.sendValidate(id);
    });
  }

  private sendValidate(id: number): void {
    const isSent$ = this.evaluationsService
      .getEvaluation(id)
      .pipe(map(({ canEdit }) => (canEdit ? undefined : true)));
    this.validation.send<unknown>(this.evaluationsService.validateEvaluation(id), {
      about: id,
      success: 'evaluation.submit.validate.success',
      search: { find: () => isSent$ },
      onSuccess: () => {
        this.noteDrafts.get(id).reset(); // nobody can send it any longer
        if (this.request()?.id === id) this.closeDrawer();
        this.evaluationsService.reloadReviews();
      },
    });
  }

  protected seeAnswers(evaluation: EvaluationDetails): void {
    this.openSurvey(evaluation, SurveyType.EvaluationReadOnly, this.role());
  }

  protected editAnswers(evaluation: EvaluationDetails): void {
    this.openSurvey(evaluation, SurveyType.Evaluation);
  }

  /** The answers have a drawer of their own. With a role it leads back here. */
  private openSurvey(evaluation: EvaluationDetails, type: SurveyType, role?: EvaluationRole): void {
    const { employee, firstBlockId, id, name, period } = evaluation;
    this.closeDrawer();
    this.companyService.openSurveyDrawer(
      id,
      type,
      firstBlockId,
      name,
      0,
      employee?.id,
      period.id,
      !!role,
      role,
    );
  }

  private getEvaluation(request?: EvaluationDrawerRequest) {
    if (!request) return EMPTY;
    return this.evaluationsService
      .getEvaluation(request.id)
      .pipe(tap({ error: () => this.notificationService.showToast('error', 'common.error') }));
  }
}

const timeOf = ({ createdAt }: EvaluationNote) => createdAt?.getTime();
