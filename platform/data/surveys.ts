/*
 * Holds surveys and knowledge checks as nested data: blocks, their questions and the options to
 * choose from. All questions go through `question`, which derives the numbers of the options from
 * that of the question. The solutions of the knowledge checks are written by hand against those
 * derived numbers, so the order of options matters there. Everything is built once when the module
 * loads, and end dates count from that day.
 */
import { zonedTime } from './dates.ts';
import { picture } from './pictures.ts';

interface Option {
  id: number;
  content: string;
}

/** In the service's own words. */
export interface Question {
  id: number;
  /**
   * Any text is accepted here, and one survey below carries a kind that its own title calls
   * unanswerable. Code that reads questions has to cope with unknown kinds.
   */
  question_type: string;
  title: string;
  description?: string;
  required?: boolean;
  multiple?: boolean;
  /**
   * Set together with max_choices on a question with `multiple`: number 616 asks for two or three
   * out of four.
   */
  min_choices?: number;
  max_choices?: number;
  number_of_answers?: number;
  image?: string;
  /**
   * Always a list, and empty for questions without options, such as open ones.
   */
  options: Option[];
}

export interface Block {
  id: number;
  title?: string;
  introduction?: string;
  description?: string;
  anonymous_message?: string;
  hide_title?: boolean;
  questions: Question[];
}

/** What is asked block by block. */
export interface Survey {
  id: number;
  blocks: Block[];
}

/**
 * Adds what a survey needs to stand in a list. The one that follows a recognition has none of this
 * and is a plain Survey.
 */
interface CompanySurvey extends Survey {
  name: string;
  /**
   * Null for a survey that has no end.
   */
  end_date: string | null;
  /**
   * May be null or an empty text, and both occur below, so test for a value and not just for null.
   */
  cover_url: string | null;
}

/**
 * The solution lies in the same object as the questions, so whoever sends a check to a person has
 * to take it out first if the answers are to stay hidden.
 */
export interface KnowledgeCheck extends Survey {
  /** The right option of each question. */
  solution: Record<number, number>;
}

/**
 * Takes the options as plain texts and numbers them from ten times the question's number: 612 gets
 * 6120, 6121 and so on. An eleventh option of 311 would be 3120, which is already the first of
 * 312, so ten is the limit. `options` has to come after the spread, or the plain texts in
 * `details` would replace the numbered ones.
 */
export const question = (
  id: number,
  question_type: string,
  title: string,
  details: Partial<Omit<Question, 'options'>> & { options?: string[] } = {},
): Question => ({
  id,
  question_type,
  title,
  ...details,
  options: (details.options ?? []).map((content, index) => ({ id: id * 10 + index, content })),
});

/**
 * Lets the questions below say `required` in short; those that leave it out have no such field at
 * all, rather than false.
 */
const required = true;
/**
 * The order runs from least to most agreement and decides the numbers: for question 614, "Not at
 * all" is 6140 and "Completely" 6144.
 */
export const AGREEMENT = ['Not at all', 'A little', 'Partly', 'Mostly', 'Completely'];

/**
 * The three differ in their state: 61 is open for nine more days, 62 has no end, and 63 ended
 * yesterday. The last one also has a block without questions, so a block can't be taken to hold at
 * least one.
 */
export const surveys: CompanySurvey[] = [
  {
    id: 61,
    name: 'How was your first month with us?',
    end_date: zonedTime(9, '20:00'),
    cover_url: picture('team'),
    blocks: [
      {
        id: 9061,
        title: 'Arriving',
        hide_title: true,
        anonymous_message: 'Nobody sees who wrote what.',
        introduction:
          '<p>Tell us how it went. What you say here shapes the first weeks of the next colleague.</p><img alt="" src="data:," onerror="document.title = \'Markup from a service has run\'">',
        questions: [
          question(611, 'type_close', 'How do you feel on your way to work?', { required }),
          question(612, 'type_close_custom', 'Who showed you the most?', {
            required,
            options: ['My buddy', 'My manager', 'Colleagues from other teams', 'I found out by myself'],
          }),
          question(613, 'type_enps', 'Would you recommend us to a friend who is looking for a job?', {
            required,
            description: '<p>0 is “never”, 10 is “I already have”.</p>',
          }),
        ],
      },
      {
        id: 9161,
        title: 'Your team',
        questions: [
          question(614, 'type_close_with_value', 'I know whom to ask.', { options: AGREEMENT }),
          question(615, 'type_close_custom', 'Which of these did you get on your first day?', {
            multiple: true,
            options: ['Uniform', 'Locker', 'Rota', 'A coffee'],
          }),
        ],
      },
      {
        id: 9261,
        title: 'What comes next',
        description: '<p>Your manager plans the <b>November trainings</b> from this.</p>',
        questions: [
          question(616, 'type_close_custom', 'What would you like to learn?', {
            required,
            multiple: true,
            min_choices: 2,
            max_choices: 3,
            number_of_answers: 2,
            image: picture('wine-service'),
            options: [
              'Wine and pairings',
              'Coffee and latte art',
              'Handling complaints',
              'Opening and closing the bar',
            ],
          }),
          question(617, 'type_open', 'What should we change for the next newcomer?'),
        ],
      },
    ],
  },
  {
    id: 62,
    name: 'Which songs for the terrace?',
    end_date: null,
    cover_url: null,
    blocks: [
      {
        id: 9062,
        questions: [question(621, 'type_open', 'Name one that makes people stay for dessert', { required })],
      },
    ],
  },
  {
    id: 63,
    name: 'The new lockers',
    end_date: zonedTime(-1, '20:00'),
    cover_url: '',
    blocks: [
      {
        id: 9063,
        description: '<p>They come in two sizes. Have a look before you choose.</p>',
        questions: [],
      },
      {
        id: 9163,
        questions: [
          question(631, 'type_close_custom', 'Which size do you need?', {
            required,
            options: ['Small', 'Large'],
          }),
          question(632, 'type_of_another_app', 'Of a kind that nobody can answer'),
        ],
      },
    ],
  },
];

/** Follows a recognition that somebody has given. */
export const recognitionSurvey: Survey = {
  id: 71,
  blocks: [
    {
      id: 9071,
      questions: [question(711, 'type_close', 'How good did it feel to say thank you?', { required })],
    },
  ],
};

/**
 * Each solution maps a question to the number of an option, counted from zero: 322 to 3222 means
 * the third, "Sweet sherry". Moving or inserting options changes which one is right without any
 * error, so the solution has to be changed along with them. In check 303 one solution covers the
 * questions of both blocks.
 */
export const knowledgeChecks: KnowledgeCheck[] = [
  {
    id: 346,
    solution: { 321: 3210, 322: 3222 },
    blocks: [
      {
        id: 9346,
        title: 'Wine and food',
        questions: [
          question(321, 'type_close_custom', 'What do you pour with oysters?', {
            required,
            options: ['Albariño', 'Rioja', 'Port'],
          }),
          question(322, 'type_close_custom', 'And with blue cheese?', {
            required,
            options: ['Cava', 'Verdejo', 'Sweet sherry'],
          }),
        ],
      },
    ],
  },
  {
    id: 303,
    solution: { 311: 3112, 312: 3120, 313: 3131, 314: 3143 },
    blocks: [
      {
        id: 9301,
        title: 'On the plate',
        questions: [
          question(311, 'type_close_custom', 'Which of these holds gluten?', {
            required,
            image: picture('recipe-focaccia'),
            options: ['Rice', 'Maize', 'Spelt', 'Buckwheat'],
          }),
          question(312, 'type_close_custom', 'What is tahini made of?', {
            required,
            options: ['Sesame', 'Peanuts', 'Lupin', 'Almonds'],
          }),
        ],
      },
      {
        id: 9302,
        title: 'At the table',
        questions: [
          question(
            313,
            'type_close_custom',
            'A guest asks about nuts and you are not sure. What do you do?',
            {
              required,
              options: ['Say no', 'Ask the kitchen', 'Suggest a salad'],
            },
          ),
          question(314, 'type_close_custom', 'How many allergens must we name?', {
            required,
            options: ['7', '10', '12', '14'],
          }),
        ],
      },
    ],
  },
];
