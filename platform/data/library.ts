/*
 * Learning items to explore, news and links, in the field names of the learning service. Two small
 * builders fill in what the entries have in common, and an entry that differs spreads the result
 * and then overrides single fields. Texts that only some items have are kept apart in records by
 * id, so a lookup there may find nothing. The lists are built once at loading, which fixes their
 * dates and the comment counts taken from the news comments.
 */
import { dayFromToday, zonedTime } from './dates.ts';
import { newsComments } from './news.ts';
import { picture } from './pictures.ts';

/** What everybody finds at the learning service, in its own words. */

/** What people learn from an item. */
const topPoints: Record<number, string[] | undefined> = {
  501: [
    'Open a bottle without a sound',
    'Pour the first taste and read the guest’s face',
    'Top up at the right moment, never before',
  ],
  504: [
    'Tell three styles apart by one sip',
    'Five pairings that always work',
    'Offer a glass in one sentence',
  ],
  506: ['Where each glass stands'],
};

/**
 * An empty image name stays an empty string and never reaches picture. The age follows from the
 * id: the remainder keeps the minus sign, so -501 % 60 is -21 and the item was created 21 days
 * ago, while 510 gives 30 days. An id without top points gets an empty list rather than undefined.
 */
const resource = (
  id: number,
  sub_resource_type: string,
  title: string,
  image: string,
  optional_author: string | null,
  duration: number,
  tags: string[],
) => ({
  id,
  resource_type: 'additional_learning',
  sub_resource_type,
  title,
  image_url: image && picture(image),
  top_points: topPoints[id] ?? [],
  tags,
  created_on: dayFromToday(-id % 60),
  available_to: null as string | null,
  duration,
  optional_author,
});

/**
 * Overrides must come after the spread, or the builder's values would win: 506 would fall back to
 * additional_learning and 507 would lose its last day. The entries also cover the gaps a reader
 * has to handle, such as no author, no tags, no picture and a duration of 0.
 */
export const exploreItems = [
  resource(501, 'video', 'Wine service: from cork to glass', 'wine-service', 'Jonas Lindqvist', 14, ['Wine']),
  resource(502, 'video', 'Low-alcohol classics behind the bar', 'cocktail', 'Mei Tanaka', 12, ['Bar']),
  resource(503, 'module', 'A room ready in twenty-two minutes', 'housekeeping', 'Housekeeping team', 18, [
    'Rooms',
  ]),
  resource(504, 'pdf', 'Dessert wines without fear', 'dessert', 'Marco Bellini', 6, ['Wine', 'Dessert']),
  resource(505, 'soundcloud', 'The history of our house', 'hotel-front', 'Front office', 9, []),
  {
    ...resource(506, 'video', 'Set a table in ninety seconds', 'table-setting', null, 2, ['Service']),
    resource_type: 'bitesize_resource',
  },
  {
    ...resource(507, 'image', 'Latte art in five steps', 'coffee', 'Mei Tanaka', 5, ['Coffee']),
    available_to: dayFromToday(9),
  },
  resource(
    508,
    'powerpoint',
    'Plating for large parties: two hundred covers, four cooks, one pass and no cold plate',
    '',
    'Daniel Ortega',
    25,
    ['Kitchen'],
  ),
  resource(509, 'link', 'Words for guests: Italian, French, German', 'reception', null, 0, ['Languages']),
  resource(510, 'module', 'Allergens in our cocktails', 'allergens', 'Mei Tanaka', 11, ['Bar', 'Allergens']),
];

/**
 * Every field is optional, and items 503 and 510 have no entry whatsoever. Which field is set goes
 * with the sub_resource_type: videos have a video_url, the pdf, image and powerpoint a file_name,
 * and the soundcloud and link items a link_url.
 */
interface ExploreDetails {
  /**
   * Markup, not plain text.
   */
  description?: string;
  video_url?: string;
  link_url?: string;
  /**
   * A bare name without a path; whoever uses it has to turn it into an address.
   */
  file_name?: string;
}

/** More of them, for their own pages. */
export const exploreDetails: Record<number, ExploreDetails | undefined> = {
  501: {
    description:
      '<p>Jonas shows the whole ritual at table twelve. Watch it once, then try it with <b>water</b> before your shift.</p>',
    video_url: 'https://www.youtube.com/watch?v=aqz-KE-bpKQ',
  },
  502: { video_url: 'https://vimeo.com/1084537' },
  504: {
    description:
      '<p>Two pages to read before the evening shift, or to keep on the phone. Marco wrote down the sentences that guests remember.</p>',
    file_name: 'dessert-wines.pdf',
  },
  505: { link_url: 'https://soundcloud.com/casa-alameda/the-history-of-our-house' },
  506: { video_url: 'https://www.youtube.com/watch?v=aqz-KE-bpKQ' },
  507: { file_name: 'latte-art.png' },
  508: { file_name: 'plating.pptx' },
  509: { link_url: 'https://languages.casa-alameda.example/guests?words=200' },
};

/**
 * The number of days is zero or negative, counted from today. The comment count is read from a
 * fresh set of newsComments, so 702 gets 14 and 704, which has no entry, gets 0. It is a number
 * fixed at loading: comments added later to the data of demoData don't change it. The cast lets an
 * item replace the date with null.
 */
const news = (id: number, days: number, title: string, image: string, description: string) => ({
  id,
  resource_type: 'news',
  status: 'Unread',
  title,
  description,
  published_date: zonedTime(days, '09:30') as string | null,
  thumbnail_url: image && picture(image),
  comment_count: newsComments()[id]?.length ?? 0,
});

/**
 * Not sorted by date: 704, six days old, comes after 703, nine days old, and 705 has no date.
 * Whoever needs the newest first must sort and decide where null belongs.
 */
export const newsItems = [
  news(
    701,
    -1,
    'Two new houses join the group',
    'terrace',
    'From next month we welcome the teams of Hotel Mirador and the harbour brasserie. Here is who they are and how to reach them.',
  ),
  {
    ...news(
      702,
      -4,
      'The autumn menu is here',
      'autumn-menu',
      'Six new dishes start on Thursday. Read the allergen notes before your next shift.',
    ),
    status: 'Read',
  },
  news(
    703,
    -9,
    'A green key for the Marina Hotel',
    'hotel-front',
    'The auditors liked our kitchen gardens most.',
  ),
  news(
    704,
    -6,
    'Uniforms: what changes, what stays, whom to ask and where to leave the old ones before the month is over',
    '',
    'A long headline without a picture.',
  ),
  {
    ...news(705, 0, 'How we share tips', 'staff-offers', 'The rules in five sentences.'),
    published_date: null,
  },
  news(
    706,
    -15,
    'Coffee from a new roaster',
    'coffee',
    'Taste it at <i>any</i> staff meal.<img src="data:," onerror="document.title = \'Markup from a service has run\'">',
  ),
];

/**
 * The picture may be in cover_url, in image_url or in neither, so both have to be looked at. Three
 * operators refer to this same array, and a change to an entry would show for each of them.
 */
export const learningLinks = [
  {
    id: 901,
    title: 'Staff offers and discounts',
    description: 'Gyms, phone plans and cinema tickets at a lower price for everyone who works with us.',
    link: 'https://offers.casa-alameda.example/',
    cover_url: picture('staff-offers'),
    image_url: null,
    favourite: false,
  },
  {
    id: 902,
    title: 'Room rates for friends and family',
    description: 'Book any of our eleven houses at the colleague rate, up to thirty nights a year.',
    link: 'https://www.casa-alameda.example/friends?code=family&nights=30',
    cover_url: null,
    image_url: picture('reception'),
    favourite: true,
  },
  {
    id: 903,
    title: 'An old link that no longer leads anywhere',
    description: null,
    link: 'javascript:alert("A link has run")',
    cover_url: null,
    image_url: null,
    favourite: false,
  },
];
