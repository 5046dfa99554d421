import { APP_ORIGIN } from '../addresses.ts';
import { page } from '../page.ts';

const backToApp = `<a href="${APP_ORIGIN}">Back to Orvel Pavo</a>`;

export const signInPage = (error = '', email = '') =>
  page(
    'Sign in to Orvel OS',
    `${error && `<p role="alert">${error}</p>`}
    <form method="post">
      <label>Email <input name="email" type="email" value="${email.replaceAll('"', '&quot;')}" autocomplete="username"
        required autofocus></label>
      <label>Password <input name="password" type="password" autocomplete="current-password" required></label>
      <button>Sign in</button>
    </form>`,
  );

export const expiredPage = page('This sign-in has expired', backToApp);

export const signedOutPage = page('You are signed out', backToApp);
