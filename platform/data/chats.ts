import { randomUUID } from 'node:crypto';
import { CASA_ALAMEDA, LIMONAR, type Operator } from './operators.ts';
import { picture } from './pictures.ts';

export interface ChatMessage {
  id: string;
  text: string;
  /** The chat identity of whoever wrote it. */
  author: string;
  createdAt: string;
  /** What the members have done is told by the service itself. */
  isSystem?: boolean;
  editedAt?: string;
  deletedAt?: string;
  pinned?: { at: string; by: string };
  /** The message that it answers in a thread. */
  parentId?: string;
  /** The one that it answers in place. */
  quotedId?: string;
  mentions: string[];
  attachments: ({ type?: string } & Record<string, unknown>)[];
  reactions: { type: string; user: string; createdAt: string }[];
}

export interface Chat {
  id: string;
  team: string;
  /** Else it is between two people, and has neither name, picture nor owner. */
  isGroup: boolean;
  name?: string;
  image?: string;
  owner?: string;
  /** Who has begun it. */
  creator: string;
  createdAt: string;
  members: string[];
  messages: ChatMessage[];
  /** When each member has last looked at it. */
  readAt: Record<string, string>;
}

/** Each operator's people have chats of their own, by its number on the operator platform. */
export const chatTeamOf = ({ platformId }: Operator) => `operator-${platformId}`;

const CHAT_TEAM = chatTeamOf(CASA_ALAMEDA);
export const CHAT_TEAMS = [CASA_ALAMEDA, LIMONAR].map(chatTeamOf);

export const chatIdOf = (person: { id: number }) => `employee-${person.id}`;

const MARCO = chatIdOf({ id: 1202 });
const HOHENSTEIN = chatIdOf({ id: 1203 });
const JONAS = chatIdOf({ id: 1205 });
const DANIEL = chatIdOf({ id: 1206 });
const ANA = chatIdOf({ id: 3001 });
const YOUSSEF = chatIdOf({ id: 3002 });
const CARMEN = chatIdOf({ id: 3003 });

const MINUTE = 60_000;

const hoursBefore = (hours: number) => new Date(Date.now() - hours * 60 * MINUTE).toISOString();

/** What the service adds to a text with a link. The picture lies on the linked site. */
export function linkPreviews(text: string): ChatMessage['attachments'] {
  const [address] = /(?:https?:\/\/|www\.)\S+/.exec(text) ?? [];
  if (!address) return [];
  const { href, host, origin } = new URL(address.startsWith('www.') ? `https://${address}` : address);
  const image_url = `${origin}/preview.png`;
  return [
    { type: 'image', og_scrape_url: href, title: host, title_link: href, image_url, thumb_url: image_url },
  ];
}

export const newMessage = ({
  attachments = [],
  ...message
}: Pick<ChatMessage, 'text' | 'author'> & Partial<ChatMessage>): ChatMessage => ({
  id: randomUUID(),
  createdAt: new Date().toISOString(),
  mentions: [],
  attachments: [...attachments, ...linkPreviews(message.text)],
  reactions: [],
  ...message,
});

/** Each writes in turn, a minute apart. The last text is some hours old. */
const talk = (members: string[], hoursAgo: number, texts: string[]): ChatMessage[] =>
  texts.map((text, index) =>
    newMessage({
      text,
      author: members[index % members.length],
      createdAt: hoursBefore(hoursAgo + (texts.length - 1 - index) / 60),
    }),
  );

type ChatOptions = Partial<Chat> & Pick<Chat, 'members'>;

const chat = ({ members, ...options }: ChatOptions): Chat => {
  const isGroup = members.length > 2;
  return {
    id: `${CHAT_TEAM}-${randomUUID()}`,
    team: CHAT_TEAM,
    isGroup,
    owner: isGroup ? members[0] : undefined,
    creator: members[0],
    createdAt: hoursBefore(24 * 365),
    members,
    messages: [],
    // Only the last text is new to the others.
    readAt: Object.fromEntries(members.map((member) => [member, options.messages?.at(-2)?.createdAt ?? ''])),
    ...options,
  };
};

const yearOfTables = Array.from(
  { length: 5000 },
  (_, index) => `Table ${(index % 40) + 1} is ready (${index + 1})`,
);

/** Somebody else's, to be unpacked in a browser: markup, a bare address, a long word. */
const AWKWARD = 'Rota <new>: www.rota.example/week?day=1&house=2 🙂';

export function chats(): Chat[] {
  const rota = talk([JONAS, MARCO], 0.1, [
    'Can you take my Saturday?',
    'Which shift?',
    'The late one, from 17:00 to 23:00',
    'I have to look',
    AWKWARD,
  ]);
  rota[2].reactions.push({ type: 'like', user: MARCO, createdAt: hoursBefore(0.1) });

  const terrace = talk([MARCO, JONAS, DANIEL], 20, yearOfTables);
  terrace.at(-10)!.pinned = { at: hoursBefore(19), by: JONAS };
  terrace
    .at(-4)!
    .attachments.push(
      { type: 'image', image_url: picture('terrace'), fallback: 'terrace.webp' },
      { type: 'image', image_url: picture('table-setting'), fallback: 'table-setting.webp' },
    );
  terrace.at(-2)!.attachments.push({
    type: 'file',
    title: 'Table plan.pdf',
    mime_type: 'application/pdf',
    file_size: 24_500,
    asset_url: picture('table-setting'),
  });
  terrace.push(
    newMessage({
      text: 'Table 7 is free now',
      author: DANIEL,
      parentId: terrace.at(-1)!.id,
      createdAt: hoursBefore(18),
    }),
  );

  return [
    chat({ members: [JONAS, MARCO], messages: rota }),
    chat({ name: 'Terrace', image: picture('terrace'), members: [MARCO, JONAS, DANIEL], messages: terrace }),
    chat({ members: [ANA, MARCO], messages: talk([ANA, MARCO], 26, ['The keys are at the desk']) }),
    chat({
      name: 'Front of house and reception, early shift, all floors',
      members: [CARMEN, MARCO, HOHENSTEIN, YOUSSEF, ANA, JONAS],
      messages: talk([CARMEN, YOUSSEF, MARCO], 24 * 40, ['Welcome!', 'Hello', 'Good to be here']),
    }),
    chat({
      name: 'Convention Centre',
      owner: JONAS,
      members: [JONAS, MARCO, ...Array.from({ length: 298 }, (_, index) => chatIdOf({ id: 3100 + index }))],
      messages: talk([JONAS, MARCO], 24 * 3, ['Doors open at eight', 'See you there']),
    }),
  ];
}
