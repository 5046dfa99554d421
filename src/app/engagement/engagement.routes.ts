import { Routes } from '@angular/router';
import { NavigationLinks, featureGuard } from '@app/core';
import { PlaceholderPageComponent } from '@app/widgets/components';

const { Feed, Home, News } = NavigationLinks;

export const newsRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./news/news.component')).NewsComponent },
  // The preview of a news item comes here too, with "preview" for a title.
  {
    path: ':id/:title',
    loadComponent: async () => (await import('./news/news-details.component')).NewsDetailsComponent,
    data: { breadcrumbs: [Home, News] },
  },
];

export const feedRoutes: Routes = [
  {
    path: '',
    canActivate: [featureGuard],
    component: PlaceholderPageComponent,
    data: { breadcrumbs: [Feed] },
  },
  {
    path: ':id',
    canActivate: [featureGuard],
    component: PlaceholderPageComponent,
    data: { breadcrumbs: [Feed] },
  },
];
