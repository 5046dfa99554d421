import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, SettingsService, environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, of } from 'rxjs';
import { ExploreItemReply, mapToLearningTile } from './explore-item.mapper';

/** The part of `LearningService` that the home page needs, and so the only one that it fetches. */
@Injectable({ providedIn: 'root' })
export class ExploreListService {
  protected readonly api = inject(ApiService);
  protected readonly http = inject(HttpClient);
  protected readonly mapper = inject(MapperService);
  protected readonly settingsService = inject(SettingsService);

  getLearnings(): Observable<Tile[]> {
    return this.getTiles(this.api.learning(environment.exploreApiEndpoint), mapToLearningTile);
  }

  protected getTiles(url: string, mapToTile: (item: ExploreItemReply) => Tile): Observable<Tile[]> {
    if (!this.settingsService.isSettingEnabled('zuno')) return of([]);
    return this.http.get<ExploreItemReply[]>(url).pipe(this.mapper.mapEach(mapToTile));
  }
}
