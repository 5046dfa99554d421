/*
 * Defines the routes of the company page, the profiles and the search. Their paths are relative to
 * wherever the arrays are mounted. Guards look at the settings before a page opens, and
 * `leaveGuard` stands at both routes that show CompanyComponent, which can hold unsent input.
 */
import { inject } from '@angular/core';
import { CanActivateFn, Router, Routes } from '@angular/router';
import { NavigationLinks, SettingsService, featureGuard, leaveGuard } from '@app/core';
import { CompanyComponent } from './page/company.component';

const { Company, Home, QuestionsForYou } = NavigationLinks;

/** Only the engagement service knows of colleagues. Where an operator hasn't got it, these pages have nothing to show. */
const engagementGuard: CanActivateFn = () =>
  inject(SettingsService).isSettingEnabled('engagement') || inject(Router).createUrlTree(['']);

/**
 * Going from one tab address to another changes `:tab`, so by the router's defaults the guards run
 * again although the component stays. A change of the query alone doesn't run them. `:tab` takes
 * one segment, so "questions/2" falls through to the last route.
 */
export const companyRoutes: Routes = [
  {
    path: '',
    canActivate: [featureGuard],
    canDeactivate: [leaveGuard],
    component: CompanyComponent,
  },
  {
    path: ':tab',
    canActivate: [engagementGuard],
    canDeactivate: [leaveGuard],
    component: CompanyComponent,
  },
  {
    path: 'questions/:surveyId',
    canActivate: [engagementGuard],
    loadComponent: async () => (await import('@app/surveys/survey-page.component')).SurveyPageComponent,
    data: { breadcrumbs: [Company, QuestionsForYou] },
  },
];

/**
 * The user's own profile opens without the engagement service; only that of a colleague, with an
 * id, needs it.
 */
export const profileRoutes: Routes = [
  {
    path: '',
    loadComponent: async () =>
      (await import('./profile/current-user-profile.component')).CurrentUserProfileComponent,
  },
  {
    path: ':id',
    canActivate: [engagementGuard],
    loadComponent: async () =>
      (await import('./profile/coworker-profile.component')).CoworkerProfileComponent,
    data: { breadcrumbs: [Home] },
  },
];

export const searchRoutes: Routes = [
  {
    path: '',
    canActivate: [engagementGuard],
    loadComponent: async () => (await import('./search/search.component')).SearchComponent,
  },
];
