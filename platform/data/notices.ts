/*
 * Notices to read, with their categories, in the learning service's field names. The builder
 * copies id, title and picture of a category into the notice, sets defaults for the rest and lets
 * the details of the single notice override them. The short list that everybody gets is spread
 * into the long one, so both hold the same objects and a change made through one shows in the
 * other. Due and expiry dates are worked out once, at loading.
 */
import { dayFromToday, zonedTime } from './dates.ts';
import { documentAddress } from './documents.ts';
import { picture } from './pictures.ts';

/**
 * The category constants serve both the list of categories and the notices, so that ids and titles
 * can't drift apart between them.
 */
const KITCHEN = { id: 1, title: 'Kitchen and allergens', url: picture('allergens') };
const FIRE = { id: 2, title: 'Fire and first aid', url: picture('fire-safety') };
const TERRACE = { id: 3, title: 'Terrace restaurant', url: picture('terrace') };
const ROOMS = { id: 4, title: 'Rooms and laundry', url: picture('housekeeping') };
const RECEPTION = { id: 5, title: 'At reception', url: picture('reception') };
/**
 * The empty url means that there is no picture, and it is passed on to the notice as
 * category_image.
 */
const HOUSE_RULES = { id: 6, title: 'Uniform and house rules', url: '' };

/** The last one gathers what has no category. */
export const noticeCategories = [
  KITCHEN,
  FIRE,
  TERRACE,
  ROOMS,
  RECEPTION,
  HOUSE_RULES,
  { id: null, title: 'Everything else', url: '' },
];

/**
 * Id and name sit in one object so that a notice spreads both or neither. On its own it also
 * serves as the whole details of a notice, as for the bar snacks.
 */
const ALLERGEN_LISTS = { subcategory_id: 11, subcategory: 'Allergen lists' };
const HYGIENE_PLANS = { subcategory_id: 12, subcategory: 'Hygiene plans' };

/**
 * What a notice may say differently from the defaults. These are spread last, so a field that is
 * left out keeps its default, while one that is given wins, even when it is null.
 */
interface Details {
  /**
   * Unread when left out.
   */
  status?: 'Read' | 'Unread';
  /**
   * Either a plain day or a day with a time, as 1502 is due at nine; readers have to accept both.
   * Null means that nothing is due.
   */
  due_date?: string | null;
  /**
   * May lie in the past: the summer opening hours ran out yesterday but are still in the list.
   */
  expiry_date?: string | null;
  /**
   * This and the name have no default, so a notice outside a subcategory lacks both fields instead
   * of having null.
   */
  subcategory_id?: number;
  subcategory?: string;
  signoff_required?: boolean;
  /**
   * Left out, the notice opens the default document; null says that there is no file to open. The
   * two must not be confused, since 1518 has to be signed without one.
   */
  launch_url?: string | null;
}

/** A notice in the learning service's words. */
const notice = (
  id: number,
  title: string,
  description: string | null,
  category: (typeof noticeCategories)[number] | null,
  details: Details = {},
) => ({
  id,
  title,
  description,
  resource_type: 'noticeboard',
  category_id: category?.id ?? null,
  category: category?.title ?? '',
  category_image: category?.url ?? '',
  status: 'Unread',
  due_date: null,
  expiry_date: null,
  signoff_required: false,
  launch_url: documentAddress('dessert-wines.pdf'),
  ...details,
});

/**
 * Taken from the builder, so a field added there is part of the type without a second declaration.
 */
export type Notice = ReturnType<typeof notice>;

/** What everybody has to read. */
export const commonNotices = [
  notice(
    1501,
    'Autumn menu',
    '<p>All six dishes with their fourteen allergens.</p><p>Print it and keep it at the pass.</p>',
    KITCHEN,
    {
      due_date: dayFromToday(3),
      signoff_required: true,
    },
  ),
  notice(
    1502,
    'Nuts and desserts',
    'From Friday on, nuts are chopped in the bakery only. Red boards and red knives stay there.',
    KITCHEN,
    {
      due_date: zonedTime(4, '09:00'),
    },
  ),
  notice(
    1503,
    'Cold chain',
    'Measure when you load and when you arrive. Above eight degrees, call Daniel.',
    KITCHEN,
    {
      due_date: dayFromToday(7),
      status: 'Read',
    },
  ),
  notice(
    1504,
    'Ways out and meeting point',
    'Walk them once with a colleague.<ul><li>Terrace: over the garden</li><li>Kitchen: through the yard</li></ul>',
    FIRE,
    {
      due_date: dayFromToday(1),
      signoff_required: true,
      launch_url: documentAddress('latte-art.png'),
    },
  ),
  notice(1505, 'Where the defibrillators hang', null, FIRE, { status: 'Read' }),
];

/** Notices in every state, and some that lack what others have. */
export const allKindsOfNotices = [
  ...commonNotices,
  notice(331, 'Uniform and shoes', 'Black shoes, closed, with soles that hold on a wet floor.', HOUSE_RULES, {
    due_date: dayFromToday(4),
    signoff_required: true,
  }),
  notice(353, 'Summer opening hours', 'They have ended.', TERRACE, {
    due_date: dayFromToday(-60),
    expiry_date: dayFromToday(-1),
    status: 'Read',
  }),
  notice(374, 'New lift hours', 'The guests’ lift rests from two to four.', ROOMS, {
    due_date: dayFromToday(0),
    status: 'Read',
  }),
  notice(1511, 'Breakfast buffet, dish by dish', 'Changes every Monday.', KITCHEN, {
    ...ALLERGEN_LISTS,
    signoff_required: true,
  }),
  notice(1512, 'Bar snacks', 'Two of them have sesame.', KITCHEN, ALLERGEN_LISTS),
  notice(1513, 'Staff meals', 'Tell Amara by Sunday what you can’t eat.', KITCHEN, {
    ...ALLERGEN_LISTS,
    status: 'Read',
  }),
  notice(
    1514,
    'Cleaning plan (cold kitchen): 100% every evening',
    'Sign the sheet at the door & the one at the fridge.',
    KITCHEN,
    {
      ...HYGIENE_PLANS,
      signoff_required: true,
      status: 'Read',
    },
  ),
  notice(
    1515,
    'What to do when the big oven stops during service and there are still forty guests to feed',
    'Stay calm.',
    KITCHEN,
    {
      status: 'Read',
    },
  ),
  notice(
    1516,
    'Umbrellas in strong wind',
    'Above forty kilometres an hour they are closed, whoever sits below.',
    TERRACE,
    {
      expiry_date: dayFromToday(30),
    },
  ),
  notice(1517, 'Late check-out', 'Until two it is free for guests of the club.', RECEPTION, {
    launch_url: null,
  }),
  notice(1518, 'Lost and found', 'Read it here: there is no file.', RECEPTION, {
    launch_url: null,
    signoff_required: true,
  }),
  notice(1519, 'Car park <b>closed</b>', '', null),
  notice(1520, 'A file that no longer opens', 'Its address is none.', null, {
    launch_url: 'file:///plan.pdf',
  }),
];
