/*
 * Fetches the list of a tab and the ranking chosen in it, and writes both into the state store.
 * Each public method picks a request by tab, maps the answer to a part of the state and patches it
 * in as the value passes through, so nothing happens until somebody subscribes. The list of
 * challenges has to be there before the ranking of one, because that ranking adds its detail to
 * the cards which the list has put into the state.
 */
import { Injectable, inject } from '@angular/core';
import { AUTH_SERVICE_TOKEN, I18nService, UserService, endOfDay, readDate } from '@app/core';
import { Observable, filter, forkJoin, map, of, switchMap, take, tap } from 'rxjs';
import { ChallengeDetailReply, LeaderboardReply, LeaderboardType } from '../leaderboards.models';
import { LeaderboardsService } from '../leaderboards.service';
import { mapLeaderboardTable, mapPointsLeaderboard } from '../ranking/map-ranking';
import {
  ChallengeContent,
  LeaderboardRoom,
  POINTS_LEADERBOARD_ITEM,
  mapChallengeContents,
  toLeaderboardRooms,
} from './leaderboard-contents';
import { LeaderboardState, LeaderboardStateStore, RankingRequest } from './leaderboard-state.store';

type Changes = Observable<Partial<LeaderboardState>>;

/** Asks for what an open page shows. An answer changes the state once all of it is there; a failure changes nothing. */
@Injectable()
export class LeaderboardLoader {
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly i18n = inject(I18nService);
  private readonly leaderboardsService = inject(LeaderboardsService);
  private readonly state = inject(LeaderboardStateStore);
  private readonly userService = inject(UserService);

  /**
   * Hands on the list as read back from the state after the patch, so whoever picks an entry from
   * it finds the state already filled.
   */
  loadList(activeTab: LeaderboardType): Observable<LeaderboardRoom[]> {
    return this.getList(activeTab).pipe(
      tap((changes) => this.state.patch(changes)),
      map(() => this.state.snapshot.leaderboardList),
    );
  }

  /**
   * The request goes into the same patch as its rows, so the ranking in the state names the rows
   * next to it and never one that is still on its way.
   */
  loadRanking(activeTab: LeaderboardType, ranking: RankingRequest): Changes {
    return this.getRanking(activeTab, ranking).pipe(
      tap((changes) => this.state.patch({ ...changes, ranking })),
    );
  }

  private getList(activeTab: LeaderboardType): Changes {
    switch (activeTab) {
      case LeaderboardType.TEAMS:
        return this.getTeamsLeaderboardList();
      case LeaderboardType.CHALLENGES:
        return this.getChallengeLeaderboardList();
      case LeaderboardType.POINTS:
        return of({ leaderboardList: toLeaderboardRooms([POINTS_LEADERBOARD_ITEM]) });
    }
  }

  private getRanking(activeTab: LeaderboardType, ranking: RankingRequest): Changes {
    switch (activeTab) {
      case LeaderboardType.TEAMS:
        return this.getTeamsLeaderboardData(ranking);
      case LeaderboardType.CHALLENGES:
        return this.getChallengeLeaderboardData(ranking);
      case LeaderboardType.POINTS:
        return this.getPointsLeaderboardData(ranking);
    }
  }

  private getTeamsLeaderboardList(): Changes {
    return this.leaderboardsService
      .getLeaderboardsList()
      .pipe(map((reply) => ({ leaderboardList: toSortedRooms(reply) })));
  }

  private getChallengeLeaderboardList(): Changes {
    return this.leaderboardsService.getChallengeLeaderboardList().pipe(
      map((reply) => ({
        leaderboardList: toSortedRooms(reply),
        challengeContents: mapChallengeContents(reply),
      })),
    );
  }

  /**
   * Both requests run side by side, and forkJoin emits only when both have completed. If either
   * fails, the answer of the other is dropped too. The page returns to 1 because the former page
   * may not exist in a shorter ranking.
   */
  private getTeamsLeaderboardData({ leaderboardId, leaderboardTeamGroupType }: RankingRequest): Changes {
    return forkJoin({
      detail: this.leaderboardsService.getLeaderboardData(leaderboardId, leaderboardTeamGroupType),
      leaderboardContents: this.leaderboardsService.getLeaderboardContents(leaderboardId),
    }).pipe(
      map(({ detail, leaderboardContents }) => ({
        ...mapLeaderboardTable(detail, LeaderboardType.TEAMS),
        leaderboardContents,
        leaderboardTeamGroupType,
        currentPage: 1,
      })),
    );
  }

  /**
   * Reads the cards when the answer arrives, not when it was asked for. An answer for challenge 12
   * replaces only card 12 and hands on the others as they are. The cards must not be null here, or
   * the map would throw inside the stream.
   */
  private getChallengeLeaderboardData({ leaderboardId }: RankingRequest): Changes {
    return this.leaderboardsService.getChallengeLeaderboardsDetail(leaderboardId).pipe(
      map((detail) => ({
        ...mapLeaderboardTable(detail, LeaderboardType.CHALLENGES),
        challengeContents: this.state.snapshot.challengeContents!.map((challenge) =>
          challenge.id === leaderboardId ? withDetail(challenge, detail) : challenge,
        ),
        currentPage: 1,
      })),
    );
  }

  /** The user tells which row is their own. */
  private getPointsLeaderboardData(ranking: RankingRequest): Changes {
    // Page, size and order are taken from the request, not from the state: the service has sorted
    // and cut the rows by them, so they must be stored along with those rows.
    const { currentPage, pageSize, sortBy, pointsLeaderboardGroupType } = ranking;
    const osOperatorId = this.authService.osConfig?.defaultOperatorId;
    // Waits for the first user that is there and then stops listening, so a later change of the
    // user sends no second request. Until then no ranking is asked for.
    return this.userService.getUserInfo().pipe(
      filter(Boolean),
      take(1),
      switchMap((userInfo) =>
        this.leaderboardsService
          .getPointsLeaderboard(osOperatorId, ranking, ranking, pointsLeaderboardGroupType)
          .pipe(
            map((reply) => ({
              ...mapPointsLeaderboard(reply, userInfo, this.i18n),
              userInfo,
              osOperatorId,
              pointsLeaderboardGroupType,
              total: reply.totalCount,
              currentPage,
              pageSize,
              sortBy,
            })),
          ),
      ),
    );
  }
}

/**
 * Ignores case. The sort works in place, but on the new array of rooms, so the reply keeps its own
 * order.
 */
const toSortedRooms = (leaderboards: LeaderboardReply[]): LeaderboardRoom[] =>
  toLeaderboardRooms(leaderboards).sort((one, other) =>
    one.name.toLowerCase().localeCompare(other.name.toLowerCase()),
  );

function withDetail(challenge: ChallengeContent, detail: ChallengeDetailReply): ChallengeContent {
  const { start_date: startDate, position, points } = detail;
  // Without a readable date the empty result is kept as it is, and endOfDay is not called.
  const lastDay = readDate(detail.end_date);
  return { ...challenge, startDate, endDate: lastDay && endOfDay(lastDay), position, points };
}
