import { Injectable, inject } from '@angular/core';
import { MapperService, environment, toUtcMidnight } from '@app/core';
import { Observable } from 'rxjs';
import { EmployeeDocumentType } from '../kiv-staff-types';
import { KivClient } from '../kiv.client';
import { DocumentFileService } from './document-file.service';
import { EmployeeDocument, EmployeeDocumentMapper, EmployeeDocumentReply } from './employee-document.mapper';

export interface DocumentFilter {
  employeeId: number | null;
  /** The first and the last day; an empty text is no limit. */
  startPeriod: Date | '';
  endPeriod: Date | '';
  typeOfDocument: EmployeeDocumentType | null;
  orderBy: string;
  skip: number;
  top: number;
}

/** The employee's papers. */
@Injectable({ providedIn: 'root' })
export class EmployeeDocumentsService extends DocumentFileService {
  private readonly client = inject(KivClient);
  private readonly mapper = inject(MapperService);

  getDocumentDefaultFilter(): DocumentFilter {
    return {
      employeeId: null,
      startPeriod: '',
      endPeriod: '',
      typeOfDocument: null,
      orderBy: '',
      // However it looks, the service answers this with every document.
      skip: 10,
      top: 0,
    };
  }

  getDocumentInfo(filter: DocumentFilter): Observable<EmployeeDocument[]> {
    const { employeeId, startPeriod, endPeriod, typeOfDocument, orderBy, skip, top } = filter;
    const body = {
      EmployeeId: employeeId,
      From: startPeriod ? toUtcMidnight(startPeriod) : null,
      To: endPeriod ? toUtcMidnight(endPeriod) : null,
      Types: typeOfDocument === null ? [] : [typeOfDocument],
      Skip: skip,
      Top: top,
      OrderBy: orderBy,
    };
    return this.client
      .query<EmployeeDocumentReply[]>(environment.kivEmployeeDocumentationApiEndpoint, body)
      .pipe(this.mapper.mapArray(EmployeeDocumentMapper));
  }
}
