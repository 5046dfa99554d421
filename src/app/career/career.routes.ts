import { Route, Routes } from '@angular/router';
import {
  LearningSection,
  NavigationLinks,
  RouteDataKey,
  breadcrumbsResolver,
  featureGuard,
  leaveGuard,
} from '@app/core';
import { ALLOWED_CAREER_RECOMMENDED_ITEM_TYPES, ALLOWED_CAREER_REQUIRED_ITEM_TYPES } from '@app/tiles';

const { Appraisals, CareerCompleted, Goals, Home, Workbooks } = NavigationLinks;

const APPRAISALS = { breadcrumbs: [Home, Appraisals] };
const WORKBOOKS = { breadcrumbs: [Home, Workbooks] };
const GOALS = { breadcrumbs: [Home, Goals] };
const COMPLETED = { breadcrumbs: [Home, CareerCompleted] };
const MAP = { breadcrumbs: [Home, NavigationLinks.Map] };

const APPRAISAL_PAGE: Route = {
  canDeactivate: [leaveGuard],
  loadComponent: async () =>
    (await import('./questionnaires/appraisal-details.component')).AppraisalDetailsComponent,
};
const WORKBOOK_PAGE: Route = {
  canDeactivate: [leaveGuard],
  loadComponent: async () =>
    (await import('./questionnaires/workbook-details.component')).WorkbookDetailsComponent,
};
const GOAL_PAGE: Route = {
  loadComponent: async () => (await import('./goals/goal-details.component')).GoalDetailsComponent,
};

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
  { path: 'appraisals/:id/:title', ...APPRAISAL_PAGE, data: APPRAISALS },
  { path: 'workbooks/:id/:title', ...WORKBOOK_PAGE, data: WORKBOOKS },
  {
    path: 'job-roles/:id/:title',
    loadComponent: async () =>
      (await import('./job-roles/job-role-details.component')).JobRoleDetailsComponent,
    data: MAP,
  },
  { path: 'goals/:id', ...GOAL_PAGE, data: GOALS },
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
  { path: 'completed/appraisals/:id/:title', ...APPRAISAL_PAGE, data: COMPLETED },
  { path: 'completed/workbooks/:id/:title', ...WORKBOOK_PAGE, data: COMPLETED },
  { path: 'completed/goals/:id', ...GOAL_PAGE, data: COMPLETED },
  { path: '**', redirectTo: 'required' },
];
