import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { LearningItemReply } from '@app/tiles';
import { Observable } from 'rxjs';
import { RequiredOverview, RequiredOverviewMapper, RequiredOverviewReply } from './required-overview.mapper';

@Injectable({ providedIn: 'root' })
export class RequiredService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getRequired(pageSize?: number): Observable<LearningItemReply[]> {
    const url = this.api.learning(environment.requiredApiEndpoint);
    return this.http.get<LearningItemReply[]>(url, { params: pageSize ? { page_size: pageSize } : {} });
  }

  getRequiredOverview(): Observable<RequiredOverview> {
    const url = this.api.learning(environment.requiredOverviewApiEndpoint);
    return this.http.get<RequiredOverviewReply>(url).pipe(this.mapper.map(RequiredOverviewMapper));
  }
}
