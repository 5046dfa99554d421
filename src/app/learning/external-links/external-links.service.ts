import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, SettingsService, environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, catchError, forkJoin, map, of } from 'rxjs';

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
  private readonly settingsService = inject(SettingsService);

  /** The links of both services, the learning service's first. */
  getAllExternalLinks(): Observable<Tile[]> {
    return forkJoin([
      this.settingsService.isSettingEnabled('zuno') ? this.getExternalLinks() : of([]),
      this.settingsService.isSettingEnabled('engagement') ? this.getEngListExternalLinks() : of([]),
    ]).pipe(map((lists) => lists.flat()));
  }

  getExternalLinks(): Observable<Tile[]> {
    return this.http
      .get<{ results: ExternalLinkReply[] }>(this.api.learning(environment.externalLinksApiEndpoint))
      .pipe(map(({ results }) => results.map(mapToTile)));
  }

  /** None when they can't be had. */
  getEngListExternalLinks(): Observable<Tile[]> {
    return this.http.get<ExternalLinkReply[]>(this.api.engagement(environment.getListExternalLinks)).pipe(
      map((links) => links.map(mapToTile)),
      catchError(() => of([])),
    );
  }
}

const mapToTile = (reply: ExternalLinkReply): Tile => ({
  id: reply.id || null,
  title: reply.title,
  description: reply.description || null,
  link: reply.link || reply.url || undefined,
  imageUrl: reply.cover_url || reply.image_url || '',
  isFavourite: reply.favourite || null,
  type: 'external-link',
});
