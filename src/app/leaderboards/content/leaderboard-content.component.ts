import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, effect, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ActivatedRoute, NavigationEnd, NavigationSkipped, Router } from '@angular/router';
import { I18nPipe, I18nService, NotificationService, PlatformService, onStepBack } from '@app/core';
import { ButtonChannelComponent } from '@app/engagement/components';
import {
  CustomSelectComponent,
  CustomSelectOptionComponent,
  PillComponent,
  SkeletonComponent,
} from '@app/ui/components';
import { Loaded, TablePageRequest, TableSortRequest } from '@app/widgets';
import {
  EmptyStateComponent,
  ExpansionPanelComponent,
  LoadingComponent,
  TableComponent,
} from '@app/widgets/components';
import { NEVER, filter, map, tap } from 'rxjs';
import {
  LEADERBOARD_TEAM_GROUP_TYPES,
  LeaderboardTeamsType,
  LeaderboardType,
  POINTS_LEADERBOARD_GROUP_TYPES,
  PointsLeaderboardType,
} from '../leaderboards.models';
import { LeaderboardsService } from '../leaderboards.service';
import { BranchRowComponent } from '../ranking/branch-row.component';
import { PointsRowComponent } from '../ranking/points-row.component';
import { buildLeaderboardHeader, buildLeaderboardPagination, sortLeaderboardRows } from './arrange-ranking';
import { ChallengeContentsComponent } from './challenge-contents.component';
import { LeaderboardRoom, mapLeaderboardContents } from './leaderboard-contents';
import { LeaderboardLoader } from './leaderboard-loader';
import { LeaderboardStateStore, RankingRequest } from './leaderboard-state.store';

const EMPTY_TABLE = {
  imageUrl: '/assets/images/shared/empty-state/empty-state-evaluations.png',
  title: 'table.empty-received-title',
  subTitle: 'table.empty-received-subtitle',
};

/** The leaderboards of a tab, and the one that is open. */
@Component({
  selector: 'orvel-leaderboard-content',
  imports: [
    ButtonChannelComponent,
    ChallengeContentsComponent,
    CustomSelectComponent,
    CustomSelectOptionComponent,
    EmptyStateComponent,
    ExpansionPanelComponent,
    I18nPipe,
    LoadingComponent,
    NgTemplateOutlet,
    PillComponent,
    ReactiveFormsModule,
    SkeletonComponent,
    TableComponent,
  ],
  templateUrl: './leaderboard-content.component.html',
  styleUrl: './leaderboard-content.component.scss',
  host: { '(window:resize)': 'isMobile.set(!platformService.isDesktopSize())' },
  providers: [LeaderboardLoader, LeaderboardStateStore],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LeaderboardContentComponent {
  private readonly i18n = inject(I18nService);
  private readonly leaderboardsService = inject(LeaderboardsService);
  private readonly loader = inject(LeaderboardLoader);
  private readonly notificationService = inject(NotificationService);
  protected readonly platformService = inject(PlatformService);
  private readonly state = inject(LeaderboardStateStore);
  /** The challenge whose tile has led here. */
  private readonly challengeLeaderboardId =
    inject(ActivatedRoute).snapshot.queryParamMap.get('challengeLeaderboardId');

  protected readonly LEADERBOARD_TYPE = LeaderboardType;
  protected readonly leaderboardTeamsTypeOptions = Object.values(LeaderboardTeamsType);
  protected readonly leaderboardTeamsType = new FormControl(LeaderboardTeamsType.BRANCHES, {
    nonNullable: true,
  });
  protected readonly pointsLeaderboardTypeOptions = Object.values(PointsLeaderboardType);
  protected readonly pointsLeaderboardType = new FormControl(PointsLeaderboardType.ALL, {
    nonNullable: true,
  });

  protected readonly isMobile = signal(!this.platformService.isDesktopSize());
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
  protected readonly leaderboardContents = computed(() => {
    const { leaderboardContents } = this.data();
    return leaderboardContents && mapLeaderboardContents(leaderboardContents, this.i18n);
  });

  protected readonly rowComponent = computed(() =>
    this.activeTab() === LeaderboardType.POINTS ? PointsRowComponent : BranchRowComponent,
  );
  protected readonly tableHeader$ = this.state.data$.pipe(map(buildLeaderboardHeader));
  protected readonly tableData$ = this.state.data$.pipe(map(sortLeaderboardRows));
  protected readonly pagination$ = this.state.data$.pipe(map(buildLeaderboardPagination));
  protected readonly emptyState$ = this.state
    .select('rows')
    .pipe(map(({ length }) => (length ? null : EMPTY_TABLE)));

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
  /** Rows stay until others arrive. */
  protected readonly hasTable = computed(
    () => !!this.data().rows.length || !(this.ranking.isLoading() || this.ranking.hasFailed()),
  );
  /** Whether the rows are still those of another ranking, or another page. */
  protected readonly isOutdated = computed(
    () => this.ranking.isLoading() || !isSameRanking(this.rankingRequest(), this.data().ranking),
  );

  constructor() {
    this.leaderboardsService.activeTab$
      .pipe(takeUntilDestroyed())
      .subscribe((activeTab) => this.state.patch({ activeTab }));
    effect(() => this.state.patch({ isMobile: this.isMobile() }));
    effect(() => this.leaderboardsService.headerType.set(this.coversList() ? 'secondary' : 'primary'));

    this.leaderboardTeamsType.valueChanges.subscribe(() => this.requestRanking());
    this.pointsLeaderboardType.valueChanges.subscribe(() => this.requestRanking());

    // Back to the list; or to the page before, whose tile has led to this challenge.
    onStepBack(
      () => this.onSelectLeaderboard(null),
      () => this.coversList() && this.selectedLeaderboardItem()?.id !== Number(this.challengeLeaderboardId),
    );
    // The trail above an open leaderboard leads to this very page.
    inject(Router)
      .events.pipe(
        filter((event) => event instanceof NavigationEnd || event instanceof NavigationSkipped),
        filter(() => this.coversList()),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.onSelectLeaderboard(null));
  }

  /** Null leads back to the list. */
  onSelectLeaderboard(leaderboard: LeaderboardRoom | null): void {
    this.state.patch({ selectedLeaderboardId: leaderboard?.id ?? null });
    if (!leaderboard) return;
    this.leaderboardTeamsType.reset(undefined, { emitEvent: false });
    this.pointsLeaderboardType.reset(undefined, { emitEvent: false });
    this.requestRanking();
  }

  protected onFilterUpdate({ sortBy }: TableSortRequest): void {
    if (this.activeTab() === LeaderboardType.POINTS) this.requestPage({ ...this.state.snapshot, sortBy });
    else this.state.patch({ sortBy });
  }

  protected onPaginationUpdate({ currentPage, pageSize }: TablePageRequest): void {
    if (this.activeTab() !== LeaderboardType.POINTS) return this.state.patch({ currentPage, pageSize });
    // Larger pages are fewer.
    const lastPage = Math.ceil(this.state.snapshot.total! / pageSize);
    this.requestPage({ ...this.state.snapshot, currentPage: Math.min(currentPage, lastPage), pageSize });
  }

  private openFirst(leaderboards: LeaderboardRoom[]): void {
    if (this.activeTab() === LeaderboardType.POINTS) return this.onSelectLeaderboard(leaderboards[0]);
    const id = Number(this.challengeLeaderboardId);
    if (id) this.onSelectLeaderboard(leaderboards.find((leaderboard) => leaderboard.id === id) ?? null);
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

  private requestPage({ currentPage, pageSize, sortBy }: TablePageRequest & TableSortRequest): void {
    this.rankingRequest.update((request) => ({ ...request!, currentPage, pageSize, sortBy }));
  }
}

const isSameRanking = (one: RankingRequest | null, other: RankingRequest | null): boolean =>
  one?.leaderboardId === other?.leaderboardId &&
  one?.leaderboardTeamGroupType === other?.leaderboardTeamGroupType &&
  one?.pointsLeaderboardGroupType === other?.pointsLeaderboardGroupType;
