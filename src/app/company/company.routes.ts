import { CanDeactivateFn, Routes } from '@angular/router';
import { NavigationLinks, featureGuard } from '@app/core';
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
  {
    path: '',
    loadComponent: async () =>
      (await import('./profile/current-user-profile.component')).CurrentUserProfileComponent,
  },
  {
    path: ':id',
    loadComponent: async () =>
      (await import('./profile/coworker-profile.component')).CoworkerProfileComponent,
    data: { breadcrumbs: [Home] },
  },
];

export const searchRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./search/search.component')).SearchComponent },
];
