import { ChangeDetectionStrategy, Component, DestroyRef, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  AppEventType,
  EventNotifierService,
  NotificationService,
  PushNotificationService,
  SessionService,
  SettingsService,
} from '@app/core';
import { Tile, TileDetailType } from '@app/tiles';
import { GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import { DrawerComponent, PageWaitComponent } from '@app/ui/components';
import { EmptyStateComponent } from '@app/widgets/components';
import { Subscription, filter, skip } from 'rxjs';
import { CompanyService } from './company.service';
import { EvaluationRole } from './evaluations.models';
import { SurveyKinds } from './survey-kinds';
import { SurveyComponent } from './survey.component';
import { SurveyDrawerRequest, SurveyEntry, SurveyType, identifySurvey } from './survey.models';

/** Opens the survey that any screen asks for. */
@Component({
  selector: 'orvel-questions',
  imports: [
    DrawerComponent,
    EmptyStateComponent,
    GridLayoutComponent,
    PageWaitComponent,
    SurveyComponent,
    TileWrapperComponent,
  ],
  templateUrl: './questions.component.html',
  styles: `
    orvel-drawer {
      --drawer-background-color: var(--orvel-surface-color);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QuestionsComponent {
  private readonly companyService = inject(CompanyService);
  private readonly eventNotifier = inject(EventNotifierService);
  private readonly kinds = inject(SurveyKinds);
  private readonly notificationService = inject(NotificationService);
  private readonly settingsService = inject(SettingsService);

  /** Lists the company's surveys on the page too. */
  readonly showTiles = input(false);

  protected readonly identifySurvey = identifySurvey;
  protected readonly surveyList = signal<Tile[] | undefined>(undefined);
  protected readonly hasFailed = signal(false);
  protected readonly selectedSurvey = signal<SurveyEntry | undefined>(undefined);
  protected readonly isReadOnly = signal(false);
  protected readonly role = signal<EvaluationRole | undefined>(undefined);
  protected readonly hideDrawer = signal(false);
  /** For the list that has the survey. */
  protected readonly isWaiting = signal(false);
  private loading = Subscription.EMPTY;

  constructor() {
    this.companyService.surveyDrawerToggled.pipe(takeUntilDestroyed()).subscribe((request) => {
      this.companyService.forgetSurveyRequest();
      this.openSurvey(request);
    });
    inject(PushNotificationService)
      .forceCloseDrawer$.pipe(skip(1), takeUntilDestroyed()) // the first is an earlier notification's
      .subscribe(() => this.closeDrawer());
    inject(SessionService)
      .ended$.pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.closeDrawer();
        this.surveyList.set(undefined);
      });
    this.companyService.pageLeft$
      .pipe(
        filter(() => this.isWaiting()),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.closeDrawer());
    inject(DestroyRef).onDestroy(() => this.loading.unsubscribe());
  }

  protected closeDrawer(isCompleted = false): void {
    this.loading.unsubscribe();
    this.isWaiting.set(false);
    this.selectedSurvey.set(undefined);
    if (isCompleted && this.isEnabled(SurveyType.Survey)) this.loadSurveys();
  }

  /** The survey to open may be in the list already, or only in the new one. */
  protected loadSurveys(surveyId?: number): void {
    this.loading.unsubscribe();
    this.hasFailed.set(false);
    this.isWaiting.set(!!surveyId && !this.selectedSurvey());
    this.loading = this.companyService.getSurveyTiles().subscribe({
      next: (surveys) => {
        this.isWaiting.set(false);
        this.surveyList.set(surveys);
        if (!surveyId) return;
        const survey = surveys.find(({ id }) => id === surveyId);
        this.selectedSurvey.set(survey);
        if (!survey) this.eventNotifier.emitEvent({ type: AppEventType.SurveyCompleted });
      },
      error: () => {
        this.hasFailed.set(true);
        if (this.isWaiting()) this.notificationService.showToast('error', 'common.error');
        this.isWaiting.set(false);
      },
    });
  }

  private openSurvey({ isReadOnly, role, ...request }: SurveyDrawerRequest): void {
    this.closeDrawer();
    if (!this.isEnabled(request.type)) return;
    this.isReadOnly.set(isReadOnly);
    this.role.set(role);
    this.hideDrawer.set(false);
    if (request.type === SurveyType.Survey) {
      this.selectedSurvey.set(this.surveyList()?.find(({ id }) => id === request.id));
      this.loadSurveys(request.id);
    } else this.selectedSurvey.set(toSurveyEntry(request));
  }

  private isEnabled(type: SurveyType): boolean {
    return this.kinds.get(type).features.every((feature) => this.settingsService.isSettingEnabled(feature));
  }
}

const toSurveyEntry = ({
  blockId,
  employeeId,
  id,
  name,
  periodId,
  recognitionId,
  type,
}: Omit<SurveyDrawerRequest, 'isReadOnly'>): SurveyEntry => ({
  id,
  type: TileDetailType.Survey,
  title: name,
  firstBlockId: blockId,
  surveyType: type,
  recognitionId,
  employeeId,
  periodId,
});
