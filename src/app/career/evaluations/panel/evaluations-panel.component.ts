import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AppEventType, EventNotifierService, injectOpenedNotification } from '@app/core';
import { EvaluationRole } from '@app/surveys';
import { TabsComponent } from '@app/ui/components';
import { PagedList } from '@app/widgets';
import { EmptyStateComponent } from '@app/widgets/components';
import { EvaluationListType } from '../evaluations.models';
import { EvaluationsService } from '../evaluations.service';
import { EvaluationsPanelPendingComponent } from '../pending/evaluations-panel-pending.component';
import { EvaluationListComponent } from './evaluation-list.component';
import { EvaluationSectionsComponent } from './evaluation-sections.component';
import { EvaluationsPanelTab } from './evaluations-panel-tab';

/** The evaluations that the user has received, given and has to review, and those that they can still give. */
@Component({
  selector: 'orvel-evaluations-panel',
  imports: [
    EmptyStateComponent,
    EvaluationListComponent,
    EvaluationSectionsComponent,
    EvaluationsPanelPendingComponent,
    TabsComponent,
  ],
  templateUrl: './evaluations-panel.component.html',
  styleUrl: './evaluations-panel.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationsPanelComponent {
  private readonly evaluationsService = inject(EvaluationsService);

  /** As the address names it. */
  readonly activeTab = input<string>();

  protected readonly Tab = EvaluationsPanelTab;
  protected readonly Role = EvaluationRole;
  private readonly openedNotification = injectOpenedNotification();

  protected readonly receivedList = this.createList(EvaluationListType.received);
  protected readonly givenList = this.createList(EvaluationListType.given);
  protected readonly notValidatedList = this.createList(EvaluationListType.notValidated);
  protected readonly toReviewList = this.createList(EvaluationListType.toReview);
  protected readonly validatedList = this.createList(EvaluationListType.validated);

  /** The user may choose another than the address names, until the next notification. */
  private readonly chosenTab = linkedSignal(() => {
    this.openedNotification();
    return this.activeTab();
  });
  private readonly allTabs = [
    { key: EvaluationsPanelTab.received, label: 'recognition.received' },
    { key: EvaluationsPanelTab.given, label: 'recognition.given' },
    { key: EvaluationsPanelTab.toReview, label: 'evaluation.tab-label.to-review' },
    { key: EvaluationsPanelTab.pending, label: 'evaluation.tab-label.evaluate-colleagues' },
  ];
  private readonly offeredTabs = computed(() =>
    this.allTabs.filter(({ key }) => key !== EvaluationsPanelTab.toReview || this.isReviewer()),
  );
  protected readonly shownTab = computed(
    () => this.offeredTabs().find(({ key }) => key === this.chosenTab())?.key ?? EvaluationsPanelTab.received,
  );
  protected readonly tabs = computed(() =>
    this.offeredTabs().map((tab) => ({ ...tab, active: tab.key === this.shownTab() })),
  );

  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');

  constructor() {
    effect(() => {
      this.shownTab();
      const content = this.content().nativeElement;
      content.scrollTop = 0; // each tab begins at its top
      // The pressed button goes with the former one, and would take the focus along.
      if (content.contains(document.activeElement)) content.focus({ preventScroll: true });
    });
    inject(EventNotifierService)
      .on(AppEventType.SurveyCompleted)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.givenList.reload();
        this.notValidatedList.reload();
      });
    this.evaluationsService.reloadReviewPanel.pipe(takeUntilDestroyed()).subscribe(() => {
      this.toReviewList.reload();
      this.validatedList.reload();
    });
  }

  protected setActiveTab(key: string): void {
    this.chosenTab.set(key);
  }

  /** Whoever has nothing to review, and never had, sees no tab for it. */
  private isReviewer(): boolean {
    const isWanted = this.chosenTab() === EvaluationsPanelTab.toReview;
    return [this.toReviewList, this.validatedList].some(
      (list) => list.items().length || list.hasFailed() || (isWanted && !list.value()),
    );
  }

  private createList(type: EvaluationListType) {
    return new PagedList((page) => {
      this.openedNotification(); // it may be about a new one
      return this.evaluationsService.getEvaluationList(page, type);
    }).fillTo(10);
  }
}
