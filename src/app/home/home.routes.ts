import { Routes } from '@angular/router';
import { LearningSection, RouteDataKey } from '@app/core';
import { PlaceholderPageComponent } from '@app/widgets/components';
import { HomeComponent } from './dashboard/home.component';

export const homeRoutes: Routes = [
  { path: '', component: HomeComponent },
  {
    path: 'required',
    component: PlaceholderPageComponent,
    data: { [RouteDataKey.Feature]: LearningSection.HomeRequired },
  },
  {
    path: 'recommended-for-you',
    component: PlaceholderPageComponent,
    data: { [RouteDataKey.Feature]: LearningSection.HomeRecommended },
  },
  {
    path: 'favourites',
    component: PlaceholderPageComponent,
    data: { [RouteDataKey.Feature]: LearningSection.Favourites },
  },
];
