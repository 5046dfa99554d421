import { CanDeactivateFn, Routes } from '@angular/router';
import { NavigationLinks, featureGuard } from '@app/core';
import { PlaceholderPageComponent } from '@app/widgets/components';
import { CompanyComponent } from './page/company.component';

const { Company, Home, QuestionsForYou } = NavigationLinks;

const suggestionGuard: CanDeactivateFn<CompanyComponent> = (page) => page.canLeave();

export const companyRoutes: Routes = [
  {
    path: '',
    canActivate: [featureGuard],
    canDeactivate: [suggestionGuard],
    component: CompanyComponent,
  },
  { path: ':tab', canDeactivate: [suggestionGuard], component: CompanyComponent },
  {
    path: 'questions/:surveyId',
    loadComponent: async () => (await import('./surveys/survey-page.component')).SurveyPageComponent,
    data: { breadcrumbs: [Company, QuestionsForYou] },
  },
];

export const profileRoutes: Routes = [
  { path: '', component: PlaceholderPageComponent },
  { path: ':id', component: PlaceholderPageComponent, data: { breadcrumbs: [Home] } },
];

export const searchRoutes: Routes = [{ path: '', component: PlaceholderPageComponent }];
