import { hoursAgo } from './dates.ts';
import type { StoredFile } from './documents.ts';
import { LEFT_AUTHOR } from './feed.ts';
import { picture } from './pictures.ts';

/** On a post, or on another comment. */
export interface Comment {
  id: number;
  postId: number;
  parentId: number | null;
  author: number;
  created_at: string;
  edited_at: string | null;
  /** Markup, with mentions. */
  comment: string;
  likes_count: number;
  /** Those of the demo people who like it. */
  likedBy: number[];
  gif_url: string | null;
  images: StoredFile[];
}

let commentCount = 0;

export const createComment = (
  postId: number,
  author: number,
  hours: number,
  text: string,
  details: Partial<Comment> = {},
): Comment => ({
  id: 4100 + commentCount++,
  postId,
  parentId: null,
  author,
  created_at: hoursAgo(hours),
  edited_at: null,
  comment: text,
  likes_count: 0,
  likedBy: [],
  gif_url: null,
  images: [],
  ...details,
});

const SCARF = createComment(
  134,
  1202,
  2,
  'On the hook behind the bar, next to the lemons. <strong class="mention" data-mention-id="1203">@Mei Tanaka</strong>, yours?',
  { likes_count: 3 },
);
const PUMPKIN = createComment(138, 1201, 5, 'Is the pumpkin dish still vegan with the new sauce?', {
  likes_count: 4,
});

const WELCOME = createComment(139, 1207, 26, 'Welcome to all three of you!', { likes_count: 12 });
const WELCOMES = ['At last.', 'See you at the pass.', 'Benvenuto, Marco!', 'Coffee at ten?'];

/** The newest first. */
export const comments: Comment[] = [
  SCARF,
  createComment(134, 1203, 1, 'That’s the one! Coffee is on me tomorrow.', {
    parentId: SCARF.id,
    likes_count: 2,
    likedBy: [1202],
  }),
  createComment(134, 1206, 5, 'Whoever finds it gets the last slice.', {
    likes_count: 11,
    images: [{ id: 7901, filename: 'Last slice.jpg', url: picture('dessert') }],
  }),
  PUMPKIN,
  createComment(138, 1206, 4, 'It is. The cream is made of <em>oats</em> <img alt="" src="data:,">now.', {
    parentId: PUMPKIN.id,
    edited_at: hoursAgo(3),
  }),
  createComment(138, 1203, 6, 'I will bring two alcohol-free pairings to try.', {
    likes_count: 9,
    likedBy: [1202],
  }),
  createComment(138, 1207, 20, 'Table & bar: quince < 5 kg left, so order today.'),
  createComment(138, LEFT_AUTHOR, 30, 'Save me a fig.'),
  WELCOME,
  ...Array.from({ length: 12 }, (_, index) =>
    createComment(139, 1201 + (index % 8), 14 + index, `And from table ${12 - index}.`, {
      parentId: WELCOME.id,
    }),
  ),
  ...Array.from({ length: 14 }, (_, index) =>
    createComment(139, 1201 + (index % 8), 27 + 3 * index, WELCOMES[index % WELCOMES.length]),
  ),
  createComment(137, 1205, 140, 'The ramp is icy in the morning.'),
  ...Array.from({ length: 8 }, (_, index) =>
    createComment(140, 1208 - (index % 8), 20 + index, 'Blankets, please, and the <b>good</b> lamps.'),
  ),
];
