/*
 * Writes, once when the module loads, a readable list of the accounts that pass isUser, with a
 * hint where signing in takes more than the password.
 */
import { APP_ORIGIN } from '../addresses.ts';
import { isUser, PASSWORD, people } from './people.ts';

/**
 * padEnd fills up but never cuts, so a longer address pushes its row to the right.
 */
const line = (email: string, signIn: string, job: string) =>
  `  ${email.padEnd(34)}${signIn.padEnd(17)}${job}`;

/** Who may sign in, for people to read. */
export const signIns = `
Orvel Pavo is at ${APP_ORIGIN}
Everybody's password is "${PASSWORD}":
${people()
  .filter(isUser)
  .map(({ job, account: { email, signIn, mustRenewPassword } }) => {
    const hint =
      (mustRenewPassword && ', must renew the password first') ||
      (signIn === 'single sign-on' && ', uses the button "Login via Orvel OS"') ||
      '';
    return line(email, signIn, job + hint);
  })
  .join('\n')}
`;
