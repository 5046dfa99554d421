import { dayFromToday } from './dates.ts';
import { documentAddress } from './documents.ts';
import { picture } from './pictures.ts';

interface Checkin {
  checkin_id: number;
  checkin_name: string;
  locked: boolean;
  /** How far the task is, in percent. */
  value: number;
}

export interface GoalTask {
  id: number;
  title: string;
  description: string;
  weighting: number;
  order: number;
  /** From the day on that the goal has started. */
  checkins?: Checkin[];
}

export interface GoalObjective extends Omit<GoalTask, 'checkins'> {
  tasks: GoalTask[];
}

/** What somebody has agreed on with their manager, in the learning service's words. */
export interface Goal {
  id: number;
  title: string;
  status: 'Not started' | 'In progress' | 'Complete';
  due_date?: string;
  image_url?: string;
  guidance_document?: { file_name: string; file_url: string };
  reviewer: { id: number };
  trainee_signoff_date?: string | null;
  tm_signoff_date?: string | null;
  weighting_enabled: boolean;
  categories: GoalObjective[];
}

export const reviewers = [
  { id: 1205, name: 'Jonas Lindqvist' },
  { id: 1206, name: 'Daniel Ortega' },
  { id: 1204, name: 'Amara Okafor' },
];

export const checkinValues = [
  { id: 1, title: 'Not yet', value: 0 },
  { id: 2, title: 'First steps', value: 25 },
  { id: 3, title: 'Halfway', value: 50 },
  { id: 4, title: 'Nearly there', value: 75 },
  { id: 5, title: 'Done', value: 100 },
];

/** One for each value so far: the last of these is open, those before it are locked. */
export const checkinsWith = (values: number[], isOver = false): Checkin[] =>
  ['First month', 'Second month', 'Third month'].map((checkin_name, index) => ({
    checkin_id: index + 1,
    checkin_name,
    locked: isOver || index < values.length - 1,
    value: values[index] ?? 0,
  }));

const inOrder = <Item extends { order: number }>(items: Item[]) =>
  items.map((item, index) => ({ ...item, order: index + 1 }));

let lastId = 9500;

const task = (title: string, weighting: number, description = '', values?: number[]): GoalTask => ({
  id: ++lastId,
  title,
  description,
  weighting,
  order: 0,
  ...(values && { checkins: checkinsWith(values) }),
});

const objective = (
  title: string,
  weighting: number,
  description: string,
  tasks: GoalTask[],
): GoalObjective => ({ ...task(title, weighting, description), tasks: inOrder(tasks) });

const goal = (id: number, title: string, { categories = [], ...details }: Partial<Goal>): Goal => ({
  id,
  title,
  status: 'Not started',
  reviewer: { id: 1205 },
  weighting_enabled: true,
  categories: inOrder(categories),
  ...details,
});

const guidance = {
  guidance_document: { file_name: 'How we set goals.pdf', file_url: documentAddress('staff-document.pdf') },
};

const signed = { trainee_signoff_date: dayFromToday(-60), tm_signoff_date: dayFromToday(-58) };

/** A goal with one task, which has come this far. */
const smallGoal = (id: number, title: string, value: number, details: Partial<Goal> = {}) => {
  const isOver = value === 100;
  const only = { ...task(title, 0), checkins: checkinsWith([value, value, value], isOver) };
  return goal(id, title, {
    status: isOver ? 'Complete' : 'In progress',
    weighting_enabled: false,
    categories: [objective('On every shift', 0, '', [only])],
    ...signed,
    ...details,
  });
};

/** In each status, by the numbers that some of them have in the lists. */
export const waitersGoals: Goal[] = [
  goal(304, 'Lead a section on my own', {
    status: 'In progress',
    due_date: dayFromToday(80),
    ...guidance,
    ...signed,
    categories: [
      objective('Run the section', 40, 'From the briefing to the last bill, six tables on the terrace.', [
        task('Brief the team', 40, 'Five minutes before service: dishes, allergens, tables.', [50, 75]),
        task('Share out the tables', 30, 'Fair, and with the regulars in mind.', [25, 50]),
        task('Close the till', 30, 'Count, sign and hand over to Jonas.', [0, 50]),
      ]),
      objective('Look after the guests', 40, 'Nobody waits ten minutes without a word.', [
        task('Two minutes after each course', 50, 'Ask, and mean it.', [25, 75]),
        task('Complaints end with me', 50, 'Listen, fix, follow up.', [0, 25]),
      ]),
      objective('Pass it on', 20, '', [
        task('Show Mei the section', 60, '', [0, 50]),
        task('Write down what helped', 40, '', [0, 0]),
      ]),
    ],
  }),
  // Ready to be signed off.
  goal(381, 'Greet in three languages', {
    due_date: dayFromToday(170),
    ...guidance,
    categories: [
      objective('Say hello', 33.4, 'In the first ten seconds.', [
        task('In English', 50, 'Good evening, do you have a table?'),
        task('In French', 50),
      ]),
      objective('Explain the menu', 33.3, 'All starters, and the fish of the day.', [
        task('With the card in hand', 100),
      ]),
      objective('Say goodbye', 33.3, 'Ask how it was, and understand the answer.', [task('By name', 100)]),
    ],
  }),
  // Nothing agreed on yet.
  goal(382, 'Less waste at breakfast', { due_date: dayFromToday(-12), weighting_enabled: false }),
  // Its weights are wrong.
  goal(383, 'Welcome guests in Italian', {
    due_date: dayFromToday(136),
    ...guidance,
    categories: [
      objective('At the door and at the table', 60, 'The sentences that every guest hears.', [
        task('Greet and seat', 40, 'Good evening, a table for two, this way please.'),
        task('Explain the menu', 40, 'All starters, and the fish of the day.'),
        task('Say goodbye', 20, 'Ask how it was, and understand the answer.'),
      ]),
      objective('Allergens and wishes', 20, 'Fourteen words that must be right.', [
        task('The fourteen allergens', 70),
        task('Without, with, on the side', 30),
      ]),
      objective('On the phone', 10, '', [task('Take a booking', 100, 'Name, number, time, wishes.')]),
    ],
  }),
  // The manager has signed already.
  goal(384, 'Show a new colleague the ropes, from the first coffee to the last bill', {
    image_url: picture('team'),
    weighting_enabled: false,
    tm_signoff_date: dayFromToday(-1),
    categories: [
      objective('The first week', 0, 'Side by side on every shift.', [
        task('Walk through the house', 0),
        task('Open and close together', 0, 'Keys, codes, lights, till.'),
      ]),
    ],
  }),
  goal(385, 'Recommend a wine with every main course', {
    status: 'In progress',
    due_date: dayFromToday(46),
    image_url: picture('wine-service'),
    weighting_enabled: false,
    ...signed,
    categories: [
      objective('Know the list', 0, '', [
        task('Whites and sparkling', 0, '', [50]),
        task('Reds', 0, '', [25]),
      ]),
      objective('Speak about it', 0, 'One sentence that makes people curious.', [
        task('With Jonas at my side', 0, '', [25]),
      ]),
    ],
  }),
  smallGoal(386, 'Ten guests who ask for me', 0),
  smallGoal(387, 'Learn the autumn menu by heart', 100, {
    due_date: dayFromToday(-11),
    image_url: picture('autumn-menu'),
  }),
  smallGoal(388, 'Carry three plates', 100, { due_date: dayFromToday(-136) }),
];

/** With those that are only in the lists of all kinds of learning. */
export const manyGoals: Goal[] = [
  ...waitersGoals,
  smallGoal(351, 'Greet every guest by name', 100, { due_date: dayFromToday(-20) }),
  smallGoal(356, 'Say good evening in five languages', 20),
  smallGoal(373, 'Greet regulars by name', 55, { due_date: dayFromToday(0) }),
  smallGoal(376, 'Learn the wine list', 100, { due_date: dayFromToday(0) }),
];
