import { Injectable } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { Tile } from '@app/tiles';
import { EmployeeDocument } from './employee-document.mapper';

@Injectable({ providedIn: 'root' })
export class EmployeeDocumentTileMapper implements Mapper<EmployeeDocument, Tile> {
  map({ id, name, description, uploadDate, signed }: EmployeeDocument): Tile {
    return {
      id,
      type: 'kiv-staff-document',
      title: name,
      description,
      dueDate: readDate(uploadDate),
      status: signed ? 'Signed' : 'Not Signed',
    };
  }
}
