import { PostListItem } from '@app/engagement';
import { Tile } from '@app/tiles';

export const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000);
const picture = (name: string) => `/pictures/${name}.svg`;

export interface TileGroup {
  name: string;
  /** Like the lists of the app that show such tiles. */
  height?: 'tile223' | 'tile300' | 'tile400' | 'tile405' | 'tile418' | 'tile420';
  showButtons?: boolean;
  tiles: Tile[];
}

const trainingSessions: Tile[] = [
  {
    id: 51,
    type: 'training-session',
    title: 'Wine service on the floor, with real bottles and a guest who knows what he wants',
    location: 'Cellar, Marina Hotel',
    extras: {
      startDate: new Date(2026, 9, 22, 10),
      endDate: new Date(2026, 9, 22, 12, 30),
      availablePlaces: 4,
    },
  },
  {
    id: 52,
    type: 'training-session',
    title: 'A day in the vineyard',
    isOverdue: true,
    extras: {
      startDate: new Date(2026, 10, 7, 10),
      endDate: new Date(2026, 10, 8, 17),
      availablePlaces: 0,
      isWaitingListEnabled: true,
    },
  },
  {
    id: 53,
    type: 'training-session',
    isBooking: true,
    title: 'First aid refresher',
    status: 'Reserved',
    extras: { startDate: new Date(2026, 10, 4, 9) },
  },
];

const post: PostListItem = {
  id: 41,
  feedItemType: 'post',
  createdAt: new Date(2026, 9, 11),
  title: 'The terrace stays open until November',
  previewContent:
    'Thank you for voting, <strong class="mention">@Ana Lopez</strong> and everybody else. We keep the terrace open on dry evenings, with blankets and two more heaters. Rotas follow on Wednesday.',
  thumbnailUrl: picture('terrace'),
  roomInfo: { id: 1, name: 'Casa Alameda', roomType: 'public_room', publishingAllowed: false, default: true },
  owner: { id: 1, name: 'Jonas Lindqvist', avatarUrl: '', type: 'employee' },
  canManage: false,
  commentsAllowed: true,
  commentsCount: 8,
  likesAllowed: true,
  likesCount: 42,
  isLiked: true,
  dislikesAllowed: true,
  dislikesCount: 1,
  isDisliked: false,
  images: [],
  recentLikes: [],
  recentDislikes: [],
};

const recognition = {
  id: 42,
  feedItemType: 'recognition',
  recognitionType: 'teamWork',
  recognizedEmployee: {
    fullName: 'Mei Tanaka',
    avatarUrl: picture('person-mei'),
    initials: 'MT',
    job: 'Bartender',
    company: 'Rooftop bar',
  },
  recognizerEmployee: {
    fullName: 'Maximiliane-Charlotte von Hohenstein-Wallersberg',
    avatarUrl: '',
    initials: 'MV',
    job: 'Assistant to the regional head of housekeeping',
    company: 'Marina Hotel',
  },
  roomInfo: { name: 'Recognitions' },
  createdAt: new Date(2026, 9, 11),
  content:
    'Ninety covers in the rain, and nobody got wet. Next time you carry the parasols, and I carry the rest.',
  commentsCount: 1,
  likesCount: 31,
  isLiked: true,
  dislikesCount: 0,
  isDisliked: false,
};

/** One tile of every kind and state, with texts that are too long and data that is missing. */
export const TILE_GROUPS: TileGroup[] = [
  {
    name: 'With a picture',
    tiles: [
      {
        id: 1,
        type: 'module',
        title: 'Food safety: storing and reheating',
        imageUrl: picture('food-safety'),
        dueDate: new Date(2026, 9, 9),
        status: 'Incomplete',
        isOverdue: true,
      },
      {
        id: 2,
        type: 'module',
        title: 'When a guest complains: listen, fix, follow up, and tell the whole team about it',
        imageUrl: picture('reception'),
        description: 'What to say first, what to write down, and who decides about a free dessert.',
        completedPercentage: 35,
      },
      {
        id: 3,
        type: 'optional-learning',
        learningType: 'pdf',
        title: 'Latte art in five steps',
        imageUrl: picture('coffee'),
        status: 'Complete',
        isFavourite: true,
      },
      {
        id: 4,
        type: 'workbook',
        title: 'Closing the house: fire and doors',
        imageUrl: picture('fire-safety'),
        reviewer: 'Jonas Lindqvist',
        status: 'Submitted',
      },
      {
        id: 5,
        type: 'survey',
        title: 'How was your first month with us?',
        imageUrl: picture('team'),
        dueDate: new Date(2026, 9, 21),
        time: '18:00',
        status: 'Incomplete',
      },
      {
        id: 6,
        type: 'module',
        learningType: 'video',
        title: 'Wine service: from cork to glass',
        imageUrl: picture('wine-service'),
        status: 'Unread',
        isLocked: true,
        sortOrder: 3,
      },
      {
        id: 7,
        type: 'challenge',
        title: 'Terrace quiz: who knows the guests?',
        imageUrl: picture('terrace'),
        completedPercentage: 40,
        score: 120,
      },
      {
        id: 8,
        type: 'challenge',
        title: 'Cocktails against the clock',
        imageUrl: picture('cocktail'),
      },
    ],
  },
  {
    name: 'Without a picture',
    tiles: [
      {
        id: 11,
        type: 'appraisal',
        title: 'Autumn conversation',
        dueDate: new Date(2026, 9, 30),
        time: '10:00',
        appraiser: 'Maximiliane von und zu Hohenstein-Wallerstein',
        status: 'Incomplete',
      },
      {
        id: 12,
        type: 'goal',
        title: 'Lead a section on my own',
        dueDate: new Date(2026, 11, 31),
        reviewer: 'Jonas Lindqvist',
        completedPercentage: 33.333,
      },
      {
        id: 13,
        type: 'competence',
        title: 'Advising on wine, beer and everything without alcohol',
        dueDate: new Date(2026, 10, 2),
        description:
          'Recommends a wine for each course, explains the choice in one sentence and offers an alternative without alcohol.',
        status: 'Complete',
      },
      {
        id: 14,
        type: 'noticeboard',
        title: 'Uniform and shoes',
        dueDate: new Date(2026, 9, 5),
        status: 'Read',
      },
      {
        id: 15,
        type: 'collection',
        title: 'My first ninety days',
        isFavourite: true,
        status: 'Incomplete',
        isOverdue: true,
      },
      {
        id: 16,
        type: 'external-training',
        title: 'Sommelier, level one',
        dueDate: new Date(2026, 9, 20),
        location: 'Wine school, Valencia',
        description: 'Grapes, soils and cellars, with a tasting each day and an examination at the end.',
        extras: { startDate: new Date(2026, 9, 22, 10), endDate: new Date(2026, 9, 24, 17, 30) },
        status: 'Incomplete',
        isLocked: true,
      },
      {
        id: 17,
        type: 'kiv-staff-document',
        title: 'Payslip September 2026',
        dueDate: new Date(2026, 8, 30),
        status: 'Signed',
      },
      {
        id: 18,
        type: 'news',
        title: 'The staff entrance moves to the yard',
        description: 'From Monday on, please come in through the yard.',
        extras: { commentsCount: 1, likesCount: 4, dislikesCount: 1 },
      },
    ],
  },
  { name: 'Training sessions', tiles: trainingSessions },
  {
    name: 'Training sessions to book',
    height: 'tile223',
    showButtons: true,
    tiles: trainingSessions,
  },
  {
    name: 'Time and attendance',
    tiles: [
      {
        id: 0,
        type: 'kiv-staff-working',
        title: 'Today’s clock-in',
        isJob: true,
        tileActionButton: true,
        dueDate: new Date(2026, 9, 12, 8, 58),
        location: 'Terrace restaurant',
        jobPosition: 'WT',
        jobColor: '#2e7d6b',
      },
      {
        id: 0,
        type: 'kiv-staff-working',
        title: 'Today’s clock-in',
        isJob: true,
        onBreak: true,
        dueDate: new Date(2026, 9, 12, 8, 58),
        location: 'Conference centre Alameda, banqueting on the second floor',
        jobPosition: 'WT',
        jobColor: '#2e7d6b',
      },
      {
        id: 0,
        type: 'kiv-staff-next-shift',
        title: 'Next shift',
        isJob: true,
        tileActionButton: true,
        dueDate: inHours(14.5),
        shiftUnit: 'Terrace restaurant',
        shifts: [
          {
            time: '09:00 - 13:00',
            jobPosition: 'wt',
            jobColor: '#2e7d6b',
            startDate: inHours(14.5).toISOString(),
          },
          {
            time: '18:00 - 22:30',
            jobPosition: 'ho',
            jobColor: '#3b6fb6',
            startDate: inHours(24).toISOString(),
          },
        ],
      },
      { id: 0, type: 'kiv-staff-next-shift', title: 'Next shift', notShift: true },
      {
        id: 0,
        type: 'kiv-staff-shift-proposal',
        title: 'Shift Proposal',
        isShiftProposal: true,
        icon: 'briefcase-clock',
        dueDate: inHours(24),
        shiftStartDate: '2026-10-17T18:00:00',
        shiftUnit: 'Rooftop bar of the Hotel Mirador, Paseo de la Alameda 12',
        time: '18:00 - 23:30',
        jobPosition: 'BT',
        jobColor: '#c2571a',
        creationUser: 'Maximiliane von und zu Hohenstein-Wallerstein',
      },
      {
        id: 0,
        type: 'kiv-staff-next-holiday',
        title: 'Next holiday',
        isNextHoliday: true,
        holidayStartDate: '2026-10-26',
        holidayEndDate: '2026-10-30',
        daysToHoliday: 14,
        totalDays: 5,
      },
      {
        id: 0,
        type: 'kiv-staff-next-holiday',
        title: 'Next holiday',
        isNextHoliday: true,
        noHolidays: true,
        holidayBalance: 9,
      },
      {
        id: 0,
        type: 'kiv-staff-finished-shift',
        title: '',
        finishedShift: true,
        clockins: '08:58 - 13:04, 17:56 - 22:31',
        workedTime: 29_460,
        breakTimes: '15min, 20min',
        shiftUnit: 'Terrace restaurant',
      },
    ],
  },
  {
    name: 'Compliance',
    tiles: [
      {
        id: 0,
        type: 'daily-checks',
        title: 'Today’s tasks',
        completedPercentage: 65,
        assignedOpenDeviationCount: 1,
      },
      { id: 0, type: 'daily-checks', title: 'Today’s tasks', completedPercentage: 100 },
      {
        id: 1,
        type: 'compliance-sop',
        title: 'Procedures',
        totalComplianceUpdates: 3,
        complianceLocations: [
          { name: 'Casa Alameda', url: '', updates: 1 },
          { name: 'Marina Hotel', url: '', updates: 2 },
        ],
      },
      { id: 1, type: 'compliance-sop', title: 'Procedures', totalComplianceUpdates: 1 },
    ],
  },
  {
    name: 'To explore',
    height: 'tile418',
    tiles: [
      {
        id: 21,
        type: 'bitesize-resource',
        learningType: 'video',
        isBitesizeLearning: true,
        title: 'Set a table in ninety seconds',
        imageUrl: picture('table-setting'),
        description: 'Cutlery from the outside in, glasses in a row, and the napkin last.',
        durationMins: 2,
        status: 'Unread',
      },
      {
        id: 22,
        type: 'optional-learning',
        learningType: 'soundcloud',
        title: 'Allergens',
        imageUrl: picture('allergens'),
        description:
          'All fourteen, where they hide, what to say when you are not sure, and whom to ask before the plate leaves the kitchen.',
        author: 'Food Standards and Hospitality Training Association of the Region of Valencia',
        durationMins: 12,
        status: 'Unread',
        launched: true,
      },
    ],
  },
  {
    name: 'News',
    height: 'tile420',
    tiles: [
      {
        id: 31,
        type: 'news',
        title: 'Two new houses join the group',
        imageUrl: picture('terrace'),
        description:
          'From November we welcome the teams of Hotel Mirador and the harbour brasserie. Here is who they are and how to reach them.',
        extras: { commentsCount: 2, likesCount: 18, dislikesCount: 1, isLiked: true },
      },
      {
        id: 32,
        type: 'news',
        title: 'Menu',
        imageUrl: picture('autumn-menu'),
        description: 'Autumn starts on Monday.',
        status: 'Unread',
      },
    ],
  },
  {
    name: 'Feed',
    height: 'tile400',
    tiles: [
      post,
      {
        ...post,
        title: 'Rota',
        thumbnailUrl: '',
        roomInfo: undefined,
        commentsAllowed: false,
        isLiked: false,
      },
      recognition,
      { ...recognition, recognitionType: 'kindness', roomInfo: undefined, content: 'Thank you.' },
    ] as Tile[],
  },
  {
    name: 'Links',
    height: 'tile405',
    tiles: [
      {
        id: null,
        type: 'external-link',
        title: 'Staff offers and discounts',
        imageUrl: picture('staff-offers'),
        description: 'Gyms, phone plans and cinema tickets at a lower price for everyone who works with us.',
      },
    ],
  },
];
