import { Routes } from '@angular/router';
import { leaveGuard } from '@app/core';

export const scheduleRoutes: Routes = [
  {
    path: '',
    loadComponent: async () => (await import('./schedule/schedule.component')).ScheduleComponent,
  },
  {
    path: 'noticeboards/:id/:title',
    loadComponent: async () =>
      (await import('@app/document-library/noticeboards/tile-notice-board-detail.component'))
        .TileNoticeBoardDetailComponent,
  },
  {
    path: 'training-session/:id/:title',
    loadComponent: async () =>
      (await import('@app/learning/training-sessions/training-session.component')).TrainingSessionComponent,
  },
  {
    path: 'training-session-booking/:id/:title',
    loadComponent: async () =>
      (await import('@app/learning/training-sessions/training-session-booking.component'))
        .TrainingSessionBookingComponent,
  },
  {
    path: 'appraisals/:id/:title',
    canDeactivate: [leaveGuard],
    loadComponent: async () =>
      (await import('@app/career/questionnaires/appraisal-details.component')).AppraisalDetailsComponent,
  },
  {
    path: 'workbooks/:id/:title',
    canDeactivate: [leaveGuard],
    loadComponent: async () =>
      (await import('@app/career/questionnaires/workbook-details.component')).WorkbookDetailsComponent,
  },
  {
    path: 'external-training/:id/:title',
    loadComponent: async () =>
      (await import('@app/learning/external-training/external-training-details.component'))
        .ExternalTrainingDetailsComponent,
  },
  {
    path: 'goals/:id',
    loadComponent: async () =>
      (await import('@app/career/goals/goal-details.component')).GoalDetailsComponent,
  },
  {
    path: 'collections/:id/:title',
    loadComponent: async () =>
      (await import('@app/learning/collections/collection-detail.component')).CollectionDetailComponent,
  },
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
