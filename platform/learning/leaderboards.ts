/*
 * Ranks houses, departments and the people in a challenge. Both kinds of ranking go through
 * toTable, which sorts the scores and numbers the rows. Team scores come ready from the data,
 * while challengeReply first puts the person's own score among those of the others. Nothing is
 * stored here, so each reply is worked out from the current scores.
 */
import type { FastifyPluginAsync } from 'fastify';
import type { Learning } from '../data/assignments.ts';
import { challenges, teamLeaderboards } from '../data/leaderboards.ts';
import { fullName, type User } from '../data/people.ts';
import { assignedItem } from './item-details.ts';
import { modulePage } from './pages.ts';

interface OneLeaderboard {
  Params: { id: string };
  Querystring: { group_type?: 'branch' | 'department' };
}

type Scores = [name: string, score: number][];

/** A ranking as the service sends all of them: its columns are named after what they hold. */
function toTable(subject: string, scores: Scores) {
  // toSorted returns a new array, so the shared scores keep their own order.
  const ranking = scores.toSorted(([, one], [, other]) => other - one);
  // Equal scores share a position, because findIndex returns the first row with that score: 90,
  // 80, 80 and 70 get positions 1, 2, 2 and 4.
  return {
    columns: ['Position', subject, 'Score'].map((title) => ({ title })),
    rows: ranking.map(([name, score]) => ({
      Position: 1 + ranking.findIndex(([, other]) => other === score),
      [subject]: name,
      Score: score,
    })),
  };
}

/**
 * A score on the person's own assignment comes before the one in the challenge data, even if it is
 * 0.
 */
const ownScore = (challenge: (typeof challenges)[number], learning: Learning) =>
  assignedItem(learning, 'challenge', String(challenge.id))?.extras?.score ?? challenge.ownScore;

function challengeReply(challenge: (typeof challenges)[number], user: User) {
  const points = ownScore(challenge, user.account.learning) ?? null;
  // Takes out a row that already bears the person's name, so that they do not appear twice once
  // their own score is added.
  const others = challenge.scores.filter(([name]) => name !== fullName(user));
  // Without points, or with 0, the person gets no row of their own.
  const table = toTable('Name', points ? [...others, [fullName(user), points]] : others);
  // The position is looked up by score, not by name, which gives the same result because equal
  // scores share a position. It is null when there are no points.
  return {
    ...table,
    start_date: challenge.startDate,
    end_date: challenge.endDate ?? null,
    position: table.rows.find(({ Score }) => Score === points)?.Position ?? null,
    points,
  };
}

/** Who is ahead: houses and departments by what they have learned, and colleagues in challenges. */
export const leaderboards: FastifyPluginAsync = async (server) => {
  const noSuchRanking = { detail: 'There is no such leaderboard.' };
  const findTeams = (id: string) => teamLeaderboards.find((leaderboard) => String(leaderboard.id) === id);

  server.get('/v1/lxp/leaderboards', () => teamLeaderboards.map(({ id, name }) => ({ id, name })));

  server.get<OneLeaderboard>('/v1/lxp/leaderboards/:id', ({ params, query }, reply) => {
    const leaderboard = findTeams(params.id);
    if (!leaderboard) return reply.code(404).send(noSuchRanking);
    // Any group_type other than "department", or none, gives the houses.
    return query.group_type === 'department'
      ? toTable('Department', leaderboard.departments)
      : toTable('Branch', leaderboard.branches);
  });

  server.get<OneLeaderboard>(
    '/v1/lxp/leaderboards/:id/retrieve-leaderboard-resources',
    ({ params }, reply) => {
      const leaderboard = findTeams(params.id);
      if (!leaderboard) return reply.code(404).send(noSuchRanking);
      const { id, name, contents } = leaderboard;
      return {
        id,
        name,
        created_date: '2026-09-01T08:00:00Z',
        leaderboard_content: contents.map(([title, resource_type]) => ({ title, resource_type })),
        item_count: contents.length,
      };
    },
  );

  // A challenge stays open through its last day: the launch address becomes null only after
  // 23:59:59 in the server's time zone. One without an end date stays open.
  server.get('/v2/lxp/challenge-leaderboards', () =>
    challenges.map(({ id, title, description, picture, endDate }) => ({
      id,
      name: title,
      description,
      thumbnail_url: picture ?? null,
      launch_url: endDate && new Date(`${endDate}T23:59:59`) < new Date() ? null : modulePage(id),
    })),
  );

  // Sends the ranking together with the person's own place and points, so the reply differs from
  // person to person.
  server.get<OneLeaderboard>('/v1/lxp/challenge-leaderboards/:id', ({ params, user }, reply) => {
    const challenge = challenges.find(({ id }) => String(id) === params.id);
    return challenge ? challengeReply(challenge, user) : reply.code(404).send(noSuchRanking);
  });
};
