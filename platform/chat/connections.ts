import type { FastifyInstance } from 'fastify';
import { WebSocketServer } from 'ws';
import { worldOf } from '../world.ts';

const PATH = '/services/chat/connect';

/** What happens in chats reaches those who are connected at once. */
export function acceptConnections(server: FastifyInstance): void {
  const sockets = new WebSocketServer({ noServer: true });
  server.addHook('onClose', () => sockets.close());
  server.server.on('upgrade', (request, socket, head) => {
    const url = new URL(request.url ?? '', 'http://localhost');
    const { user_id } = JSON.parse(url.searchParams.get('json') ?? '{}') as { user_id?: string };
    const { chats, traffic } = worldOf(request);
    const { method = '', headers } = request;
    const call = { method, path: url.pathname, query: url.search, headers, body: null };
    if (url.pathname !== PATH || !user_id || traffic.meet(call)) {
      socket.destroy();
      return;
    }
    sockets.handleUpgrade(request, socket, head, (client) => {
      const error = chats.refuse(user_id, url.searchParams.get('authorization') ?? '');
      if (error) {
        client.send(JSON.stringify({ error }));
        client.close();
        return;
      }
      const connection_id = chats.connect(
        user_id,
        (event) => client.send(JSON.stringify(event)),
        () => client.terminate(),
      );
      // The client counts as connected after the first, and asks for another one every 25 seconds.
      const sayHealthy = () => {
        // Without its lists the client fails at the first message.
        const lists = { mutes: [], channel_mutes: [], blocked_user_ids: [], devices: [] };
        const me = { ...chats.userReply(user_id), total_unread_count: chats.unreadTotal(user_id), ...lists };
        client.send(JSON.stringify({ type: 'health.check', connection_id, me, created_at: new Date() }));
      };
      sayHealthy();
      client.on('message', sayHealthy);
      client.on('close', () => chats.disconnect(connection_id));
    });
  });
}
