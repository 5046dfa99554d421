import { TestBed } from '@angular/core/testing';
import { AppEventType, EventNotifierService } from '@app/core';
import { answer, controlNamed, provideServer, provideTexts, refuse, useFeatures } from '@app/core/testing';
import { openPage, provideLearningPages } from '../testing/learning-pages';

const REQUIRED = '/v4/lxp/required';
const SURVEYS = '/v1/eng/push_surveys?page=1&per_page=100';
const COMPLETED = '/v2/lxp/completed-learning';

const item = (title: string, details: object = {}) => ({
  id: title.charCodeAt(0),
  title,
  resource_type: 'module',
  status: 'Incomplete',
  ...details,
});

describe('The lists of learning', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts(), provideLearningPages()] });
    useFeatures('zuno');
  });

  async function open(address: string) {
    const { page, texts } = await openPage(address);
    const search = (text: string) => {
      const field = controlNamed<HTMLInputElement>('Filter by course', page);
      field.value = text;
      field.dispatchEvent(new Event('change'));
    };
    return { page, texts, search };
  }

  it('keep what is shown and what was typed when they are loaded again, in vain or not', async () => {
    const { texts, search } = await open('/learning/required');
    expect(await texts('orvel-skeleton')).toHaveLength(1);
    answer(REQUIRED, [item('Wine'), item('Fire', { resource_type: 'survey' }), item('Ale and wine')]);
    expect(await texts('orvel-tile-wrapper')).toEqual(['Wine', 'Ale and wine']);
    search('ale');
    expect(await texts('orvel-tile-wrapper, orvel-pill')).toEqual(['1 item', 'Ale and wine']);

    const reload = () =>
      TestBed.inject(EventNotifierService).emitEvent({ type: AppEventType.UpdateRequiredModule });
    reload();
    refuse(REQUIRED);
    expect(await texts('orvel-tile-wrapper')).toEqual(['Ale and wine']);
    vi.useFakeTimers({ toFake: ['Date'] });
    document.dispatchEvent(new Event('visibilitychange'));
    vi.advanceTimersByTime(11 * 60_000); // away for so long, the user wants to know what has changed
    document.dispatchEvent(new Event('visibilitychange'));
    answer(REQUIRED, [item('Ale'), item('Wine')]);
    expect(await texts('orvel-tile-wrapper')).toEqual(['Ale']);
  });

  it('say so when the items of one service are missing, and ask for them again', async () => {
    useFeatures('zuno', 'engagement', 'surveys');
    const { page, texts } = await open('/home/required');
    const shown = () => texts('orvel-tile-wrapper, orvel-empty-state h2');
    answer(SURVEYS, { push_surveys: [] });
    answer(REQUIRED, [item('Wine')]);
    expect(await shown()).toEqual(['Wine']);
    TestBed.inject(EventNotifierService).emitEvent({ type: AppEventType.UpdateRequiredModule });
    refuse(SURVEYS);
    answer(REQUIRED, [item('Wine')]);
    expect(await shown()).toEqual(['Wine', 'An error has occurred']);
    controlNamed('Try again', page).click();
    answer(SURVEYS, { push_surveys: [] });
    answer(REQUIRED, [item('Wine')]);
    expect(await shown()).toEqual(['Wine']);
  });

  it('wait for no other service where they show learning alone', async () => {
    useFeatures('zuno', 'engagement', 'surveys');
    const { texts } = await open('/learning/required');
    answer(REQUIRED, []);
    expect(await texts('orvel-empty-state h2')).toEqual(["You don't have any content here at the moment"]);
  });

  it('count each required item once', async () => {
    const { texts } = await open('/learning/required');
    answer(REQUIRED, [
      item('A', { status: 'IN PROGRESS' }),
      item('Be', { due_date: '2020-02-02' }),
      item('Cup', { status: 'Fail' }),
      item('Dish'),
    ]);
    expect(await texts('orvel-status-progress-bar li')).toEqual(['1 In progress', '2 Overdue', '1 Pending']);
  });

  it('tell a failure, an empty list and filters that leave nothing apart', async () => {
    const { page, texts, search } = await open('/learning/completed');
    refuse(COMPLETED);
    expect(await texts('orvel-empty-state h2')).toEqual(['An error has occurred']);
    controlNamed('Try again', page).click();
    answer(COMPLETED, [item('Wine'), item('Beer')]);
    expect(await texts('h2')).toContain('Completed learning (2/2)');
    search('tea');
    expect(await texts('h2, orvel-tile-wrapper')).toEqual(['Filters', 'Completed learning (0/2)']);
  });

  it('have what belongs to the career from a service of its own', async () => {
    const { texts } = await open('/career/completed');
    answer('/v1/lxp/completed-career', [
      { id: 1, resource_type: 'goal', title: 'Lead', status: { label: 'Done', value: 'COMPLETE' } },
    ]);
    expect(await texts('h1, orvel-tile-group')).toEqual(['Career', 'Completed career (1/1) Lead']);
  });

  it('show favourites in their groups, and none for those without one', async () => {
    const { texts } = await open('/home/favourites');
    expect(await texts('orvel-tile-group h2')).toHaveLength(14);
    const favourites = [
      { id: 1, title: 'Wine', resource_type: 'bitesize_resource', sub_resource_type: 'video' },
      { id: 1, title: 'Sommelier', resource_type: 'job_role' },
      { id: 1, title: 'Knives', resource_type: 'external_training' },
      { id: 2, title: 'Cocktails', resource_type: 'additional_learning', sub_resource_type: 'video' },
    ];
    answer(
      '/v1/lxp/favourites',
      favourites.map((data) => ({ data })),
    );
    expect(await texts('orvel-tile-group')).toEqual(['Video Wine Cocktails', 'Job Role Sommelier']);
  });
});
