import type { FastifyPluginAsync } from 'fastify';
import { legalNotice } from '../data/legal-notice.ts';
import { withFields } from '../input.ts';
import { signedIn, withProduct } from '../signed-in.ts';
import { clocking } from './clocking.ts';
import { documents } from './documents.ts';
import { holidays } from './holidays.ts';
import { proposals } from './proposals.ts';
import { shiftRequests } from './shift-requests.ts';
import { shifts } from './shifts.ts';
import { workedTime } from './worked-time.ts';

export const timeAndAttendance: FastifyPluginAsync = async (server) => {
  server.addHook('preValidation', signedIn);
  server.addHook('preValidation', withProduct('timeAndAttendance'));
  for (const routes of [clocking, documents, holidays, proposals, shiftRequests, shifts, workedTime]) {
    await server.register(routes);
  }

  server.get('/v5/api/StaffInfo/EmployeeProfile', ({ operator, user }) => ({
    Id: user.id,
    ...operator.timeAndAttendance,
  }));

  server.get('/v5/api/StaffInfo/ActionsByEmployee', ({ user }) => user.account.work.permissions);

  // Entry 9 is the worked time.
  server.get('/v5/api/StaffInfo/StaffMenuByEmployee', ({ operator }) =>
    [1, 2, 5, 9].map((Id) => ({ Id, Active: Id === 9 ? !operator.hidesWorkedTime : Id !== 2 })),
  );

  server.post('/v5/api/StaffInfo/UserData', ({ user }) => ({
    Id: user.id,
    Image: user.portrait ?? null,
    FirstName: user.firstName,
    LastName: user.lastName,
    SecondLastName: '',
    Email: user.account.email,
    Birthdate: '1994-05-17T00:00:00',
    Pin: String(user.id),
    UnitId: user.house.id,
    UnitName: user.house.name,
    LegalWarning: user.account.hasAcceptedLegalNotice,
    AdvanceExternalCode: null,
    HasteeCompanyId: null,
    EncodedAdvanceExternalCode: null,
  }));

  server.get('/v5/api/StaffInfo/LegalNotice', () => legalNotice);

  server.post<{ Querystring: { warningOrvelId?: string; warningOperatorId?: string } }>(
    '/v5/api/StaffInfo/InsertLegalNotice',
    ({ query, user }, reply) => {
      const isCurrent =
        query.warningOrvelId === String(legalNotice.LegalWarningOrvelId) &&
        query.warningOperatorId === String(legalNotice.LegalWarningOperatorId);
      if (!isCurrent) return reply.code(400).send({ Message: 'This is not the current legal notice.' });
      user.account.hasAcceptedLegalNotice = true;
      return true;
    },
  );

  server.post(
    '/v5/api/Device/RegisterDevice',
    withFields({
      Model: 'string',
      Platform: 'string',
      RegisterId: 'string',
      VersionDevice: ['string', 'number'],
      VersionApp: 'string',
    }),
    () => ({}),
  );
};
