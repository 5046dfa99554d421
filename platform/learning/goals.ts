/*
 * Lets people write goals, sign them off, lock them and report progress on them. A goal can be
 * edited while it is "Not started"; the lock needs both sign-offs, moves it to "In progress" and
 * gives its tasks check-ins, which the check-in route then fills. The routes find the goal through
 * findGoal, among the person's own goals and, where it matters, only in the states that allow the
 * step. They change the stored goal in place, and progressOf works out the percentage anew for
 * each list.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import { clockTime } from '../data/dates.ts';
import {
  checkinValues,
  checkinsWith,
  reviewers,
  type Goal,
  type GoalObjective,
  type GoalTask,
} from '../data/goals.ts';
import { withFields } from '../input.ts';

interface Params {
  goal: string;
  objective?: string;
  item?: string;
}

type Item = GoalObjective | GoalTask;

interface Progress {
  checkin_id: number;
  lock: boolean;
  tasks: { id: number; value: number }[];
}

const withItem = withFields({ title: 'string', description: 'string', weighting: 'number', order: 'number' });

/**
 * The stored status is plain text, while the app gets a pair: "In progress" becomes the label "In
 * progress" with the value "IN PROGRESS".
 */
const toGoalReply = ({ status, ...goal }: Goal) => ({
  ...goal,
  status: { label: status, value: status.toUpperCase() },
  available_reviewers: reviewers,
});

/** In percent. Without weights all items count the same. */
function average<Weighted extends { weighting: number }>(
  items: Weighted[],
  valueOf: (item: Weighted) => number,
): number {
  // Weights need not add up to 100, since each is divided by the total. Values 50 and 100 with
  // weights 30 and 10 give 50 × 0.75 + 100 × 0.25 = 62.5.
  const total = items.reduce((sum, { weighting }) => sum + weighting, 0);
  // A total of 0 would divide by zero, so two items without weight count a half each. An empty
  // list never gets here and averages 0.
  const shareOf = ({ weighting }: Weighted) => (total ? weighting / total : 1 / items.length);
  return items.reduce((sum, item) => sum + valueOf(item) * shareOf(item), 0);
}

/**
 * Averages the tasks within each category first, then the categories. Rounding comes last, so that
 * no error from the inner averages adds up.
 */
function progressOf({ categories }: Goal): number {
  // The open check-in counts, even if its value is still 0. Once all are locked the last one
  // counts, and a task without check-ins is at 0.
  const valueOf = ({ checkins = [] }: GoalTask) =>
    (checkins.find(({ locked }) => !locked) ?? checkins.at(-1))?.value ?? 0;
  return Math.round(average(categories, ({ tasks }) => average(tasks, valueOf)));
}

/**
 * Ids in addresses are text, so they are compared as text. An undefined id matches nothing.
 */
const findIn = <Found extends { id: number }>(items: Found[], id: string | undefined) =>
  items.find((item) => String(item.id) === id);

const tasksOf = ({ categories }: Goal) => categories.flatMap(({ tasks }) => tasks);

/** What people want to reach. They agree on it with their manager, and tell every month how far they are. */
export const goals: FastifyPluginAsync = async (server) => {
  const refusal = { detail: 'There is no such goal, or it is too late for that.' };

  // Without states a goal in any status will do. A missing goal and one in the wrong state both
  // give undefined, so the routes answer both with the same refusal.
  const findGoal = ({ params, user }: FastifyRequest<{ Params: Params }>, ...states: Goal['status'][]) => {
    const goal = findIn(user.account.learning.goals, params.goal);
    return goal && (!states.length || states.includes(goal.status)) ? goal : undefined;
  };

  server.get('/v1/lxp/goals', ({ user }) => ({
    results: user.account.learning.goals.map((goal) => ({
      id: goal.id,
      title: goal.title,
      status: toGoalReply(goal).status,
      due_date: goal.due_date,
      completed_percentage: progressOf(goal),
      image_url: goal.image_url,
    })),
  }));

  server.get('/v1/lxp/goals/check-in-values', () => checkinValues);

  server.get<{ Params: Params }>('/v1/lxp/goals/:goal', (request, reply) => {
    const goal = findGoal(request);
    return goal ? toGoalReply(goal) : reply.code(404).send(refusal);
  });

  // Objectives and their tasks are written in the same way, until the document is locked.
  for (const [path, isTask] of [
    ['/v1/lxp/goals/:goal/categories', false],
    ['/v1/lxp/goals/:goal/categories/:objective/tasks', true],
  ] as const) {
    /** For a change, which takes the sign-off back. The address of a new item names none. */
    const openList = (request: FastifyRequest<{ Params: Params }>): Item[] | undefined => {
      const { item, objective } = request.params;
      // The lock ends the "Not started" state, and with it every change to objectives and tasks.
      const goal = findGoal(request, 'Not started');
      // This is the goal's own array, not a copy: the push, sort and splice of the callers change
      // the goal through it.
      const list: Item[] | undefined = isTask
        ? findIn(goal?.categories ?? [], objective)?.tasks
        : goal?.categories;
      // Comes before the sign-off is cleared, so a request for an unknown item leaves the sign-off
      // alone. It also guarantees that the lookups in the put and delete routes find their item.
      if (!goal || !list || (item && !findIn(list, item))) return undefined;
      goal.trainee_signoff_date = null;
      return list;
    };
    const inOrder = (a: Item, b: Item) => a.order - b.order;

    server.post<{ Params: Params; Body: Omit<GoalTask, 'id'> }>(path, withItem, (request, reply) => {
      const list = openList(request);
      if (!list) return reply.code(404).send(refusal);
      // A new objective needs an empty task list, because progressOf and tasksOf read it without a
      // check. For a task the spread of false adds nothing.
      const item = { id: Date.now(), ...request.body, ...(!isTask && { tasks: [] }) };
      list.push(item);
      return reply.code(201).send(item);
    });

    server.put<{ Params: Params; Body: Omit<GoalTask, 'id'> }>(
      `${path}/:item`,
      withItem,
      (request, reply) => {
        const list = openList(request);
        if (!list) return reply.code(404).send(refusal);
        // Writes into the stored object, so fields that the body does not carry stay as they were.
        const item = Object.assign(findIn(list, request.params.item)!, request.body);
        // The order may just have changed, so the whole list is sorted again by it.
        list.sort(inOrder);
        return item;
      },
    );

    server.delete<{ Params: Params }>(`${path}/:item`, (request, reply) => {
      const list = openList(request);
      if (!list) return reply.code(404).send(refusal);
      // findIn returns the element itself, so indexOf finds it by identity and exactly one item
      // goes.
      list.splice(list.indexOf(findIn(list, request.params.item)!), 1);
      return reply.code(204).send();
    });
  }

  server.post<{ Params: Params }>('/v1/lxp/goals/:goal/signoff', (request, reply) => {
    const goal = findGoal(request);
    if (!goal) return reply.code(404).send(refusal);
    goal.trainee_signoff_date = clockTime();
    return toGoalReply(goal);
  });

  // Possible only before the lock, since the lock relies on the sign-off.
  server.post<{ Params: Params }>('/v1/lxp/goals/:goal/cancel-signoff', (request, reply) => {
    const goal = findGoal(request, 'Not started');
    if (!goal) return reply.code(404).send(refusal);
    goal.trainee_signoff_date = null;
    return toGoalReply(goal);
  });

  server.post<{ Params: Params }>('/v1/lxp/goals/:goal/lock', (request, reply) => {
    const goal = findGoal(request, 'Not started');
    // Both dates must be there. Every edit clears the trainee's one, so after a change the person
    // has to sign off again before the goal can be locked.
    if (!goal?.trainee_signoff_date || !goal.tm_signoff_date) return reply.code(404).send(refusal);
    goal.status = 'In progress';
    // Replaces any check-ins that a task had. The check-in route depends on this step, as it looks
    // for an open check-in in every task.
    for (const task of tasksOf(goal)) task.checkins = checkinsWith([0]);
    return toGoalReply(goal);
  });

  server.post<{ Params: Params; Body: { id: number } }>(
    '/v1/lxp/goals/:goal/reviewer',
    withFields({ id: 'number' }),
    (request, reply) => {
      // The reviewer may still change while the goal is in progress, unlike the objectives and
      // tasks.
      const goal = findGoal(request, 'Not started', 'In progress');
      const reviewer = findIn(reviewers, String(request.body.id));
      if (!goal || !reviewer) return reply.code(404).send(refusal);
      goal.reviewer = { id: reviewer.id };
      return {};
    },
  );

  server.post<{ Params: Params; Body: Progress }>(
    '/v1/lxp/goals/:goal/checkin',
    withFields({ checkin_id: 'number', lock: 'boolean', tasks: 'array' }),
    (request, reply) => {
      const { checkin_id, lock, tasks } = request.body;
      const goal = findGoal(request, 'In progress');
      if (!goal) return reply.code(404).send(refusal);
      for (const task of tasksOf(goal)) {
        // Locking one month opens the next.
        const open = task.checkins?.find(({ locked }) => !locked);
        // The app must name the check-in that is open now. Sending a locked one again gets 400,
        // because the open one is then another or none.
        if (open?.checkin_id !== checkin_id) return reply.code(400).send(refusal);
        // A task that the body leaves out keeps its value, and a sent 0 counts as a value.
        open.value = tasks.find(({ id }) => id === task.id)?.value ?? open.value;
        // With lock false the check-in stays open, and its values can be sent again.
        open.locked = lock;
      }
      return toGoalReply(goal);
    },
  );
};
