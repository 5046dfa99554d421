import { Routes } from '@angular/router';
import { NavigationLinks, featureGuard } from '@app/core';
import { PlaceholderPageComponent } from '@app/widgets/components';
import { SurveyPageComponent } from './surveys/survey-page.component';

export const companyRoutes: Routes = [
  { path: '', canActivate: [featureGuard], component: PlaceholderPageComponent },
  { path: ':tab', component: PlaceholderPageComponent },
  { path: 'questions/:surveyId', component: SurveyPageComponent },
];

export const profileRoutes: Routes = [
  { path: '', component: PlaceholderPageComponent },
  { path: ':id', component: PlaceholderPageComponent, data: { breadcrumbs: [NavigationLinks.Home] } },
];

export const searchRoutes: Routes = [{ path: '', component: PlaceholderPageComponent }];
