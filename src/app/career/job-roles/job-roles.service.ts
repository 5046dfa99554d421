import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Observable } from 'rxjs';
import { JobRoleMapper, JobRoleReply } from './job-role.mapper';
import { JobRole } from './job-role.models';

/** The roles that people can grow into. */
@Injectable({ providedIn: 'root' })
export class JobRolesService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getJobRoleById(id: number): Observable<JobRole> {
    return this.http
      .get<JobRoleReply>(this.api.learning(environment.jobRoleByIdApiEndpoint, id))
      .pipe(this.mapper.map(JobRoleMapper));
  }
}
