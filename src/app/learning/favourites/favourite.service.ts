import { Injectable, inject } from '@angular/core';
import { MapperService, SettingsService, environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, of } from 'rxjs';
import { FavouriteMarkService } from './favourite-mark.service';
import { FavouriteReply, mapFavouriteToTile } from './favourite-tile.mapper';

/** What employees have saved for later. */
@Injectable({ providedIn: 'root' })
export class FavouriteService extends FavouriteMarkService {
  private readonly mapper = inject(MapperService);
  private readonly settingsService = inject(SettingsService);

  getFavourites(): Observable<Tile[]> {
    if (!this.settingsService.isSettingEnabled('zuno')) return of([]);
    return this.http
      .get<FavouriteReply[]>(this.api.learning(environment.getFavouritesApiEndpoint))
      .pipe(this.mapper.mapEach(mapFavouriteToTile));
  }
}
