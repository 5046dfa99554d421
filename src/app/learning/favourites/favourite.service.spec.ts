import { TestBed } from '@angular/core/testing';
import { answer, provideServer, provideTexts, useFeatures } from '@app/core/testing';
import { Tile } from '@app/tiles';
import { FavouriteService } from './favourite.service';

const RECIPE = { id: 1, resource_type: 'recipe_card', title: 'Soup (cold)', description: 'Stir.' };
const ROLE = { id: 2, resource_type: 'job_role', sub_resource_type: '', title: 'Chef', has_vacancy: true };
const VIDEO = {
  id: 3,
  resource_type: 'additional_learning',
  sub_resource_type: 'video',
  title: 'Wine',
  description: 'Red',
};

it('lists favourites of every kind, however unreadable one of them is', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
  useFeatures('zuno');
  let tiles: Tile[] = [];
  TestBed.inject(FavouriteService)
    .getFavourites()
    .subscribe((list) => (tiles = list));
  answer('/v1/lxp/favourites', [{ data: RECIPE }, {}, { data: ROLE }, { data: VIDEO }]);

  expect(tiles).toMatchObject([
    { type: 'recipe-card', learningType: 'recipe-card', slugTitle: 'Soup%20_-_cold_--_', isFavourite: true },
    { type: 'job-role', learningType: 'job-role', resourceType: '', extras: { hasVacancy: true } },
    { type: 'additional-learning', learningType: 'video', resourceType: 'video', description: 'Red' },
  ]);
  expect(tiles[0].description).toBeUndefined();
  expect(log).toHaveBeenCalledOnce();
});
