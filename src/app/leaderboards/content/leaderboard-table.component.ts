/*
 * Shows the rows of the state store as a table, whose header, rows, pagination and empty state are
 * all derived from that store. A change of order or page takes one of two ways. For teams and
 * challenges it is patched into the store, and the rows at hand are arranged anew. For points it
 * goes out as a request to the parent, and the table stays as it is until other rows reach the
 * store.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, I18nService } from '@app/core';
import { PillComponent, SkeletonComponent } from '@app/ui/components';
import { Loaded, TablePageRequest, TableSortRequest } from '@app/widgets';
import { ExpansionPanelComponent, LoadingComponent, TableComponent } from '@app/widgets/components';
import { map } from 'rxjs';
import { LeaderboardType } from '../leaderboards.models';
import { BranchRowComponent } from '../ranking/branch-row.component';
import { PointsRowComponent } from '../ranking/points-row.component';
import { buildLeaderboardHeader, buildLeaderboardPagination, sortLeaderboardRows } from './arrange-ranking';
import { mapLeaderboardContents } from './leaderboard-contents';
import { LeaderboardStateStore } from './leaderboard-state.store';

const EMPTY_TABLE = {
  imageUrl: '/assets/images/shared/empty-state/empty-state-evaluations.png',
  title: 'table.empty-received-title',
  subTitle: 'table.empty-received-subtitle',
};

/** The ranking that has come last, with what there is to learn for it. Its rows stay until others are there. */
@Component({
  selector: 'orvel-leaderboard-table',
  imports: [
    ExpansionPanelComponent,
    I18nPipe,
    LoadingComponent,
    PillComponent,
    SkeletonComponent,
    TableComponent,
  ],
  templateUrl: './leaderboard-table.component.html',
  styleUrl: './leaderboard-table.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LeaderboardTableComponent {
  private readonly i18n = inject(I18nService);
  private readonly state = inject(LeaderboardStateStore);

  readonly ranking = input.required<Loaded<unknown>>();
  /** Whether the rows are still those of another ranking, or another page. */
  readonly isOutdated = input.required<boolean>();
  /** Only for points, which the service sorts and pages. */
  readonly requestPage = output<TablePageRequest & TableSortRequest>();

  /**
   * The store emits its current state on subscription, which requireSync relies on; a stream that
   * starts later would make toSignal throw.
   */
  private readonly data = toSignal(this.state.data$, { requireSync: true });
  private readonly isPoints = computed(() => this.data().activeTab === LeaderboardType.POINTS);
  /**
   * Rows at hand keep the table up while loading and after a failure. Without rows it appears only
   * when loading has ended well, so the empty state is not shown for an answer that has yet to
   * come.
   */
  protected readonly hasTable = computed(() => {
    const { hasFailed, isLoading } = this.ranking();
    return !!this.data().rows.length || !(isLoading() || hasFailed());
  });
  protected readonly contents = computed(() => {
    const { leaderboardContents } = this.data();
    return leaderboardContents && mapLeaderboardContents(leaderboardContents, this.i18n);
  });

  protected readonly rowComponent = computed(() =>
    this.isPoints() ? PointsRowComponent : BranchRowComponent,
  );
  protected readonly tableHeader$ = this.state.data$.pipe(map(buildLeaderboardHeader));
  protected readonly tableData$ = this.state.data$.pipe(map(sortLeaderboardRows));
  protected readonly pagination$ = this.state.data$.pipe(map(buildLeaderboardPagination));
  protected readonly emptyState$ = this.state
    .select('rows')
    .pipe(map(({ length }) => (length ? null : EMPTY_TABLE)));

  protected onFilterUpdate({ sortBy }: TableSortRequest): void {
    // The page stays the same under a new order: sorting on page 2 asks for page 2 again.
    if (this.isPoints()) this.requestPage.emit({ ...this.data(), sortBy });
    else this.state.patch({ sortBy });
  }

  protected onPaginationUpdate({ currentPage, pageSize }: TablePageRequest): void {
    if (!this.isPoints()) return this.state.patch({ currentPage, pageSize });
    const { sortBy, total = 0 } = this.data();
    // With 130 in total, page 6 at 25 each becomes page 2 at 100 each, because 130 / 100 rounds up
    // to 2 and the smaller number wins.
    const lastPage = Math.ceil(total / pageSize); // larger pages are fewer
    this.requestPage.emit({ currentPage: Math.min(currentPage, lastPage), pageSize, sortBy });
  }
}
