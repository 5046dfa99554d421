import { careerMaps } from './career-maps.ts';
import { learningLinks } from './library.ts';
import { drawing, picture } from './pictures.ts';
import { recipes } from './recipes.ts';

const LEARNING = {
  external_training_enabled: true,
  training_calendar_enabled: true,
  appraisals_enabled: true,
  competences_enabled: true,
  workbooks_enabled: true,
  goals_enabled: true,
  optional_learning_enabled: true,
  bsl_enabled: true,
  news_enabled: true,
  news_comment_enabled: true,
  branch_resources_enabled: true,
  career_map_enabled: true,
  collections_enabled: true,
  leaderboards_enabled: true,
  knowledge_checks_enabled: true,
  recipe_cards_enabled: true,
  challenge_leaderboards_enabled: true,
};

const ENGAGEMENT = {
  communication_active: true,
  review_active: true,
  review_optional: true,
  recognition_active: true,
  recognition_hide_relationship: false,
  suggestion_active: true,
  suggestion_confidential: true,
  push_survey_active: true,
  groupal_recognition_active: true,
  evaluation_active: true,
  /** 0 none, 1 between two, 2 groups too, 3 groups only. */
  chat: 2,
};

const TIME_AND_ATTENDANCE = {
  AllowRequestsShifts: true,
  ShiftReadingRequest: true,
  ActivateAdvancedPayments: false,
  VisiblePastWeeksTA: 4,
  ShiftsWeeksAgo: 2,
  ShiftsFutureWeeks: 3,
  NotShowEndShift: false,
  ShowAccruedTime: true,
  ShowExcessDefectTime: true,
  ShowHiredTime: true,
};

/** An employer. Each product that it uses has its settings here, in the words of that product's service. */
export interface Operator {
  name: string;
  /** Its number on the operator platform; none when only the learning service knows it. */
  platformId?: number;
  /** Its number at the learning service; none when it doesn't use that service. */
  learningId?: number;
  /** None: the colours of the house. */
  colour?: string;
  logo?: string;
  icon?: string;
  banner?: string;
  background?: { wide: string; tall: string };
  learning?: typeof LEARNING;
  /** The operator's own words for parts of the app, by the learning service's names. */
  labels?: Record<string, string>;
  links?: typeof learningLinks;
  recipes?: typeof recipes;
  careerMaps?: typeof careerMaps;
  engagement?: typeof ENGAGEMENT;
  timeAndAttendance?: typeof TIME_AND_ATTENDANCE;
  /** Whether people don't see what they have worked. */
  hidesWorkedTime?: boolean;
  hasCompliance?: boolean;
  hasGamification?: boolean;
}

export const CASA_ALAMEDA: Operator = {
  name: 'Casa Alameda Hotels',
  platformId: 101,
  learningId: 11,
  banner: `${picture('banner-terrace')}?size=large`,
  learning: LEARNING,
  labels: {
    noticeboard_label: 'Staff notice',
    noticeboard_label_plural: 'Staff notices',
    mobile_feed_label: '',
  },
  links: learningLinks,
  recipes,
  careerMaps,
  engagement: ENGAGEMENT,
  timeAndAttendance: TIME_AND_ATTENDANCE,
  hasCompliance: true,
  hasGamification: true,
};

export const BRASA: Operator = {
  name: 'Brasa Grill Houses',
  platformId: 102,
  learningId: 12,
  colour: '#C8102E',
  logo: drawing('brasa-logo'),
  icon: drawing('brasa-icon'),
  banner: picture('banner-restaurant'),
  background: { wide: picture('table-setting'), tall: picture('wine-service') },
  learning: { ...LEARNING, career_map_enabled: false, challenge_leaderboards_enabled: false },
  labels: {
    noticeboard_label: 'Smoke signal',
    noticeboard_label_plural: 'Smoke signals',
    news_label: 'Ember',
    news_label_plural: 'Embers',
    training_label: 'Fire class',
    document_library_label: 'Grill book',
    leaderboards_teams_type_branches: 'Grills',
    leaderboards_teams_type_departments: 'Stations',
    leaderboard_label_branch: 'Grill',
    leaderboard_label_department: 'Station',
    a_label_of_another_app: 'Never shown',
  },
  links: learningLinks,
  recipes,
  timeAndAttendance: { ...TIME_AND_ATTENDANCE, NotShowEndShift: true, ShowAccruedTime: false },
};

export const LIMONAR: Operator = {
  name: 'Limonar Beach Clubs',
  platformId: 103,
  learningId: 13,
  colour: '#FFE27A',
  logo: drawing('limonar-logo'),
  icon: drawing('limonar-icon'),
  banner: picture('banner-beach'),
  background: { wide: picture('terrace'), tall: picture('cocktail') },
  learning: { ...LEARNING, appraisals_enabled: false, workbooks_enabled: false },
  links: learningLinks,
  recipes,
  engagement: {
    ...ENGAGEMENT,
    chat: 1,
    groupal_recognition_active: false,
    suggestion_confidential: false,
  },
  hasGamification: true,
};

/** A long name, no pictures, nothing but the feed, and no word of who is whose superior. */
export const MUELLE: Operator = {
  name: 'Muelle Nueve Seafood, Rice and Wine Houses of the Northern Harbour',
  platformId: 104,
  engagement: { ...ENGAGEMENT, chat: 0, recognition_hide_relationship: true },
};

/** Nothing but shifts. */
export const NOMADA: Operator = {
  name: 'Nómada Catering',
  platformId: 105,
  timeAndAttendance: TIME_AND_ATTENDANCE,
};

/** Nothing but what people are given to learn. */
export const ACADEMY: Operator = {
  name: 'Alameda Academy',
  learningId: 16,
  colour: '#1F6F5C',
  learning: { ...LEARNING, news_enabled: false, optional_learning_enabled: false, bsl_enabled: false },
};
