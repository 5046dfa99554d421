import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideServer } from '@app/core/testing';
import { EmployeeDocumentsService } from './employee-documents.service';

describe('EmployeeDocumentsService', () => {
  const anyTime = { From: null, To: null, Types: [], Skip: 10, Top: 0, OrderBy: '' };

  it.each([
    { change: {}, body: { EmployeeId: null, ...anyTime } },
    {
      change: { employeeId: 7, startPeriod: new Date(2026, 9, 1, 23, 30), typeOfDocument: 0 },
      body: { ...anyTime, EmployeeId: 7, From: '2026-10-01T00:00:00.000Z', Types: [0] },
    },
  ])('asks for the documents of $change', ({ change, body }) => {
    vi.stubEnv('TZ', 'America/Lima');
    TestBed.configureTestingModule({ providers: [provideServer()] });
    const documents = TestBed.inject(EmployeeDocumentsService);
    documents.getDocumentInfo({ ...documents.getDocumentDefaultFilter(), ...change }).subscribe();
    const { request } = TestBed.inject(HttpTestingController).expectOne({ method: 'POST' });
    expect(JSON.parse(JSON.stringify(request.body))).toEqual(body);
  });
});
