import { Route, Routes } from '@angular/router';
import { NavigationLinks, featureGuard } from '@app/core';

const { Feed, Home, News } = NavigationLinks;

const newsDetails: Route = {
  loadComponent: async () => (await import('./news/news-details.component')).NewsDetailsComponent,
  data: { breadcrumbs: [Home, News] },
};

export const newsRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./news/news.component')).NewsComponent },
  // Not every item has a title. A preview has "preview" for one.
  { path: ':id', ...newsDetails },
  { path: ':id/:title', ...newsDetails },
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
