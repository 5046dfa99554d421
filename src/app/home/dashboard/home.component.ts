import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  DestroyRef,
  Injector,
  Signal,
  afterNextRender,
  computed,
  effect,
  inject,
  linkedSignal,
  signal,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, NavigationEnd, Router } from '@angular/router';
import {
  AppEventType,
  EventNotifierService,
  I18nPipe,
  I18nService,
  InitializationService,
  LearningSection,
  NavigationLink,
  NavigationLinks,
  NotificationService,
  SettingsService,
  ThemeService,
  UserService,
  attemptAll,
  pause,
  whenOutdated,
} from '@app/core';
import { HomeCarouselItem, HomeFeedService } from '@app/engagement';
import { ExploreListService, ExternalLinksService } from '@app/learning';
import { RequiredOverview, TilesService } from '@app/tile-lists';
import { Tile, TileCardsService, TileHeightKey } from '@app/tiles';
import { CarouselComponent } from '@app/tiles/components';
import { ShiftProposalDrawerService } from '@app/time-and-attendance';
import { buildHomeTabs } from '@app/ui';
import { SkeletonComponent, TabsComponent, TryAgainComponent, ViewHeaderComponent } from '@app/ui/components';
import { EmptyStateComponent, PageComponent } from '@app/widgets/components';
import {
  EMPTY,
  Observable,
  catchError,
  debounce,
  filter,
  first,
  map,
  merge,
  skip,
  startWith,
  switchMap,
  tap,
  timer,
} from 'rxjs';
import { PinnedPostsComponent } from '../pinned-posts/pinned-posts.component';
import { TileRequiredCompleteComponent } from '../required-complete/tile-required-complete.component';
import { HomeList } from './home-list';
import { LatestAnswer } from './latest-answer';

interface HomeCarousel {
  list: HomeList<Tile>;
  isVisible: Signal<boolean>;
  title: string;
  seeAll: string;
  /** The screen below which the tiles' own addresses lie. */
  navigationOption?: NavigationLink;
  height: TileHeightKey;
}

const SETTLING_MS = 200;
/** How long anything on the page waits for something else. */
const PATIENCE_MS = 1000;
const PINNED_TYPES = ['Post', 'PushSurvey'];

/** What the user owes, what is recommended and what is new, each as a row of tiles. */
@Component({
  selector: 'orvel-home',
  imports: [
    CarouselComponent,
    EmptyStateComponent,
    I18nPipe,
    PageComponent,
    PinnedPostsComponent,
    SkeletonComponent,
    TabsComponent,
    TileRequiredCompleteComponent,
    TryAgainComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './home.component.html',
  styleUrl: './home.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HomeComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly exploreListService = inject(ExploreListService);
  private readonly externalLinksService = inject(ExternalLinksService);
  private readonly feedService = inject(HomeFeedService);
  private readonly i18n = inject(I18nService);
  private readonly injector = inject(Injector);
  private readonly notificationService = inject(NotificationService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly settingsService = inject(SettingsService);
  private readonly themeService = inject(ThemeService);
  private readonly tileCardsService = inject(TileCardsService);
  private readonly tilesService = inject(TilesService);
  private readonly userService = inject(UserService);
  private readonly view = inject(ChangeDetectorRef);
  private readonly isConfigured$ = inject(InitializationService).isConfigurationApplied$;
  private readonly isConfigured = toSignal(this.isConfigured$);

  private pageSize?: number;
  private readonly username = new LatestAnswer<string>('username');
  protected readonly greeting = computed(() => {
    const username = this.username.answer()?.trim() ?? '';
    const greeting = this.i18n.translate('home.greeting', { username });
    // Without a name the comma before it goes too, and the Japanese title after it.
    return username ? greeting : greeting.replace(/[,、]?\s?(さん)?(?=\s?[!！])/, '');
  });
  protected readonly tabs = computed(() => {
    this.isConfigured(); // the operator decides which there are
    return buildHomeTabs(this.settingsService, this.i18n, LearningSection.Home);
  });
  protected readonly homeImageUrl = computed(() => {
    this.isConfigured();
    return this.themeService.themeHomeImageUrl;
  });

  protected readonly carouselItems = new HomeList<HomeCarouselItem>('carouselItems');
  protected readonly required = new HomeList<Tile>('required');
  private readonly recommended = new HomeList<Tile>('recommended');
  private readonly feed = new HomeList<Tile>('feed');
  private readonly news = new HomeList<Tile>('news');
  private readonly learning = new HomeList<Tile>('learning');
  private readonly externalLinks = new HomeList<Tile>('externalLinks');

  protected readonly requiredOverview = new LatestAnswer<RequiredOverview>('requiredOverview');
  protected readonly allRequiredItemsCompleted = computed(() => {
    const { total = 0, completedItems } = this.requiredOverview.answer() ?? {};
    return total > 0 && total === completedItems;
  });
  /** Null while it is awaited. Next to shifts alone there is none: they are nothing to complete. */
  protected readonly progress = computed(() => {
    const overview = this.requiredOverview.answer();
    if (!overview) return this.requiredOverview.hasFailed() ? undefined : null;
    return overview.total ? overview : undefined;
  });
  /** An empty list may be one that the user has finished: only the overview tells. */
  protected readonly isRequiredLoading = computed(
    () => this.required.isLoading() || (!this.required.items().length && this.requiredOverview.isLoading()),
  );
  private readonly requiredVisible = computed(
    () => this.isRequiredLoading() || this.required.items().length > 0 || this.allRequiredItemsCompleted(),
  );

  protected readonly carousels: HomeCarousel[] = [
    {
      list: this.required,
      isVisible: this.requiredVisible,
      title: 'menu.learning.required',
      seeAll: NavigationLinks.HomeRequired.link,
      navigationOption: NavigationLinks.Required,
      height: 'tile300',
    },
    {
      list: this.recommended,
      isVisible: this.recommended.isVisible,
      title: 'menu.learning.recommended',
      seeAll: NavigationLinks.HomeRecommended.link,
      navigationOption: NavigationLinks.Recommended,
      height: 'tile300',
    },
    {
      list: this.feed,
      isVisible: this.feed.isVisible,
      title: 'feed.title',
      seeAll: NavigationLinks.Feed.link,
      height: 'tile400',
    },
    {
      list: this.news,
      isVisible: this.news.isVisible,
      title: 'home.your-news',
      seeAll: NavigationLinks.News.link,
      navigationOption: NavigationLinks.News,
      height: 'tile420',
    },
    {
      list: this.learning,
      isVisible: this.learning.isVisible,
      title: 'menu.learning.explore',
      seeAll: NavigationLinks.Learning.link,
      navigationOption: NavigationLinks.Learning,
      height: 'tile418',
    },
    {
      list: this.externalLinks,
      isVisible: this.externalLinks.isVisible,
      title: 'common.external-links',
      seeAll: NavigationLinks.ExternalLinks.link,
      height: 'tile405',
    },
  ];
  /** The rows are drawn one after the other, below the header, and the page answers in between. */
  protected readonly drawnCount = signal(0);
  protected readonly drawnCarousels = computed(() => this.carousels.slice(0, this.drawnCount()));

  private readonly hasWaited = signal(false);
  /** Without a picture to take the room of what is pinned, the rows might jump. */
  protected readonly hidesRows = computed(
    () => this.carouselItems.isAwaited() && !this.hasWaited() && !this.homeImageUrl(),
  );
  /** Once rows have been seen below it, the banner keeps its room. */
  protected readonly hasBannerRoom = linkedSignal<{ isNeeded: boolean; hidesRows: boolean }, boolean>({
    source: () => ({ isNeeded: this.carouselItems.isVisible(), hidesRows: this.hidesRows() }),
    computation: ({ isNeeded }, before) => isNeeded || (!!before?.value && !before.source.hidesRows),
  });

  protected readonly hasRows = computed(
    () => this.carouselItems.isVisible() || this.carousels.some(({ isVisible }) => isVisible()),
  );
  private readonly lists = [this.carouselItems, ...this.carousels.map(({ list }) => list)];
  protected readonly hasFailures = computed(() => this.lists.some((list) => list.hasFailed()));
  private readonly isSettled = computed(
    () => !this.isRequiredLoading() && !this.lists.some((list) => list.isSwitchedOn() && list.isLoading()),
  );

  constructor() {
    void this.draw();

    void this.settingsService.setFeatureTab(LearningSection.Home);
    this.destroyRef.onDestroy(() => void this.settingsService.removeFeatureTab());

    const opening = this.router.currentNavigation()?.id;
    const navigations$ = this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd && event.id !== opening),
      tap(() => this.resetCarouselsConfig()),
    );
    const outdated$ = whenOutdated();
    this.isConfigured$
      .pipe(
        first(Boolean),
        switchMap(() => merge(navigations$, outdated$).pipe(startWith(undefined))),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.init());

    inject(ShiftProposalDrawerService)
      .shiftProposalAction$.pipe(skip(1), filter(Boolean), takeUntilDestroyed())
      .subscribe(() => {
        this.required.isLoading.set(true);
        this.initRequiredByYou();
      });

    const failureReport = effect(() => {
      if (!this.isSettled() || !this.hasFailures() || !this.hasRows()) return;
      this.notificationService.showToast('error', 'common.error');
      failureReport.destroy(); // once is enough
    });

    inject(EventNotifierService)
      .onEvent()
      .pipe(takeUntilDestroyed())
      .subscribe(({ type }) => this.refresh(type));
  }

  /**
   * Draws the header and then one row after the other, each in a task of its own, and leaves the tiles their turns. The
   * cards are fetched while the lists are on their way.
   */
  private async draw(): Promise<void> {
    this.view.detach(); // or the browser's next frame would draw the page and lay it out at once
    await pause();
    this.view.reattach();
    this.view.detectChanges();
    while (this.drawnCount() < this.carousels.length) {
      await pause();
      this.drawnCount.update((count) => count + 1);
      this.view.detectChanges();
      await this.tileCardsService.load();
    }
  }

  /** Loads the page with what the operator has switched on. What can't be seen yet waits for the first rendering. */
  protected init(): void {
    this.hasWaited.set(false);
    timer(PATIENCE_MS)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.hasWaited.set(true));
    this.pageSize = Number(this.route.snapshot.queryParamMap.get('page_size')) || undefined;
    // The app itself says when there is no connection.
    this.username.load(
      this.userService.getUserInfo().pipe(
        first(Boolean),
        map(({ name }) => name),
        catchError(() => EMPTY),
      ),
    );
    this.getRequiredByYou();
    if (this.hasFeatures('engagement', 'communications')) this.initHomepageCarouselItems();
    afterNextRender(() => this.initOptionalCarousels(), { injector: this.injector });
  }

  private initOptionalCarousels(): void {
    const [hasLearning, hasEngagement] = [this.hasFeatures('zuno'), this.hasFeatures('engagement')];
    if (hasLearning) this.recommended.show(this.tilesService.getRecommended());
    if (hasEngagement) this.feed.show(this.getPosts());
    else if (this.hasFeatures('news')) this.news.show(this.tilesService.getNews());
    if (this.hasFeatures('optionalLearning')) this.learning.show(this.getNewLearning());
    if (hasLearning || hasEngagement)
      this.externalLinks.show(this.externalLinksService.getAllExternalLinks());
  }

  private hasFeatures(...features: string[]): boolean {
    return features.every((feature) => this.settingsService.isSettingEnabled(feature));
  }

  protected retry(): void {
    this.resetCarouselsConfig();
    this.init();
  }

  /** What is pinned and the overview stay until the new ones arrive. */
  protected resetCarouselsConfig(): void {
    for (const { list } of this.carousels) list.reset();
  }

  protected getRequiredByYou(): void {
    this.initRequiredByYou();
    this.requiredOverview.isLoading.set(true);
    this.requiredOverview.load(this.tilesService.getRequiredOverview());
  }

  protected initRequiredByYou(): void {
    const start = Date.now();
    // Its services answer at about the same time: shown one by one, the tiles would jump about.
    const settling = () => timer(Math.max(SETTLING_MS, start + PATIENCE_MS - Date.now()));
    this.required.load(
      attemptAll((attempt) =>
        attempt(this.tilesService.getRequired(this.pageSize), null).pipe(
          filter((tiles) => tiles !== null),
          debounce(settling),
        ),
      ),
    );
  }

  protected getRecommendedForYou(): void {
    this.recommended.load(this.tilesService.getRecommended());
  }

  protected initHomepageCarouselItems(): void {
    const items$ = this.feedService.getHomepageCarouselItems();
    this.carouselItems.show(
      items$.pipe(map((items) => items.filter(({ type }) => PINNED_TYPES.includes(type)))),
    );
  }

  protected setActiveTab(key: string): void {
    void this.router.navigateByUrl(NavigationLinks[key as LearningSection].link);
  }

  private getPosts(): Observable<Tile[]> {
    return this.feedService.getFeed().pipe(
      tap(({ totalCount }) => this.feed.fullCount.set(totalCount)),
      map(({ posts }) => posts),
    );
  }

  private getNewLearning(): Observable<Tile[]> {
    return this.exploreListService
      .getLearnings()
      .pipe(map((tiles) => tiles.filter(({ launched }) => !launched)));
  }

  /** Another screen has changed something that is shown here. What isn't on the page stays away. */
  private refresh(event: AppEventType): void {
    const isSurvey = event === AppEventType.SurveyCompleted;
    if ((isSurvey || event === AppEventType.UpdateRequiredModule) && this.requiredVisible())
      this.getRequiredByYou();
    if (event === AppEventType.UpdateRecommendedModule && this.recommended.isVisible())
      this.getRecommendedForYou();
    if (isSurvey && this.carouselItems.isSwitchedOn()) this.initHomepageCarouselItems();
  }
}
