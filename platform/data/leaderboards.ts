/*
 * Sample rankings for teams, for challenges and for single learners, built once when the module
 * loads. The team and challenge tables share one shape of name and score and are written highest
 * first, with ties left in. Short lists are typed by hand, while long ones are generated by
 * arithmetic on the index, so their names and numbers come out the same at each start. Challenge
 * dates are counted from the day of loading and don't move while the process runs.
 */
import { dayFromToday } from './dates.ts';
import { picture } from './pictures.ts';

/**
 * Pairs of a displayed name and a score. No rank is stored: the position shows the order, and
 * equal scores may follow each other, as Front of house and Bar do with 92.
 */
type Scores = [name: string, score: number][];

interface TeamLeaderboard {
  id: number;
  name: string;
  /**
   * Empty for a league without any content, as id 7 has it.
   */
  contents: [title: string, resourceType: string][];
  branches: Scores;
  departments: Scores;
}

const HOUSES = ['Marina Hotel', 'Casa Alameda', 'Rooftop bar', 'Brisa Beach House', 'Harbour brasserie'];

/**
 * Steps of three through five houses visit each before one repeats: indexes 0 to 4 pick houses 0,
 * 3, 1, 4 and 2. The appended number keeps the names unique. Scores fall from 99 to 25, because
 * index 62 takes off 74. The 5 must stay the length of HOUSES.
 */
const manyBranches: Scores = Array.from({ length: 63 }, (_, index) => [
  `${HOUSES[(index * 3) % 5]} ${index + 1}`,
  99 - Math.floor(index * 1.2),
]);

/**
 * Two leagues hold this very array, and id 8 takes a slice without the Kitchen, so its best score
 * is a shared 92.
 */
const departments: Scores = [
  ['Kitchen', 95],
  ['Front of house', 92],
  ['Bar', 92],
  ['Reception', 88],
  ['Housekeeping', 71],
];

/** Not in the order of their names. */
export const teamLeaderboards: TeamLeaderboard[] = [
  {
    id: 5,
    name: 'Food safety league',
    contents: [
      ['Food safety: storing and reheating', 'module'],
      ['The 14 allergens', 'module'],
      ['Clean hands, clean boards', 'module'],
      ['Cooling in ninety minutes', 'module'],
      ['Reading a delivery note', 'additional_learning'],
      ['Knowledge check: the cold chain', 'knowledge_check'],
    ],
    branches: [
      ['Marina Hotel', 96],
      ['Casa Alameda', 94],
      ['Rooftop bar', 91],
      ['Brisa Beach House', 91],
      ['Harbour brasserie', 84],
      ['Hotel Mirador', 79],
    ],
    departments,
  },
  {
    id: 6,
    name: 'service stars',
    contents: [['Serve from the left, clear from the right', 'module']],
    branches: manyBranches,
    departments,
  },
  { id: 7, name: 'Guest smiles', contents: [], branches: [], departments: [] },
  {
    id: 8,
    name: 'Autumn menu cup: who knows every dish, every wine and every <b>allergen</b> by heart?',
    contents: [['Autumn menu', 'training_session']],
    branches: manyBranches.slice(0, 2),
    departments: departments.slice(1),
  },
];

interface Challenge {
  /** The number that it also has among what people are given to learn. */
  id: number;
  title: string;
  description: string;
  picture?: string;
  startDate: string;
  /**
   * Missing when the challenge never ends. It may equal the start, for one that lasts a single
   * day.
   */
  endDate?: string;
  /** What colleagues have reached. */
  scores: Scores;
  /** What whoever asks has reached, unless they were given the challenge to learn. */
  ownScore?: number;
}

/**
 * The own scores are chosen for their place among the others: 13 in the sprint falls between 14
 * and 12, and 8556 in the coffee challenge ties with Barista 5, who has 9000 - 111 * 4.
 */
export const challenges: Challenge[] = [
  {
    id: 341,
    title: 'Cocktails against the clock',
    description:
      'Ten orders, ninety seconds, one shaker. Pick the right glass, the right garnish and the right measure before the ice melts.',
    picture: picture('cocktail'),
    startDate: dayFromToday(-3),
    endDate: dayFromToday(30),
    scores: [
      ['Mei Tanaka', 1240],
      ['Noa Levi', 1120],
      ['Marta Soler', 1120],
      ['Youssef Benali', 1075],
      ['Ingrid Solheim', 760],
    ],
  },
  {
    id: 324,
    title: 'Terrace quiz: who knows the guests?',
    description: 'Who takes oat milk, who sits in the shade, and whose birthday is it today?',
    picture: picture('terrace'),
    startDate: dayFromToday(-20),
    endDate: dayFromToday(5),
    scores: [
      ['Noa Levi', 135],
      ['Marta Soler', 110],
      ['Youssef Benali', 95],
      ['Ingrid Solheim', 95],
      ['Paul Keller', 60],
    ],
  },
  {
    id: 357,
    title: 'Allergen sprint',
    description: 'Fourteen allergens, fourteen seconds.',
    picture: picture('allergens'),
    startDate: dayFromToday(-60),
    endDate: dayFromToday(-30),
    scores: [
      ['Paul Keller', 14],
      ['Noa Levi', 12],
    ],
    ownScore: 13,
  },
  {
    id: 358,
    title: 'Coffee in five steps',
    description: 'No end and no picture: play it whenever the machine is warm.',
    startDate: dayFromToday(-100),
    scores: Array.from({ length: 30 }, (_, index) => [`Barista ${index + 1}`, 9000 - 111 * index]),
    ownScore: 8556,
  },
  {
    id: 359,
    title: 'Wine pairing duel',
    description: 'Nobody has played it yet.',
    picture: picture('wine-service'),
    startDate: dayFromToday(0),
    endDate: dayFromToday(0),
    scores: [],
  },
];

/** Somebody who has earned points by learning. This month not everybody has. */
const earner = (
  name: string,
  firstName: string,
  lastName: string | null,
  department: string,
  points: number,
  pointsThisMonth: number,
) => ({ employeeId: `user-${name}`, firstName, lastName, department, points, pointsThisMonth });

const FIRST_NAMES = [
  'Noa',
  'Youssef',
  'Carmen',
  'Tomás',
  'Ingrid',
  'Omar',
  'Elena',
  'Samuel',
  'Marta',
  'Paul',
];
/**
 * The null stands for somebody without a last name, so readers of earners must cope with it.
 */
const LAST_NAMES = [
  'Levi',
  'Benali',
  'Ortiz',
  'Ruiz',
  'Solheim',
  null,
  'Moreno',
  'Keller',
  'Soler',
  'Haddad',
];
const DEPARTMENTS = ['Bar', 'Front of house', 'Housekeeping', 'Reception', 'Kitchen'];

/**
 * The last name moves on by one after every ten people: index 0 is Noa Levi, index 10 Noa Benali.
 * From index 100 the names repeat, and only the employeeId tells such people apart. Points fall by
 * 11 a step, from 1430 to 66, so more than 130 generated rows would go below zero. Every third row
 * has points this month, which leaves the list unsorted by that column. The five written by hand
 * carry the userId of accounts in people.ts.
 */
export const earners = [
  earner('amara.okafor', 'Amara', 'Okafor', 'Kitchen', 1840, 120),
  earner('mei.tanaka', 'Mei', 'Tanaka', 'Bar', 1725, 260),
  earner('daniel.ortega', 'Daniel', 'Ortega', 'Kitchen', 1690, 0),
  earner('lucia.ferrer', 'Lucía', 'Ferrer', 'Front of house', 1560, 90),
  earner('marco.bellini', 'Marco', 'Bellini', 'Front of house', 1485, 185),
  ...Array.from({ length: 125 }, (_, index) =>
    earner(
      String(index),
      FIRST_NAMES[index % 10],
      LAST_NAMES[(index + Math.floor(index / 10)) % 10],
      DEPARTMENTS[index % 5],
      1430 - index * 11,
      index % 3 ? 0 : 200 - index,
    ),
  ),
];
