import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, catchError, forkJoin, map, of } from 'rxjs';
import { ComplianceSopTileMapper, ProcedureUpdatesReply } from './compliance-sop-tile.mapper';
import { ComplianceOverviewReply, DailyChecksTileMapper } from './daily-checks-tile.mapper';

/** A tile that can't be had is null, so that the other one still shows. */
@Injectable({ providedIn: 'root' })
export class ComplianceService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getOverviewDetails(): Observable<Tile | null> {
    const url = this.api.compliance(environment.getComplianceOverviewApiEndpoint);
    return this.http.get<ComplianceOverviewReply>(url).pipe(
      this.mapper.map(DailyChecksTileMapper),
      catchError(() => of(null)),
    );
  }

  /** The standard operating procedures that have changed. */
  getSOPDetails(): Observable<Tile | null> {
    const url = this.api.compliance(environment.getComplianceSOPApiEndpoint);
    return this.http.get<ProcedureUpdatesReply>(url).pipe(
      this.mapper.map(ComplianceSopTileMapper),
      catchError(() => of(null)),
    );
  }

  getRequiredTiles(): Observable<Tile[]> {
    return forkJoin([this.getOverviewDetails(), this.getSOPDetails()]).pipe(
      map(([dailyChecks, procedures]) =>
        [dailyChecks, procedures?.totalComplianceUpdates ? procedures : null].filter((tile) => tile !== null),
      ),
    );
  }
}
