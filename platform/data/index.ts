import { conversations, type Interaction } from './assistant.ts';
import { colleagues } from './colleagues.ts';
import { comments } from './comments.ts';
import { evaluations } from './evaluations.ts';
import { posts } from './feed.ts';
import { newsComments } from './news.ts';
import { people } from './people.ts';
import { recognitions } from './recognitions.ts';
import { reviews } from './reviews.ts';
import { trainingRecords } from './training-records.ts';
import { trainingSessions } from './training-sessions.ts';

/** What the services know at the start and people can change. */
export const demoData = () => ({
  comments,
  conversations: conversations(),
  evaluations: evaluations(),
  interactions: [] as Interaction[],
  newsComments: newsComments(),
  people: [...people(), ...colleagues()],
  posts,
  recognitions: recognitions(),
  reviews: reviews(),
  trainingRecords: trainingRecords(),
  trainingSessions,
});
