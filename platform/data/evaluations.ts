import { dayFromToday, hoursAgo } from './dates.ts';
import { AGREEMENT, question, type Block, type Survey } from './surveys.ts';

const [MARCO, AMARA, JONAS, DANIEL, MAXIMILIANE] = [1202, 1204, 1205, 1206, 1207];

/** The questions that colleagues answer about one another. */
export interface EvaluationForm extends Survey {
  name: string;
  /** Reads what others give before their colleagues do. */
  manager: number | null;
}

/** What somebody has answered about a colleague. */
export interface Evaluation {
  id: number;
  form: number;
  period: number;
  /** None when they have left the company. */
  evaluator: number | null;
  employee: number;
  manager: number | null;
  /** Whoever answers leaves it begun, until the last block. */
  state: 'begun' | 'to review' | 'sent';
  /** By the number of the question. */
  answers: Record<string, unknown>;
  notes: { created_at: string; message: string }[];
}

const BLOCKS: Record<string, string[]> = {
  'With guests': ['Notices what guests need', 'Stays friendly when it gets loud'],
  'With colleagues': ['Helps before being asked', 'Says what went wrong, and to whom it matters'],
  'Knowing, asking and passing on what is in a dish, down to the last allergen': ['Knows the allergen list'],
};

/** Blocks and questions have numbers of their own throughout the service. */
function blocksOf(form: number): Block[] {
  const blocks = Object.entries(BLOCKS).map(([title, questions], index) => {
    const id = 9000 + form * 10 + index;
    const rated = questions.map((text, place) =>
      question(id * 10 + place, 'type_close_with_value', text, { required: true, options: AGREEMENT }),
    );
    return { id, title, questions: rated };
  });
  const last = blocks.at(-1)!;
  last.questions.push(question(last.id * 10 + 9, 'type_open', 'What would you like to tell your colleague?'));
  return blocks;
}

const NAMES = [
  'Guest care',
  'Working together',
  'Hygiene and safety at the buffet and behind the bar',
  'Wine and drinks advice',
  'Leading a shift',
  'Breakfast service',
  'Handling complaints',
  'Opening and closing',
  'Costs and stock',
  'Planning the rota',
  'Welcoming newcomers',
  'Listening and giving feedback',
];

const WITHOUT_MANAGER = ['Working together', 'Welcoming newcomers'];

export const evaluationForms: EvaluationForm[] = NAMES.map((name, index) => ({
  id: 81 + index,
  name,
  manager: WITHOUT_MANAGER.includes(name) ? null : JONAS,
  blocks: blocksOf(81 + index),
}));

export const evaluationPeriods = [
  { id: 8, start_date: dayFromToday(-60), end_date: dayFromToday(30) },
  { id: 7, start_date: dayFromToday(-150), end_date: dayFromToday(-61) },
];

/** Each question gets the next of the marks, from 0 to 4, and then the first again. */
function answersTo({ blocks }: Survey, marks: number[]): Record<string, unknown> {
  const questions = blocks.flatMap((block) => block.questions);
  return Object.fromEntries(
    questions.map(({ id, options }, index) => [
      id,
      options[marks[index % marks.length]]?.id ?? 'Thank you for the last weeks. I like to work with you.',
    ]),
  );
}

const note = (hours: number, message: string) => ({ created_at: hoursAgo(hours), message });

export function evaluations(): Evaluation[] {
  const given = (
    evaluator: number | null,
    employee: number,
    name: string,
    marks: number[],
    more: Partial<Evaluation> = {},
  ): Omit<Evaluation, 'id'> => {
    const form = evaluationForms.find((other) => other.name === name)!;
    const manager = [evaluator, employee].includes(form.manager) ? null : form.manager;
    const answers = answersTo(form, marks);
    return {
      form: form.id,
      period: 8,
      evaluator,
      employee,
      manager,
      state: 'sent',
      answers,
      notes: [],
      ...more,
    };
  };
  const toReview = { state: 'to review' } as const;
  const lastPeriod = { period: 7 };

  return [
    given(DANIEL, AMARA, 'Guest care', [3, 4], toReview),
    given(3014, 3007, NAMES[2], [3, 2, 1, 1, 0], {
      ...toReview,
      notes: [
        note(20, 'Noa was on holiday for two of these weeks. Could you look at the fridge list again?'),
        note(19.9, 'And please say what went well, too.'),
      ],
    }),
    given(MARCO, 3002, 'Guest care', [1, 2], toReview),
    given(MARCO, MAXIMILIANE, 'Leading a shift', [4, 3, 3], {
      ...toReview,
      notes: [note(3, 'You know her better than these answers do.\nHave another look?')],
    }),
    given(MARCO, DANIEL, 'Working together', [4]),
    given(MARCO, 3003, 'Guest care', [3, 4, 4]),
    given(JONAS, MARCO, 'Guest care', [4, 4, 3]),
    given(3001, MARCO, 'Working together', [3, 3, 4]),
    given(3014, MARCO, NAMES[2], [2, 3, 1, 2, 1]),
    given(null, MARCO, 'Wine and drinks advice', [3, 2, 2]),
    given(DANIEL, MARCO, 'Leading a shift', [4]),
    ...NAMES.slice(3).map((name, index) => given(3010 + index, MARCO, name, [index % 5, 4, 3], lastPeriod)),
    given(DANIEL, JONAS, 'Planning the rota', [3, 3, 2], lastPeriod),
    given(MARCO, JONAS, 'Listening and giving feedback', [2, 3, 1], lastPeriod),
  ].map((evaluation, index) => ({ id: 901 + index, ...evaluation }));
}
