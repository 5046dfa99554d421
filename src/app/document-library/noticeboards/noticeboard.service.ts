import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, SettingsService, compareDates, environment } from '@app/core';
import { ModuleFile } from '@app/learning';
import { Observable, OperatorFunction, map, of, pipe } from 'rxjs';
import {
  NoticeboardCategoryReply,
  NoticeboardReply,
  mapModuleFile,
  mapNoticeboardCategory,
  noticeboardMapper,
} from './noticeboard.mapper';
import { NoticeboardCategory, NoticeboardItem } from './noticeboard.models';

/** The notices of the operator, and the searches of the library. */
@Injectable({ providedIn: 'root' })
export class NoticeboardService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly settingsService = inject(SettingsService);

  getNoticeboard(): Observable<NoticeboardItem[]> {
    return this.http
      .get<NoticeboardReply[]>(this.api.learning(environment.noticeboardsApiEndpoint))
      .pipe(this.mapAndSortItems());
  }

  getFilterNoticeboards(search: string): Observable<NoticeboardItem[]> {
    return this.find<NoticeboardReply>(environment.noticeboardsApiEndpoint, search).pipe(
      this.mapAndSortItems(),
    );
  }

  getFilterDownloads(search: string): Observable<ModuleFile[]> {
    return this.find<ModuleFile>(environment.moduleDownloadsApiEndpoint, search).pipe(
      this.mapper.mapEach(mapModuleFile),
    );
  }

  getFilterCertificates(search: string): Observable<ModuleFile[]> {
    return this.find<ModuleFile>(environment.moduleCertificatesApiEndpoint, search).pipe(
      this.mapper.mapEach(mapModuleFile),
    );
  }

  getNoticeboardById(id: number): Observable<NoticeboardItem> {
    return this.http
      .get<NoticeboardReply>(this.api.learning(environment.noticeboardByIdApiEndpoint, id))
      .pipe(map(noticeboardMapper));
  }

  markAsRead(id: number): Observable<unknown> {
    const url = this.api.learning(environment.noticeboardMarkReadApiEndpoint, id);
    return this.http.patch(url, '', { responseType: 'text' });
  }

  /** The service takes a signature as a GET request. */
  signOff(id: number): Observable<unknown> {
    const url = this.api.learning(environment.noticeboardSignOffApiEndpoint, id);
    return this.http.get(url, { responseType: 'text' });
  }

  getCategories(): Observable<NoticeboardCategory[]> {
    // Asked through `isSettingEnabled`, a list without this key would have the configuration loaded again.
    const setting = this.settingsService.settings?.find(
      ({ featureKey }) => featureKey === 'noticeboardCategories',
    );
    if (!setting?.enabled) return of([]);
    return this.http
      .get<NoticeboardCategoryReply[]>(this.api.learning(environment.noticeboardCategoriesApiEndpoint))
      .pipe(this.mapper.mapEach(mapNoticeboardCategory));
  }

  private find<Reply>(path: string, search: string): Observable<Reply[]> {
    return this.http.get<Reply[]>(this.api.learning(path), { params: { search } });
  }

  /** What expires first comes first. */
  private mapAndSortItems(): OperatorFunction<readonly NoticeboardReply[], NoticeboardItem[]> {
    return pipe(
      this.mapper.mapEach(noticeboardMapper),
      map((items) => items.sort((one, other) => compareDates(one.expiryDate, other.expiryDate))),
    );
  }
}
