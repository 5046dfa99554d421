import { NavigationLink, NavigationLinks as Links } from './navigation-links';

// An entry with children is a copy and has an `enabled` of its own. The children are the table's entries themselves,
// so all menus show and hide them together.

const HOME = [Links.HomeDashboard, Links.HomeRequired, Links.HomeRecommended, Links.Favourites];
const LEARNING = [
  Links.Required,
  Links.Recommended,
  Links.ExploreLearning,
  Links.Collections,
  Links.KnowledgeChecks,
  Links.ExternalTraining,
  Links.Completed,
];
const CAREER = [
  Links.CareerRequired,
  Links.CareerRecommended,
  Links.Appraisals,
  Links.Workbooks,
  Links.Competences,
  Links.Goals,
  Links.Map,
  Links.Evaluations,
  Links.CareerCompleted,
];
const LEADERBOARDS = [Links.Teams, Links.Challenges, Links.Points];
const COMPANY = [Links.QuestionsForYou, Links.SuggestionBox, Links.MyColleagues];
const DOCUMENTS = [
  Links.Noticeboard,
  Links.ModuleDownloads,
  Links.RecipeBook,
  Links.Certificates,
  Links.Documents,
];

/** The side menu of wide screens. */
export const DESKTOP_MENU: NavigationLink[] = [
  { ...Links.Home, children: HOME },
  { ...Links.Schedule },
  { ...Links.Learning, children: LEARNING },
  { ...Links.Career, path: undefined, children: CAREER },
  { ...Links.Leaderboards, path: undefined, children: LEADERBOARDS },
  { ...Links.News },
  { ...Links.Feed },
  { ...Links.ExternalLinks },
  { ...Links.Company, children: COMPANY },
  { ...Links.DocumentLibrary, name: Links.Library.name, children: DOCUMENTS },
  { ...Links.KivStaff },
  { ...Links.KivShiftsAndAbsences },
  { ...Links.KnowledgeBase },
  { ...Links.WhatsNew },
  { ...Links.About },
];

/** The bottom bar of phones. */
export const MOBILE_MENU: NavigationLink[] = [
  { ...Links.Home },
  { ...Links.Schedule },
  { ...Links.Career, path: undefined, link: Links.CareerRequired.link },
  { ...Links.Feed },
  { ...Links.News },
];

/** The sections of the "more" panel of phones. A section without a link only opens and closes. */
export const MORE_MENU: NavigationLink[] = [
  { ...Links.Home, children: HOME },
  { ...Links.Learning, link: undefined, children: LEARNING },
  { ...Links.Career, path: undefined, link: undefined, children: CAREER },
  { ...Links.Leaderboards, path: undefined, link: undefined, children: LEADERBOARDS },
  { ...Links.News },
  { ...Links.Feed },
  { ...Links.ExternalLinks },
  { ...Links.Company, link: undefined, children: COMPANY },
  { ...Links.DocumentLibrary, link: undefined, children: [Links.Library, ...DOCUMENTS] },
  { ...Links.Profile },
  { ...Links.Search },
  { ...Links.KivStaff },
  { ...Links.KivShiftsAndAbsences },
  { ...Links.About },
  { ...Links.KnowledgeBase },
  { ...Links.WhatsNew },
];
