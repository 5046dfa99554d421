import { Routes } from '@angular/router';
import { LearningSection, RouteDataKey } from '@app/core';
import { HomeComponent } from './dashboard/home.component';

export const homeRoutes: Routes = [
  { path: '', component: HomeComponent },
  {
    path: 'required',
    loadComponent: async () =>
      (await import('@app/learning/lists/required/required.component')).RequiredComponent,
    data: { [RouteDataKey.Feature]: LearningSection.HomeRequired },
  },
  {
    path: 'recommended-for-you',
    loadComponent: async () =>
      (await import('@app/learning/lists/recommended/recommended.component')).RecommendedComponent,
    data: { [RouteDataKey.Feature]: LearningSection.HomeRecommended },
  },
  {
    path: 'favourites',
    loadChildren: async () => (await import('@app/learning/learning.routes')).favouritesRoutes,
    data: { [RouteDataKey.Feature]: LearningSection.Favourites },
  },
];
