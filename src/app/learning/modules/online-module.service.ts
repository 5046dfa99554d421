import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, environment } from '@app/core';
import { Observable, map } from 'rxjs';
import { OnlineModuleReply, mapToModuleDetails, mapToModuleTileDetails } from './online-module.mapper';
import {
  ModuleCertificate,
  ModuleDownload,
  OnlineModuleDetails,
  OnlineModuleTileDetails,
} from './online-module.models';

/** The user's online modules, and the files that belong to them. */
@Injectable({ providedIn: 'root' })
export class OnlineModuleService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  getOnlineModulesDownloads(): Observable<ModuleDownload[]> {
    return this.http.get<ModuleDownload[]>(this.api.learning(environment.moduleDownloadsApiEndpoint));
  }

  getOnlineModulesCertificates(): Observable<ModuleCertificate[]> {
    return this.http.get<ModuleCertificate[]>(this.api.learning(environment.moduleCertificatesApiEndpoint));
  }

  getOnlineModuleDetail(id: number): Observable<OnlineModuleDetails> {
    return this.getModule(id).pipe(map(mapToModuleDetails));
  }

  getOnlineModuleTile(id: number): Observable<OnlineModuleTileDetails> {
    return this.getModule(id).pipe(map(mapToModuleTileDetails));
  }

  private getModule(id: number): Observable<OnlineModuleReply> {
    return this.http.get<OnlineModuleReply>(this.api.learning(`${environment.moduleApiEndpoint}/{id}`, id));
  }
}
