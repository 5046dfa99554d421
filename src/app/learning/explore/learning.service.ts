import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, SettingsService, environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, of } from 'rxjs';
import { ExploreItemReply, LearningMapper } from './learning.mapper';

/** What employees may learn beyond what they are asked to. */
@Injectable({ providedIn: 'root' })
export class LearningService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly settingsService = inject(SettingsService);

  getLearnings(): Observable<Tile[]> {
    if (!this.settingsService.isSettingEnabled('zuno')) return of([]);
    return this.http
      .get<ExploreItemReply[]>(this.api.learning(environment.exploreApiEndpoint))
      .pipe(this.mapper.mapEach(LearningMapper.mapToLearningTile));
  }
}
