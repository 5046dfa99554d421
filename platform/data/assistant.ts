import { APP_ORIGIN, SERVICES_ORIGIN } from '../addresses.ts';
import { hoursAgo } from './dates.ts';
import { picture } from './pictures.ts';

/** What the assistant can do, in the order in which people see it. */
const CAPABILITIES = [
  'client_kb',
  'business_information',
  'take_me_to',
  'operational_sequences',
  'orvel_kb',
  'hospitality_kb',
  'issues',
  'feedback',
  'ideas',
  'smart_analysis',
] as const;

export type Capability = (typeof CAPABILITIES)[number];

/** Who has the assistant, by their number, and what it does for them. */
const granted: Record<number, readonly Capability[]> = {
  1202: ['client_kb', 'take_me_to', 'hospitality_kb'],
  1203: CAPABILITIES,
  1205: CAPABILITIES,
  1206: [],
};

/** Nobody has these yet, but for those who have everything. */
const COMING_SOON: Capability[] = ['ideas', 'business_information'];

export const hasAssistant = (personId: number) => personId in granted;

export const isGranted = (capability: Capability, personId: number) =>
  !!granted[personId]?.includes(capability);

export const featuresOf = (personId: number) => [
  { code: 'weather', available: true, granted: true }, // the app doesn't know it
  ...CAPABILITIES.map((code) => {
    const isMine = isGranted(code, personId);
    return { code, available: isMine || !COMING_SOON.includes(code), granted: isMine };
  }),
];

interface Suggestion {
  label: string;
  value: string;
}

interface Attachment {
  name: string;
  url: string;
  format: string;
  type: 'link' | 'file';
}

export interface Answer {
  text: string;
  tool: string;
  source?: { type: string; meta?: string[] };
  attachments?: Attachment[];
  suggestions?: Suggestion[];
}

interface Topic extends Answer {
  /** What a question about it has in it. */
  words: RegExp;
  capability: Capability;
}

const ask = (value: string, label = value): Suggestion => ({ label, value });

const link = (name: string, url: string): Attachment => ({ name, url, format: 'html', type: 'link' });

/** The help pages that answers lead to. */
export const articles = [
  {
    name: 'holidays',
    title: 'Asking for holidays',
    text: 'Open “Shifts and absences”, choose the days and send them. Your manager answers within a week.',
  },
];

const holidaysArticle = link('Asking for holidays', `${SERVICES_ORIGIN}/services/assistant-pages/holidays`);

const screens = [
  { name: 'shifts', path: '/shifts-and-absences', steps: ['orvel pavo', 'SHIFTS AND ABSENCES'] },
  { name: 'news', path: '/feed', steps: ['orvel pavo', 'feed'] },
  { name: 'colleagues', path: '/company/colleagues', steps: ['orvel pavo', 'company', 'colleagues'] },
  { name: 'training', path: '/learning/required', steps: ['orvel pavo', 'learning', 'required'] },
];

const ROOMS = [
  'reception',
  'lobby',
  'bar',
  'terrace',
  'kitchen',
  'cellar',
  'laundry',
  'pool',
  'spa',
  'gym',
  'garage',
];

/** Some 10,000 characters. */
const handbook = ROOMS.map(
  (room) => `## The ${room}

Whoever comes first opens the ${room}, and whoever leaves last closes it. Nobody does both on one day.

1. **Light**: switch on every lamp in the ${room}, and write down those that stay dark. The porter has new ones.
2. **Floor**: look for water and broken glass, also behind the door. Put up the yellow sign before you fetch a mop.
3. **Temperature**: between 19 and 23 degrees. The thermometer of the ${room} hangs beside the fire extinguisher.
4. **Guests**: greet them first, then go on with the list. A guest who waits in the ${room} is never in the way.
5. **Deliveries**: check them against the order, sign with your full name, and leave nothing standing in the ${room}.
6. **Keys**: they go back into the safe, each on its own hook. Ring the night porter when the one of the ${room} is missing.

| When | Who looks after the ${room} |
| --- | --- |
| until three | the early shift |
| after that | the late shift, and at weekends the duty manager |
`,
).join('\n');

/** Wider than a panel in every way. */
const prices = `The prices of **all houses**, as the tills have them:

| Drink | Casa Alameda | Marina Hotel | Rooftop bar | Terrace restaurant | Beach club |
| --- | ---: | ---: | ---: | ---: | ---: |
| Coffee<br/>to take away | 2.40 € | 2.60 € | 3.20 € | 2.80 € | 3.00 € |
| Fresh orange juice | 4.50 € | 4.80 € | 6.00 € | 5.20 € | 5.50 € |
| Cava by the glass | 5.00 € | 5.50 € | 12.00 € | 6.50 € | 8.00 € |

1. Have the till write them down:

   \`\`\`
   till prices --houses "Casa Alameda, Marina Hotel, Rooftop bar" --group drinks --as table --order name
   \`\`\`

2. Hang the list where guests see it, as here:

   ![The terrace with its price list](${picture('banner-terrace')})`;

/** What the assistant knows. The first that fits a question answers it. */
export const topics: Topic[] = [
  {
    words: /handbook/i,
    capability: 'client_kb',
    tool: 'internal_procedures',
    text: handbook,
    source: { type: 'internal_procedures', meta: ['House handbook.pdf'] },
  },
  {
    words: /prices/i,
    capability: 'client_kb',
    tool: 'internal_procedures',
    text: prices,
    source: {
      type: 'internal_procedures',
      meta: [
        'Prices.pdf',
        'How prices are agreed on between the houses and the food and beverage management, 3rd edition.pdf',
        'Price_lists_of_all_houses_including_those_that_open_only_in_summer_and_at_weekends.xlsx',
      ],
    },
    suggestions: [
      ask('Who may change a price while the restaurant is open and guests have seen the old one already?'),
    ],
  },
  {
    words: /till.*(short|missing|differ)|(short|missing|differ).*till/i,
    capability: 'client_kb',
    tool: 'internal_procedures',
    text: 'Count again with a colleague. Up to **5 €** you only note it; above that, ring the duty manager before you leave.',
    source: { type: 'internal_procedures', meta: ['Cash differences.pdf'] },
  },
  {
    words: /\btill\b|cash up/i,
    capability: 'client_kb',
    tool: 'internal_procedures',
    text: `To close the till at **Casa Alameda**:

1. Print the report of the day. Its last line reads \`{total}{tips}\`.
2. Count the cash, and leave the float in the drawer:

   | House | Float |
   | --- | ---: |
   | Casa Alameda | 200 € |
   | Marina Hotel | 150 € |
   | Rooftop bar | 100 € |

3. Put the rest into the safe, with the report around it.

- Cards need no counting.
- Tips go into the blue tin.`,
    source: {
      type: 'internal_procedures',
      meta: ['Closing the till.pdf', 'Floats by house.pdf', 'Keys and safes.pdf'],
    },
    suggestions: [ask('What if the till is short?', 'The till is short'), ask('When is breakfast?')],
  },
  ...screens.map(({ name, path, steps }): Topic => ({
    words: new RegExp(`(take|bring|show|open|where).*\\b${name}`, 'i'),
    capability: 'take_me_to',
    tool: 'take_me_to',
    text: `Here you find your ${name}.`,
    source: { type: 'take_me_to', meta: steps },
    attachments: [link(name, APP_ORIGIN + path)],
  })),
  {
    words: /breakfast|opening hours|when .*open/i,
    capability: 'business_information',
    tool: 'bussiness_information',
    text: `| House | Breakfast | Kitchen closes |
| --- | --- | --- |
| Casa Alameda | 7:00 to 10:30 | 23:00 |
| Marina Hotel | 6:30 to 11:00 | 22:30 |
| Rooftop bar | none | 1:00 |`,
  },
  {
    words: /holiday|day off/i,
    capability: 'orvel_kb',
    tool: 'knowledge_base',
    text: 'You ask for holidays in **Shifts and absences**. Days that are still open have a dotted border.',
    source: { type: 'knowledge_base' },
    attachments: [holidaysArticle],
    suggestions: [ask('Take me to my shifts')],
  },
  {
    words: /wine|serve/i,
    capability: 'hospitality_kb',
    tool: 'hospitality_knowledge',
    text: 'Serve sparkling wine at *6 to 8 °C*, white at *8 to 12 °C* and red at *14 to 18 °C*. Present the label first.',
    source: { type: 'hospitality_knowledge' },
  },
  {
    words: /open(ing)? the|routine/i,
    capability: 'operational_sequences',
    tool: 'operational_sequence',
    text: '1. Unlock the terrace.\n2. Switch on the coffee machine.\n3. Check the reservations.\n4. Open the doors.',
  },
  {
    words: /broken|leak/i,
    capability: 'issues',
    tool: 'report_issue',
    text: 'The house technician knows. Keep guests away from there until he has come.',
  },
  { words: /idea/i, capability: 'ideas', tool: 'new_idea', text: 'A good one! It is with your manager now.' },
  {
    words: /feedback/i,
    capability: 'feedback',
    tool: 'feedback',
    text: 'Thank you. The management reads it on Monday.',
  },
];

export const noAnswer: Answer = {
  text: 'I know nothing about that. Ask me about the till, breakfast, holidays or wine.',
  tool: 'assistant',
  suggestions: [ask('How do I close the till?'), ask('How do I ask for holidays?')],
};

export const notGranted: Answer = {
  text: 'I can’t help **you** with that: your company hasn’t switched it on.',
  tool: 'unknown',
  source: { type: 'unknown' },
};

/** What anybody says into a microphone. */
export const SPOKEN_QUESTION = 'How do I close the till?';

/** What analyses are about when the page that asks sends no figures of its own. */
export const houseFigures = [
  { house: 'Casa Alameda', covers: 1840, complaints: 3 },
  { house: 'Marina Hotel', covers: 1215, complaints: 7 },
  { house: 'Rooftop bar', covers: 960, complaints: 0 },
];

export interface Message {
  id: number;
  conversationId: number;
  text: string;
  createdAt: string;
  product: string;
  role: 'user' | 'ai';
  internalTool: string;
  interactionType: 'text' | 'file';
  interactionSource: 'audio' | 'text' | 'suggestion_click';
  feedback?: { feedbackType: string };
  suggestions?: (Suggestion & { id: number; selected: boolean })[];
  attachments?: (Attachment & { id: number })[];
}

export interface Conversation {
  id: number;
  /** The number of the person who asks. */
  owner: number;
  title: string;
  updatedAt: string;
  type: 'assistant' | 'smart_analysis';
  messages: Message[];
}

export interface Interaction {
  id: number;
  interactionType: string;
  attachmentId: number;
  messageId: number;
}

const earlierMessage = (id: number, text: string, details: Partial<Message> = {}): Message => ({
  id,
  conversationId: 1,
  text,
  createdAt: hoursAgo(30 - id),
  product: 'orvelpavo',
  role: id % 2 ? 'user' : 'ai',
  internalTool: 'assistant',
  interactionType: 'text',
  interactionSource: 'text',
  ...details,
});

export const conversations = (): Conversation[] => [
  {
    id: 1,
    owner: 1205,
    title: 'Rooms',
    updatedAt: hoursAgo(24),
    type: 'assistant',
    messages: [
      // Asked in a product that the app has never heard of.
      earlierMessage(1, 'Which rooms are <b>free</b>?', {
        product: 'orvelrooms',
        interactionSource: 'audio',
      }),
      earlierMessage(2, 'Two of them:\\n12 and 14.<br/>Both have a *balcony*.', {
        product: 'orvelrooms',
        internalTool: 'bussiness_information',
        feedback: { feedbackType: 'like' },
        suggestions: [{ id: 1, ...ask('And tomorrow?'), selected: true }],
      }),
      earlierMessage(3, 'And tomorrow?', { interactionSource: 'suggestion_click' }),
      earlierMessage(4, ''), // the service had lost its words
      earlierMessage(5, 'How do I ask for holidays?'),
      earlierMessage(6, 'In **Shifts and absences**.', {
        internalTool: 'knowledge_base',
        attachments: [{ id: 1, ...holidaysArticle }],
        suggestions: [{ id: 1, ...ask('Take me to my shifts'), selected: false }],
      }),
    ],
  },
];
