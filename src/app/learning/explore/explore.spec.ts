import { TestBed } from '@angular/core/testing';
import { UserService } from '@app/core';
import { answer, controlNamed, provideServer, provideTexts, refuse, useFeatures } from '@app/core/testing';
import { CompanyService } from '@app/surveys';
import { of } from 'rxjs';
import { openPage, provideLearningPages } from '../testing/learning-pages';

const ALL = '/v1/lxp/explore';
const TRENDING = '/v1/lxp/explore-trending';
const FOR_JOB_ROLE = '/v1/lxp/explore-trending-job-role';
const CURATED = '/v1/lxp/bitesize-content';
const CHECKS = '/v1/lxp/knowledge-checks-page';

const item = (title: string, details: object = {}) => ({
  id: title.charCodeAt(0),
  title,
  resource_type: 'additional_learning',
  sub_resource_type: 'video',
  ...details,
});

describe('What people may learn', () => {
  beforeEach(() => {
    const user = { name: 'Mei', jobRoleTags: ['BAR'] };
    TestBed.configureTestingModule({
      providers: [
        provideServer(),
        provideTexts(),
        provideLearningPages(),
        { provide: UserService, useValue: { getUserInfo: () => of(user) } },
      ],
    });
    useFeatures('zuno', 'optionalLearning', 'bitesizeContent');
  });

  it('comes in rows that fill and go by themselves', async () => {
    const { texts } = await openPage('/learning');
    expect(await texts('orvel-carousel h2')).toHaveLength(4);
    answer(TRENDING, []);
    refuse(FOR_JOB_ROLE);
    answer(ALL, [item('Wine'), item('Beer', { launched: true })]);
    expect(await texts('orvel-carousel h2, orvel-pill')).toEqual([
      'Zuno Recommends',
      'Explore learning',
      '1 item',
    ]);
    answer(CURATED, []);
    expect(await texts('orvel-tile-wrapper')).toEqual(['Wine']);
  });

  it('is said to have failed only when there is nothing else to show', async () => {
    const { page, texts } = await openPage('/learning');
    for (const path of [TRENDING, CURATED, ALL]) answer(path, []);
    refuse(FOR_JOB_ROLE);
    expect(await texts('orvel-empty-state h2')).toEqual(['An error has occurred']);
    controlNamed('Try again', page).click();
    answer(FOR_JOB_ROLE, []);
    expect(await texts('orvel-empty-state h2')).toEqual(["You don't have any content here at the moment"]);
  });

  it('opens as a list with what suits the job role, and shows all after a reset', async () => {
    const { page, texts } = await openPage('/learning/explore');
    answer(ALL, [
      item('beer', { tags: ['Bar'], created_on: '2026-01-01' }),
      item('Cocktails', { tags: ['bar'], created_on: '2026-02-02', launched: true }),
      item('Allergens', { sub_resource_type: null }),
    ]);
    expect(await texts('orvel-tile-group h2, orvel-tile-wrapper')).toEqual([
      'Explore learning (2/3)',
      'Cocktails',
      'beer',
    ]);
    controlNamed('Reset filters', page).click();
    expect(await texts('orvel-tile-wrapper')).toHaveLength(3);
    controlNamed('Order by title ↑', page).click();
    expect(await texts('orvel-tile-wrapper')).toEqual(['Allergens', 'beer', 'Cocktails']);
  });

  it('has knowledge checks to do and those done, as the newest answer tells them', async () => {
    const check = (title: string, value?: string) =>
      item(title, { resource_type: 'knowledge_check', status: value && { label: value, value } });
    const { texts } = await openPage('/learning/knowledge-checks');
    expect(await texts('orvel-skeleton')).toHaveLength(6);
    answer(CHECKS, [check('Wine', 'COMPLETE'), check('Beer')]);
    const groups = () => texts('orvel-tile-group');
    expect(await groups()).toEqual(['Incomplete Knowledge Checks Beer', 'Completed Knowledge Checks Wine']);

    TestBed.inject(CompanyService).surveyCompleted.next();
    refuse(CHECKS);
    expect(await groups()).toHaveLength(2);
    TestBed.inject(CompanyService).surveyCompleted.next();
    answer(CHECKS, [check('Wine', 'Complete'), check('Beer', 'complete')]);
    expect(await groups()).toEqual(['Completed Knowledge Checks Wine Beer']);
  });
});
