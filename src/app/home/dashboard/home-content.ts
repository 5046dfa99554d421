/*
 * Decides when each part of the home page is asked for, and what is asked for again after an
 * event. Signals for the configuration, the first rendering and the enabled features switch the
 * answers on; each answer then calls its request and brings in what the device remembers.
 * Navigation, outdated data, shift proposals and app events lead to a retry, a reload or a renewal
 * of some or all answers. The states of the lists are combined into isSettled, hasRows and
 * hasFailures, on which the one error toast depends. Fields are initialised from top to bottom, so
 * the signals have to stand above the lists that take them.
 */
import { Injectable, afterNextRender, computed, effect, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, NavigationEnd, Router } from '@angular/router';
import {
  AppEventType,
  EventNotifierService,
  InitializationService,
  NotificationService,
  SettingsService,
  UserService,
  attemptAll,
  whenOutdated,
} from '@app/core';
import { HomeCarouselItem, HomeFeedService } from '@app/engagement';
import { ExploreListService, ExternalLinksService } from '@app/learning';
import { TilesService } from '@app/tile-lists';
import { Tile } from '@app/tiles';
import { ShiftProposalDrawerService } from '@app/time-and-attendance';
import {
  EMPTY,
  Observable,
  catchError,
  debounce,
  filter,
  first,
  map,
  skip,
  switchMap,
  tap,
  timer,
} from 'rxjs';
import { HomeAnswer } from './home-answer';
import { HomeList } from './home-list';
import { HomeMemory } from './home-memory';
import { RequiredList } from './required-list';

/**
 * The least time for which the required list must stay unchanged before it is shown.
 */
const SETTLING_MS = 200;
/** How long anything on the page waits for something else. */
const PATIENCE_MS = 1000;
const PINNED_TYPES = ['Post', 'PushSurvey'];
/**
 * Kept apart from the posts under 'feed', because their number doesn't tell how many there are in
 * total.
 */
const FEED_COUNT = 'feedCount';

/** What the home page shows: asks for it, and again when something has changed. The page provides it. */
@Injectable()
export class HomeContent {
  private readonly exploreListService = inject(ExploreListService);
  private readonly externalLinksService = inject(ExternalLinksService);
  private readonly feedService = inject(HomeFeedService);
  private readonly memory = inject(HomeMemory);
  private readonly notificationService = inject(NotificationService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly settingsService = inject(SettingsService);
  private readonly tilesService = inject(TilesService);
  private readonly userService = inject(UserService);

  /**
   * Completes at the first true, so a later false can't switch the page off again.
   */
  private readonly configured$ = inject(InitializationService).isConfigurationApplied$.pipe(first(Boolean));
  private readonly isConfigured = toSignal<boolean, boolean>(this.configured$, { initialValue: false });
  private readonly isRendered = signal(false);
  /** Whether the rows have waited for what is pinned for long enough. */
  readonly hasWaited = toSignal(
    this.configured$.pipe(
      switchMap(() => timer(PATIENCE_MS)),
      map(() => true),
    ),
  );

  readonly username = new HomeAnswer('username', this.isConfigured, () => this.getUsername());
  /**
   * Not one of the lists below: its failure is retried, but it neither holds up isSettled nor
   * counts in hasFailures.
   */
  private readonly requiredOverview = new HomeAnswer('requiredOverview', this.isConfigured, () =>
    this.tilesService.getRequiredOverview(),
  );
  readonly required = new RequiredList(this.isConfigured, () => this.getRequired(), this.requiredOverview);
  /**
   * Doesn't wait for the first rendering, unlike the lists made by listBelow().
   */
  readonly pinned = new HomeList(
    'carouselItems',
    computed(() => this.uses('engagement', 'communications')),
    () => this.getPinned(),
  );
  readonly recommended = this.listBelow(
    'recommended',
    () => this.uses('zuno'),
    () => this.tilesService.getRecommended(),
  );
  readonly feed = this.listBelow(
    'feed',
    () => this.uses('engagement'),
    () => this.getPosts(),
  );
  /**
   * Feed and news are never switched on together: with engagement enabled, the feed is used.
   * Before the configuration uses('news') is false, which matters because !uses('engagement') is
   * true then.
   */
  readonly news = this.listBelow(
    'news',
    () => this.uses('news') && !this.uses('engagement'),
    () => this.tilesService.getNews(),
  );
  readonly learning = this.listBelow(
    'learning',
    () => this.uses('optionalLearning'),
    () => this.getNewLearning(),
  );
  readonly externalLinks = this.listBelow(
    'externalLinks',
    () => this.uses('zuno') || this.uses('engagement'),
    () => this.externalLinksService.getAllExternalLinks(),
  );
  /**
   * What beginAnew() empties. The pinned list is left out so that it can stay until its successor
   * arrives.
   */
  private readonly rows = [
    this.required,
    this.recommended,
    this.feed,
    this.news,
    this.learning,
    this.externalLinks,
  ];
  private readonly lists = [this.pinned, ...this.rows];
  private readonly answers = [this.username, this.requiredOverview, ...this.lists];

  readonly hasRows = computed(() => this.lists.some((list) => list.isVisible()));
  readonly hasFailures = computed(() => this.lists.some((list) => list.hasFailed()));
  /**
   * Without the first two conditions the page would count as settled too early: lists that are
   * still switched off are passed over, and before the configuration that is all of them.
   */
  readonly isSettled = computed(
    () =>
      this.isConfigured() &&
      this.isRendered() &&
      !this.lists.some((list) => list.isSwitchedOn() && list.mayGrow()),
  );

  constructor() {
    afterNextRender(() => this.isRendered.set(true));
    // The count from the service wins if it was faster than the device: update() fills in the
    // remembered one only while there is none.
    void this.memory
      .recall<number>(FEED_COUNT)
      .then((count) => this.feed.fullCount.update((answer) => answer ?? count));

    // The page is created while its own navigation is still under way. The NavigationEnd of that
    // one must not count as a change of address, or everything would be asked for twice.
    const opening = this.router.currentNavigation()?.id;
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd && event.id !== opening),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.beginAnew());
    whenOutdated().subscribe(() => this.answers.forEach((answer) => answer.reload()));
    // The stream starts with its latest value, which may be a proposal that was answered before
    // the page was opened; skip(1) passes over it.
    inject(ShiftProposalDrawerService)
      .shiftProposalAction$.pipe(skip(1), filter(Boolean), takeUntilDestroyed())
      .subscribe(() => this.required.renew());
    inject(EventNotifierService)
      .on(
        AppEventType.BookingUpdated,
        AppEventType.SurveyCompleted,
        AppEventType.UpdateRecommendedModule,
        AppEventType.UpdateRequiredModule,
      )
      .pipe(takeUntilDestroyed())
      .subscribe(({ type }) => this.renew(type));

    // Runs again as these signals change, until it has reported once. A settled page with failures
    // but no rows gets no toast, and the effect lives on in case rows appear later.
    const failureReport = effect(() => {
      if (!this.isSettled() || !this.hasFailures() || !this.hasRows()) return;
      this.notificationService.showToast('error', 'common.error');
      failureReport.destroy(); // once is enough
    });
  }

  /** Asks again for what is missing. */
  retry(): void {
    for (const answer of this.answers) if (answer.hasFailed()) answer.retry();
  }

  /** The address of the page has changed. What is pinned and the overview stay until the new ones arrive. */
  private beginAnew(): void {
    // Has to come before the retry: without a value, and with no remembered list standing in, a
    // row counts as awaited while it loads instead of showing the tiles of the former address.
    for (const row of this.rows) row.value.set(undefined);
    for (const answer of this.answers) answer.retry();
  }

  /** Another screen has changed something that is shown here. What isn't on the page stays away. */
  private renew(event: AppEventType): void {
    // SurveyCompleted renews the required list, its overview and what is pinned;
    // UpdateRecommendedModule renews the recommended list alone; the other two events renew the
    // required list and its overview.
    const isSurvey = event === AppEventType.SurveyCompleted;
    if (event !== AppEventType.UpdateRecommendedModule && this.required.isVisible()) {
      this.required.renew();
      this.requiredOverview.renew();
    }
    if (event === AppEventType.UpdateRecommendedModule && this.recommended.isVisible())
      this.recommended.renew();
    if (isSurvey) this.pinned.renew();
  }

  /** What can't be seen yet is asked for after the first rendering. */
  private listBelow(name: string, isUsed: () => boolean, request: () => Observable<Tile[]>): HomeList<Tile> {
    const isSwitchedOn = computed(() => this.isRendered() && isUsed());
    return new HomeList(name, isSwitchedOn, request);
  }

  /**
   * Needs all the features it is given: uses('engagement', 'communications') is false if one of
   * them is off. It is also false until the configuration is applied, whatever the settings say.
   */
  private uses(...features: string[]): boolean {
    return this.isConfigured() && features.every((feature) => this.settingsService.isSettingEnabled(feature));
  }

  /** The app itself says when there is no connection. */
  private getUsername(): Observable<string> {
    // A failure ends the stream without a value, so the name never counts as failed, and a
    // remembered name stays in the greeting.
    return this.userService.getUserInfo().pipe(
      first(Boolean),
      map(({ name }) => name),
      catchError(() => EMPTY),
    );
  }

  private getPinned(): Observable<HomeCarouselItem[]> {
    return this.feedService
      .getHomepageCarouselItems()
      .pipe(map((items) => items.filter(({ type }) => PINNED_TYPES.includes(type))));
  }

  /** Its services answer at about the same time: shown one by one, the tiles would jump about. */
  private getRequired(): Observable<Tile[]> {
    // '12' gives 12. A missing parameter gives 0 and 'none' gives NaN, and both become undefined,
    // which leaves the page size out. The snapshot is read at each request, so a new address takes
    // effect with the next one.
    const pageSize = Number(this.route.snapshot.queryParamMap.get('page_size')) || undefined;
    const start = Date.now();
    // Waits until a second after the start, but at least 200 ms. A part that comes after 300 ms
    // waits another 700; one after 900 ms waits 200 and is shown at 1100. Each further part starts
    // the wait again, and debounce() passes on the waiting list at once when its source completes.
    const settling = () => timer(Math.max(SETTLING_MS, start + PATIENCE_MS - Date.now()));
    // The null is filtered out before debounce(), so that it can't replace a list that is still
    // waiting there.
    return attemptAll((attempt) =>
      attempt(this.tilesService.getRequired(pageSize), null).pipe(
        filter((tiles) => tiles !== null),
        debounce(settling),
      ),
    );
  }

  private getPosts(): Observable<Tile[]> {
    // The count is set before the posts are passed on, so that the feed isn't shown with the count
    // of an earlier answer.
    return this.feedService.getFeed().pipe(
      tap(({ totalCount }) => {
        this.feed.fullCount.set(totalCount);
        void this.memory.keep(FEED_COUNT, totalCount);
      }),
      map(({ posts }) => posts),
    );
  }

  private getNewLearning(): Observable<Tile[]> {
    return this.exploreListService
      .getLearnings()
      .pipe(map((tiles) => tiles.filter(({ launched }) => !launched)));
  }
}
