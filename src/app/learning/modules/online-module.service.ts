import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Observable, map } from 'rxjs';
import {
  OnlineModuleReply,
  mapToModuleDetails,
  mapToModuleTileDetails,
  toNamedFile,
} from './online-module.mapper';
import {
  ModuleDownload,
  ModuleFile,
  OnlineModuleDetails,
  OnlineModuleTileDetails,
} from './online-module.models';

/** The user's online modules, and the files that belong to them. */
@Injectable({ providedIn: 'root' })
export class OnlineModuleService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getOnlineModulesDownloads(): Observable<ModuleDownload[]> {
    return this.getFiles<ModuleDownload>(environment.moduleDownloadsApiEndpoint);
  }

  getOnlineModulesCertificates(): Observable<ModuleFile[]> {
    return this.getFiles(environment.moduleCertificatesApiEndpoint);
  }

  getOnlineModuleDetail(id: number): Observable<OnlineModuleDetails> {
    return this.getModule(id).pipe(map(mapToModuleDetails));
  }

  getOnlineModuleTile(id: number): Observable<OnlineModuleTileDetails> {
    return this.getModule(id).pipe(map(mapToModuleTileDetails));
  }

  private getFiles<File extends ModuleFile>(path: string): Observable<File[]> {
    return this.http.get<File[]>(this.api.learning(path)).pipe(this.mapper.mapEach(toNamedFile<File>));
  }

  private getModule(id: number): Observable<OnlineModuleReply> {
    return this.http.get<OnlineModuleReply>(this.api.learning(`${environment.moduleApiEndpoint}/{id}`, id));
  }
}
