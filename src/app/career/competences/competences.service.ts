import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment, getFileFormData } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable } from 'rxjs';
import { CareerItemReply, toCareerTile } from '../career-tile';
import { CompetenceDetailsMapper, CompetenceReply } from './competence-details.mapper';
import { CompetenceDetails } from './competences.models';

/** The skills that the employee shall show. */
@Injectable({ providedIn: 'root' })
export class CompetencesService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getCompetences(): Observable<Tile[]> {
    return this.http
      .get<CareerItemReply[]>(this.api.learning(environment.competencesApiEndpoint))
      .pipe(this.mapper.mapEach(mapToTile));
  }

  getCompetence(id: number): Observable<CompetenceDetails> {
    const url = this.api.learning(environment.competenceByIdApiEndpoint, id);
    return this.http.get<CompetenceReply>(url).pipe(this.mapper.map(CompetenceDetailsMapper));
  }

  /** How far the employee feels: above 0, at most 1. */
  patchRatingValue(id: number, rating: number): Observable<CompetenceDetails> {
    const url = this.api.learning(environment.competenceUpdateRating, id);
    return this.http
      .patch<CompetenceReply>(url, { learner_self_rating: rating })
      .pipe(this.mapper.map(CompetenceDetailsMapper));
  }

  postTraineeCompetenceAttachment(file: File, competenceId: number): Observable<unknown> {
    const url = this.api.learning(environment.competencesAttachApiEndpoint);
    return this.http.post(url, getFileFormData(file, 'trainee_competence', competenceId));
  }

  deleteTraineeCompetenceAttachment(uploadId: number): Observable<unknown> {
    return this.http.delete(this.api.learning(`${environment.competencesAttachApiEndpoint}/{id}`, uploadId));
  }
}

const mapToTile = (item: CareerItemReply): Tile => ({ ...toCareerTile(item), type: 'competence' });
