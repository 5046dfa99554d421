import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  effect,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ActivatedRoute, NavigationEnd, NavigationSkipped, Router } from '@angular/router';
import { I18nPipe, NotificationService, PlatformService, onStepBack } from '@app/core';
import { ButtonChannelComponent } from '@app/engagement/components';
import { CustomSelectComponent, CustomSelectOptionComponent, SkeletonComponent } from '@app/ui/components';
import { Loaded, TablePageRequest, TableSortRequest } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent } from '@app/widgets/components';
import { NEVER, filter, tap } from 'rxjs';
import {
  LEADERBOARD_TEAM_GROUP_TYPES,
  LeaderboardTeamsType,
  LeaderboardType,
  POINTS_LEADERBOARD_GROUP_TYPES,
  PointsLeaderboardType,
} from '../leaderboards.models';
import { LeaderboardsService } from '../leaderboards.service';
import { ChallengeContentsComponent } from './challenge-contents.component';
import { LeaderboardRoom } from './leaderboard-contents';
import { LeaderboardLoader } from './leaderboard-loader';
import { LeaderboardStateStore, RankingRequest } from './leaderboard-state.store';
import { LeaderboardTableComponent } from './leaderboard-table.component';

/** The leaderboards of a tab, and the one that is open. */
@Component({
  selector: 'orvel-leaderboard-content',
  imports: [
    ButtonChannelComponent,
    ChallengeContentsComponent,
    CustomSelectComponent,
    CustomSelectOptionComponent,
    EmptyStateComponent,
    I18nPipe,
    LeaderboardTableComponent,
    LoadingComponent,
    NgTemplateOutlet,
    ReactiveFormsModule,
    SkeletonComponent,
  ],
  templateUrl: './leaderboard-content.component.html',
  styleUrls: ['../../../styles/beside-list.scss', './leaderboard-content.component.scss'],
  providers: [LeaderboardLoader, LeaderboardStateStore],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LeaderboardContentComponent {
  private readonly leaderboardsService = inject(LeaderboardsService);
  private readonly loader = inject(LeaderboardLoader);
  private readonly notificationService = inject(NotificationService);
  private readonly state = inject(LeaderboardStateStore);
  private readonly route = inject(ActivatedRoute);

  protected readonly LEADERBOARD_TYPE = LeaderboardType;
  protected readonly leaderboardTeamsTypeOptions = Object.values(LeaderboardTeamsType);
  protected readonly leaderboardTeamsType = new FormControl(LeaderboardTeamsType.BRANCHES, {
    nonNullable: true,
  });
  protected readonly pointsLeaderboardTypeOptions = Object.values(PointsLeaderboardType);
  protected readonly pointsLeaderboardType = new FormControl(PointsLeaderboardType.ALL, {
    nonNullable: true,
  });

  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly data = toSignal(this.state.data$, { requireSync: true });
  protected readonly activeTab = toSignal(this.state.select('activeTab'), { requireSync: true });
  readonly selectedLeaderboardItem = computed(() => {
    const { leaderboardList, selectedLeaderboardId } = this.data();
    return leaderboardList.find(({ id }) => id === selectedLeaderboardId) ?? null;
  });
  /** Phones have no room for the list beside it. */
  readonly coversList = computed(
    () => this.isMobile() && !!this.selectedLeaderboardItem() && this.activeTab() !== LeaderboardType.POINTS,
  );
  protected readonly challengeContents = computed(() => {
    const { challengeContents, selectedLeaderboardId } = this.data();
    return challengeContents?.find(({ id }) => id === selectedLeaderboardId);
  });

  protected readonly list = new Loaded(() => {
    const activeTab = this.activeTab();
    if (!activeTab) return NEVER;
    return this.loader.loadList(activeTab).pipe(tap((leaderboards) => this.openFirst(leaderboards)));
  });

  /** What the user has asked for last. The newest request ends the one before, whatever has led to it. */
  private readonly rankingRequest = signal<RankingRequest | null>(null);
  protected readonly ranking = new Loaded(() => {
    const request = this.rankingRequest();
    if (!request) return NEVER;
    return this.loader
      .loadRanking(this.state.snapshot.activeTab!, request)
      .pipe(tap({ error: () => this.notificationService.showToast('error', 'common.error') }));
  });
  protected readonly isOutdated = computed(
    () => this.ranking.isLoading() || !isSameRanking(this.rankingRequest(), this.data().ranking),
  );
  private readonly details = viewChild<ElementRef<HTMLElement>>('details');
  /** A tile has led straight to what is open, so a step back leads to that tile and not to the list. */
  private isAddressed = false;

  constructor() {
    this.leaderboardsService.activeTab$
      .pipe(takeUntilDestroyed())
      .subscribe((activeTab) => this.state.patch({ activeTab }));
    effect(() => this.state.patch({ isMobile: this.isMobile() }));
    effect(() => this.leaderboardsService.headerType.set(this.coversList() ? 'secondary' : 'primary'));

    this.leaderboardTeamsType.valueChanges.subscribe(() => this.requestRanking());
    this.pointsLeaderboardType.valueChanges.subscribe(() => this.requestRanking());

    onStepBack(
      () => this.onSelectLeaderboard(null),
      () => this.coversList() && !this.isAddressed,
    );
    // The trail above an open leaderboard leads to this very page. Whoever steps back and forth stays with it.
    const router = inject(Router);
    router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd || event instanceof NavigationSkipped),
        filter(() => router.currentNavigation()?.trigger === 'imperative' && this.coversList()),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.onSelectLeaderboard(null));
  }

  /** Null leads back to the list. */
  onSelectLeaderboard(leaderboard: LeaderboardRoom | null): void {
    this.isAddressed = false;
    this.state.patch({ selectedLeaderboardId: leaderboard?.id ?? null });
    if (!leaderboard) return;
    const details = this.details()?.nativeElement;
    if (details) details.scrollTop = 0;
    this.leaderboardTeamsType.reset(undefined, { emitEvent: false });
    this.pointsLeaderboardType.reset(undefined, { emitEvent: false });
    this.requestRanking();
  }

  protected requestPage({ currentPage, pageSize, sortBy }: TablePageRequest & TableSortRequest): void {
    const request = this.rankingRequest()!;
    const isShown = isSameRanking(request, this.data().ranking); // otherwise the pages are still another one's
    this.rankingRequest.set({ ...request, currentPage: isShown ? currentPage : 1, pageSize, sortBy });
  }

  private openFirst(leaderboards: LeaderboardRoom[]): void {
    const isPoints = this.activeTab() === LeaderboardType.POINTS;
    const addressedId = Number(this.route.snapshot.queryParamMap.get('challengeLeaderboardId'));
    const first = leaderboards.find(({ id }) => isPoints || id === addressedId);
    if (!first) return;
    this.onSelectLeaderboard(first);
    this.isAddressed = true;
  }

  /** Asks for what is chosen, unless it is there or on its way. */
  private requestRanking(): void {
    const request: RankingRequest = {
      leaderboardId: this.state.snapshot.selectedLeaderboardId!,
      leaderboardTeamGroupType: LEADERBOARD_TEAM_GROUP_TYPES[this.leaderboardTeamsType.value],
      pointsLeaderboardGroupType: POINTS_LEADERBOARD_GROUP_TYPES[this.pointsLeaderboardType.value],
      currentPage: 1,
      pageSize: 25,
      sortBy: { field: 'position', asc: true },
    };
    if (this.ranking.hasFailed() || !isSameRanking(request, this.rankingRequest()))
      this.rankingRequest.set(request);
  }
}

const isSameRanking = (one: RankingRequest | null, other: RankingRequest | null): boolean =>
  one?.leaderboardId === other?.leaderboardId &&
  one?.leaderboardTeamGroupType === other?.leaderboardTeamGroupType &&
  one?.pointsLeaderboardGroupType === other?.pointsLeaderboardGroupType;
