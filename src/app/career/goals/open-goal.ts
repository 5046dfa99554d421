import { Signal, computed, inject, linkedSignal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { Search, Sending } from '@app/core';
import { Loaded } from '@app/widgets';
import { Observable, filter, map, pairwise } from 'rxjs';
import { GoalDetails } from './goal.models';
import { GoalService } from './goal.service';

/** What follows a request. The texts are for toasts. */
export interface Change<Answer, Target = GoalDetails> {
  /** When it isn't about the goal that the page shows by now. */
  goalId?: number;
  failure: string;
  success?: string;
  search?: Search<Answer>;
  /** What no field shows any more. */
  text?: string;
  /** What the answer makes of the goal, or of the part that was changed. */
  apply: (target: Target, answer: Answer) => Target;
  onSuccess?: () => void;
  onFailure?: (error?: unknown) => void;
}

/** The goal that a page is about. People change it there, one thing after the other. */
export class OpenGoal extends Loaded<GoalDetails> {
  private readonly changes = new Sending('change of a goal');
  readonly isChanging = computed(() => this.changes.isSending(this.id()));
  /** Otherwise it comes from a page that the user has left while it was sending, and that doesn't tell this one. */
  private isOwnChange = false;
  /** Why it can't be signed off, as translation keys. */
  readonly weightErrors = linkedSignal({ source: () => this.id(), computation: (): string[] => [] });

  constructor(
    readonly id: Signal<number>,
    private readonly goalService = inject(GoalService),
  ) {
    super(() => goalService.getGoalById(id()));
    toObservable(this.isChanging)
      .pipe(
        pairwise(),
        filter(([wasChanging]) => wasChanging),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        if (!this.isOwnChange) this.reload();
        this.isOwnChange = false;
      });
  }

  change<Answer>(
    request$: Observable<Answer>,
    { apply, goalId = this.id(), onSuccess, ...ending }: Change<Answer>,
  ): void {
    // The keyboard reaches the page also while it waits, and then nothing goes out.
    if (this.changes.isSending(goalId)) return ending.onFailure?.();
    this.isOwnChange = goalId === this.id();
    this.changes.send(request$, {
      ...ending,
      about: goalId,
      onSuccess: (answer) => {
        // The page may show another goal by now.
        this.value.update((goal) => (goal?.id === goalId ? apply(goal, answer) : goal));
        if (this.isLoading()) this.reload(); // what is on its way may be older
        onSuccess?.();
      },
    });
  }

  /** For changes that the service answers with the whole goal. Without an answer, the goal itself tells. */
  replace(
    request$: Observable<GoalDetails>,
    isStored: (goal: GoalDetails) => boolean,
    ending: Omit<Change<GoalDetails>, 'apply' | 'search'>,
  ): void {
    const search = this.lookFor((goal) => (isStored(goal) ? goal : undefined));
    this.change(request$, { ...ending, search, apply: (_, goal) => goal });
  }

  /** For changes without an answer: the stored goal tells what it would have been. */
  lookFor<Answer>(read: (goal: GoalDetails) => Answer | undefined): Search<Answer> {
    const stored$ = this.goalService.getGoalById(this.id());
    return { find: () => stored$.pipe(map(read)) };
  }
}
