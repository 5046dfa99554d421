import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Observable } from 'rxjs';
import { Tile } from '../model/tile';
import { LearningItemReply, LearningItemTileMapper } from './learning-item-tile.mapper';

/** The part of `TrainingSessionService` that lists of tiles need, and so the only one that the home page fetches. */
@Injectable({ providedIn: 'root' })
export class TrainingSessionListService {
  protected readonly api = inject(ApiService);
  protected readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly tileMapper = inject(LearningItemTileMapper);

  /** The sessions that the user could attend. */
  getTrainingSessions(): Observable<Tile[]> {
    const url = this.api.learning(environment.trainingSessionsApiEndpoint);
    return this.http
      .get<Omit<LearningItemReply, 'resource_type'>[]>(url)
      .pipe(
        this.mapper.mapEach((session) =>
          this.tileMapper.mapLearningItemToTile({ ...session, resource_type: 'training_session' }),
        ),
      );
  }
}
