/*
 * Describes training sessions whose dates are counted from the day on which the module loads.
 * `session` derives the dates from a number of days and a written time, and fills in defaults that
 * the details may override. The named sessions are also gathered in one list, which holds the same
 * objects and not copies, so a change to one shows in both places. toListedSession cuts a session
 * down to what lists need.
 */
import { dayFromToday, zonedTime } from './dates.ts';
import { documentAddress } from './documents.ts';

interface SessionFile {
  file_name: string;
  file_url: string;
}

/** A course with a place and a time, in the learning service's words. */
export interface TrainingSession {
  id: number;
  title: string;
  subtitle?: string;
  description?: string;
  /**
   * The day alone, whereas start_date and end_date carry the time as well.
   */
  due_date: string;
  /**
   * The time as people read it, either "10:00 - 12:30" or just the start.
   */
  time: string;
  start_date: string;
  end_date?: string;
  location?: string;
  post_code?: string;
  /**
   * Independent of the number of places: a session can be full with a waiting list or, by the
   * defaults of `session`, full without one.
   */
  waiting_list_enable: boolean;
  available_places: number;
  online_session_link?: string;
  session_administrator?: string;
  notes?: string;
  attachments?: SessionFile[];
  instructions?: SessionFile[];
}

/**
 * The name is just for show: whatever it says, the address leads to the same stored document.
 */
const file = (file_name: string): SessionFile => ({
  file_name,
  file_url: documentAddress('dessert-wines.pdf'),
});

/**
 * The days count from today and may be negative for a session that is over. `details` is spread
 * last and so wins over anything derived here: session 813 starts on day 42 but sets its own end
 * on day 43, which the written time can't express.
 */
const session = (
  id: number,
  title: string,
  days: number,
  time: string,
  details: Partial<TrainingSession> = {},
): TrainingSession => {
  // "10:00 - 12:30" gives both parts, while "15:00" gives no end and leaves end_date undefined.
  // The separator has to be a hyphen with a space on each side; otherwise the whole text is taken
  // as the start.
  const [start = '', end] = time.split(' - ');
  return {
    id,
    title,
    due_date: dayFromToday(days),
    time,
    start_date: zonedTime(days, start),
    end_date: end && zonedTime(days, end),
    waiting_list_enable: false,
    available_places: 0,
    ...details,
  };
};

/** What the lists tell of it. */
export const toListedSession = (session: TrainingSession) => {
  // Fields are named one by one, so a new field of TrainingSession stays out of the lists until it
  // is added in both lines.
  const { id, title, subtitle, location, time, due_date, start_date, end_date } = session;
  return { id, title, subtitle, location, time, due_date, start_date, end_date };
};

export const wineService = session(801, 'Wine service on the floor', 10, '10:00 - 12:30', {
  subtitle: 'Open, pour and top up under way',
  description:
    '<p>Open, pour and top up under way: two and a half hours on the real floor, with real bottles and Jonas as a guest who knows what he wants.</p><p>You leave with one sentence for each of our twelve wines by the glass.</p>',
  location: 'Cellar, Marina Hotel',
  post_code: '46024 Valencia',
  available_places: 4,
  session_administrator: 'Jonas Lindqvist',
  notes: '<p>Bring your own corkscrew and the shoes you serve in.</p>',
  attachments: [file('Wine list, autumn.pdf')],
  instructions: [file('The way to the cellar.pdf')],
});

export const firstAid = session(802, 'First aid refresher', 12, '09:00 - 13:00', {
  description:
    '<p>Burns, cuts, choking, a guest who faints: half a day with the ambulance team, mostly on your knees and with your hands.</p><p>Your certificate is valid for two more years afterwards.</p>',
  location: 'Staff canteen',
  post_code: '46024 Valencia',
  available_places: 3,
  session_administrator: 'Amara Okafor',
  notes: 'Wear something you can kneel in.',
  attachments: [file('Emergency numbers.pdf')],
});

/** Without administrator, post code, place or end. */
export const knifeSkills = session(804, 'Knife skills with Daniel Ortega', 16, '15:00', {
  waiting_list_enable: true,
  instructions: [],
});

export const guestsOnThePhone = session(803, 'Speaking with guests on the phone', 23, '15:00 - 16:00', {
  subtitle: 'Online',
  description: '<p>What to say when the terrace is full.</p>',
  online_session_link: 'https://meet.example.com/guests-on-the-phone',
  available_places: 30,
  session_administrator: 'amara okafor',
});

/**
 * One place is left, so a single booking fills it.
 */
export const autumnMenu = session(335, 'Tasting: the autumn menu', 2, '16:00 - 17:00', {
  subtitle: 'All six dishes, with pairings',
  location: 'Terrace restaurant',
  available_places: 1,
});

/**
 * It took place twelve days ago.
 */
export const cheese = session(805, 'Cheese, and what to say about it', -12, '15:00 - 16:30', {
  location: 'Brasserie',
});

/** They belong to an outside training. */
export const sommelierSessions = [
  session(811, 'Tasting with a system', 8, '18:00 - 21:00', { available_places: 6, location: 'Wine school' }),
  session(812, 'A day in the vineyard', 26, '10:00 - 17:00', { waiting_list_enable: true }),
  session(813, 'Exam and certificate', 42, '18:00 - 20:00', { end_date: zonedTime(43, '20:00') }),
];

/**
 * Sessions have to be added here as well to be found through the list; exporting them is not
 * enough.
 */
export const trainingSessions = [
  wineService,
  firstAid,
  knifeSkills,
  guestsOnThePhone,
  autumnMenu,
  cheese,
  ...sommelierSessions,
];
