import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, environment } from '@app/core';
import { Observable, catchError, map, of } from 'rxjs';

/**
 * Saves items for later and removes them again. Tells whether it worked, and never fails. All that cards need of
 * `FavouriteService`.
 */
@Injectable({ providedIn: 'root' })
export class FavouriteMarkService {
  protected readonly api = inject(ApiService);
  protected readonly http = inject(HttpClient);

  addToFavourite(resourceType: string, id: number): Observable<boolean> {
    return this.mark(environment.addToFavouriteApiEndpoint, resourceType, id);
  }

  removeFromFavourite(resourceType: string, id: number): Observable<boolean> {
    return this.mark(environment.removeFromFavouriteApiEndpoint, resourceType, id);
  }

  private mark(path: string, resourceType: string, id: number): Observable<boolean> {
    const item = { resource_type: resourceType, object_id: id };
    // Nobody reads the reply, so it may be anything, not only JSON.
    return this.http.post(this.api.learning(path), item, { responseType: 'text' }).pipe(
      map(() => true),
      catchError(() => of(false)),
    );
  }
}
