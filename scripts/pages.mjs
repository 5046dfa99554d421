import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './setup.mjs';

/** Each single item's page as "*\/goals/:id", wherever it opens. The app has them in one table, too. */
function listItemPages() {
  const table = readFileSync(join(root, 'src/app/item-pages/index.ts'), 'utf8');
  const rows = table.matchAll(/'([\w-]+\/:id).*?': async .*?import\('[^']+\/(.+?)'/gs);
  return Object.fromEntries(Array.from(rows, ([, page, file]) => [`*/${page}`, [file]]));
}

/**
 * The code of each page, by the names of the files that are imported for it; what these import comes along. The build
 * puts the list into the page shell, for `src/first-page.js` and `MenuScriptsService`.
 * ":id" stands for a number and what follows it, "#next" for what the page brings after its first content, and for
 * what people open from it first. "/career/:id" is what every item's page below "/career" needs.
 * @type {Record<string, string[]>}
 */
export const PAGES = {
  ...listItemPages(),
  '/login': ['sign-in.routes'],
  '/home': ['home.routes', 'tile-cards'],
  '/home/:id': ['home.routes', 'learning.routes'],
  '/home/required': ['home.routes', 'tile-cards', 'required.component'],
  '/home/recommended-for-you': ['home.routes', 'tile-cards', 'recommended.component'],
  '/home/favourites': ['home.routes', 'tile-cards', 'learning.routes', 'favourites.component'],
  '/schedule': ['time-and-attendance.routes', 'schedule.component', 'calendar-mappers'],
  '/schedule/:id': ['time-and-attendance.routes'],
  '/schedule#next': ['filters-schedule.component', 'learning-item.component'],
  '/career/:id': ['career.routes'],
  '/career/required': ['career.routes', 'tile-cards', 'required.component'],
  '/career/required#next': ['learning-details.component'],
  '/career/recommended-for-you': ['career.routes', 'tile-cards', 'recommended.component'],
  '/career/appraisals': ['career.routes', 'tile-cards', 'appraisal-list.component'],
  '/career/appraisals#next': ['appraisal-details.component'],
  '/career/workbooks': ['career.routes', 'tile-cards', 'workbooks-list.component'],
  '/career/workbooks#next': ['workbook-details.component'],
  '/career/competences': ['career.routes', 'tile-cards', 'competences-list.component'],
  '/career/goals': ['career.routes', 'tile-cards', 'goals-list.component'],
  '/career/career-mapping': ['career.routes', 'career-map.component'],
  '/career/evaluations': [
    'career.routes',
    'evaluations-overview.component',
    'infinite-scroll.component',
    'overview-card.component',
  ],
  '/career/completed': ['career.routes', 'tile-cards', 'completed-learning.component'],
  '/feed': ['engagement.routes', 'feed.component', 'feed-room.component'],
  '/feed#next': ['post-admin-details.component', 'post-comment.component', 'post-drawer.component'],
  '/feed/:id': ['engagement.routes', 'post-admin-details.component'],
  '/news': ['engagement.routes', 'tile-cards', 'news.component'],
  '/news/:id': ['engagement.routes'],
  '/learning': ['learning.routes', 'tile-cards', 'learning.component'],
  '/learning/:id': ['learning.routes'],
  '/learning/required': ['learning.routes', 'tile-cards', 'required.component'],
  '/learning/required#next': ['common-filters.component'],
  '/learning/recommended-for-you': ['learning.routes', 'tile-cards', 'recommended.component'],
  '/learning/collections': ['learning.routes', 'tile-cards', 'collections-list.component'],
  '/learning/knowledge-checks': ['learning.routes', 'tile-cards', 'knowledge-checks.component'],
  '/learning/external-training': ['learning.routes', 'tile-cards', 'external-training.component'],
  '/learning/completed': ['learning.routes', 'tile-cards', 'completed-learning.component'],
  '/learning/completed#next': ['completed-filters.component'],
  '/training/:id': ['learning.routes'],
  '/leaderboards/teams': ['leaderboards.routes'],
  '/leaderboards/challenges': ['leaderboards.routes'],
  '/leaderboards/points': ['leaderboards.routes'],
  '/external-links': ['learning.routes', 'tile-cards', 'external-links.component'],
  '/company/questions': ['company.routes', 'tile-cards'],
  '/company/questions/:id': ['company.routes', 'survey-page.component'],
  '/company/suggestions': ['company.routes', 'company-suggestion-box.component'],
  '/company/colleagues': ['company.routes'],
  '/document-library': ['document-library.routes', 'document-library.component'],
  '/document-library/:id': ['document-library.routes'],
  '/document-library/library': ['document-library.routes', 'document-library.component'],
  '/document-library/noticeboard': ['document-library.routes', 'noticeboard.component'],
  '/document-library/module-downloads': ['document-library.routes', 'module-downloads.component'],
  '/document-library/recipe-book': ['document-library.routes', 'recipe-book.component'],
  '/document-library/recipe-book/recipe-card/:id': ['recipe-card.component'],
  '/document-library/recipe-book#next': ['recipe-filters.component'],
  '/document-library/certificates': ['document-library.routes', 'module-certificates.component'],
  '/document-library/documents': ['document-library.routes', 'documents.component'],
  '/profile': ['company.routes', 'current-user-profile.component'],
  '/profile/:id': ['company.routes', 'coworker-profile.component'],
  '/search': ['company.routes', 'search.component'],
  '/time-and-attendance': ['time-and-attendance.routes', 'kiv-staff.component', 'worked-time-kpi.component'],
  '/shifts-and-absences': ['time-and-attendance.routes', 'shifts-and-absences.component', 'calendar-mappers'],
  '/shifts-and-absences#next': ['request-drawers.component'],
  '/about': ['about.component'],
};
