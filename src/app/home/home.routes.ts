import { Routes } from '@angular/router';
import { LearningSection, RouteDataKey } from '@app/core';
import { PlaceholderPageComponent } from '@app/widgets/components';

export const homeRoutes: Routes = [
  { path: '', component: PlaceholderPageComponent },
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
