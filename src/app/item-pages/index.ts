import { Route, Routes } from '@angular/router';
import { leaveGuard } from '@app/core';

/** The pages of single items, by the end of their address. They open below every list that may hold such an item. */
const PAGES = {
  'appraisals/:id/:title': async () =>
    (await import('@app/career/questionnaires/appraisal-details.component')).AppraisalDetailsComponent,
  'collections/:id/:title': async () =>
    (await import('@app/learning/collections/collection-detail.component')).CollectionDetailComponent,
  'explore/:id/:title': async () =>
    (await import('@app/learning/details/learning-details.component')).LearningDetailsComponent,
  'external-training/:id/:title': async () =>
    (await import('@app/learning/external-training/external-training-details.component'))
      .ExternalTrainingDetailsComponent,
  'goals/:id': async () => (await import('@app/career/goals/goal-details.component')).GoalDetailsComponent,
  'job-roles/:id/:title': async () =>
    (await import('@app/career/job-roles/job-role-details.component')).JobRoleDetailsComponent,
  'news/:id/:title': async () =>
    (await import('@app/engagement/news/news-details.component')).NewsDetailsComponent,
  'noticeboards/:id/:title': async () =>
    (await import('@app/document-library/noticeboards/tile-notice-board-detail.component'))
      .TileNoticeBoardDetailComponent,
  'training-session/:id/:title': async () =>
    (await import('@app/learning/training-sessions/training-session.component')).TrainingSessionComponent,
  'training-session-booking/:id/:title': async () =>
    (await import('@app/learning/training-sessions/training-session-booking.component'))
      .TrainingSessionBookingComponent,
  'workbooks/:id/:title': async () =>
    (await import('@app/career/questionnaires/workbook-details.component')).WorkbookDetailsComponent,
};

type ItemPath = keyof typeof PAGES;

/** A list may open it at another address of its own, such as "completed/goals/:id". */
export const itemPage = (item: ItemPath, route: Route = {}): Route => ({
  path: item,
  canDeactivate: [leaveGuard],
  loadComponent: PAGES[item],
  ...route,
});

/** Those that open below the same list. */
export const itemPages = (items: ItemPath[], route?: Route): Routes =>
  items.map((item) => itemPage(item, route));
