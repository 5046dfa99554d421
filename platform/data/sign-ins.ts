import { APP_ORIGIN } from '../addresses.ts';
import { isUser, PASSWORD, people } from './people.ts';

const line = (email: string, job: string, signIn: string) =>
  `  ${email.padEnd(34)}${job.padEnd(21)}${signIn}`;

/** Who may sign in, for people to read. */
export const signIns = `
Orvel Pavo is at ${APP_ORIGIN}
Everybody's password is "${PASSWORD}":
${people()
  .filter(isUser)
  .map(({ job, account: { email, signIn, mustRenewPassword } }) =>
    line(email, job, mustRenewPassword ? `${signIn}, must renew the password first` : signIn),
  )
  .join('\n')}
`;
