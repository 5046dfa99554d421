import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  effect,
  inject,
  input,
  numberAttribute,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { BreadcrumbService, I18nPipe, NavigationLinks, SettingsService } from '@app/core';
import { LearningStatus } from '@app/tiles';
import { OrvelModalService, PageTitleService } from '@app/ui';
import {
  AsideComponent,
  ButtonComponent,
  CustomSelectComponent,
  CustomSelectOptionComponent,
  HeaderActionsComponent,
  SkeletonComponent,
  VeilComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent, PageComponent } from '@app/widgets/components';
import { GoalDocumentComponent } from './editing/goal-document.component';
import { GoalItem } from './goal.models';
import { GoalService } from './goal.service';
import { OpenGoal } from './open-goal';
import { GoalProgressComponent } from './progress/goal-progress.component';

/** A goal: what it is about and who follows it, and beside that its document or, once it has started, its progress. */
@Component({
  selector: 'orvel-goal-details',
  imports: [
    AsideComponent,
    ButtonComponent,
    CustomSelectComponent,
    CustomSelectOptionComponent,
    GoalDocumentComponent,
    GoalProgressComponent,
    HeaderActionsComponent,
    I18nPipe,
    LoadingComponent,
    PageComponent,
    ReactiveFormsModule,
    SkeletonComponent,
    VeilComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './goal-details.component.html',
  styleUrl: './goal-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GoalDetailsComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly goalService = inject(GoalService);
  private readonly modalService = inject(OrvelModalService);
  private readonly pageTitle = inject(PageTitleService);
  private readonly router = inject(Router);

  readonly id = input.required({ transform: numberAttribute });
  /** Known before the goal is. */
  readonly title = input<string>();
  /** The collection that has led here, and its address. */
  readonly collectionTitle = input<string>();
  readonly previousUrl = input<string>();

  protected readonly goal = new OpenGoal(this.id);
  protected readonly checkinValues = new Loaded(() => this.goalService.getGoalCheckinValues());
  protected readonly isDefaultTheme = toSignal(inject(SettingsService).defaultThemeColorApplied$, {
    initialValue: false,
  });
  protected readonly isNotStartedGoal = computed(
    () => this.goal.value()?.status.value === LearningStatus.notStarted,
  );
  protected readonly reviewer = new FormControl<number | ''>('', { nonNullable: true });

  constructor() {
    const findTitle = () => this.title() || this.goal.value()?.title;
    inject(BreadcrumbService).followTitle(findTitle, this.collectionTitle, this.previousUrl);
    effect(() => {
      const { reviewerId = '', status } = this.goal.value() ?? {};
      this.reviewer.reset(
        { value: reviewerId, disabled: status?.value === LearningStatus.completed },
        { emitEvent: false },
      );
    });
    this.reviewer.valueChanges.pipe(takeUntilDestroyed()).subscribe((id) => this.updateReviewer(id));
  }

  protected signOff(): void {
    if (!this.checkWeightsSum()) return;
    const id = this.id();
    this.modalService.confirm('goal-sign-off').subscribe(() =>
      this.goal.change(this.goalService.signOffGoal(id), {
        success: 'goal.signoff-success',
        failure: 'goal.error.sign-off',
        search: this.goal.lookFor((goal) => (goal.signedOffByTrainee ? goal : undefined)),
        apply: (goal) => ({ ...goal, signedOffByTrainee: true }), // progress that isn't saved stays
        onSuccess: () => {
          // Another goal may be open by now.
          if (!this.destroyRef.destroyed && this.id() === id)
            void this.router.navigateByUrl(NavigationLinks.Goals.link);
        },
      }),
    );
  }

  protected clearSignOff(): void {
    this.goal.replace(this.goalService.clearGoalSignOff(this.id()), (goal) => !goal.signedOffByTrainee, {
      failure: 'goal.error.clear-sign-off',
      onSuccess: () => void this.pageTitle.takeFocus(),
    });
  }

  protected lockGoal(): void {
    this.goal.replace(this.goalService.lockGoal(this.id()), (goal) => !!goal.checkins, {
      failure: 'goal.error.lock-document',
      onSuccess: () => void this.pageTitle.takeFocus(),
    });
  }

  private updateReviewer(id: number | ''): void {
    const { reviewerId, reviewers = [] } = this.goal.value() ?? {};
    const reviewer = reviewers.find((other) => other.id === id);
    if (!reviewer || id === reviewerId) return;
    const goalId = this.id();
    this.goal.change(this.goalService.updateGoalReviewer(goalId, reviewer), {
      failure: 'goal.error.update-reviewer',
      search: this.goal.lookFor((goal) => goal.reviewerId === reviewer.id || undefined),
      apply: (goal) => ({ ...goal, reviewerId: reviewer.id }),
      onFailure: () => {
        if (this.id() === goalId) this.reviewer.setValue(reviewerId ?? '', { emitEvent: false });
      },
    });
  }

  /** The weights of a started goal can't be changed any more. */
  private checkWeightsSum(): boolean {
    const { objectives, weightingEnabled } = this.goal.value() ?? {};
    const errors =
      objectives && weightingEnabled
        ? [
            ...(isWhole(objectives) ? [] : ['goal.objectives-weight-error']),
            ...(objectives.every(({ tasks }) => isWhole(tasks)) ? [] : ['goal.tasks-weight-error']),
          ]
        : [];
    this.goal.weightErrors.set(errors);
    return !errors.length;
  }
}

/** Sums such as 33.4 + 33.3 + 33.3 are a little less than 100. */
const isWhole = (items: GoalItem[]) =>
  Math.round(100 * items.reduce((sum, { weight }) => sum + weight, 0)) === 10_000;
