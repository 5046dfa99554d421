import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable } from 'rxjs';
import {
  CollectionDetailsReply,
  CollectionMapper,
  CollectionReply,
  mapToCollectionTile,
} from './collection.mapper';
import { CollectionDetails } from './collection.models';

@Injectable({ providedIn: 'root' })
export class CollectionsService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getCollections(): Observable<Tile[]> {
    const url = this.api.learning(environment.collectionsEndpoint);
    return this.http.get<CollectionReply[]>(url).pipe(this.mapper.mapEach(mapToCollectionTile));
  }

  getCollectionById(id: number): Observable<CollectionDetails> {
    const url = this.api.learning(environment.collectionByIdEndpoint, id);
    return this.http.get<CollectionDetailsReply>(url).pipe(this.mapper.map(CollectionMapper));
  }
}
