import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  untracked,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormResetEvent } from '@angular/forms';
import { NavigationEnd, NavigationSkipped, Router } from '@angular/router';
import {
  AppEventType,
  EventNotifierService,
  GuardedPage,
  SettingsService,
  UnsentTextsService,
  forgetParameters,
  isGoingBack,
} from '@app/core';
import { CompanyService, SurveyType } from '@app/surveys';
import { TileListComponent } from '@app/tiles/components';
import { ModalRef, OrvelModalService, TabsService } from '@app/ui';
import { TabsComponent, TryAgainComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, PageComponent } from '@app/widgets/components';
import { Observable, filter, map, of, takeUntil, tap } from 'rxjs';
import { CompanyDirectoryComponent } from '../colleagues/company-directory.component';
import { CompanyList } from '../colleagues/company-list';
import { DirectorySearch } from '../colleagues/directory-search';
import { CompanySuggestionBoxComponent } from '../suggestions/company-suggestion-box.component';
import { CompanyTab } from './company-tab';

/** What the company asks its people, what they suggest, and who they are. */
@Component({
  selector: 'orvel-company',
  imports: [
    CompanyDirectoryComponent,
    CompanySuggestionBoxComponent,
    EmptyStateComponent,
    PageComponent,
    TabsComponent,
    TileListComponent,
    TryAgainComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './company.component.html',
  providers: [CompanyList],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanyComponent implements GuardedPage {
  private readonly companyService = inject(CompanyService);
  private readonly directorySearch = inject(DirectorySearch);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly modalService = inject(OrvelModalService);
  private readonly router = inject(Router);
  private readonly settingsService = inject(SettingsService);
  private readonly tabsService = inject(TabsService);
  private readonly unsentTexts = inject(UnsentTextsService);

  readonly tab = input<string>();
  /** A survey to open, as notifications ask for. */
  readonly surveyId = input(0, { transform: (id?: string) => Number(id) || 0 });

  protected readonly CompanyTab = CompanyTab;
  private readonly offeredTabs = [
    { key: CompanyTab.questions, label: 'company.questions-for-you', feature: 'surveys' },
    { key: CompanyTab.suggestions, label: 'company.suggestions-box', feature: 'suggestions' },
    { key: CompanyTab.colleagues, label: 'company.my-colleagues' },
  ]
    .filter(({ feature }) => !feature || this.settingsService.isSettingEnabled(feature))
    .map(({ key, label }) => ({ key, label, active: false }));

  private readonly addressedTab = computed(() => this.tab() ?? CompanyTab.colleagues);
  private readonly activeTab = linkedSignal<string, string>({
    source: this.addressedTab,
    computation: (tab, former) =>
      !former && tab === this.directorySearch.addressedTab ? CompanyTab.colleagues : tab,
  });
  protected readonly tabs = computed(() => this.tabsService.setActiveTab(this.activeTab(), this.offeredTabs));
  /** The address may name a tab that the operator has switched off. */
  protected readonly shownTab = computed(
    () => this.offeredTabs.find(({ key }) => key === this.activeTab())?.key,
  );

  protected readonly surveys = new Loaded(() => this.companyService.getSurveyTiles());
  private readonly suggestionBox = viewChild<CompanySuggestionBoxComponent>('suggestionBox');
  private question?: ModalRef<unknown, boolean>;

  constructor() {
    if (!isGoingBack(this.router)) this.directorySearch.clear();
    inject(DestroyRef).onDestroy(() => {
      const isInDirectory = this.activeTab() === (CompanyTab.colleagues as string);
      this.directorySearch.addressedTab = isInDirectory ? this.addressedTab() : undefined;
    });
    this.unsentTexts.watch(() => !!this.getFilledForm());
    inject(EventNotifierService)
      .on(AppEventType.SurveyCompleted)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.surveys.reload());

    // The drawer asks for the same list, so that of the page goes first. Whoever leaves meanwhile isn't held back.
    effect(() => {
      const surveyId = this.surveyId();
      if (surveyId && !this.surveys.isLoading() && !this.router.currentNavigation())
        untracked(() => this.openSurvey(surveyId));
    });

    // The tab bar leaves the address alone, so a link may lead to the tab that the address names already.
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd || event instanceof NavigationSkipped),
        filter(() => !isGoingBack(this.router)),
        map(() => this.router.currentNavigation()),
        filter((navigation) => navigation?.trigger === 'imperative' && !navigation.extras.replaceUrl),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.setActiveTab(this.addressedTab()));
  }

  protected setActiveTab(key: string): void {
    if (key === this.activeTab()) return;
    this.tabsService.setActiveTab(this.activeTab(), this.offeredTabs); // the bar has marked the chosen one already
    this.canLeave().subscribe((canLeave) => {
      if (canLeave) this.activeTab.set(key);
    });
  }

  /** Asks before a filled suggestion is lost. */
  canLeave(): Observable<boolean> {
    this.question?.closeRef(); // whoever goes back twice answers once
    const form = this.getFilledForm();
    if (!form || !this.unsentTexts.areThere(this.host)) return of(true);
    const question = this.modalService.ask('lose-progress');
    this.question = question;
    form.events
      .pipe(
        filter((event) => event instanceof FormResetEvent),
        takeUntil(question.afterClosed$),
      )
      .subscribe(() => question.closeRef(true)); // the suggestion has been sent meanwhile
    return question.afterClosed$.pipe(
      map(({ data }) => !!data),
      tap((canLeave) => canLeave && form.reset()), // a page that leads on to another would have it asked again
    );
  }

  private getFilledForm() {
    const form = this.suggestionBox()?.suggestionsForm;
    const isFilled = (value: unknown) => (Array.isArray(value) ? value.length > 0 : !!value);
    return form && Object.values(form.value).some(isFilled) ? form : undefined;
  }

  /** Once: whoever comes back to this page has answered the survey, or left it. */
  private openSurvey(surveyId: number): void {
    this.companyService.openSurveyDrawer(surveyId, SurveyType.Survey);
    forgetParameters(this.router, 'surveyId');
  }
}
