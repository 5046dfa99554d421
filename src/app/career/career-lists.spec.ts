import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { SearchService } from '@app/company';
import { I18nService } from '@app/core';
import { answer, press, provideServer, provideTexts, refuse, textOf, useFeatures } from '@app/core/testing';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { SEARCH_SERVICE_TOKEN } from '@app/ui';
import { careerRoutes } from './career.routes';

const COMPLETE = { label: 'Fertig', value: 'complete' };

describe('The lists of the career', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideServer(),
        provideTexts(),
        provideRouter([{ path: 'career', children: careerRoutes }]),
        { provide: SEARCH_SERVICE_TOKEN, useExisting: SearchService },
        { provide: TILE_CARDS_LOADER, useValue: () => Promise.resolve({}) },
      ],
    });
    useFeatures('appraisals', 'workbooks', 'competences');
  });

  /** Gives what can be read on the page: headings and tiles. */
  async function open(address: string) {
    const harness = await RouterTestingHarness.create(address);
    return async (selector = 'h2, orvel-tile-wrapper') => {
      await harness.fixture.whenStable();
      return [...harness.routeNativeElement!.querySelectorAll(selector)].map(textOf);
    };
  }

  it('have appraisals by day and title, what is still to do first', async () => {
    const texts = await open('/career/appraisals');
    answer('/v1/lxp/appraisals', [
      { id: 1, title: 'Some day' },
      { id: 2, title: 'Beer', due_date: '2024-05-02' },
      { id: 3, title: 'Done', due_date: '2024-05-01', status: COMPLETE },
      { id: 4, title: 'Ale', due_date: '2024-05-02' },
      { id: 5, title: 'Wine', due_date: '2024-05-01' },
    ]);
    expect(await texts()).toEqual([
      'Incomplete Appraisals',
      ...['Wine', 'Ale', 'Beer', 'Some day'],
      'Completed Appraisals',
      'Done',
    ]);
  });

  it('keep the order of the service for competences, and leave out a group without any', async () => {
    const texts = await open('/career/competences');
    expect(await texts()).toEqual(['Competences in review', 'Reviewed and completed Competences']);
    answer('/v1/lxp/trainee-competences', [
      { id: 1, title: 'Wine', status: COMPLETE },
      { id: 2, title: 'Ale', status: COMPLETE },
    ]);
    expect(await texts()).toEqual(['Reviewed and completed Competences', 'Wine', 'Ale']);
  });

  it.each(['appraisals', 'competences'])('say so when there are no %s', async (list) => {
    const texts = await open(`/career/${list}`);
    answer(list, []);
    expect(await texts()).toEqual(['Nothing assigned yet']);
  });

  it('tell an empty list from one that has not come, in the words of the operator', async () => {
    TestBed.inject(I18nService).overwriteTranslation('menu.career.workbooks', 'Logbooks');
    const texts = await open('/career/workbooks');
    refuse('/v1/lxp/workbooks');
    expect(await texts('h2')).toEqual(['An error has occurred']);
    await press('Try again');
    answer('/v1/lxp/workbooks', []);
    expect(await texts('orvel-tile-wrapper')).toEqual(['No outstanding Logbooks']);
  });
});
