/*
 * Builds the requests for trending GIFs and for a search, with the key and the endpoints from the
 * environment. Each returned observable sends its request only when subscribed to, and again for
 * every further subscription. Failures are passed on to the caller.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, environment } from '@app/core';
import { Observable } from 'rxjs';
import { GiphyBundle, GiphyGifsReply } from './giphy.models';

/** Asks the GIF service. */
@Injectable({ providedIn: 'root' })
export class GiphyPickerService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  getTrendingGifs(
    offset = 0,
    limit = 50,
    rating = 'q',
    bundle = GiphyBundle.messagingNonClips,
  ): Observable<GiphyGifsReply> {
    const params = { api_key: environment.giphyApiKey, limit, offset, rating, bundle };
    return this.http.get<GiphyGifsReply>(this.api.gifs(environment.getTrendingGifsGiphlyApiEndpoint), {
      params,
    });
  }

  /**
   * Here `limit` comes before `offset`, the other way round than in `getTrendingGifs`. Both are
   * numbers, so the compiler wouldn't notice a mix-up.
   */
  searchGif(
    q: string,
    limit = 50,
    offset = 0,
    rating = 'q',
    bundle = GiphyBundle.messagingNonClips,
  ): Observable<GiphyGifsReply> {
    // `HttpClient` encodes the term: `café` is sent as `caf%C3%A9`.
    const params = { api_key: environment.giphyApiKey, q, limit, offset, rating, bundle };
    return this.http.get<GiphyGifsReply>(this.api.gifs(environment.searchGifsGiphlyApiEndpoint), {
      params,
    });
  }
}
