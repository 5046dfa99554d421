import { Injectable, inject } from '@angular/core';
import {
  I18nService,
  LearningSection,
  MapperService,
  SessionService,
  SettingsService,
  attemptAll,
  compareDates,
} from '@app/core';
import { HomeNewsService, NewsTileMapper } from '@app/engagement';
import { CompanyService } from '@app/surveys';
import {
  ALL_TILE_TYPES,
  CompletedLearningItemReply,
  LearningItemReply,
  LearningItemTileMapper,
  Tile,
  TrainingSessionListService,
  isStatus,
  toResourceType,
} from '@app/tiles';
import { CalendarTile, HolidayPreferences, KivStaffService } from '@app/time-and-attendance';
import {
  Observable,
  combineLatest,
  defaultIfEmpty,
  defer,
  first,
  forkJoin,
  map,
  of,
  share,
  skip,
  startWith,
  switchMap,
} from 'rxjs';
import { CompletedLearningService } from './completed-learning.service';
import { ComplianceService } from './compliance.service';
import { RecommendedClient } from './recommended.client';
import { RequiredOverview } from './required-overview.mapper';
import { RequiredService } from './required.service';
import { ScheduleService } from './schedule.service';

const RESOURCE_TYPES = ALL_TILE_TYPES.map(toResourceType);

/** What concerns today leads the required list, whatever else is due. */
const LEADING_TYPES = ['daily-checks', 'compliance-sop', 'kiv-staff-working'];

/** The lists of tiles that mix several services, or depend on what the operator has switched on. */
@Injectable({ providedIn: 'root' })
export class TilesService {
  private readonly companyService = inject(CompanyService);
  private readonly completedLearningService = inject(CompletedLearningService);
  private readonly complianceService = inject(ComplianceService);
  private readonly i18n = inject(I18nService);
  private readonly kivStaffService = inject(KivStaffService);
  private readonly mapper = inject(MapperService);
  private readonly newsService = inject(HomeNewsService);
  private readonly recommendedClient = inject(RecommendedClient);
  private readonly requiredService = inject(RequiredService);
  private readonly scheduleService = inject(ScheduleService);
  private readonly session = inject(SessionService);
  private readonly settingsService = inject(SettingsService);
  private readonly tileMapper = inject(LearningItemTileMapper);
  private readonly trainingSessionService = inject(TrainingSessionListService);

  /** The required list and its overview are asked for together, and share a request. */
  private readonly surveys$ = defer(() => this.getSurveys()).pipe(
    this.session.failAtEnd(), // or the next session would wait for the answer of this one
    share(),
  );

  /** The list grows while one service after another answers. Then the stream ends, or fails if one of them has. */
  getRequired(pageSize?: number): Observable<Tile[]> {
    const { products } = this.settingsService;
    const sources = [
      products?.complianceEnabled && this.complianceService.getRequiredTiles(),
      this.isEnabled('zuno') && this.getRequiredLearning(pageSize),
      this.hasSurveys() && this.surveys$,
      products?.kivEnabled && this.kivStaffService.getWorkingAndNextShiftTiles(),
      products?.kivEnabled && this.getNextShiftProposal(),
    ].filter((source) => !!source);
    return attemptAll((attempt) =>
      combineLatest(sources.map((tiles$) => attempt(tiles$, []).pipe(startWith([])))).pipe(
        skip(1), // before the first answer
        map((lists) => {
          const tiles = lists.flat();
          const leads = ({ type = '' }: Tile) => LEADING_TYPES.includes(type);
          return [...tiles.filter(leads), ...sortByDueDate(tiles.filter((tile) => !leads(tile)))];
        }),
        defaultIfEmpty([]),
      ),
    );
  }

  /** The part of the required list that the areas of learning and career show. */
  getRequiredLearning(pageSize?: number): Observable<Tile[]> {
    if (!this.isEnabled('zuno')) return of([]);
    return this.requiredService.getRequired(pageSize).pipe(
      map((items) => items.filter(isRequired)),
      this.mapper.mapEach((item) =>
        this.askForReply(this.tileMapper.mapLearningItemToTile(item, LearningSection.Required)),
      ),
    );
  }

  /** Surveys count too, but only until they are answered. */
  getRequiredOverview(): Observable<RequiredOverview> {
    const nothing = { total: 0, completedItems: 0 };
    return forkJoin([
      this.isEnabled('zuno') ? this.requiredService.getRequiredOverview() : of(nothing),
      this.surveys$,
    ]).pipe(map(([overview, surveys]) => ({ ...overview, total: overview.total + surveys.length })));
  }

  getRecommended(): Observable<Tile[]> {
    return this.recommendedClient.getRecommended().pipe(
      map((items) =>
        items.filter((item) => hasTile(item) && !isStatus(item.status, 'common.complete', this.i18n)),
      ),
      this.mapper.mapEach((item) => this.tileMapper.mapLearningItemToTile(item, LearningSection.Recommended)),
      map(sortByDueDate),
    );
  }

  /** What is due, and the training sessions that the user has booked. */
  getSchedule(): Observable<Tile[]> {
    if (!this.isEnabled('zuno')) return of([]);
    return this.scheduleService.getSchedule().pipe(
      map((items) => items.filter((item) => hasTile(item) && item.due_date)),
      this.mapper.mapEach((item) => this.askForReply(this.tileMapper.mapScheduleItemToTile(item))),
    );
  }

  /** Those that the user could attend. */
  getTrainingSessions(): Observable<Tile[]> {
    return this.isEnabled('zuno') ? this.trainingSessionService.getTrainingSessions() : of([]);
  }

  getCompletedLearning(): Observable<Tile[]> {
    if (!this.isEnabled('zuno')) return of([]);
    return this.completedLearningService
      .getCompletedLearning()
      .pipe(
        this.mapper.mapEach((item) =>
          isCompletedContent(item)
            ? this.tileMapper.mapCompletedLearningItemToTile(item)
            : this.tileMapper.mapLearningItemToTile(item),
        ),
      );
  }

  getSurveys(): Observable<Tile[]> {
    return this.hasSurveys() ? this.companyService.getSurveyTiles() : of([]);
  }

  /** The newest first, and what has no date last. */
  getNews(): Observable<Tile[]> {
    return this.newsService.getNews().pipe(
      map(({ results }) => results),
      this.mapper.mapEach(NewsTileMapper),
      // No date counts as 1970.
      map((news) => news.sort((first, second) => Number(second.dueDate) - Number(first.dueDate))),
    );
  }

  getKivShifts(): Observable<CalendarTile[]> {
    if (!this.isEnabled('kivStaff')) return of([]);
    return forkJoin([this.kivStaffService.getShifts(), import('./calendar-mappers')]).pipe(
      switchMap(([days, { ShiftCalendarTilesMapper }]) => this.mapper.map(days, ShiftCalendarTilesMapper)),
    );
  }

  getKivAbsences(): Observable<CalendarTile[]> {
    if (!this.isEnabled('kivStaff')) return of([]);
    const absences$ = this.kivStaffService.kivUserData$.pipe(
      first(),
      switchMap((user) => (user ? this.kivStaffService.getAbsences(user.id, user.unitId) : of([]))),
    );
    return forkJoin([absences$, import('./calendar-mappers')]).pipe(
      switchMap(([absences, { AbsenceCalendarTilesMapper }]) =>
        this.mapper.mapArray(absences, AbsenceCalendarTilesMapper),
      ),
      map((days) => days.flat()),
    );
  }

  /** The answers to the user's requests for holidays in the current period. */
  getKivHolidaysConfirmation(): Observable<HolidayPreferences | null> {
    if (!this.isEnabled('kivStaff')) return of(null);
    return this.kivStaffService.getHolidaysPeriods().pipe(
      switchMap(({ activePeriodId, periods, unitId }) => {
        const period = periods.find(({ current }) => current);
        return period
          ? this.kivStaffService.getHolidaysConfirmation({ activePeriodId, unitId, ...period })
          : of(null);
      }),
    );
  }

  private getNextShiftProposal(): Observable<Tile[]> {
    return this.kivStaffService.getShiftProposalsTilesList().pipe(map((proposals) => proposals.slice(0, 1)));
  }

  /** Says in its title that an invitation waits for the user. */
  private askForReply(tile: Tile): Tile {
    const isInvited = tile.isBooking && isStatus(tile.status, 'training-session.status-invited', this.i18n);
    return isInvited
      ? { ...tile, title: `${this.i18n.caption('common.rsvp-required')} ${tile.title}` }
      : tile;
  }

  private hasSurveys(): boolean {
    return this.isEnabled('engagement') && this.isEnabled('surveys');
  }

  private isEnabled(featureKey: string): boolean {
    return this.settingsService.isSettingEnabled(featureKey);
  }
}

/** Not even a record is certain to be one. */
const hasTile = (item: LearningItemReply | null) => !!item && RESOURCE_TYPES.includes(item.resource_type);

function isRequired(item: LearningItemReply): boolean {
  if (!hasTile(item)) return false;
  const { due_date: dueDate, resource_type: type, status } = item;
  return (!!status || type === 'knowledge_check') && (!!dueDate || type !== 'appraisal');
}

const isCompletedContent = (
  item: CompletedLearningItemReply | LearningItemReply,
): item is CompletedLearningItemReply =>
  ['bitesize_resource', 'optional_learning'].includes(item.resource_type);

const sortByDueDate = (tiles: Tile[]): Tile[] =>
  tiles.sort((first, second) => compareDates(first.dueDate, second.dueDate));
