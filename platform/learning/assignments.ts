import type { FastifyPluginAsync } from 'fastify';
import type { LearningItem } from '../data/assignments.ts';
import { exploreItems } from '../data/library.ts';
import { withNumbers } from '../input.ts';
import { withFavourites } from './favourites.ts';
import { toItemDetails } from './item-details.ts';

const CAREER_TYPES = ['appraisal', 'competence', 'goal', 'workbook'];
const SCHEDULED_TYPES = [
  ...CAREER_TYPES,
  'collection',
  'external_training',
  'module',
  'noticeboard',
  'training_session_booking',
];

const isComplete = ({ status }: LearningItem) => status === 'Complete';

/** What the person has been given to learn. */
export const assignments: FastifyPluginAsync = async (server) => {
  server.get<{ Querystring: { page_size?: string } }>(
    '/v4/lxp/required',
    withNumbers('page_size'),
    ({ query, user: { account } }) => {
      const open = account.learning.required.filter((item) => !isComplete(item));
      return withFavourites(open, account.learning).slice(
        0,
        query.page_size ? Number(query.page_size) : undefined,
      );
    },
  );

  server.get('/v2/lxp/required-overview', ({ user }) => {
    const { required } = user.account.learning;
    return { total: required.length, completed_items: required.filter(isComplete).length };
  });

  server.get('/v4/lxp/recommended', ({ user: { account } }) =>
    withFavourites(account.learning.recommended, account.learning),
  );

  server.get('/v1/lxp/schedule', ({ user: { account } }) => {
    const { planned = [], required } = account.learning;
    const open = required.filter((item) => !isComplete(item));
    const items = [...open, ...planned].filter(({ resource_type }) =>
      SCHEDULED_TYPES.includes(resource_type),
    );
    return withFavourites(items, account.learning);
  });

  server.get('/v2/lxp/completed-learning', ({ user: { account } }) => {
    const { required, recommended, launched } = account.learning;
    const complete = [...required, ...recommended].filter(isComplete);
    const explored = exploreItems.filter(({ id }) => launched.includes(id));
    return [
      ...withFavourites(complete, account.learning),
      // What people chose themselves has names of its own here.
      ...withFavourites(explored, account.learning).map((item) => ({
        learning_item_id: item.id,
        title: item.title,
        resource_type: item.resource_type === 'bitesize_resource' ? 'bitesize_resource' : 'optional_learning',
        sub_resource_type: item.sub_resource_type,
        image_url: item.image_url,
        favourite: item.favourite,
        status: 'Complete',
      })),
    ];
  });

  server.get('/v1/lxp/completed-career', ({ user: { account } }) =>
    account.learning.required
      .filter((item) => isComplete(item) && CAREER_TYPES.includes(item.resource_type))
      .map((item) => ({ ...toItemDetails(item, account.learning), extra: item.extras })),
  );
};
