import { SERVICES_ORIGIN } from '../addresses.ts';
import { dayFromToday } from './dates.ts';
import { documentAddress } from './documents.ts';
import { sommelierSessions } from './training-sessions.ts';

interface TrainingFile {
  file_name: string;
  file_url: string;
}

/** What the learning service tells of a training outside the app beyond its lists. */
export interface ExternalTraining {
  description?: string;
  completed_on?: string;
  result?: string;
  attachment?: TrainingFile;
  certificate?: TrainingFile;
  allow_trainee_upload: boolean;
  trainee_uploads?: { filename: string; attachment_url: string }[];
  sessions: number[];
}

/** Tells the address of the certificate, to those who may see it. */
const certificate = (file_name: string): TrainingFile => ({
  file_name,
  file_url: `${SERVICES_ORIGIN}/services/learning/v1/lxp/certificates/dessert-wines.pdf/`,
});

/** By the numbers that the items have in the lists. */
export const externalTrainings: Record<number, ExternalTraining> = {
  328: {
    description:
      '<p>Six evenings at the wine school in Valencia: how wine is made, how to taste it and how to talk about it. The exam is on the last evening.</p>',
    attachment: { file_name: 'How to sign up.pdf', file_url: documentAddress('dessert-wines.pdf') },
    certificate: certificate('Rules of the exam.pdf'),
    allow_trainee_upload: true,
    trainee_uploads: [
      { filename: 'Tasting notes, first evening.pdf', attachment_url: documentAddress('dessert-wines.pdf') },
    ],
    sessions: sommelierSessions.map(({ id }) => id),
  },
  361: {
    completed_on: dayFromToday(-12),
    result: 'Passed',
    certificate: certificate('Certificate <b>Amara & Marco</b>.pdf'),
    allow_trainee_upload: false,
    sessions: [],
  },
  // Nothing but a title, and what may be handed in.
  362: { allow_trainee_upload: true, sessions: [] },
};
