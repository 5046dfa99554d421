import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { ApiService, MapperService, SessionService, environment, withoutQuery } from '@app/core';
import { Tile } from '@app/tiles';
import { BehaviorSubject, Observable, Subject, filter, map, merge } from 'rxjs';
import { EvaluationRole } from './evaluations.models';
import { PushSurveyReply, SurveyTileMapper } from './survey-tile.mapper';
import { SurveyDrawerRequest, SurveyType } from './survey.models';

/** What every page may want of surveys. `SurveyService` has their questions. */
@Injectable({ providedIn: 'root' })
export class CompanyService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly router = inject(Router);

  /** Whatever is on its way then would open over the next page. */
  readonly pageLeft$ = this.router.events.pipe(
    filter((event) => event instanceof NavigationStart),
    filter(({ url }) => withoutQuery(url) !== withoutQuery(this.router.url)),
  );

  private readonly surveyRequest = new BehaviorSubject<SurveyDrawerRequest | null>(null);
  /** The survey that somebody wants to see. It waits for the drawer, whose code comes with the first one. */
  readonly surveyDrawerToggled = this.surveyRequest.pipe(filter((request) => !!request));

  /** A knowledge check has ended. */
  readonly surveyCompleted = new Subject<void>();
  readonly surveyCompleted$ = this.surveyCompleted.asObservable();

  constructor() {
    merge(inject(SessionService).ended$, this.pageLeft$).subscribe(() => this.forgetSurveyRequest());
  }

  /** The open surveys of the user's company. */
  getSurveyTiles(page = 1, pageSize = 100): Observable<Tile[]> {
    const url = this.api.engagement(environment.getPushSurveysApiEndpoint);
    return this.http
      .get<{ push_surveys: PushSurveyReply[] }>(url, { params: { page, per_page: pageSize } })
      .pipe(
        map((reply) => reply.push_surveys),
        this.mapper.mapEach(SurveyTileMapper),
      );
  }

  openSurveyDrawer(
    id: number,
    type: SurveyType,
    blockId = 0,
    name = '',
    recognitionId = 0,
    employeeId = 0,
    periodId = 0,
    isReadOnly = false,
    role?: EvaluationRole,
  ): void {
    this.surveyRequest.next({
      id,
      type,
      blockId,
      name,
      recognitionId,
      employeeId,
      periodId,
      isReadOnly,
      role,
    });
  }

  /** For the drawer, once it has the request. */
  forgetSurveyRequest(): void {
    this.surveyRequest.next(null);
  }
}
