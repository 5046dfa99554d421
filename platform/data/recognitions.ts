import { hoursAgo } from './dates.ts';
import { people, type Person } from './people.ts';
import { drawing } from './pictures.ts';
import { recognitionSurvey } from './surveys.ts';

export const recognitionReasons = [
  { id: 1, name: 'Teamwork', description: 'Nobody carries a full tray alone.', icon: 'teamwork' },
  { id: 2, name: 'Excellence', description: 'Done well, then a little better.', icon: 'excellence' },
  { id: 3, name: 'Respect', description: 'Kind words, also at ten at night.', icon: 'respect' },
  { id: 4, name: 'Guest care', description: 'Sees what a guest needs first.', icon: 'care' },
  { id: 5, name: 'Ideas', description: null, icon: 'ideas' },
].map(({ icon, ...reason }) => ({ ...reason, image_url: drawing(`reason-${icon}`) }));

/** Asked of whoever has thanked for this reason. */
export const SURVEYED_REASON = 3;

export const surveyAfterRecognition = {
  id: recognitionSurvey.id,
  first_block_id: recognitionSurvey.blocks[0].id,
  name: 'Saying thank you',
};

interface RecognitionAnswer {
  from: number;
  message: string;
  created_at: string;
}

/** What colleagues thank one another for. */
export interface Recognition {
  /** Recognitions of one colleague and those of a group are numbered apart. */
  id: number;
  kind: 'internal' | 'groupal';
  reason: number;
  from: number;
  to: number[];
  groupName?: string;
  comment: string;
  created_at: string;
  likes_count: number;
  likedBy: number[];
  answers: RecognitionAnswer[];
}

type Words = Pick<Recognition, 'from' | 'to' | 'reason' | 'comment'> & Partial<Recognition>;

const DAY = 24;

const recentWords: Words[] = [
  {
    from: 1201,
    to: [1205],
    reason: 1,
    comment:
      'You carried plates with us when table twelve became table thirty. We got out on time because of you.',
    created_at: hoursAgo(0.4),
    likes_count: 6,
  },
  {
    from: 1205,
    to: [1202],
    reason: 4,
    comment: 'A guest’s birthday, no cake, full house. You found a candle and four colleagues who can sing.',
    created_at: hoursAgo(2),
    likes_count: 18,
    likedBy: [1201],
  },
  {
    from: 1204,
    to: [1205],
    reason: 4,
    comment:
      'Thank you for driving across town for the gluten-free bread. The birthday guest cried, in a good way.',
    created_at: hoursAgo(3),
    likes_count: 11,
    answers: [{ from: 1205, message: 'Any time. Coffee is on me!', created_at: hoursAgo(1) }],
  },
  {
    from: 1206,
    to: [1201, 1203, 1205],
    groupName: 'Terrace team',
    reason: 1,
    comment: 'Ninety covers in the rain, and nobody got wet. Thank you all!',
    created_at: hoursAgo(21),
    likes_count: 31,
    likedBy: [1202],
    answers: [
      { from: 1201, message: 'Next time you carry the parasols!', created_at: hoursAgo(19) },
      { from: 1203, message: 'And the drinks stayed dry.', created_at: hoursAgo(18) },
    ],
  },
  {
    from: 1202,
    to: [1201, 1203, 1204, 1205, 1206, 1208],
    groupName: 'Everybody who found my keys, my phone and then my keys again, on one single Tuesday',
    reason: 3,
    comment: '<b>Sorry</b>, and thank you.',
    created_at: hoursAgo(2 * DAY),
  },
  {
    from: 1203,
    to: [1205],
    reason: 5,
    comment: 'You asked me to teach you the shaker, in front of everybody. That made my first week.',
    created_at: hoursAgo(3 * DAY),
    answers: [{ from: 1205, message: 'My shirt has never been the same.', created_at: hoursAgo(2 * DAY) }],
  },
];

const EVERYDAY_WORDS = [
  'Thank you for staying until the last glass was polished.',
  'The best Friday service this year.',
  'You saw that I was lost, and said nothing but where to go.',
  'Two hundred breakfasts, and a smile with each of them.',
];

/** As many more as each person's count says, since that is what their profile shows. */
const olderWords = (person: Person): Words[] => {
  const others = people().filter(({ id }) => id !== person.id);
  const recent = recentWords.filter(({ to }) => to.includes(person.id)).length;
  return Array.from({ length: Math.max(0, (person.recognitionsCount ?? 0) - recent) }, (_, index) => ({
    from: others[index % others.length].id,
    to: [person.id],
    reason: 1 + (index % recognitionReasons.length),
    comment: EVERYDAY_WORDS[index % EVERYDAY_WORDS.length],
    created_at: hoursAgo((4 + 6 * index) * DAY + (person.id % 10)),
    likes_count: index % 7,
  }));
};

/** The newest first. */
export function recognitions(): Recognition[] {
  const words = [...recentWords, ...people().flatMap(olderWords)];
  words.sort((one, other) => other.created_at!.localeCompare(one.created_at!));
  const counts = { internal: 0, groupal: 0 };
  return words
    .reverse()
    .map((details): Recognition => {
      const kind = details.groupName ? 'groupal' : 'internal';
      const id = ++counts[kind];
      return { id, kind, created_at: '', likes_count: 0, likedBy: [], answers: [], ...details };
    })
    .reverse();
}
