import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Observable } from 'rxjs';
import { AppraisalQuestionnaireMapper, AppraisalReply } from './questionnaire.mapper';
import { Questionnaire } from './questionnaire.models';

/** The forms of appraisals, for those who write them. */
@Injectable({ providedIn: 'root' })
export class AppraisalPreviewService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getAppraisalPreview(formId: number): Observable<Questionnaire> {
    const url = this.api.learning(environment.appraisalPreview, formId);
    return this.http.get<AppraisalReply>(url).pipe(this.mapper.map(AppraisalQuestionnaireMapper));
  }
}
