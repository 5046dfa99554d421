import { provideRouter, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { SearchService } from '@app/company';
import { LearningSection, RouteDataKey } from '@app/core';
import { textOf } from '@app/core/testing';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { SEARCH_SERVICE_TOKEN } from '@app/ui';
import { collectionRoutes, favouritesRoutes, learningRoutes } from '../learning.routes';
import { CompletedLearningComponent } from '../lists/completed/completed-learning.component';
import { RequiredComponent } from '../lists/required/required.component';

/** The learning area at its addresses. Tiles show their titles alone. */
export const provideLearningPages = () => [
  provideRouter(
    [
      { path: 'learning', children: learningRoutes },
      { path: 'learning/collections', children: collectionRoutes },
      { path: 'home/favourites', children: favouritesRoutes },
      {
        path: 'home/required',
        component: RequiredComponent,
        data: { [RouteDataKey.Feature]: LearningSection.HomeRequired },
      },
      {
        path: 'career/completed',
        component: CompletedLearningComponent,
        data: { [RouteDataKey.Feature]: LearningSection.CareerCompleted },
      },
    ],
    withComponentInputBinding(),
  ),
  { provide: SEARCH_SERVICE_TOKEN, useExisting: SearchService },
  { provide: TILE_CARDS_LOADER, useValue: () => Promise.resolve({}) },
];

/** The page that opens, and what can be read on it. */
export async function openPage(address: string) {
  const harness = await RouterTestingHarness.create(address);
  const page = harness.routeNativeElement!;
  const texts = async (selector: string) => {
    await harness.fixture.whenStable();
    return [...page.querySelectorAll(selector)].map(textOf);
  };
  return { harness, page, texts };
}
