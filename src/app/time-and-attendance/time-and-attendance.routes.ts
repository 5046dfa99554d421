import { Routes } from '@angular/router';
import { leaveGuard } from '@app/core';
import { itemPages } from '@app/item-pages';

export const scheduleRoutes: Routes = [
  {
    path: '',
    loadComponent: async () => (await import('./schedule/schedule.component')).ScheduleComponent,
  },
  ...itemPages([
    'noticeboards/:id/:title',
    'training-session/:id/:title',
    'training-session-booking/:id/:title',
    'appraisals/:id/:title',
    'workbooks/:id/:title',
    'external-training/:id/:title',
    'goals/:id',
    'collections/:id/:title',
  ]),
];

export const kivStaffRoutes: Routes = [
  {
    path: '',
    loadComponent: async () => (await import('./clocking/kiv-staff.component')).KivStaffComponent,
  },
];

export const shiftsAndAbsencesRoutes: Routes = [
  {
    path: '',
    canDeactivate: [leaveGuard],
    loadComponent: async () =>
      (await import('./shifts-and-absences/shifts-and-absences.component')).ShiftsAndAbsencesComponent,
  },
];
