import { Routes } from '@angular/router';
import { LearningSection, NavigationLinks, RouteDataKey, breadcrumbsResolver, featureGuard } from '@app/core';
import { PlaceholderPageComponent } from '@app/widgets/components';

const { Appraisals, Goals, Home, Workbooks } = NavigationLinks;

const APPRAISALS = { breadcrumbs: [Home, Appraisals] };
const WORKBOOKS = { breadcrumbs: [Home, Workbooks] };
const GOALS = { breadcrumbs: [Home, Goals] };
const MAP = { breadcrumbs: [Home, NavigationLinks.Map] };

export const careerRoutes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'required' },
  { path: 'appraisals', canActivate: [featureGuard], component: PlaceholderPageComponent, data: APPRAISALS },
  { path: 'workbooks', canActivate: [featureGuard], component: PlaceholderPageComponent, data: WORKBOOKS },
  { path: 'competences', canActivate: [featureGuard], component: PlaceholderPageComponent },
  { path: 'goals', canActivate: [featureGuard], component: PlaceholderPageComponent, data: GOALS },
  { path: 'evaluations', canActivate: [featureGuard], component: PlaceholderPageComponent },
  { path: 'career-mapping', canActivate: [featureGuard], component: PlaceholderPageComponent, data: MAP },
  { path: 'appraisals/:id/:title', component: PlaceholderPageComponent, data: APPRAISALS },
  { path: 'workbooks/:id/:title', component: PlaceholderPageComponent, data: WORKBOOKS },
  { path: 'job-roles/:id/:title', component: PlaceholderPageComponent, data: MAP },
  { path: 'goals/:id', component: PlaceholderPageComponent, data: GOALS },
  {
    path: 'required',
    component: PlaceholderPageComponent,
    data: { [RouteDataKey.Feature]: LearningSection.CareerRequired },
    resolve: { breadcrumbs: breadcrumbsResolver },
  },
  {
    path: 'recommended-for-you',
    component: PlaceholderPageComponent,
    data: { [RouteDataKey.Feature]: LearningSection.CareerRecommended },
    resolve: { breadcrumbs: breadcrumbsResolver },
  },
  {
    path: 'completed',
    component: PlaceholderPageComponent,
    data: { [RouteDataKey.Feature]: LearningSection.CareerCompleted },
  },
];
