/*
 * Loads two compliance tiles, each from its own request and mapper, and joins them into the list
 * of required ones. A refusal with 403 or 404 becomes null on the way, and the nulls are filtered
 * out at the end. Used by themselves, the two getters pass every failure on.
 */
import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, attemptAll, environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, catchError, forkJoin, map, of } from 'rxjs';
import { ComplianceSopTileMapper, ProcedureUpdatesReply } from './compliance-sop-tile.mapper';
import { ComplianceOverviewReply, DailyChecksTileMapper } from './daily-checks-tile.mapper';

/** Whom the service doesn't know has nothing to do there. That is no failure, which they would be told of each time. */
const orNothing = catchError<Tile, Observable<null>>((failure: unknown) => {
  // Null has to be emitted, not just an end: forkJoin would finish without any list if one source
  // completed empty. Other failures, such as a 500, are thrown on.
  if (failure instanceof HttpErrorResponse && [403, 404].includes(failure.status)) return of(null);
  throw failure;
});

@Injectable({ providedIn: 'root' })
export class ComplianceService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getOverviewDetails(): Observable<Tile> {
    const url = this.api.compliance(environment.getComplianceOverviewApiEndpoint);
    return this.http.get<ComplianceOverviewReply>(url).pipe(this.mapper.map(DailyChecksTileMapper));
  }

  /** The standard operating procedures that have changed. */
  getSOPDetails(): Observable<Tile> {
    const url = this.api.compliance(environment.getComplianceSOPApiEndpoint);
    return this.http.get<ProcedureUpdatesReply>(url).pipe(this.mapper.map(ComplianceSopTileMapper));
  }

  /**
   * The order is fixed by position, daily checks before procedures, whichever reply comes first. A
   * total of 0 removes the procedures as null does.
   */
  getRequiredTiles(): Observable<Tile[]> {
    // orNothing is applied inside each attempt, so a refusal is already a plain null there and
    // does not count as a failure.
    return attemptAll((attempt) =>
      forkJoin([
        attempt(this.getOverviewDetails().pipe(orNothing), null),
        attempt(this.getSOPDetails().pipe(orNothing), null),
      ]).pipe(
        map(([dailyChecks, procedures]) =>
          [dailyChecks, procedures?.totalComplianceUpdates ? procedures : null].filter(
            (tile) => tile !== null,
          ),
        ),
      ),
    );
  }
}
