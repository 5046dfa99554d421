import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Observable } from 'rxjs';
import { WorkbookQuestionnaireMapper, WorkbookReply } from './questionnaire.mapper';
import { Questionnaire } from './questionnaire.models';

/** The forms of workbooks, for those who write them. */
@Injectable({ providedIn: 'root' })
export class WorkbooksPreviewService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getWorkbooksPreview(formId: number): Observable<Questionnaire> {
    const url = this.api.learning(environment.workbookPreview, formId);
    return this.http.get<WorkbookReply>(url).pipe(this.mapper.map(WorkbookQuestionnaireMapper));
  }
}
