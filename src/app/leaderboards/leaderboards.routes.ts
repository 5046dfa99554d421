/*
 * Gives each tab a path of its own behind featureGuard, and leaves it to firstTabGuard to lead any
 * other address to a tab.
 */
import { Routes } from '@angular/router';
import { NavigationLinks, featureGuard } from '@app/core';
import { ChallengesComponent } from './page/challenges.component';
import { firstTabGuard } from './page/leaderboard-tabs';
import { PointsComponent } from './page/points.component';
import { TeamsComponent } from './page/teams.component';

const { Challenges, Leaderboards, Points, Teams } = NavigationLinks;

/**
 * The wildcard has to stay last, since the router takes the first route that matches. The route of
 * firstTabGuard shows nothing itself; its empty children make it a valid route.
 */
export const leaderboardsRoutes: Routes = [
  {
    path: 'teams',
    canActivate: [featureGuard],
    component: TeamsComponent,
    data: { breadcrumbs: [Leaderboards, Teams] },
  },
  {
    path: 'challenges',
    canActivate: [featureGuard],
    component: ChallengesComponent,
    data: { breadcrumbs: [Leaderboards, Challenges] },
  },
  {
    path: 'points',
    canActivate: [featureGuard],
    component: PointsComponent,
    data: { breadcrumbs: [Leaderboards, Points] },
  },
  { path: '', pathMatch: 'full', canActivate: [firstTabGuard], children: [] },
  { path: '**', redirectTo: '' },
];
