import { Routes } from '@angular/router';
import { PlaceholderPageComponent } from '@app/widgets/components';

export const scheduleRoutes: Routes = [
  { path: '', component: PlaceholderPageComponent },
  { path: 'noticeboards/:id/:title', component: PlaceholderPageComponent },
  { path: 'training-session/:id/:title', component: PlaceholderPageComponent },
  { path: 'training-session-booking/:id/:title', component: PlaceholderPageComponent },
  { path: 'appraisals/:id/:title', component: PlaceholderPageComponent },
  { path: 'workbooks/:id/:title', component: PlaceholderPageComponent },
  { path: 'external-training/:id/:title', component: PlaceholderPageComponent },
  { path: 'goals/:id', component: PlaceholderPageComponent },
  {
    path: 'collections/:id/:title',
    loadComponent: async () =>
      (await import('@app/learning/collections/collection-detail.component')).CollectionDetailComponent,
  },
];

export const kivStaffRoutes: Routes = [{ path: '', component: PlaceholderPageComponent }];

export const shiftsAndAbsencesRoutes: Routes = [{ path: '', component: PlaceholderPageComponent }];
