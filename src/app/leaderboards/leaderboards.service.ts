/*
 * Builds the requests for lists, rankings, contents and points, and holds the active tab and the
 * type of the header for the whole app. A request is sent on each subscription and cancelled when
 * its subscriber leaves before the answer. Replies are handed on as they come: mapping them and
 * dealing with errors is up to the caller.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject, signal } from '@angular/core';
import { ApiService, environment, startOfMonth } from '@app/core';
import { ViewHeaderType } from '@app/ui';
import { TablePageRequest, TableSortRequest } from '@app/widgets';
import { Observable, Subject } from 'rxjs';
import {
  ChallengeDetailReply,
  ChallengeReply,
  LeaderboardContentsReply,
  LeaderboardReply,
  LeaderboardTableReply,
  LeaderboardType,
  PointsGroupType,
  PointsLeaderboardReply,
  TeamGroupType,
} from './leaderboards.models';

/** Who is ahead: teams and challenges at the learning service, points at the gamification service. */
@Injectable({ providedIn: 'root' })
export class LeaderboardsService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  /**
   * A Subject keeps no last value: who subscribes after a page has told its tab hears nothing
   * until the next one does.
   */
  private readonly activeTab = new Subject<LeaderboardType>();
  /** Each page tells its tab when it opens. */
  readonly activeTab$ = this.activeTab.asObservable();
  /** On phones an open leaderboard has a header that leads back to the list. */
  readonly headerType = signal<ViewHeaderType>('primary');

  setActiveTab(tab: LeaderboardType): void {
    this.activeTab.next(tab);
  }

  getLeaderboardsList(): Observable<LeaderboardReply[]> {
    return this.http.get<LeaderboardReply[]>(this.api.learning(environment.getLeaderboardsApiEndpoint));
  }

  /**
   * Without a group type the parameter is left out altogether, and the service decides how to
   * group.
   */
  getLeaderboardData(id: number, groupType?: TeamGroupType): Observable<LeaderboardTableReply> {
    const url = this.api.learning(environment.getLeaderboardsDetailApiEndpoint, id);
    return this.http.get<LeaderboardTableReply>(url, { params: groupType ? { group_type: groupType } : {} });
  }

  getLeaderboardContents(id: number): Observable<LeaderboardContentsReply> {
    const url = this.api.learning(environment.getLeaderboardContentsApiEndpoint, id);
    return this.http.get<LeaderboardContentsReply>(url);
  }

  getChallengeLeaderboardList(): Observable<ChallengeReply[]> {
    const url = this.api.learning(environment.getChallengeLeaderboardsApiEndpoint);
    return this.http.get<ChallengeReply[]>(url);
  }

  getChallengeLeaderboardsDetail(id: number): Observable<ChallengeDetailReply> {
    const url = this.api.learning(environment.getChallengeLeaderboardsDetailApiEndpoint, id);
    return this.http.get<ChallengeDetailReply>(url);
  }

  /**
   * Pages count from 1. The defaults stand in for undefined only, so null for page or order would
   * throw.
   */
  getPointsLeaderboard(
    operatorId: string | number | undefined,
    { currentPage, pageSize }: TablePageRequest = { currentPage: 1, pageSize: 25 },
    { sortBy }: TableSortRequest = { sortBy: { field: 'position', asc: true } },
    period?: PointsGroupType,
  ): Observable<PointsLeaderboardReply> {
    const path = environment.getOrvelOSOperatorGamificationLeaderboardApiEndpoint;
    // Spreading false adds nothing, so From is sent for a month only. It is worked out anew on
    // each call: on 31 March it is the start of 1 March in local time, written in UTC, and a page
    // left open overnight asks for April the next day.
    const params = {
      Page: currentPage,
      PageSize: pageSize,
      SortBy: sortBy.field,
      SortDirection: sortBy.asc ? 'ascending' : 'descending',
      ...(period === 'month' && { From: startOfMonth(new Date()).toISOString() }),
    };
    return this.http.get<PointsLeaderboardReply>(this.api.gamification(path, operatorId), { params });
  }
}
