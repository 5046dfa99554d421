import { inject } from '@angular/core';
import { CanActivateFn, ResolveFn, Router, Routes } from '@angular/router';
import { NavigationLinks, RouteDataKey, SettingsService, breadcrumbsResolver } from '@app/core';
import { itemPage, itemPages } from '@app/item-pages';
import { ALLOWED_LEARNING_ITEM_TYPES } from '@app/tiles';

const {
  Career,
  Collections,
  ExternalTraining,
  Favourites,
  Home,
  Learning,
  Recommended,
  Required,
  TrainingSession,
  TrainingSessionBooking,
} = NavigationLinks;

/** The trail leads back to the list that the user saw last. */
const belowLastList = { resolve: { breadcrumbs: breadcrumbsResolver } };

const assignedItems = itemPages(
  [
    'noticeboards/:id/:title',
    'appraisals/:id/:title',
    'workbooks/:id/:title',
    'external-training/:id/:title',
    'goals/:id',
    'collections/:id/:title',
    'explore/:id/:title',
  ],
  belowLastList,
);

const requiredRoutes: Routes = [
  {
    path: '',
    loadComponent: async () => (await import('./lists/required/required.component')).RequiredComponent,
    data: { breadcrumbs: [Home, Required], [RouteDataKey.AllowedItemTypes]: ALLOWED_LEARNING_ITEM_TYPES },
  },
  ...assignedItems,
  itemPage('training-session-booking/:id/:title', belowLastList),
  { path: '**', redirectTo: '' },
];

const recommendedRoutes: Routes = [
  {
    path: '',
    loadComponent: async () =>
      (await import('./lists/recommended/recommended.component')).RecommendedComponent,
    data: { breadcrumbs: [Home, Recommended], [RouteDataKey.AllowedItemTypes]: ALLOWED_LEARNING_ITEM_TYPES },
  },
  ...assignedItems,
  itemPage('job-roles/:id/:title', { path: 'career/job-roles/:id/:title', ...belowLastList }),
  { path: '**', redirectTo: '' },
];

const completedRoutes: Routes = [
  {
    path: '',
    loadComponent: async () =>
      (await import('./lists/completed/completed-learning.component')).CompletedLearningComponent,
  },
  ...itemPages([
    'noticeboards/:id/:title',
    'explore/:id/:title',
    'external-training/:id/:title',
    'collections/:id/:title',
    'appraisals/:id/:title',
    'workbooks/:id/:title',
    'goals/:id',
    'training-session-booking/:id/:title',
  ]),
];

const exploreGuard: CanActivateFn = () => {
  const settings = inject(SettingsService);
  const isOn = settings.isSettingEnabled('zuno') && settings.isSettingEnabled('optionalLearning');
  return isOn || inject(Router).parseUrl(Home.link);
};

/** Addresses below "collections" must find no match here: `collectionRoutes` has them. */
export const learningRoutes: Routes = [
  {
    path: '',
    canActivate: [exploreGuard],
    loadComponent: async () => (await import('./explore/learning.component')).LearningComponent,
  },
  {
    path: 'zuno-recommends',
    loadComponent: async () =>
      (await import('./explore/zuno-curated-list.component')).ZunoCuratedListComponent,
  },
  { path: 'required', children: requiredRoutes },
  { path: 'recommended-for-you', children: recommendedRoutes },
  { path: 'completed', children: completedRoutes },
  {
    path: 'explore',
    loadComponent: async () => (await import('./explore/learning-list.component')).LearningListComponent,
  },
  itemPage('explore/:id/:title', { data: { breadcrumbs: [Learning] } }),
  {
    path: 'external-training',
    loadComponent: async () =>
      (await import('./external-training/external-training.component')).ExternalTrainingComponent,
  },
  itemPage('external-training/:id/:title', { data: { breadcrumbs: [Home, ExternalTraining] } }),
  {
    path: 'knowledge-checks',
    loadComponent: async () =>
      (await import('./explore/knowledge-checks.component')).KnowledgeChecksComponent,
  },
];

const favouriteItem = { breadcrumbs: [Home, Favourites] };

export const favouritesRoutes: Routes = [
  {
    path: '',
    loadComponent: async () => (await import('./lists/favourites/favourites.component')).FavouritesComponent,
  },
  itemPage('noticeboards/:id/:title', { data: favouriteItem }),
  // Not every news item has a title.
  ...['news/:id', 'news/:id/:title'].map((path) =>
    itemPage('news/:id/:title', { path, data: favouriteItem }),
  ),
  itemPage('explore/:id/:title', { data: favouriteItem }),
  itemPage('collections/:id/:title', { data: favouriteItem }),
  itemPage('job-roles/:id/:title', {
    path: 'career/job-roles/:id/:title',
    data: { breadcrumbs: [Home, Career, NavigationLinks.Map] },
  }),
];

/** Items of a collection are opened from other lists too; those say where the way back leads. */
const backToResolver: ResolveFn<string> = ({ queryParamMap }) =>
  queryParamMap.get('previousUrl') || Collections.link;

const collectionItem = { breadcrumbs: [Home, Collections], backTo: Collections.link };

export const collectionRoutes: Routes = [
  {
    path: '',
    loadComponent: async () =>
      (await import('./collections/collections-list.component')).CollectionsListComponent,
    data: { breadcrumbs: [Home], backTo: Home.link },
  },
  itemPage('collections/:id/:title', { data: collectionItem }),
  ...itemPages(
    [
      'goals/:id',
      'explore/:id/:title',
      'appraisals/:id/:title',
      'workbooks/:id/:title',
      'external-training/:id/:title',
      'noticeboards/:id/:title',
      'training-session-booking/:id/:title',
    ],
    { data: collectionItem, resolve: { backTo: backToResolver } },
  ),
];

export const trainingRoutes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: Home.link },
  itemPage('training-session/:id/:title', { data: { breadcrumbs: [Home, TrainingSession] } }),
  itemPage('training-session-booking/:id/:title', { data: { breadcrumbs: [Home, TrainingSessionBooking] } }),
];

export const externalLinksRoutes: Routes = [
  {
    path: '',
    loadComponent: async () =>
      (await import('./external-links/external-links.component')).ExternalLinksComponent,
  },
];
