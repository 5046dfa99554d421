import { ResolveFn, Routes } from '@angular/router';
import { NavigationLinks } from '@app/core';
import { PlaceholderPageComponent } from '@app/widgets/components';

const { Collections, ExternalTraining, Home, Learning, TrainingSession, TrainingSessionBooking } =
  NavigationLinks;

/** A list, and the items that open below it. */
const listRoutes: Routes = [
  '',
  'appraisals/:id/:title',
  'career/job-roles/:id/:title',
  'collections/:id/:title',
  'explore/:id/:title',
  'external-training/:id/:title',
  'goals/:id',
  'noticeboards/:id/:title',
  'training-session-booking/:id/:title',
  'workbooks/:id/:title',
].map((path) => ({ path, component: PlaceholderPageComponent }));

/** Addresses below "collections" must find no match here: `collectionRoutes` has them. */
export const learningRoutes: Routes = [
  { path: '', component: PlaceholderPageComponent },
  { path: 'zuno-recommends', component: PlaceholderPageComponent },
  { path: 'required', children: listRoutes },
  { path: 'recommended-for-you', children: listRoutes },
  { path: 'completed', component: PlaceholderPageComponent },
  { path: 'explore', component: PlaceholderPageComponent },
  { path: 'explore/:id/:title', component: PlaceholderPageComponent, data: { breadcrumbs: [Learning] } },
  { path: 'external-training', component: PlaceholderPageComponent },
  {
    path: 'external-training/:id/:title',
    component: PlaceholderPageComponent,
    data: { breadcrumbs: [Home, ExternalTraining] },
  },
  { path: 'knowledge-checks', component: PlaceholderPageComponent },
];

/** Items of a collection are opened from other lists too; those say where the way back leads. */
const backToResolver: ResolveFn<string> = ({ queryParamMap }) =>
  queryParamMap.get('previousUrl') || Collections.link;

const collectionItem = { breadcrumbs: [Home, Collections], backTo: Collections.link };

export const collectionRoutes: Routes = [
  { path: '', component: PlaceholderPageComponent, data: { backTo: Home.link } },
  { path: 'collections/:id/:title', component: PlaceholderPageComponent, data: collectionItem },
  ...[
    'goals/:id',
    'explore/:id/:title',
    'appraisals/:id/:title',
    'workbooks/:id/:title',
    'external-training/:id/:title',
    'noticeboards/:id/:title',
  ].map((path) => ({
    path,
    component: PlaceholderPageComponent,
    data: collectionItem,
    resolve: { backTo: backToResolver },
  })),
];

export const trainingRoutes: Routes = [
  {
    path: 'training-session/:id/:title',
    component: PlaceholderPageComponent,
    data: { breadcrumbs: [Home, TrainingSession] },
  },
  {
    path: 'training-session-booking/:id/:title',
    component: PlaceholderPageComponent,
    data: { breadcrumbs: [Home, TrainingSessionBooking] },
  },
];

export const externalLinksRoutes: Routes = [{ path: '', component: PlaceholderPageComponent }];
