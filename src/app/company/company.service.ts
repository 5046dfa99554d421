/*
 * Fetches the surveys as tiles and passes on requests to open one. The two jobs share no state:
 * `getSurveyTiles` hands its result to the subscriber, while `openSurveyDrawer` returns nothing
 * and speaks through the subject `surveyDrawerToggled`.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, Subject, map } from 'rxjs';
import { PushSurveyReply, SurveyTileMapper } from './surveys/survey-tile.mapper';
import { SurveyDrawerRequest, SurveyType } from './surveys/survey.models';

@Injectable({ providedIn: 'root' })
export class CompanyService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  /** Reaches whoever plays surveys at that moment; nothing is kept for later. */
  readonly surveyDrawerToggled = new Subject<SurveyDrawerRequest>();

  /** The open surveys of the user's company. */
  getSurveyTiles(page = 1, pageSize = 100): Observable<Tile[]> {
    const url = this.api.engagement(environment.getPushSurveysApiEndpoint);
    // Fetches a single page. With the defaults that is at most the first 100 surveys, if the
    // service keeps to `per_page`; more need a call with the next page.
    return this.http
      .get<{ push_surveys: PushSurveyReply[] }>(url, { params: { page, per_page: pageSize } })
      .pipe(
        map((reply) => reply.push_surveys),
        this.mapper.mapEach(SurveyTileMapper),
      );
  }

  /**
   * Packs its arguments into one request. What the caller leaves out goes along as 0, '' or false,
   * so `openSurveyDrawer(12, type)` sends blockId 0, name '' and isReadOnly false.
   */
  openSurveyDrawer(
    id: number,
    type: SurveyType,
    blockId = 0,
    name = '',
    recognitionId = 0,
    employeeId = 0,
    periodId = 0,
    isReadOnly = false,
  ): void {
    this.surveyDrawerToggled.next({
      id,
      type,
      blockId,
      name,
      recognitionId,
      employeeId,
      periodId,
      isReadOnly,
    });
  }
}
