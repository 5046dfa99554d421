import type { FastifyPluginAsync, FastifyReply, FastifyRequest } from 'fastify';
import { booking, type Learning } from '../data/assignments.ts';
import { toListedSession, type TrainingSession } from '../data/training-sessions.ts';
import { withFields } from '../input.ts';
import { assignedItem } from './item-details.ts';

type ItemRequest = FastifyRequest<{ Params: { id: string } }>;

const SESSION = '/v1/lxp/training-session/:id';
const BOOKING = '/v1/lxp/training-session-booking/:id';

export const toBookingReply = (id: number, session: TrainingSession, learning: Learning) => {
  // What is cancelled has left the lists, but can still be looked at.
  const status = assignedItem(learning, 'training_session_booking', `${id}`)?.status ?? 'Cancelled';
  return {
    id,
    status: { label: status, value: status },
    reservation_list_position: status === 'Reserved' ? 2 : null,
    has_attended: status === 'Complete',
    training_session: session,
  };
};

/** Gives the status that the booking has then. */
function takePlace(session: TrainingSession): string {
  if (!session.available_places) return 'Reserved';
  session.available_places--;
  return 'Confirmed';
}

const isClosed = ({ available_places, waiting_list_enable }: TrainingSession) =>
  !available_places && !waiting_list_enable;

function toCalendarFile({ id, title, start_date, end_date = start_date }: TrainingSession): string {
  const toTime = (date: string) => date.replace(/[-:]|\.\d+/g, '');
  const lines = [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Casa Alameda//Learning//EN',
    'BEGIN:VEVENT',
    `UID:session-${id}@casa-alameda.example`,
    `DTSTAMP:${toTime(new Date().toISOString())}`,
    `DTSTART:${toTime(start_date)}`,
    `DTEND:${toTime(end_date)}`,
    `SUMMARY:${title.replace(/[,;\\]/g, '\\$&')}`,
    'END:VEVENT',
    'END:VCALENDAR',
  ];
  return lines.map((line) => `${line}\r\n`).join('');
}

/** Courses with a limited number of places, and who comes to them. */
export const trainingSessions: FastifyPluginAsync = async (server) => {
  const findSession = ({ params, world }: ItemRequest) =>
    world.data.trainingSessions.find(({ id }) => String(id) === params.id);

  const findBookedSession = ({ params, user, world }: ItemRequest) => {
    const sessionId = user.account.learning.bookedSessions[Number(params.id)];
    return world.data.trainingSessions.find(({ id }) => id === sessionId);
  };

  const refuse = (reply: FastifyReply) => reply.code(404).send({ detail: 'There is no such session.' });
  const refuseMore = (reply: FastifyReply) => reply.code(409).send({ detail: 'This session is full.' });

  server.get('/v2/lxp/training-session', ({ user, world }) => {
    const { learning } = user.account;
    const booked = Object.entries(learning.bookedSessions)
      .filter(([id]) => assignedItem(learning, 'training_session_booking', id))
      .map(([, sessionId]) => sessionId);
    return world.data.trainingSessions
      .filter(({ id, start_date }) => !booked.includes(id) && Date.parse(start_date) > Date.now())
      .map(toListedSession);
  });

  server.get(SESSION, (request: ItemRequest, reply) => findSession(request) ?? refuse(reply));

  server.patch(`${SESSION}/book`, (request: ItemRequest, reply) => {
    const session = findSession(request);
    if (!session) return refuse(reply);
    const { learning } = request.user.account;
    const bookings = Object.keys(learning.bookedSessions)
      .filter((id) => learning.bookedSessions[Number(id)] === session.id)
      .map((id) => assignedItem(learning, 'training_session_booking', id));
    if (bookings.some((item) => item && item.status !== 'Invited'))
      return reply.code(409).send({ detail: 'There is a booking for this session.' });
    if (isClosed(session)) return refuseMore(reply);
    const id = 9600 + Object.keys(learning.bookedSessions).length;
    learning.bookedSessions[id] = session.id;
    learning.required = [
      ...learning.required.filter((item) => item.id !== session.id),
      booking(id, session, takePlace(session)),
    ];
    return {};
  });

  server.get(BOOKING, (request: ItemRequest, reply) => {
    const session = findBookedSession(request);
    if (!session) return refuse(reply);
    return toBookingReply(Number(request.params.id), session, request.user.account.learning);
  });

  server.patch(`${BOOKING}/accept`, (request: ItemRequest, reply) => {
    const session = findBookedSession(request);
    const item = assignedItem(request.user.account.learning, 'training_session_booking', request.params.id);
    if (!session || item?.status !== 'Invited') return refuse(reply);
    if (isClosed(session)) return refuseMore(reply);
    item.status = takePlace(session);
    return {};
  });

  const leave = (request: ItemRequest, reply: FastifyReply) => {
    const session = findBookedSession(request);
    const { learning } = request.user.account;
    const item = assignedItem(learning, 'training_session_booking', request.params.id);
    if (!session || !item) return refuse(reply);
    if (item.status === 'Confirmed') session.available_places++;
    learning.required = learning.required.filter((other) => other !== item);
    return reply.code(204).send();
  };
  server.patch(`${BOOKING}/cancel`, leave);
  server.patch(`${BOOKING}/decline`, withFields({ cancellation_reason: 'string' }), leave);

  for (const [path, find] of [[SESSION, findSession] as const, [BOOKING, findBookedSession] as const]) {
    server.get(`${path}/add_to_calendar`, (request: ItemRequest, reply) => {
      const session = find(request);
      return session ? reply.type('text/calendar').send(toCalendarFile(session)) : refuse(reply);
    });
  }
};
