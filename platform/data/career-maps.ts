import { documentAddress } from './documents.ts';
import { picture } from './pictures.ts';

interface JobRole {
  id: number;
  resource_type: string;
  /** What it is called beside others, and alone. */
  name: string;
  title: string;
  description?: string;
  image_url: string;
  file_url?: string;
  competences: { name: string; rating: number }[];
  learner_overall_score: number;
  has_vacancy: boolean;
  vacancy_url?: string;
  /** What suits it among all that people can learn. */
  tags: string[];
}

const role = (
  id: number,
  name: string,
  image: string,
  { skills = {}, ...details }: Partial<JobRole> & { skills?: Record<string, number> } = {},
): JobRole => ({
  id,
  resource_type: 'job_role',
  name,
  title: name,
  image_url: image && picture(image),
  competences: Object.entries(skills).map(([competence, rating]) => ({ name: competence, rating })),
  learner_overall_score: 0,
  has_vacancy: false,
  tags: [],
  ...details,
});

const waiter = role(2701, 'Waiter', 'table-setting', {
  description: '<p>Six tables, one evening, and everybody leaves with a story. You are here already.</p>',
  skills: { 'Carrying three plates': 1, Allergens: 0.9, 'Till and cash': 0.8 },
  learner_overall_score: 92,
  tags: ['Service'],
});
const headWaiter = role(2702, 'Head waiter, terrace restaurant', 'terrace', {
  title: 'Head waiter',
  description:
    '<p>You open the terrace at six and you close it. Between the two, eight colleagues and a hundred and twenty guests look to you.</p><p>Jonas stands beside you for the first season. <b>Wine advice</b> and a calm voice matter more than years.</p>',
  file_url: documentAddress('dessert-wines.pdf'),
  skills: {
    'Wine advice': 0.8,
    'Leading a team': 0.45,
    Allergens: 0.9,
    Complaints: 0.7,
    'Till and cash': 0.55,
    'Languages: Italian, French and German': 0.456,
  },
  learner_overall_score: 62,
  has_vacancy: true,
  vacancy_url: 'https://jobs.casa-alameda.example/terrace?role=head-waiter',
  tags: ['Wine', 'Service', 'Languages'],
});
const sommelier = role(327, 'Sommelier', 'wine-service', {
  skills: { 'Wine advice': 0.8, 'Cellar and stock': 0.2, 'Selling without pushing': 0.6 },
  learner_overall_score: 49,
  tags: ['Wine', 'Dessert'],
});
const restaurantManager = role(2704, 'Restaurant manager', 'team', {
  description: '<p>A house of your own: its people, its figures and its regulars.</p>',
  skills: { 'Leading a team': 0.45, 'Plans and budgets': 0 },
  learner_overall_score: 20,
  // Enough for a way to all of them.
  tags: ['Wine', 'Service', 'Languages', 'Allergens', 'Kitchen', 'Rooms', 'Coffee', 'Bar'],
});
const banquetCaptain = role(2705, 'Banquet captain', 'autumn-menu');
const eventManager = role(2706, 'Event manager', 'hotel-front', { has_vacancy: true });
const commis = role(2711, 'Commis de cuisine', '');
const chefsDePartie = [
  role(2712, 'Chef de partie (fish)', 'recipe-fish'),
  role(2713, 'Chef de partie (pastry, ice cream and all that leaves the kitchen cold)', 'dessert', {
    has_vacancy: true,
    vacancy_url: 'javascript:alert("A vacancy has run")',
  }),
  role(2714, 'Chef de partie (bread)', 'recipe-focaccia'),
];
const sousChef = role(2715, 'Sous-chef', 'recipe-soup');
const headChef = role(2716, 'Head chef', 'food-safety');

export const jobRoles = [
  waiter,
  headWaiter,
  sommelier,
  restaurantManager,
  banquetCaptain,
  eventManager,
  commis,
  ...chefsDePartie,
  sousChef,
  headChef,
];

/** The roles of each level of a way, with the level's number. */
const way = (id: number, name: string, levels: Record<number, JobRole[]>) => ({
  id,
  name,
  path_items: Object.entries(levels).flatMap(([level, roles]) =>
    roles.map(({ id: jobRole }, index) => ({ level: Number(level), row: index + 1, job_role: jobRole })),
  ),
});

/** The ways that people can go at an operator, in the learning service's words. */
export const careerMaps = [
  {
    id: 1,
    name: 'Restaurant and terrace',
    description:
      '<p>From the first tray to a house of your own. Every step has someone who has taken it before you: ask them.</p>',
    image_url: picture('terrace'),
    career_paths: [
      way(11, 'Running the restaurant', {
        1: [waiter],
        2: [headWaiter, sommelier],
        10: [restaurantManager],
      }),
      way(12, 'Events and large parties', { 1: [waiter], 2: [banquetCaptain], 3: [eventManager] }),
    ],
  },
  {
    id: 2,
    name: 'Kitchen',
    description: '<p>Four stations, one pass.</p>',
    image_url: null,
    career_paths: [
      way(21, 'To the pass', { 1: [commis], 2: chefsDePartie, 3: [sousChef, headChef] }),
      way(22, 'A way that nobody has drawn yet', {}),
    ],
  },
  { id: 3, name: 'Bar', description: null, image_url: picture('cocktail'), career_paths: [] },
  {
    id: 4,
    name: 'Reception, rooms, housekeeping and all that guests notice only when it is missing',
    description: '',
    image_url: undefined,
    career_paths: [],
  },
];
