import { competences, type Competence } from './competences.ts';
import { dayFromToday, zonedTime } from './dates.ts';
import { externalTrainings, type ExternalTraining } from './external-trainings.ts';
import { manyGoals, waitersGoals, type Goal } from './goals.ts';
import { allKindsOfNotices, commonNotices, type Notice } from './notices.ts';
import { picture } from './pictures.ts';
import {
  allKindsOfQuestionnaires,
  autumnConversation,
  closingTheHouse,
  firstWeek,
  sparklingWine,
  springConversation,
  summerConversation,
  toListedQuestionnaire,
  waitersQuestionnaires,
  type Questionnaire,
} from './questionnaires.ts';
import {
  autumnMenu,
  cheese,
  firstAid,
  knifeSkills,
  toListedSession,
  wineService,
  type TrainingSession,
} from './training-sessions.ts';

/** Something to learn that somebody is given, in the learning service's words. */
export interface LearningItem {
  id: number;
  resource_type: string;
  title: string;
  subtitle?: string;
  description?: string;
  status: string;
  location?: string;
  time?: string;
  due_date?: string;
  start_date?: string;
  end_date?: string;
  image_url?: string;
  url: string;
  comment_count?: number;
  extras?: {
    appraiser?: string;
    first_block_id?: number;
    completed_percentage?: number;
    classification_name?: string;
    start_date?: string;
    end_date?: string;
    score?: number;
  };
}

export interface Learning {
  required: LearningItem[];
  recommended: LearningItem[];
  /** What they have chosen themselves, for a day that only their schedule knows. */
  planned?: LearningItem[];
  /** What they have to read. */
  notices: Notice[];
  /** What they have opened in the library. */
  launched: number[];
  /** Bookmarked items, as "module/301". */
  favourites: string[];
  /** More of the competences among the items, by their numbers. */
  competences: Record<number, Competence>;
  /** Appraisals and workbooks, also those that aren't among the items. */
  questionnaires: Questionnaire[];
  /** More of the outside training among the items, by their numbers. */
  externalTrainings: Record<number, ExternalTraining>;
  goals: Goal[];
  /** The session that each booking is for, both by their numbers. */
  bookedSessions: Record<number, number>;
}

const item = (
  id: number,
  resource_type: string,
  title: string,
  details: Partial<LearningItem> = {},
): LearningItem => ({
  id,
  resource_type,
  title,
  status: 'Incomplete',
  url: `https://zuno.example.com/launch/${resource_type}/${id}`,
  ...details,
});

const module = (id: number, title: string, details?: Partial<LearningItem>) =>
  item(id, 'module', title, details);

const assigned = (questionnaire: Questionnaire) =>
  item(
    questionnaire.id,
    questionnaire.resource_type,
    questionnaire.title,
    toListedQuestionnaire(questionnaire),
  );

export const booking = (id: number, session: TrainingSession, status: string) =>
  item(id, 'training_session_booking', session.title, {
    status,
    location: session.location,
    time: session.time,
    due_date: session.due_date,
    extras: { start_date: session.start_date, end_date: session.end_date },
  });

const complete = (items: LearningItem[]) => items.map((done) => ({ ...done, status: 'Complete' }));

const foodSafety = module(301, 'Food safety: storing and reheating', {
  due_date: dayFromToday(-3),
  image_url: picture('food-safety'),
  comment_count: 2,
});
const allergens = module(302, 'The 14 allergens and how to talk about them', {
  due_date: dayFromToday(7),
  image_url: picture('allergens'),
  extras: { completed_percentage: 60, classification_name: 'Food and drink' },
});
const spotAllergens = item(303, 'knowledge_check', 'Can you spot all fourteen?', {
  status: '',
  due_date: dayFromToday(8),
  image_url: picture('recipe-focaccia'),
  extras: { first_block_id: 9301 },
});
const sectionLead = item(304, 'goal', 'Lead a section on my own', {
  due_date: dayFromToday(80),
  extras: { completed_percentage: 50 },
});
const wineBooking = booking(305, wineService, 'Confirmed');

const basics = [
  module(311, 'Welcome to Casa Alameda', { image_url: picture('hotel-front') }),
  module(312, 'Fire safety for front of house', { image_url: picture('fire-safety') }),
  module(313, 'Lifting and carrying without pain', { image_url: picture('housekeeping') }),
  module(314, 'What we may know about our guests', { image_url: picture('reception') }),
];

const recommendations = [
  item(501, 'additional_learning', 'Wine service: from cork to glass', {
    status: 'Unread',
    due_date: dayFromToday(20),
    image_url: picture('wine-service'),
  }),
  module(321, 'When a guest complains: listen, fix, follow up', {
    image_url: picture('reception'),
    extras: { completed_percentage: 35 },
  }),
  module(322, 'Set a table in ninety seconds', { status: 'Unread', image_url: picture('table-setting') }),
  module(323, 'Latte art in five steps', { status: 'Complete', image_url: picture('coffee') }),
  item(324, 'challenge', 'Terrace quiz: who knows the guests?', {
    image_url: picture('terrace'),
    extras: { end_date: zonedTime(5, '22:00'), score: 120 },
  }),
  item(325, 'collection', 'My first ninety days'),
  item(326, 'recipe_card', 'Pumpkin soup, brown butter', { image_url: picture('recipe-soup') }),
  item(327, 'job_role', 'Sommelier', { status: 'Unread', image_url: picture('wine-service') }),
  item(328, 'external_training', 'Sommelier, level one', {
    location: 'Wine school, Valencia',
  }),
  module(329, 'Low season, high spirits: keeping a small team together when the house is half empty', {
    status: 'Unread',
    description: 'No picture, a long title, and a text that <b>is not meant</b> to be markup.',
  }),
];

export const waitersLearning: Learning = {
  required: [...complete(basics), foodSafety, allergens, spotAllergens, sectionLead, wineBooking],
  recommended: recommendations,
  notices: commonNotices,
  launched: [509],
  favourites: ['additional_learning/501', 'additional_learning/503', 'news/702'],
  competences: {},
  questionnaires: waitersQuestionnaires,
  externalTrainings,
  goals: waitersGoals,
  bookedSessions: { 305: wineService.id },
};

/** Every kind of item, in every state. */
export const allKindsOfLearning: Learning = {
  ...waitersLearning,
  required: [
    ...waitersLearning.required,
    item(331, 'noticeboard', 'Uniform and shoes', { status: 'Unread', due_date: dayFromToday(4) }),
    module(332, 'Keys, codes and closing the house', {
      due_date: dayFromToday(3),
      image_url: picture('hotel-front'),
    }),
    booking(333, firstAid, 'Invited'),
    booking(334, knifeSkills, 'Reserved'),
    item(autumnMenu.id, 'training_session', autumnMenu.title, toListedSession(autumnMenu)),
    assigned(autumnConversation),
    assigned(springConversation),
    assigned(closingTheHouse),
    item(339, 'competence', 'Advising on wine', {
      due_date: dayFromToday(1),
      description:
        'Recommends a wine for each course, explains the choice in one sentence and offers an alternative without alcohol.',
    }),
    item(343, 'competence', 'Carrying three plates', { due_date: dayFromToday(-1) }),
    item(344, 'competence', 'Closing the kitchen', { status: 'Complete', due_date: dayFromToday(-30) }),
    item(345, 'competence', 'Speaking up', { status: '' }),
    item(346, 'knowledge_check', 'Which wine goes with what?', {
      status: 'Complete',
      extras: { first_block_id: 9346 },
    }),
    item(361, 'external_training', 'Food hygiene, level two', {
      status: 'Complete',
      due_date: dayFromToday(-10),
      image_url: picture('food-safety'),
    }),
    item(362, 'external_training', 'Sign language for the front desk', { due_date: dayFromToday(30) }),
    item(340, 'collection', 'Bar basics (part 2): 100% clean, Health & Safety', { status: 'Locked' }),
    item(341, 'challenge', 'Cocktails against the clock', {
      due_date: dayFromToday(30),
      image_url: picture('cocktail'),
      extras: { end_date: zonedTime(30, '23:00') },
    }),
    module(347, 'Serve from the left, clear from the right', {
      status: 'In progress',
      due_date: dayFromToday(5),
      image_url: picture('table-setting'),
    }),
    item(348, 'external_training', 'First aid at work', {
      status: 'In progress',
      location: 'Red Cross, Valencia',
      due_date: dayFromToday(14),
    }),
    // The numbers of bitesize content and of other learning may be the same.
    item(506, 'bitesize_resource', 'Set a table in ninety seconds', { image_url: picture('table-setting') }),
    item(504, 'additional_learning', 'Dessert wines without fear', { due_date: dayFromToday(25) }),
    assigned(summerConversation),
    assigned(firstWeek),
    ...complete([
      item(351, 'goal', 'Greet every guest by name', {
        due_date: dayFromToday(-20),
        extras: { completed_percentage: 100 },
      }),
      item(352, 'collection', 'Coffee, from bean to cup', { image_url: picture('coffee') }),
      item(353, 'noticeboard', 'Summer opening hours', { due_date: dayFromToday(-60) }),
      booking(354, cheese, 'Complete'),
    ]),
    module(342, 'Who is who <script>document.title = "A title has run"</script>', {
      due_date: dayFromToday(35),
      image_url: picture('team'),
    }),
  ],
  recommended: [
    item(1502, 'noticeboard', 'Nuts and desserts', { status: 'Unread', due_date: dayFromToday(4) }),
    ...recommendations,
    assigned(sparklingWine),
    item(356, 'goal', 'Say good evening in five languages', { extras: { completed_percentage: 20 } }),
    item(506, 'bitesize_resource', 'Set a table in ninety seconds', { image_url: picture('table-setting') }),
  ],
  planned: [
    module(371, 'Writing to guests in English', {
      due_date: dayFromToday(0),
      extras: { completed_percentage: 35 },
    }),
    module(372, 'Room service', { status: 'Unread', due_date: dayFromToday(0) }),
    item(373, 'goal', 'Greet regulars by name', {
      due_date: dayFromToday(0),
      extras: { completed_percentage: 55 },
    }),
    item(374, 'noticeboard', 'New lift hours', { status: 'Read', due_date: dayFromToday(0) }),
    item(375, 'collection', 'Wine and cheese', { due_date: dayFromToday(4) }),
    item(376, 'goal', 'Learn the wine list', {
      status: 'Complete',
      due_date: dayFromToday(0),
      extras: { completed_percentage: 100 },
    }),
  ],
  notices: allKindsOfNotices,
  // One of each kind, and one that the list of favourites has no place for.
  favourites: [
    'module/302',
    'news/702',
    'noticeboard/331',
    'additional_learning/501',
    'additional_learning/503',
    'additional_learning/504',
    'additional_learning/505',
    'bitesize_resource/506',
    'additional_learning/507',
    'additional_learning/508',
    'additional_learning/509',
    'job_role/327',
    'competence/344',
    'collection/325',
    'recipe_card/326',
    'external_training/328',
  ],
  competences,
  goals: manyGoals,
  questionnaires: allKindsOfQuestionnaires,
  bookedSessions: { 305: wineService.id, 333: firstAid.id, 334: knifeSkills.id, 354: cheese.id },
};

export const cooksLearning: Learning = {
  required: [...complete(basics.slice(0, 2)), foodSafety, spotAllergens],
  recommended: recommendations.slice(3, 7),
  notices: commonNotices,
  launched: [],
  favourites: ['recipe_card/326'],
  competences: {},
  questionnaires: [],
  externalTrainings,
  goals: [],
  bookedSessions: {},
};

export const completedLearning: Learning = {
  required: complete([...basics, foodSafety, allergens]),
  recommended: recommendations,
  notices: [],
  launched: [502, 503],
  favourites: [],
  competences: {},
  questionnaires: [summerConversation, firstWeek],
  externalTrainings,
  goals: [],
  bookedSessions: {},
};

export const noLearning: Learning = {
  required: [],
  recommended: [],
  notices: [],
  launched: [],
  favourites: [],
  competences: {},
  questionnaires: [],
  externalTrainings,
  goals: [],
  bookedSessions: {},
};
