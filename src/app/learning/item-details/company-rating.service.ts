import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, environment } from '@app/core';
import { Observable, map } from 'rxjs';

interface CompanyRatingReply {
  id: number;
  sort_order: number;
  rating_value: number;
  text: string;
}

/** One step of the operator's scale for how well somebody has learnt something. */
export interface CompanyRating {
  id: number;
  sortOrder: number;
  /** From 1 up. */
  ratingValue: number;
  text: string;
}

@Injectable({ providedIn: 'root' })
export class CompanyRatingService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  getCompanyRatings(): Observable<CompanyRating[]> {
    return this.http
      .get<CompanyRatingReply[]>(this.api.learning(environment.companyRatingEndpoint))
      .pipe(map((replies) => replies.map(mapToRating)));
  }
}

const mapToRating = ({ id, sort_order, rating_value, text }: CompanyRatingReply): CompanyRating => ({
  id,
  sortOrder: sort_order,
  ratingValue: rating_value,
  text,
});
