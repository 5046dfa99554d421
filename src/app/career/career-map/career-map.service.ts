import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Observable, map } from 'rxjs';
import { CareerMapMapper, CareerMapReply } from './career-map.mapper';
import { CareerMap } from './career-map.models';

/** Where the job can lead. */
@Injectable({ providedIn: 'root' })
export class CareerMapService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getCareerMaps(): Observable<CareerMap[]> {
    return this.http
      .get<{ results: CareerMapReply[] }>(this.api.learning(environment.careerMapsApiEndpoint))
      .pipe(
        map(({ results }) => results),
        this.mapper.mapEach(CareerMapMapper),
      );
  }
}
