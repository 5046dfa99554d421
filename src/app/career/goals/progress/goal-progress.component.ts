import { ChangeDetectionStrategy, Component, ElementRef, computed, inject, input } from '@angular/core';
import { I18nPipe, I18nService, UnsentTextsService } from '@app/core';
import { OrvelModalService, PageTitleService } from '@app/ui';
import { ButtonComponent, OrvelIconComponent, ProgressBarComponent } from '@app/ui/components';
import { WordAfterPipe } from '@app/widgets';
import { AccordionContentDirective } from '../accordion/accordion-content.directive';
import { AccordionHeaderDirective } from '../accordion/accordion-header.directive';
import { AccordionItemComponent } from '../accordion/accordion-item.component';
import { CustomAccordionComponent } from '../accordion/custom-accordion.component';
import { withProgress } from '../goal-completion';
import { GoalCheckin, GoalCheckinValue, GoalDetails } from '../goal.models';
import { GoalService } from '../goal.service';
import { OpenGoal } from '../open-goal';
import { TaskProgressComponent } from './task-progress.component';

/** How far the user is at each check-in. Only one is open for changes: locking it opens the next. */
@Component({
  selector: 'orvel-goal-progress',
  imports: [
    AccordionContentDirective,
    AccordionHeaderDirective,
    AccordionItemComponent,
    ButtonComponent,
    CustomAccordionComponent,
    I18nPipe,
    OrvelIconComponent,
    ProgressBarComponent,
    TaskProgressComponent,
    WordAfterPipe,
  ],
  templateUrl: './goal-progress.component.html',
  styleUrls: ['../tasks.scss', './goal-progress.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GoalProgressComponent {
  private readonly goalService = inject(GoalService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly modalService = inject(OrvelModalService);
  private readonly language = inject(I18nService).getCurrentCulture();
  private readonly pageTitle = inject(PageTitleService);

  readonly goal = input.required<OpenGoal>();
  readonly checkinValues = input.required<GoalCheckinValue[]>();

  protected readonly details = computed(() => this.goal().value()!);
  private hasUnsavedProgress = false;

  constructor() {
    inject(UnsentTextsService).watch(() => this.hasUnsavedProgress);
  }

  /** Each check-in waits for the one before it. */
  protected isCheckinDisabled(index: number): boolean {
    return index > 0 && !this.details().checkins![index - 1].isLocked;
  }

  protected getCheckinValueLabel(value: number): string | undefined {
    return this.checkinValues().find((option) => option.value === value)?.title;
  }

  protected percentageOf(completed = 0): string {
    return completed.toLocaleString(this.language, { maximumFractionDigits: 2 });
  }

  protected setProgress(checkinId: number, taskId: number, value: number): void {
    this.goal().value.update((goal) => goal && withProgress(goal, checkinId, taskId, value));
    this.hasUnsavedProgress = true;
  }

  protected saveProgress(checkin: GoalCheckin): void {
    this.send(checkin, false, 'goal.error.save-progress');
  }

  protected lockCheckin(checkin: GoalCheckin): void {
    this.modalService
      .confirm('goal-progress-lock')
      .subscribe(() => this.send(checkin, true, 'goal.error.lock-progress'));
  }

  private send(checkin: GoalCheckin, lock: boolean, failure: string): void {
    const request$ = this.goalService.saveLockCheckinProgress(this.goal().id(), checkin, lock);
    const isStored = ({ checkins = [] }: GoalDetails) => {
      const stored = checkins.find(({ id }) => id === checkin.id);
      return stored?.isLocked === lock && `${valuesOf(stored)}` === `${valuesOf(checkin)}`;
    };
    this.goal().replace(request$, isStored, {
      failure,
      onSuccess: () => {
        this.hasUnsavedProgress = false;
        // After locking, the first objective stands where the buttons were.
        void this.pageTitle.takeFocus(() =>
          this.host.querySelector<HTMLElement>('.content:not([hidden]) button'),
        );
      },
    });
  }
}

const valuesOf = ({ objectives }: GoalCheckin) =>
  objectives.flatMap(({ tasks }) => tasks.map(({ value }) => value));
