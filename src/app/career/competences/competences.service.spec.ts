import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { answer, provideServer } from '@app/core/testing';
import { CompetenceDetails } from './competences.models';
import { CompetencesService } from './competences.service';

describe('CompetencesService', () => {
  let service: CompetencesService;
  beforeEach(() => {
    vi.setSystemTime(new Date(2024, 4, 2, 10));
    TestBed.configureTestingModule({ providers: [provideServer()] });
    service = TestBed.inject(CompetencesService);
  });

  it.each([
    { reply: { due_date: '2024-05-02T08:00' }, details: { isOverdue: false, isCompleted: false } },
    {
      reply: { due_date: '2024-05-01', status: { label: 'Fertig', value: 'Complete' } },
      details: { isOverdue: true, isCompleted: true },
    },
    { reply: {}, details: { status: undefined, supportingDocuments: [], traineeUploads: [] } },
    {
      reply: { supporting_document_url: '/wine.pdf', supporting_document_filename: '' },
      details: { managerSupportDocument: undefined },
    },
    {
      reply: { supporting_document_url: '/wine.pdf', supporting_document_filename: 'Wine' },
      details: { managerSupportDocument: { name: 'Wine', url: '/wine.pdf' } },
    },
  ])('reads $reply as $details', ({ reply, details }) => {
    let competence: CompetenceDetails | undefined;
    service.getCompetence(7).subscribe((found) => (competence = found));
    answer('/v1/lxp/trainee-competences/7', { id: 7, title: 'Wine', resource_type: 'competence', ...reply });
    expect(competence).toMatchObject(details);
  });

  it('sends evidence with the name of the file', () => {
    const file = new File(['Red'], 'wine.txt');
    service.postTraineeCompetenceAttachment(file, 7).subscribe();
    const { request } = TestBed.inject(HttpTestingController).expectOne(({ method }) => method === 'POST');
    expect([...(request.body as FormData)]).toEqual([
      ['trainee_competence', '7'],
      ['filename', 'wine.txt'],
      ['file', file],
    ]);
  });
});
