import { Routes } from '@angular/router';
import { NavigationLinks, featureGuard } from '@app/core';
import { itemPage } from '@app/item-pages';

const { Feed, Home, News } = NavigationLinks;

export const newsRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./news/news.component')).NewsComponent },
  // Not every item has a title. A preview has "preview" for one.
  ...[':id', ':id/:title'].map((path) =>
    itemPage('news/:id/:title', { path, data: { breadcrumbs: [Home, News] } }),
  ),
];

export const feedRoutes: Routes = [
  {
    path: '',
    canActivate: [featureGuard],
    loadComponent: async () => (await import('./feed/rooms/feed.component')).FeedComponent,
    data: { breadcrumbs: [Feed] },
  },
  {
    path: ':id',
    canActivate: [featureGuard],
    loadComponent: async () =>
      (await import('./feed/post-page/post-admin-details.component')).PostAdminDetailsComponent,
    data: { breadcrumbs: [Feed] },
  },
];
