import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Observable, catchError, map, of } from 'rxjs';
import { SwitcherProduct, SwitcherProductMapper, UserApplicationReply } from './switcher-product.mapper';

/** This app itself, and what belongs to another product. */
const EXCLUDED_CODES = ['orvel_pavo', 'kiv_facilities', 'kiv_ops'];

@Injectable({ providedIn: 'root' })
export class ProductSwitcherService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  /** None when they can't be had. */
  getSwitcherProducts(): Observable<SwitcherProduct[]> {
    const url = this.api.operatorPlatform(environment.osUserApplications);
    return this.http.get<{ applications: UserApplicationReply[] }>(url).pipe(
      map(({ applications }) => applications.filter(({ code }) => !EXCLUDED_CODES.includes(code))),
      this.mapper.mapArray(SwitcherProductMapper),
      catchError(() => of([])),
    );
  }
}
