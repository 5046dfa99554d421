import { dayFromToday } from './dates.ts';
import { documentAddress } from './documents.ts';
import { picture } from './pictures.ts';

interface FileLink {
  file_name: string;
  file_url: string;
}

export interface Answer {
  id: number;
  /** A text, the number of an option or several, or the address of a file. */
  answer: string | number | number[];
  filename?: string;
  note?: string;
}

export interface Question {
  id: number;
  title: string;
  description?: string;
  field_type: 'text' | 'select' | 'rating' | 'multiselect' | 'file';
  placeholder?: string;
  options: { id: number; text: string }[];
  trainee_can_answer: boolean;
  required_for_trainee: boolean;
  additional_text_field: boolean;
  additional_text_placeholder?: string;
  file?: FileLink;
  answers: { trainee?: Answer; reviewer?: Answer };
}

interface Category {
  id: number;
  title: string;
  description?: string;
  enabled: boolean;
  questions: Question[];
}

/** An appraisal or a workbook, in the learning service's words. */
export interface Questionnaire {
  id: number;
  resource_type: 'appraisal' | 'workbook';
  title: string;
  due_date?: string;
  time?: string;
  image_url?: string;
  completed_date?: string;
  description?: string;
  guidance_document?: FileLink;
  categories: Category[];
  uncategorised_questions?: Question[];
  action_plan_label?: string;
  action_plan_fields?: {
    id: number;
    title: string;
    description?: string;
    placeholder?: string;
    trainee_answer?: string;
    reviewer_answer?: string;
    trainee_can_answer: boolean;
  }[];
  goal_document_id?: number;
  reviewer?: string;
  reviewer_rating_calculation?: boolean;
  request_a_review?: boolean;
  trainee_signoff: boolean;
  trainee_signoff_required: boolean;
  /** Listed, but the person may not open it. */
  isWithheld?: boolean;
}

const JONAS = 'Jonas Lindqvist';

const file = (file_name: string, name = 'dessert-wines.pdf'): FileLink => ({
  file_name,
  file_url: documentAddress(name),
});

const options = (...texts: string[]) => texts.map((text, index) => ({ id: index + 1, text }));

const LEVELS = options('I learn by watching', 'With some help', 'On my own', 'I show others how');

/** The answers without their numbers, which follow from that of the question. */
type QuestionDetails = Partial<Omit<Question, 'answers'>> & {
  trainee?: Omit<Answer, 'id'>;
  reviewer?: Omit<Answer, 'id'>;
};

const question = (
  id: number,
  field_type: Question['field_type'],
  title: string,
  { trainee, reviewer, ...details }: QuestionDetails = {},
): Question => ({
  id,
  title,
  field_type,
  options: [],
  trainee_can_answer: true,
  required_for_trainee: false,
  additional_text_field: false,
  ...details,
  answers: {
    trainee: trainee && { id: answerNumber(id), ...trainee },
    reviewer: reviewer && { id: answerNumber(id) + 1, ...reviewer },
  },
});

export const answerNumber = (question: number) => question * 10;

const category = (id: number, title: string, questions: Question[], details: Partial<Category> = {}) => ({
  id,
  title,
  enabled: true,
  questions,
  ...details,
});

const questionnaire = (
  resource_type: Questionnaire['resource_type'],
  id: number,
  title: string,
  details: Partial<Questionnaire> = {},
): Questionnaire => ({
  id,
  resource_type,
  title,
  categories: [],
  trainee_signoff: false,
  trainee_signoff_required: true,
  ...details,
});

/** Every kind of question, with and without a reviewer's answer. */
export const autumnConversation = questionnaire('appraisal', 336, 'Autumn conversation', {
  due_date: dayFromToday(18),
  time: '16:30',
  image_url: picture('terrace'),
  reviewer: JONAS,
  description:
    '<p>Half an hour with Jonas about your summer on the terrace, and about what comes next. Write it the way you would say it.</p>',
  guidance_document: file('How to prepare'),
  categories: [
    category(3361, 'Looking back', [
      question(33601, 'rating', 'How do you advise guests on wine?', {
        options: LEVELS,
        required_for_trainee: true,
        trainee: { answer: 3 },
        reviewer: { answer: 4 },
      }),
      question(33602, 'text', 'Which evening are you proud of?', { required_for_trainee: true }),
      question(33603, 'multiselect', 'What would you like to do more of?', {
        // The order is the author's, not that of the numbers.
        options: [
          { id: 7, text: 'Wine and pairings' },
          { id: 3, text: 'Leading a section' },
          { id: 5, text: 'Large parties' },
          { id: 4, text: 'Training new colleagues' },
        ],
        additional_text_field: true,
        additional_text_placeholder: 'What would help you with it?',
        trainee: { answer: [3, 7] },
      }),
    ]),
    category(
      3362,
      'With your team',
      [
        question(33604, 'rating', 'How do you hand over a section?', {
          options: LEVELS,
          additional_text_field: true,
          trainee: { answer: 3, note: 'I still forget the reservations.' },
          reviewer: { answer: 3, note: 'You wrote them all down last week.' },
        }),
        question(33605, 'text', 'Who has helped you, and with what?', {
          description: '<p>One name is enough. <strong>They will hear of it.</strong></p>',
          placeholder: 'Somebody from the kitchen, perhaps',
          trainee: { answer: 'Amara, with the allergens.' },
          reviewer: { answer: 'Daniel says the same of you.' },
        }),
        question(33606, 'select', 'Which shifts suit you?', { options: [] }),
        question(33607, 'multiselect', 'What does Jonas see you do?', {
          options: options('Ask before guessing', 'Keep calm', 'Laugh'),
          trainee_can_answer: false,
          reviewer: { answer: [1, 3] },
        }),
      ],
      { description: '<p>Nobody works a Friday alone.</p>' },
    ),
    category(3363, 'What comes next', [
      question(33608, 'select', 'Where do you see yourself in a year?', {
        options: options('On the terrace', 'At the bar', 'In the wine cellar', 'Leading a section'),
        required_for_trainee: true,
        additional_text_field: true,
        additional_text_placeholder: 'Why there?',
      }),
      question(33609, 'file', 'Your first wine list', {
        additional_text_field: true,
        file: file('An example from last year.pdf'),
        trainee: {
          answer: documentAddress('latte-art.png'),
          filename: 'My wine list.png',
          note: 'The reds are still missing.',
        },
        reviewer: { answer: documentAddress('dessert-wines.pdf'), filename: 'With my remarks.pdf' },
      }),
    ]),
    category(3364, 'For the kitchen only', [question(33610, 'text', 'Which knife?')], { enabled: false }),
  ],
  uncategorised_questions: [question(33611, 'text', 'Is there anything else?')],
  action_plan_fields: [
    {
      id: 33691,
      title: 'What will you do until spring?',
      placeholder: 'One step is enough',
      reviewer_answer: 'Run the terrace section on two Fridays in November.',
      trainee_can_answer: true,
    },
    {
      id: 33692,
      title: 'Who comes with you?',
      description: '<p>Ask them first.</p>',
      trainee_can_answer: true,
    },
  ],
  goal_document_id: 304,
  reviewer_rating_calculation: true,
});

/** No day for it yet. */
export const springConversation = questionnaire('appraisal', 337, 'Spring conversation, not planned yet', {
  reviewer: JONAS,
  trainee_signoff_required: false,
  uncategorised_questions: [question(33701, 'text', 'What shall we talk about?')],
});

export const summerConversation = questionnaire('appraisal', 349, 'Summer conversation', {
  due_date: dayFromToday(-90),
  completed_date: dayFromToday(-92),
  reviewer: JONAS,
  trainee_signoff: true,
  categories: [
    category(3491, 'The season', [
      question(34901, 'text', 'How was it?', {
        required_for_trainee: true,
        trainee: { answer: 'Hot, long, and over too soon.' },
        reviewer: { answer: 'I would have you back tomorrow.' },
      }),
    ]),
  ],
  action_plan_label: 'Until autumn',
  action_plan_fields: [
    {
      id: 34991,
      title: 'One thing to learn',
      trainee_answer: 'The wines by the glass.',
      trainee_can_answer: true,
    },
  ],
});

const doors = options('Terrace', 'Main entrance', 'Wine cellar', 'Deliveries');

/** In each of its categories another state. */
export const closingTheHouse = questionnaire('workbook', 338, 'Closing the house: fire and doors', {
  due_date: dayFromToday(20),
  image_url: picture('fire-safety'),
  reviewer: JONAS,
  description:
    '<p>Walk the round once with the night porter, then alone. Tick what you did and photograph what you lock.</p>',
  guidance_document: file('Night checklist'),
  categories: [
    category(3381, 'Kitchen and gas', [
      question(33801, 'select', 'Is the gas off?', {
        options: options('Yes', 'No, and I have called somebody'),
        required_for_trainee: true,
        trainee: { answer: 1 },
      }),
    ]),
    category(3382, 'Doors and windows', [
      question(33802, 'multiselect', 'Which doors did you lock yourself?', {
        options: doors,
        required_for_trainee: true,
        file: file('Floor plan with all doors.pdf'),
        trainee: { answer: [1, 2, 3] },
      }),
      question(33803, 'file', 'Show the terrace door, locked', {
        required_for_trainee: true,
        trainee: { answer: documentAddress('latte-art.png'), filename: 'Terrace door.png' },
        reviewer: { answer: documentAddress('latte-art.png'), filename: 'Bolt all the way down.png' },
      }),
      question(33804, 'text', 'What did you find open, and what did you do?', {
        required_for_trainee: true,
        placeholder: 'Write it as you would tell the next shift',
      }),
    ]),
    category(3383, 'Terrace and candles', [
      question(33805, 'text', 'How many candles were still burning?', {
        required_for_trainee: true,
        additional_text_field: true,
        additional_text_placeholder: 'And where?',
      }),
      question(33806, 'file', 'The terrace, dark'),
    ]),
    category(3384, 'If the alarm rings', [
      question(33807, 'rating', 'How sure are you of the way out?', {
        options: LEVELS,
        required_for_trainee: true,
      }),
    ]),
    category(3385, 'What the porter says', [
      question(33808, 'text', 'Did anything go wrong?', {
        trainee_can_answer: false,
        required_for_trainee: true,
        reviewer: { answer: 'Nothing. A quiet night.' },
      }),
    ]),
  ],
});

export const firstWeek = questionnaire('workbook', 350, 'My first week on the floor', {
  due_date: dayFromToday(-200),
  completed_date: dayFromToday(-201),
  image_url: picture('terrace'),
  reviewer: JONAS,
  trainee_signoff: true,
  categories: [
    category(3501, 'Day one', [
      question(35001, 'text', 'Whom have you met?', {
        required_for_trainee: true,
        trainee: { answer: 'Everybody. I have kept three names.' },
      }),
    ]),
  ],
});

/** Nobody reviews it. */
export const sparklingWine = questionnaire('workbook', 355, 'How to open a bottle of sparkling wine', {
  categories: [
    category(3551, 'Before the guest', [
      question(35501, 'select', 'What turns?', {
        options: options('The bottle', 'The cork'),
        required_for_trainee: true,
      }),
    ]),
  ],
});

const AREAS = [
  'Cellar',
  'Kitchen',
  'Dining room',
  'Terrace',
  'Bar',
  'Reception',
  'Rooms',
  'Laundry',
  'Pool',
  'Garden',
];

/** As long as they get: 150 questions. */
const wholeHouse = questionnaire('workbook', 391, 'The whole house in one hundred and fifty questions', {
  due_date: dayFromToday(60),
  reviewer: JONAS,
  categories: AREAS.map((area, index) =>
    category(
      3910 + index,
      area,
      Array.from({ length: 15 }, (_, place) => {
        const id = 39100 + index * 15 + place;
        const type = (['text', 'select', 'multiselect'] as const)[place % 3];
        return question(id, type, `${area}, question ${place + 1}`, {
          options: type === 'text' ? [] : LEVELS,
          required_for_trainee: !place,
          additional_text_field: place % 5 === 0,
        });
      }),
    ),
  ),
});

/** What an employee has who has been given some of each. */
export const waitersQuestionnaires = [autumnConversation, sparklingWine];

/** Every state. Those that aren't among the required or recommended items are in the career lists alone. */
export const allKindsOfQuestionnaires = [
  questionnaire('appraisal', 381, 'My first year at Casa Alameda, and where I go from here', {
    image_url: picture('hotel-front'),
    uncategorised_questions: [question(38101, 'text', 'Where to?', { required_for_trainee: true })],
  }),
  springConversation,
  questionnaire('appraisal', 382, 'Working with the new till: what helps, what hinders', {
    due_date: dayFromToday(34),
    time: '09:15',
    reviewer: 'Alexandra Papadopoulou-Wintermantel',
    isWithheld: true,
  }),
  autumnConversation,
  questionnaire('appraisal', 383, 'After the holidays', {
    due_date: dayFromToday(-12),
    reviewer: JONAS,
    categories: [
      category(3831, 'How are you?', [
        question(38301, 'text', 'In one word', { required_for_trainee: true }),
      ]),
    ],
  }),
  summerConversation,
  questionnaire('appraisal', 384, 'Welcome conversation', { completed_date: dayFromToday(-300) }),
  wholeHouse,
  closingTheHouse,
  questionnaire('workbook', 392, 'Breakfast, from the first egg on', {
    due_date: dayFromToday(-2),
    reviewer: JONAS,
    trainee_signoff: true,
    categories: [
      category(3921, 'Eggs', [
        question(39201, 'text', 'How long?', { trainee: { answer: 'Four minutes.' } }),
      ]),
    ],
  }),
  sparklingWine,
  firstWeek,
];

/** What the lists say of it. */
export function statusOf({ completed_date, trainee_signoff, categories }: Questionnaire): string {
  if (completed_date) return 'Complete';
  if (trainee_signoff) return 'Submitted';
  const isBegun = categories.some(({ questions }) => questions.some(({ answers }) => answers.trainee));
  return isBegun ? 'In progress' : 'Incomplete';
}

/** What the lists that mix all kinds tell of it. */
export const toListedQuestionnaire = (item: Questionnaire) => ({
  due_date: item.due_date,
  time: item.time,
  image_url: item.image_url,
  status: statusOf(item),
  extras: item.reviewer ? { appraiser: item.reviewer } : undefined,
});

/** Forms have numbers of their own, so that of a form may be that of an appraisal too. */
export const forms = [
  questionnaire('appraisal', 336, 'Winter conversation, a draft', {
    description: '<p>Please try it before your people do.</p>',
    categories: [
      category(3365, 'The quiet months', [
        question(33621, 'text', 'What do you want to learn?', { required_for_trainee: true }),
        question(33622, 'file', 'Something to show'),
      ]),
    ],
  }),
  questionnaire('workbook', 338, 'Opening the house, a draft', {
    reviewer: JONAS,
    categories: [
      category(3386, 'First light', [
        question(33821, 'multiselect', 'Which doors do you open?', { options: doors }),
        question(33822, 'text', 'Who was there before you?'),
      ]),
    ],
  }),
];
