import { TestBed } from '@angular/core/testing';
import { AppEventType, BreadcrumbService, EventNotifierService } from '@app/core';
import { answer, controlNamed, provideServer, provideTexts, refuse, useFeatures } from '@app/core/testing';
import { CompanyService } from '@app/surveys';
import { firstValueFrom } from 'rxjs';
import { openPage, provideLearningPages } from '../testing/learning-pages';
import { CollectionMapper } from './collection.mapper';

const LIST = '/v1/lxp/collections';
const WINE = '/v2/lxp/collections/7';

const content = (title: string, sort_order: number, details: object = {}) => ({
  object_id: sort_order,
  resource_type: 'module',
  title,
  sort_order,
  ...details,
});

const reply = (details: object = {}) => ({
  id: 7,
  title: 'Wine (basics)',
  resource_type: 'collection',
  total_items: 2,
  completed_items: 1,
  trainee_collection_content: [content('Red', 1)],
  ...details,
});

describe('Collections', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts(), provideLearningPages()] });
    useFeatures('zuno', 'collections');
  });

  it('stand in two groups, empty ones with what is still to do', async () => {
    const { page, texts } = await openPage('/learning/collections');
    refuse(LIST);
    expect(await texts('orvel-empty-state h2')).toEqual(['An error has occurred']);
    controlNamed('Try again', page).click();
    const collection = (title: string, completed_items: number, total_items: number) => ({
      id: title.length,
      title,
      completed_items,
      total_items,
    });
    answer(LIST, [collection('Wine', 3, 3), collection('Empty', 0, 0), collection('Coffee', 2, 3)]);
    expect(await texts('orvel-tile-group')).toEqual([
      'Incomplete Collections Empty Coffee',
      'Completed Collections Wine',
    ]);
  });

  it('number their items, whatever numbers the service has for them', () => {
    const { collectionContent } = TestBed.inject(CollectionMapper).map(
      reply({
        trainee_collection_content: [
          content('Last', 40, { resource_type: 'training_session_booking' }),
          content('Second', 20, { object_id: 1, status: { label: 'Hecho', value: 'Complete' } }),
          content('Third', 20, { object_id: 2, resource_type: 'bitesize_resource', is_locked: true }),
          content('First', 10, { resource_type: 'challenge' }),
          { object_id: 5, sort_order: 15, resource_type: 'module' }, // can't be read
          null, // nor this
        ],
      }) as never,
    );
    expect(collectionContent).toMatchObject([
      { title: 'First', sortOrder: 1, type: 'challenge', imageUrl: expect.stringContaining('challenge') },
      { title: 'Second', sortOrder: 2, id: 1, isCompleted: true, status: 'Hecho', statusValue: 'Complete' },
      { title: 'Third', sortOrder: 3, id: 2, isBitesizeLearning: true, isLocked: true, status: '' },
      { title: 'Last', sortOrder: 4, type: 'training-session-booking', isCompleted: false },
    ]);
  });

  it('open under their names, and follow what the user does', async () => {
    const { texts } = await openPage('/learning/collections/collections/7/Wine%20_-_basics_--_');
    answer(WINE, reply());
    expect(await texts('h1, orvel-progress-section')).toEqual(['Wine (basics)', '50% complete (1/2)']);
    const trail = await firstValueFrom(TestBed.inject(BreadcrumbService).breadcrumbs$);
    expect(trail.at(-1)?.name).toBe('Wine (basics)');

    TestBed.inject(CompanyService).surveyCompleted.next();
    refuse(WINE);
    expect(await texts('orvel-tile-wrapper')).toEqual(['1 Red']);
    TestBed.inject(EventNotifierService).emitEvent({ type: AppEventType.UpdateModule });
    answer(WINE, reply({ completed_items: 2 }));
    expect(await texts('orvel-progress-section')).toEqual(['100% complete (2/2)']);
  });

  it('can be searched when they are long, and each begins with all of its items', async () => {
    const { harness, page, texts } = await openPage('/learning/collections/collections/7/a');
    const titles = ['Rosé', 'Red', 'White', 'Port', 'Sherry', 'Cava'];
    const trainee_collection_content = titles.map(content);
    answer(WINE, reply({ trainee_collection_content }));
    expect(await texts('orvel-input')).toEqual([]);
    TestBed.inject(CompanyService).surveyCompleted.next();
    answer(WINE, reply({ trainee_collection_content: [...trainee_collection_content, content('Cider', 9)] }));
    await harness.fixture.whenStable();

    const field = page.querySelector('input')!;
    field.value = ' ROSE\u0301 ';
    field.dispatchEvent(new Event('change'));
    expect(await texts('orvel-tile-wrapper')).toEqual(['1 Rosé']);

    await harness.navigateByUrl('/learning/collections/collections/8/b');
    expect(await texts('orvel-tile-wrapper')).toEqual([]);
    answer('/v2/lxp/collections/8', reply({ trainee_collection_content }));
    expect(await texts('orvel-tile-wrapper')).toHaveLength(6);
  });

  it('are bookmarked once a tap, where the service allows it', async () => {
    const { page, texts } = await openPage('/learning/collections/collections/7/a');
    answer(WINE, reply({ favourite: false }));
    await texts('h1');
    const bookmark = controlNamed('Favourites', page);
    bookmark.click();
    await texts('h1');
    bookmark.click();
    refuse('/favourites/add_to_favourites');
    await texts('h1');
    expect(bookmark.getAttribute('aria-pressed')).toBe('false');

    TestBed.inject(CompanyService).surveyCompleted.next();
    answer(WINE, reply());
    expect(await texts('orvel-favourite-button')).toEqual([]);
  });
});
