import { Routes } from '@angular/router';
import { NavigationLinks, featureGuard } from '@app/core';
import { PlaceholderPageComponent } from '@app/widgets/components';

export const companyRoutes: Routes = [
  { path: '', canActivate: [featureGuard], component: PlaceholderPageComponent },
  { path: ':tab', component: PlaceholderPageComponent },
  { path: 'questions/:surveyId', component: PlaceholderPageComponent },
];

export const profileRoutes: Routes = [
  { path: '', component: PlaceholderPageComponent },
  { path: ':id', component: PlaceholderPageComponent, data: { breadcrumbs: [NavigationLinks.Home] } },
];

export const searchRoutes: Routes = [{ path: '', component: PlaceholderPageComponent }];
