import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable } from 'rxjs';
import {
  RecipeCardDetailsMapper,
  RecipeCardDetailsReply,
  RecipeCardReply,
  RecipeCardTileMapper,
} from './recipe-card.mapper';
import { RecipeCardDetails } from './recipe-card.models';

/** The recipes of the operator's kitchens. */
@Injectable({ providedIn: 'root' })
export class RecipeCardService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getRecipeCardTiles(): Observable<Tile[]> {
    return this.http
      .get<RecipeCardReply[]>(this.api.learning(environment.getRecipeCardsApiEndpoint))
      .pipe(this.mapper.mapEach(RecipeCardTileMapper));
  }

  getRecipeCardDetails(id: number): Observable<RecipeCardDetails> {
    return this.http
      .get<RecipeCardDetailsReply>(this.api.learning(environment.getRecipeCardsDetailApiEndpoint, id))
      .pipe(this.mapper.map(RecipeCardDetailsMapper));
  }
}
