import { Routes } from '@angular/router';
import { NavigationLinks, featureGuard } from '@app/core';
import { PlaceholderPageComponent } from '@app/widgets/components';

const { Challenges, Leaderboards, Points, Teams } = NavigationLinks;

export const leaderboardsRoutes: Routes = [
  {
    path: 'teams',
    canActivate: [featureGuard],
    component: PlaceholderPageComponent,
    data: { breadcrumbs: [Leaderboards, Teams] },
  },
  {
    path: 'challenges',
    canActivate: [featureGuard],
    component: PlaceholderPageComponent,
    data: { breadcrumbs: [Leaderboards, Challenges] },
  },
  {
    path: 'points',
    canActivate: [featureGuard],
    component: PlaceholderPageComponent,
    data: { breadcrumbs: [Leaderboards, Points] },
  },
  { path: '', pathMatch: 'full', redirectTo: 'teams' },
  { path: '**', redirectTo: 'teams' },
];
