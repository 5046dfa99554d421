import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';

/** A paper of the employee's, such as a contract or a payslip. */
export interface EmployeeDocument {
  id: number;
  description?: string | null;
  name: string;
  uploadDate: string;
  signed: boolean;
}

export interface EmployeeDocumentReply {
  Id: number;
  Description?: string | null;
  NameOfDocument: string;
  UploadDate: string;
  Signed: boolean;
}

@Injectable({ providedIn: 'root' })
export class EmployeeDocumentMapper implements Mapper<EmployeeDocumentReply, EmployeeDocument> {
  map(reply: EmployeeDocumentReply): EmployeeDocument {
    return {
      id: reply.Id,
      description: reply.Description,
      name: reply.NameOfDocument,
      uploadDate: reply.UploadDate,
      signed: reply.Signed,
    };
  }
}
