/*
 * The people of the demo, what those with an account may do and change, and the lookup that signs
 * them in. A person without an account is only somebody others see; the type guard separates the
 * two kinds, and the lookup relies on it before it compares emails. People are built by a
 * function, so each call gives new persons and accounts with dates counted from that moment.
 * Houses and operators are shared constants, though, and are to be read, not changed, through a
 * person.
 */
import {
  allKindsOfLearning,
  completedLearning,
  cooksLearning,
  noLearning,
  waitersLearning,
  type Learning,
} from './assignments.ts';
import { dayFromToday } from './dates.ts';
import { ACADEMY, BRASA, CASA_ALAMEDA, LIMONAR, MUELLE, NOMADA, type Operator } from './operators.ts';
import { picture } from './pictures.ts';
import {
  allKindsOfWork,
  barWork,
  noWork,
  portersWork,
  waitersWork,
  workOnBreak,
  workUnderWay,
  type Work,
} from './work.ts';

/** Every demo user's password. */
export const PASSWORD = 'alameda';

export const HOTEL = { id: 1, name: 'Casa Alameda' };
export const MARINA = { id: 2, name: 'Marina Hotel' };
/**
 * Mei is the only one of the people below who works here; the others belong to the hotel or the
 * marina.
 */
export const ROOFTOP = { id: 3, name: 'Rooftop bar' };

export interface Person {
  /** Their number at the engagement and the time-and-attendance service. */
  id: number;
  firstName: string;
  /**
   * Empty for somebody with a single name, like Bo, but never null; fullName depends on that.
   */
  lastName: string;
  job: string;
  department: string;
  house: { id: number; name: string };
  /**
   * A day relative to today: Amara starts today, so her time with the house is zero days.
   */
  startDate: string;
  /**
   * May be missing, as for Maximiliane-Charlotte and Bo.
   */
  portrait?: string;
  phone?: string;
  /** What guests say. */
  reviews?: { average: number; count: number };
  /**
   * Missing is not the same as 0 to the type, so readers must handle undefined.
   */
  recognitionsCount?: number;
  hasNoChat?: boolean;
  /** Until they are back nobody can write to them, nor recognise them. */
  isOnLeave?: boolean;
  /**
   * Present only for those who can sign in; isUser tests for just this field.
   */
  account?: Account;
}

/** What a person who may sign in has and can change. */
export interface Account {
  /**
   * Has to be in lower case, because findUser lowers what was typed but not what is stored.
   */
  email: string;
  /** Which kind of sign-in the account is for. */
  signIn: 'learning token' | 'platform token' | 'single sign-on';
  /** Their identifier on the operator platform. */
  userId: string;
  /** Where they may work. */
  operators: Operator[];
  /** Where their learning account still waits for approval. */
  pendingOperators: Operator[];
  /** The active operator. The learning service keeps one of its own, and the two may differ. */
  operator: Operator;
  /**
   * Starts as the first of the operators, like the active one, until an option or a later change
   * sets it apart.
   */
  learningOperator: Operator;
  mustRenewPassword: boolean;
  acceptsReviews: boolean;
  hasAcceptedLegalNotice: boolean;
  remainingRecognitions: number;
  /**
   * A copy of its own for each account, made in account.
   */
  learning: Learning;
  /**
   * Not copied by account, so each person needs the result of a separate call, as the list below
   * makes it.
   */
  work: Work;
  /**
   * Numbers of surveys; empty unless the options name some.
   */
  answeredSurveys: number[];
  /** By the number of the question, and what the survey was about. */
  surveyAnswers: Record<string, unknown>;
}

/**
 * The four picked fields have no sensible default and must be given; the rest may replace a
 * default. The operators must not be empty, since the first one becomes the active operator.
 */
type AccountOptions = Pick<Account, 'signIn' | 'operators' | 'learning' | 'work'> & Partial<Account>;

/**
 * Derives email and userId from the name, so 'bo' gives the identifier user-bo. The options come
 * after the defaults to override them, and the copy of the learning comes last, or the spread
 * would put the shared object back. Lucía, Mei and Jonas all start from waitersLearning, and
 * without the copy an item finished by one would be finished for the others.
 */
const account = (name: string, options: AccountOptions): Account => ({
  email: `${name}@casa-alameda.com`,
  userId: `user-${name}`,
  pendingOperators: [],
  operator: options.operators[0],
  learningOperator: options.operators[0],
  mustRenewPassword: false,
  acceptsReviews: true,
  hasAcceptedLegalNotice: true,
  remainingRecognitions: 5,
  answeredSurveys: [],
  surveyAnswers: { 321: 3210, 322: 3222 },
  ...options,
  // What one person changes is no other's.
  learning: structuredClone(options.learning),
});

/**
 * The entries differ on purpose in what they have: Mei has an operator that is also pending, Amara
 * must renew her password and accept the legal notice, and Bo's only operator is one without
 * shifts or engagement. The ids are unique here, and colleagues are added to the same list in
 * demoData.
 */
export const people = (): Person[] => [
  {
    id: 1201,
    firstName: 'Lucía',
    lastName: 'Ferrer',
    job: 'Waiter',
    department: 'Front of house',
    house: HOTEL,
    startDate: dayFromToday(-1130),
    portrait: picture('person-lucia'),
    phone: '+34 600 100 201',
    reviews: { average: 4.8, count: 126 },
    recognitionsCount: 34,
    account: account('lucia.ferrer', {
      signIn: 'learning token',
      operators: [CASA_ALAMEDA, ACADEMY],
      learning: waitersLearning,
      work: waitersWork(),
    }),
  },
  {
    id: 1202,
    firstName: 'Marco',
    lastName: 'Bellini',
    job: 'Waiter',
    department: 'Front of house',
    house: HOTEL,
    startDate: dayFromToday(-12),
    portrait: picture('person-marco'),
    phone: '+34 600 100 202',
    reviews: { average: 4.2, count: 9 },
    recognitionsCount: 2,
    account: account('marco.bellini', {
      signIn: 'platform token',
      operators: [CASA_ALAMEDA, BRASA, LIMONAR, ACADEMY],
      learning: allKindsOfLearning,
      work: allKindsOfWork(),
    }),
  },
  {
    id: 1203,
    firstName: 'Mei',
    lastName: 'Tanaka',
    job: 'Bartender',
    department: 'Bar',
    house: ROOFTOP,
    startDate: dayFromToday(-12),
    portrait: picture('person-mei'),
    reviews: { average: 4.9, count: 41 },
    recognitionsCount: 11,
    account: account('mei.tanaka', {
      signIn: 'single sign-on',
      operators: [CASA_ALAMEDA, MUELLE, NOMADA, LIMONAR],
      pendingOperators: [LIMONAR],
      learning: waitersLearning,
      work: barWork(),
    }),
  },
  {
    id: 1204,
    firstName: 'Amara',
    lastName: 'Okafor',
    job: 'Sous-chef',
    department: 'Kitchen',
    house: MARINA,
    startDate: dayFromToday(0),
    portrait: picture('person-amara'),
    account: account('amara.okafor', {
      signIn: 'platform token',
      operators: [CASA_ALAMEDA],
      learning: cooksLearning,
      work: noWork(),
      mustRenewPassword: true,
      hasAcceptedLegalNotice: false,
    }),
  },
  {
    id: 1205,
    firstName: 'Jonas',
    lastName: 'Lindqvist',
    job: 'Restaurant manager',
    department: 'Management',
    house: HOTEL,
    startDate: dayFromToday(-2900),
    portrait: picture('person-jonas'),
    phone: '+34 600 100 205',
    reviews: { average: 4.5, count: 212 },
    recognitionsCount: 57,
    account: account('jonas.lindqvist', {
      signIn: 'platform token',
      operators: [CASA_ALAMEDA, BRASA],
      learning: waitersLearning,
      work: workUnderWay(),
    }),
  },
  {
    id: 1206,
    firstName: 'Daniel',
    lastName: 'Ortega',
    job: 'Head chef',
    department: 'Kitchen',
    house: MARINA,
    startDate: dayFromToday(-2100),
    portrait: picture('person-chef'),
    reviews: { average: 4.6, count: 18 },
    recognitionsCount: 40,
    account: account('daniel.ortega', {
      signIn: 'platform token',
      operators: [CASA_ALAMEDA],
      learning: cooksLearning,
      work: workOnBreak(),
    }),
  },
  {
    id: 1207,
    firstName: 'Maximiliane-Charlotte',
    lastName: 'von Hohenstein-Wallersberg',
    job: 'Assistant to the regional head of housekeeping and laundry',
    department: 'Housekeeping',
    house: MARINA,
    startDate: dayFromToday(-400),
    account: account('m.hohenstein', {
      signIn: 'platform token',
      operators: [CASA_ALAMEDA],
      learning: completedLearning,
      work: noWork(),
      answeredSurveys: [61, 62, 63],
    }),
  },
  {
    id: 1208,
    firstName: 'Bo',
    lastName: '',
    job: 'Night porter',
    department: 'Reception',
    house: HOTEL,
    startDate: dayFromToday(-90),
    account: account('bo', {
      signIn: 'learning token',
      operators: [ACADEMY],
      learning: noLearning,
      work: portersWork(),
    }),
  },
];

export type User = Person & { account: Account };

/**
 * A type guard, so that after filter the compiler knows the account is there and no further check
 * is needed.
 */
export const isUser = (person: Person): person is User => !!person.account;

/**
 * The trim removes the space that an empty last name leaves: 'Bo ' becomes 'Bo'.
 */
export const fullName = ({ firstName, lastName }: Person) => `${firstName} ${lastName}`.trim();

/**
 * Spaces around the email and its capitals don't matter, but the password must match exactly. The
 * result is the person from the given list, not a copy, so changes to the account stay in that
 * list. An unknown email and a wrong password both give undefined.
 */
export const findUser = (people: Person[], email: string, password: string) =>
  people
    .filter(isUser)
    .find(({ account }) => account.email === email.trim().toLowerCase() && password === PASSWORD);
