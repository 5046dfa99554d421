import { inject } from '@angular/core';
import { CanMatchFn, Router, Routes } from '@angular/router';
import {
  FirstRequests,
  NavigationLinks,
  authGuard,
  authMatchGuard,
  configurationGuard,
  featureGuard,
  fetchPagesFirst,
  painted,
  typedTextGuard,
} from '@app/core';

const {
  About,
  Career,
  Collections,
  Company,
  DocumentLibrary,
  ExternalLinks,
  Feed,
  Home,
  KivLegalNotice,
  KivShiftsAndAbsences,
  KivStaff,
  Leaderboards,
  Learning,
  News,
  Profile,
  Schedule,
  Search,
  Training,
  UserVerification,
} = NavigationLinks;

/** The frame that answers a tap comes first: to find a page and its code keeps a slow phone busy. Nobody sees others. */
const answerTap: CanMatchFn = async () => {
  const { currentNavigation, navigated } = inject(Router);
  const firstRequests = inject(FirstRequests);
  if (navigated && !document.hidden) await painted();
  void firstRequests.askFor(String(currentNavigation()?.extractedUrl));
  return true;
};

/** Where the children of a route don't fit an address, the next routes are tried: "learning/collections" needs that. */
const PAGES: Routes = [
  {
    path: Schedule.path,
    canActivate: [featureGuard],
    data: { breadcrumbs: [Home, Schedule] },
    loadChildren: async () =>
      (await import('@app/time-and-attendance/time-and-attendance.routes')).scheduleRoutes,
  },
  {
    path: Career.path,
    canActivate: [featureGuard],
    data: { breadcrumbs: [Home, Career] },
    loadChildren: async () => (await import('@app/career/career.routes')).careerRoutes,
  },
  {
    path: Leaderboards.path,
    canActivate: [featureGuard],
    data: { breadcrumbs: [Home, Leaderboards] },
    loadChildren: async () => (await import('@app/leaderboards/leaderboards.routes')).leaderboardsRoutes,
  },
  {
    path: News.path,
    canActivate: [featureGuard],
    data: { breadcrumbs: [Home, News] },
    loadChildren: async () => (await import('@app/engagement/engagement.routes')).newsRoutes,
  },
  {
    path: Feed.path,
    canActivate: [featureGuard],
    data: { breadcrumbs: [Home, Feed] },
    loadChildren: async () => (await import('@app/engagement/engagement.routes')).feedRoutes,
  },
  {
    path: Learning.path,
    canActivate: [featureGuard],
    data: { breadcrumbs: [Home, Learning] },
    loadChildren: async () => (await import('@app/learning/learning.routes')).learningRoutes,
  },
  {
    path: Collections.path,
    canActivate: [featureGuard],
    data: { breadcrumbs: [Home, Collections] },
    loadChildren: async () => (await import('@app/learning/learning.routes')).collectionRoutes,
  },
  {
    path: DocumentLibrary.path,
    data: { breadcrumbs: [Home, DocumentLibrary] },
    loadChildren: async () =>
      (await import('@app/document-library/document-library.routes')).documentLibraryRoutes,
  },
  {
    path: Profile.path,
    data: { breadcrumbs: [Home, Profile] },
    loadChildren: async () => (await import('@app/company/company.routes')).profileRoutes,
  },
  {
    path: Training.path,
    data: { breadcrumbs: [Home, Training] },
    loadChildren: async () => (await import('@app/learning/learning.routes')).trainingRoutes,
  },
  {
    path: ExternalLinks.path,
    data: { breadcrumbs: [Home, ExternalLinks] },
    loadChildren: async () => (await import('@app/learning/learning.routes')).externalLinksRoutes,
  },
  {
    path: 'appraisals/:id/preview',
    loadComponent: async () =>
      (await import('@app/career/questionnaires/appraisal-details.component')).AppraisalDetailsComponent,
  },
  {
    path: 'workbooks/:id/preview',
    loadComponent: async () =>
      (await import('@app/career/questionnaires/workbook-details.component')).WorkbookDetailsComponent,
  },
  {
    path: 'news/:id/preview',
    data: { title: 'preview' },
    loadComponent: async () =>
      (await import('@app/engagement/news/news-details.component')).NewsDetailsComponent,
  },
  {
    path: Search.path,
    loadChildren: async () => (await import('@app/company/company.routes')).searchRoutes,
  },
  {
    path: Company.path,
    canActivate: [featureGuard],
    data: { breadcrumbs: [] },
    loadChildren: async () => (await import('@app/company/company.routes')).companyRoutes,
  },
  {
    path: KivStaff.path,
    canActivate: [featureGuard],
    data: { breadcrumbs: [Home, KivStaff] },
    loadChildren: async () =>
      (await import('@app/time-and-attendance/time-and-attendance.routes')).kivStaffRoutes,
  },
  {
    path: KivShiftsAndAbsences.path,
    canActivate: [featureGuard],
    data: { breadcrumbs: [Home, KivShiftsAndAbsences] },
    loadChildren: async () =>
      (await import('@app/time-and-attendance/time-and-attendance.routes')).shiftsAndAbsencesRoutes,
  },
  {
    path: About.path,
    canActivate: [featureGuard],
    data: { breadcrumbs: [Home, About] },
    loadComponent: async () => (await import('./about/about.component')).AboutComponent,
  },
];

export const APP_ROUTES = fetchPagesFirst([
  { path: '', pathMatch: 'full', redirectTo: Home.path },
  {
    path: Home.path,
    canMatch: [answerTap, authMatchGuard],
    canActivate: [authGuard, typedTextGuard],
    runGuardsAndResolvers: 'always',
    data: { breadcrumbs: [Home] },
    loadChildren: async () => (await import('@app/home/home.routes')).homeRoutes,
  },
  {
    path: UserVerification.path,
    data: { fillsWindow: true },
    loadComponent: async () =>
      (await import('@app/sign-in/account-link/user-verification.component')).UserVerificationComponent,
  },
  {
    path: KivLegalNotice.path,
    canActivate: [authGuard, typedTextGuard],
    data: { breadcrumbs: [Home, KivLegalNotice] },
    loadComponent: async () =>
      (await import('@app/time-and-attendance/legal-notice/legal-notice.component')).LegalNoticeComponent,
  },
  {
    path: '',
    canMatch: [answerTap],
    canActivate: [authGuard, configurationGuard, typedTextGuard],
    runGuardsAndResolvers: 'always',
    children: PAGES,
  },
  {
    path: '',
    loadChildren: async () => (await import('@app/sign-in/sign-in.routes')).signInRoutes,
  },
]);
