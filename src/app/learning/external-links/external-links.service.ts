/*
 * Gathers external links from the learning and the engagement service into one list of tiles. Each
 * service is asked only if its product is on, and both requests run side by side. If one fails,
 * the links of the other are still delivered, followed by the error. Both replies pass through the
 * same mapping, which evens out their differences.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, SettingsService, attemptAll, environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, forkJoin, map, of } from 'rxjs';

/**
 * One shape for both services, so most fields are optional and `mapToTile` picks the one that is
 * there.
 */
interface ExternalLinkReply {
  id?: number | null;
  title: string;
  description?: string | null;
  /** Sent by the learning service … */
  link?: string | null;
  /** … and by the engagement service. */
  url?: string | null;
  cover_url?: string | null;
  image_url?: string | null;
  favourite?: boolean | null;
}

@Injectable({ providedIn: 'root' })
export class ExternalLinksService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly settingsService = inject(SettingsService);

  /** The links of both services, the learning service's first. */
  getAllExternalLinks(): Observable<Tile[]> {
    const { settingsService } = this;
    // `forkJoin` would drop everything at the first error, so a failed request is replaced by an
    // empty list and its error comes after the result. A product that is off gives `of([])` and
    // not `EMPTY`, since `forkJoin` emits only if each source has given a value.
    return attemptAll((attempt) =>
      forkJoin([
        settingsService.isSettingEnabled('zuno') ? attempt(this.getExternalLinks(), []) : of([]),
        settingsService.isSettingEnabled('engagement') ? attempt(this.getEngListExternalLinks(), []) : of([]),
      ]).pipe(map((lists) => lists.flat())),
    );
  }

  /**
   * This service wraps its list in `results`; the engagement service sends a bare array.
   */
  getExternalLinks(): Observable<Tile[]> {
    return this.http
      .get<{ results: ExternalLinkReply[] }>(this.api.learning(environment.externalLinksApiEndpoint))
      .pipe(
        map(({ results }) => results),
        this.mapper.mapEach(mapToTile),
      );
  }

  getEngListExternalLinks(): Observable<Tile[]> {
    const url = this.api.engagement(environment.getListExternalLinks);
    return this.http.get<ExternalLinkReply[]>(url).pipe(this.mapper.mapEach(mapToTile));
  }
}

/**
 * Uses `||` and not `??`, so empty strings are passed over too: a `cover_url` of "" gives way to
 * `image_url`. It may stand below the class, as it is first read when a method runs.
 */
const mapToTile = (reply: ExternalLinkReply): Tile => ({
  id: reply.id || null,
  title: reply.title,
  description: reply.description || null,
  link: reply.link || reply.url || undefined,
  imageUrl: reply.cover_url || reply.image_url || '',
  isFavourite: reply.favourite || null,
  type: 'external-link',
});
