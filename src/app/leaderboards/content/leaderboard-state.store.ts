/*
 * Keeps what a page of leaderboards shows in one BehaviorSubject, so there is a current value at
 * any time. Changes come in through patch, which lays them over the snapshot in a new object.
 * Readers take the snapshot, the whole stream or a single field. Values that belong together, such
 * as rows and their page, need one common patch, since subscribers hear of each patch at once.
 */
import { Injectable } from '@angular/core';
import { UserInfo } from '@app/core';
import { TablePageRequest, TableSortRequest } from '@app/widgets';
import { BehaviorSubject, Observable, distinctUntilChanged, map } from 'rxjs';
import {
  LeaderboardContentsReply,
  LeaderboardType,
  PointsGroupType,
  TeamGroupType,
} from '../leaderboards.models';
import { LeaderboardTable } from '../ranking/ranking.models';
import { ChallengeContent, LeaderboardRoom } from './leaderboard-contents';

/** Names a ranking. The service sorts and pages the one by points. */
export interface RankingRequest extends TablePageRequest, TableSortRequest {
  leaderboardId: number;
  leaderboardTeamGroupType: TeamGroupType;
  pointsLeaderboardGroupType: PointsGroupType;
}

export interface LeaderboardState extends LeaderboardTable, TablePageRequest, TableSortRequest {
  isMobile: boolean;
  activeTab: LeaderboardType | null;
  leaderboardList: LeaderboardRoom[];
  selectedLeaderboardId: number | null;
  challengeContents: ChallengeContent[] | null;

  /** What the rows were asked for with; another one may be on its way. */
  ranking: RankingRequest | null;
  leaderboardContents: LeaderboardContentsReply | null;
  leaderboardTeamGroupType: TeamGroupType;
  pointsLeaderboardGroupType?: PointsGroupType;
  userInfo?: UserInfo;
  osOperatorId?: string | number;
  /** How many have points, on all pages. */
  total?: number;
}

/** All that an open page of leaderboards shows. */
@Injectable()
export class LeaderboardStateStore {
  private readonly data = new BehaviorSubject<LeaderboardState>({
    rows: [],
    columns: [],
    sortBy: { field: 'position', asc: true },
    pageSize: 25,
    currentPage: 1,
    leaderboardContents: null,
    isMobile: false,
    activeTab: null,
    selectedLeaderboardId: null,
    leaderboardList: [],
    challengeContents: null,
    leaderboardTeamGroupType: 'branch',
    ranking: null,
  });
  readonly data$ = this.data.asObservable();

  get snapshot(): LeaderboardState {
    return this.data.value;
  }

  /**
   * Compares by identity: a new array counts as a change even with equal content, while one
   * altered in place would go unnoticed.
   */
  select<Key extends keyof LeaderboardState>(key: Key): Observable<LeaderboardState[Key]> {
    return this.data$.pipe(
      map((state) => state[key]),
      distinctUntilChanged(),
    );
  }

  /**
   * The merge is shallow, so a nested value such as sortBy is replaced whole. A key given as
   * undefined overwrites the former value too.
   */
  patch(changes: Partial<LeaderboardState>): void {
    this.data.next({ ...this.snapshot, ...changes });
  }
}
