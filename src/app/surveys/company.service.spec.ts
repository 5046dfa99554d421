import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideServer, useSettings } from '@app/core/testing';
import { Tile } from '@app/tiles';
import { CompanyService } from './company.service';

describe('CompanyService', () => {
  useSettings({ engagementApiEndpoint: 'https://engagement.test' });

  /** The surveys that are shown after what the service answers. */
  function getSurveyTiles(answer: (request: TestRequest) => void): Tile[] {
    TestBed.configureTestingModule({ providers: provideServer() });
    let surveys: Tile[] = [];
    TestBed.inject(CompanyService)
      .getSurveyTiles()
      .subscribe((tiles) => (surveys = tiles));
    const url = 'https://engagement.test/v1/eng/push_surveys?page=1&per_page=100';
    answer(TestBed.inject(HttpTestingController).expectOne(url));
    return surveys;
  }

  it.each([
    { end_date: '2024-05-01', dueDate: new Date(2024, 4, 1), isOverdue: true },
    { end_date: '2024-05-02', dueDate: new Date(2024, 4, 2), isOverdue: false },
    { end_date: null, dueDate: undefined, isOverdue: false },
  ])('shows a survey that ends on $end_date', ({ end_date, ...dates }) => {
    vi.setSystemTime(new Date(2024, 4, 2, 10));
    const survey = { id: 4, name: 'Your shifts', end_date, first_block_id: 12, cover_url: '' };
    expect(getSurveyTiles((request) => request.flush({ push_surveys: [survey] }))).toEqual([
      {
        id: 4,
        type: 'survey',
        title: 'Your shifts',
        ...dates,
        firstBlockId: 12,
        imageUrl: '/assets/images/shared/empty-states-illustrations/tile-survey.png',
        status: 'Incomplete',
      },
    ]);
  });
});
