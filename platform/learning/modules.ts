/*
 * Shows a person's online modules with their downloads and certificates. The routes join the
 * assigned items, which carry the status, with moduleDetails, which holds what is the same for
 * everybody. Completion decides both whether a certificate is offered and whether downloads count
 * as read.
 */
import type { FastifyPluginAsync } from 'fastify';
import type { Learning } from '../data/assignments.ts';
import { documentAddress } from '../data/documents.ts';
import { moduleDetails } from '../data/modules.ts';
import { isFound } from '../lists.ts';
import { assignedItem, toItemDetails } from './item-details.ts';
import { modulePage } from './pages.ts';

const modulesOf = ({ required, recommended }: Learning) =>
  [...required, ...recommended].filter(({ resource_type }) => resource_type === 'module');

interface Search {
  Querystring: { search?: string };
}

/**
 * One certificate file serves all modules, so its address is worked out once.
 */
const certificate = documentAddress('certificate.pdf');

/** Online modules, and the files that belong to them. */
export const modules: FastifyPluginAsync = async (server) => {
  server.get<{ Params: { id: string } }>('/v2/lxp/module/:id', ({ params, user: { account } }, reply) => {
    const item = assignedItem(account.learning, 'module', params.id);
    if (!item) return reply.code(404).send({ detail: 'There is no such module.' });
    // The details come last, so they win over a field of the same name from the item.
    return {
      ...toItemDetails(item, account.learning),
      url: item.url,
      launch_url: modulePage(item.id),
      certificate_url: item.status === 'Complete' ? certificate : null,
      ...moduleDetails[item.id],
    };
  });

  // Downloads have no status of their own: all files of a Complete module are Read. A module
  // without details adds none.
  server.get<Search>('/v1/lxp/module_downloads', ({ query, user }) =>
    modulesOf(user.account.learning)
      .flatMap(({ id, status }) =>
        (moduleDetails[id]?.downloads ?? []).map((download) => ({
          ...download,
          status: status === 'Complete' ? 'Read' : 'Unread',
        })),
      )
      .filter(({ name }) => isFound(query.search, name)),
  );

  // The search runs on the module's title, which serves as the certificate's name.
  server.get<Search>('/v1/lxp/module_certificates', ({ query, user }) =>
    modulesOf(user.account.learning)
      .filter(({ status }) => status === 'Complete')
      .map(({ title }) => ({ name: title, url: certificate, type: 'certificate' }))
      .filter(({ name }) => isFound(query.search, name)),
  );
};
