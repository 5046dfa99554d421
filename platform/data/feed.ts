import { zonedTime } from './dates.ts';
import { documentAddress, type StoredFile } from './documents.ts';
import { film, picture } from './pictures.ts';

const MEALS = ['dessert', 'recipe-soup', 'recipe-focaccia', 'recipe-fish'];

let photoCount = 0;
const photo = (name: string): StoredFile => ({
  id: 7000 + photoCount++,
  filename: `${name}.jpg`,
  url: picture(name),
});

const file = (id: number, filename: string, name: string, content_type: string): PostFile => ({
  id,
  filename,
  content_type,
  url: documentAddress(name),
});

interface Room {
  id: number;
  name: string;
  room_type: string;
  publishing_allowed: boolean;
  default: boolean;
  logo_url: string | null;
}

const room = (id: number, name: string, room_type: string, details: Partial<Room> = {}): Room => ({
  id,
  name,
  room_type,
  publishing_allowed: true,
  default: false,
  logo_url: null,
  ...details,
});

/** Shows the posts of all rooms. */
const LATEST_POSTS = room(20, 'Feed', 'feed_room', { publishing_allowed: false, default: true });
const CASA_ALAMEDA = room(21, 'Casa Alameda', 'public_room', { logo_url: picture('hotel-front') });
const KITCHEN = room(22, 'Kitchen', 'public_room');
const COMPANY_NEWS = room(23, 'Company news', 'official_room', { publishing_allowed: false });
const MARINA = room(24, 'Marina Hotel', 'public_room');

export const rooms = [
  LATEST_POSTS,
  CASA_ALAMEDA,
  COMPANY_NEWS,
  KITCHEN,
  MARINA,
  room(-1, 'Recognitions', 'recognitions_room'),
  room(26, 'Reviews', 'reviews_room', { publishing_allowed: false }),
  room(27, 'Ideas for the new rooftop bar and its garden', 'public_room'),
  room(28, 'Safety notices', 'official_room', { publishing_allowed: false }),
];

/** Whoever that was, the service no longer gives the name. */
export const LEFT_AUTHOR = 1190;

interface PostFile extends StoredFile {
  content_type: string;
}

export interface Post {
  id: number;
  created_at: string;
  title: string;
  preview_content: string;
  /** All of the text, as markup, where lists show only its beginning. */
  content?: string;
  /** Of the video. */
  still: string | null;
  room: Room | null;
  /** Who wrote it; none when the company did. Some have left since. */
  author?: number;
  video: { url: string; type: string } | null;
  images: StoredFile[];
  files: PostFile[];
  /** All files in one. */
  files_compressed_url: string | null;
  /** Who has confirmed that they have read it, where people are asked to. */
  readBy?: number[];
  comments_allowed: boolean;
  likes_allowed: boolean;
  dislikes_allowed: boolean;
  likes_count: number;
  dislikes_count: number;
  /** The last of those who liked it and who didn't. */
  likedBy: number[];
  dislikedBy: number[];
}

export const createPost = (
  id: number,
  days: number,
  place: Post['room'],
  title: string,
  preview_content: string,
  details: Partial<Post>,
): Post => ({
  id,
  created_at: zonedTime(days, '10:15'),
  title,
  preview_content,
  still: null,
  room: place,
  video: null,
  images: [],
  files: [],
  files_compressed_url: null,
  comments_allowed: true,
  likes_allowed: true,
  dislikes_allowed: true,
  likes_count: 0,
  dislikes_count: 0,
  likedBy: [],
  dislikedBy: [],
  ...details,
});

/** The newest first. */
export const posts: Post[] = [
  createPost(
    140,
    -1,
    CASA_ALAMEDA,
    'The terrace stays open until November',
    'Thank you for voting. We keep the terrace open on dry evenings, with blankets and two more heaters. Rotas follow on Wednesday.',
    {
      author: 1205,
      images: [photo('terrace')],
      likes_count: 42,
      dislikes_count: 1,
      likedBy: [1201, 1202, 1203],
      dislikedBy: [1208],
    },
  ),
  createPost(
    139,
    -3,
    KITCHEN,
    'Welcome Amara, Marco and Mei',
    'Three new colleagues start this week: <strong class="mention" data-mention-id="1204">@Amara Okafor</strong>, <strong class="mention" data-mention-id="1202">@Marco Bellini</strong> and <strong class="mention" data-mention-id="1203">@Mei Tanaka</strong>. Say hello and show them where the good coffee is.',
    {
      author: 1206,
      images: [photo('team'), photo('coffee')],
      files: [file(7504, 'Latte art.png', 'latte-art.png', 'image/png')],
      likes_count: 63,
      likedBy: [1204, 1205],
    },
  ),
  createPost(
    138,
    -4,
    COMPANY_NEWS,
    'Autumn menu: tasting on Wednesday',
    'Every shift tastes all six dishes. Please bring your questions about allergens and pairings, the chefs will be there.',
    {
      content: `
        <p>Every shift tastes all six dishes on <strong>Wednesday at 16:00</strong>, in the Terrace restaurant. Please bring your questions about allergens and pairings: <strong class="mention" data-mention-id="1206">@Daniel Ortega</strong> and <strong class="mention" data-mention-id="1204">@Amara Okafor</strong> will be there, and <strong>kitchen@casa.hotel</strong> answers the rest.</p>
        <ul>
          <li>Two dishes are vegan, four can be made without gluten.</li>
          <li>The duck is served pink. Say so when you take the order.</li>
          <li>Nuts are now in the dessert, no longer in the bread.</li>
        </ul>
        <p><img src="${picture('allergens')}"></p>
        <p>If you are off that day, watch the <a class="film" href='https://www.casa-alameda.example/tour?from="feed"' target="_self">short tour of the menu</a> before your next shift.</p>
        <iframe src="https://www.youtube.com/embed/aqz-KE-bpKQ" title="A tour of the menu" width="560" height="315"></iframe>`,
      images: [photo('autumn-menu')],
      files: [
        file(7501, 'Allergen notes, autumn.pdf', 'staff-document.pdf', 'application/pdf'),
        file(7502, 'Wine pairings by the glass.pdf', 'dessert-wines.pdf', 'application/pdf'),
        file(7503, 'Plating in six steps.pptx', 'plating.pptx', 'application/vnd.ms-powerpoint'),
      ],
      files_compressed_url: documentAddress('autumn-menu.zip'),
      readBy: [1206],
      likes_count: 27,
      dislikes_count: 2,
      likedBy: [1206],
      dislikedBy: [1202],
    },
  ),
  createPost(
    137,
    -6,
    MARINA,
    'Facade works from Monday',
    'The staff entrance moves to the courtyard for two weeks. Deliveries keep using the ramp.',
    {
      author: 1207,
      images: [photo('hotel-front')],
      readBy: [],
      likes_count: 9,
      dislikes_count: 3,
    },
  ),
  createPost(
    136,
    -7,
    KITCHEN,
    'How we fold napkins now',
    'One minute, four folds. <img alt="" src="data:," onerror="document.title = \'Markup from a service has run\'"><script>document.title = "A script from a service has run"</script>',
    {
      author: 1201,
      still: picture('table-setting'),
      video: { url: 'https://vimeo.com/1084537', type: 'vimeo' },
      likes_count: 5,
    },
  ),
  createPost(
    135,
    -8,
    null,
    'A long goodbye to the old cash desk, the card machine that only Ana could calm, and the drawer that never closed',
    '',
    { author: 1208, comments_allowed: false, dislikes_allowed: false, likes_count: 31 },
  ),
  createPost(
    134,
    -9,
    CASA_ALAMEDA,
    'Lost: one grey scarf',
    'Left in the <b>staff room</b> on Friday. It is warm and it is mine.',
    { author: 1203, images: [photo('notice')] },
  ),
  createPost(133, -10, KITCHEN, 'Four cups, four flowers', 'Pour slowly, then follow @Mei.', {
    author: LEFT_AUTHOR,
    still: picture('coffee'),
    video: { url: 'https://www.youtube.com/watch?v=aqz-KE-bpKQ', type: 'youtube' },
    likes_count: 12,
  }),
  createPost(
    132,
    -11,
    KITCHEN,
    'Plating the new dessert',
    'Questions to  kitchen@casa.hotel\nor to @Daniel.',
    {
      author: 1206,
      video: { url: film('dessert'), type: 'uploaded' },
      likes_count: 1,
      likedBy: [1202],
    },
  ),
  ...Array.from({ length: 31 }, (_, week) =>
    createPost(
      131 - week,
      -12 - 7 * week,
      KITCHEN,
      'Staff meals of the week',
      'The menu hangs at the pass.',
      {
        author: 1206,
        images: [photo(MEALS[week % MEALS.length])],
        likes_count: 40 - week,
      },
    ),
  ),
];

/** What the company puts on top of everybody's home page. */
export const pinnedItems = [
  {
    type: 'Post',
    id: 138,
    publish_at: zonedTime(0, '06:00'),
    title: 'The autumn menu is here',
    image_url: picture('autumn-menu'),
    preview_content:
      'Six new dishes start on Thursday. Read the <b>allergen notes</b> and the story behind each plate before your next shift, so that you can answer every guest with confidence.',
    end_date: null,
    first_block_id: null,
  },
  {
    type: 'PushSurvey',
    id: 61,
    publish_at: zonedTime(-2, '06:00'),
    title: 'How was your first month with us?',
    image_url: null,
    preview_content: 'Seven questions, two minutes, no names.',
    end_date: zonedTime(9, '20:00'),
    first_block_id: 9061,
  },
  {
    type: 'Post',
    id: 140,
    publish_at: zonedTime(-1, '10:15'),
    title: 'The terrace stays open until November, on dry evenings, with blankets and two more heaters',
    image_url: null,
    preview_content:
      'Thank you for voting.<img alt="" src="data:," onerror="document.title = \'Markup from a service has run\'">',
    end_date: null,
    first_block_id: null,
  },
  {
    type: 'Recognition',
    id: 12,
    publish_at: zonedTime(-1, '10:15'),
    title: 'Of a kind that the home page leaves out',
    image_url: null,
    preview_content: null,
    end_date: null,
    first_block_id: null,
  },
];

export const companyLinks = [
  {
    id: 71,
    title: 'Swap a shift with a colleague',
    description: 'The rules, and whom to ask when nobody can.',
    url: 'https://intranet.casa-alameda.example/swaps',
    cover_url: picture('team'),
    image_url: null,
    favourite: false,
  },
];
