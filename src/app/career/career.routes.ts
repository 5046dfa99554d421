import { Routes } from '@angular/router';
import { LearningSection, NavigationLinks, RouteDataKey, breadcrumbsResolver, featureGuard } from '@app/core';
import { itemPage } from '@app/item-pages';
import { ALLOWED_CAREER_RECOMMENDED_ITEM_TYPES, ALLOWED_CAREER_REQUIRED_ITEM_TYPES } from '@app/tiles';

const { Appraisals, CareerCompleted, Goals, Home, Workbooks } = NavigationLinks;

const APPRAISALS = { breadcrumbs: [Home, Appraisals] };
const WORKBOOKS = { breadcrumbs: [Home, Workbooks] };
const GOALS = { breadcrumbs: [Home, Goals] };
const COMPLETED = { breadcrumbs: [Home, CareerCompleted] };
const MAP = { breadcrumbs: [Home, NavigationLinks.Map] };

export const careerRoutes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'required' },
  {
    path: 'appraisals',
    canActivate: [featureGuard],
    loadComponent: async () =>
      (await import('./questionnaires/appraisal-list.component')).AppraisalListComponent,
    data: APPRAISALS,
  },
  {
    path: 'workbooks',
    canActivate: [featureGuard],
    loadComponent: async () =>
      (await import('./questionnaires/workbooks-list.component')).WorkbooksListComponent,
    data: WORKBOOKS,
  },
  {
    path: 'competences',
    canActivate: [featureGuard],
    loadComponent: async () =>
      (await import('./competences/competences-list.component')).CompetencesListComponent,
  },
  {
    path: 'goals',
    canActivate: [featureGuard],
    loadComponent: async () => (await import('./goals/goals-list.component')).GoalsListComponent,
    data: GOALS,
  },
  {
    path: 'evaluations',
    canActivate: [featureGuard],
    loadComponent: async () =>
      (await import('./evaluations/overview/evaluations-overview.component')).EvaluationsOverviewComponent,
  },
  {
    path: 'career-mapping',
    canActivate: [featureGuard],
    loadComponent: async () => (await import('./career-map/career-map.component')).CareerMapComponent,
    data: MAP,
  },
  itemPage('appraisals/:id/:title', { data: APPRAISALS }),
  itemPage('workbooks/:id/:title', { data: WORKBOOKS }),
  itemPage('job-roles/:id/:title', { data: MAP }),
  itemPage('goals/:id', { data: GOALS }),
  {
    path: 'required',
    loadComponent: async () =>
      (await import('@app/learning/lists/required/required.component')).RequiredComponent,
    data: {
      [RouteDataKey.Feature]: LearningSection.CareerRequired,
      [RouteDataKey.AllowedItemTypes]: ALLOWED_CAREER_REQUIRED_ITEM_TYPES,
    },
    resolve: { breadcrumbs: breadcrumbsResolver },
  },
  {
    path: 'recommended-for-you',
    loadComponent: async () =>
      (await import('@app/learning/lists/recommended/recommended.component')).RecommendedComponent,
    data: {
      [RouteDataKey.Feature]: LearningSection.CareerRecommended,
      [RouteDataKey.AllowedItemTypes]: ALLOWED_CAREER_RECOMMENDED_ITEM_TYPES,
    },
    resolve: { breadcrumbs: breadcrumbsResolver },
  },
  {
    path: 'completed',
    loadComponent: async () =>
      (await import('@app/learning/lists/completed/completed-learning.component')).CompletedLearningComponent,
    data: { [RouteDataKey.Feature]: LearningSection.CareerCompleted },
  },
  itemPage('appraisals/:id/:title', { path: 'completed/appraisals/:id/:title', data: COMPLETED }),
  itemPage('workbooks/:id/:title', { path: 'completed/workbooks/:id/:title', data: COMPLETED }),
  itemPage('goals/:id', { path: 'completed/goals/:id', data: COMPLETED }),
  { path: '**', redirectTo: 'required' },
];
