import type { FastifyPluginAsync } from 'fastify';
import { planProposal } from '../data/shifts.ts';
import { withFields } from '../input.ts';

const ACCEPTED = 5;
const REJECTED = 6;
const ANSWERS = [ACCEPTED, REJECTED];

export const proposals: FastifyPluginAsync = async (server) => {
  server.post(
    '/v5/api/ShiftProposalEmployee/ShiftProposalByEmployeeId',
    withFields({}),
    ({ user }) => user.account.work.proposals,
  );

  server.put<{ Body: { Id: number; IdProposal: number; StateProposalEmployee: number } }>(
    '/v5/api/ShiftProposalEmployee/ModifyStaffProposal',
    withFields({
      Id: 'number',
      IdProposal: 'number',
      ResponseDate: 'string',
      StateProposalEmployee: 'number',
    }),
    ({ body, user }, reply) => {
      const { plan, proposals } = user.account.work;
      const proposal = proposals.find(
        ({ Id, IdStaffProposal }) => Id === body.IdProposal && IdStaffProposal === body.Id,
      );
      if (!proposal) return reply.code(404).send({ Message: 'There is no such proposal.' });
      const answer = body.StateProposalEmployee;
      if (!ANSWERS.includes(answer)) return reply.code(400).send({ Message: 'This is no answer.' });
      if (proposal.StateProposalEmployee === answer) return {}; // sent again, as no reply had come
      const isAnswered = ANSWERS.includes(proposal.StateProposalEmployee);
      if (isAnswered) return reply.code(409).send({ Message: 'This proposal has its answer.' });
      proposal.StateProposalEmployee = answer;
      if (answer === ACCEPTED) planProposal(plan, proposal);
      return {};
    },
  );
};
