import './quiet.ts';
import { generateKeyPairSync } from 'node:crypto';
import { Provider } from 'oidc-provider';
import { APP_ORIGIN, SERVICES_ORIGIN } from '../addresses.ts';
import { isUser } from '../data/people.ts';
import { standInSettings } from '../settings.mjs';
import { worldOf, type World } from '../world.ts';
import { signedOutPage } from './pages.ts';

export const BASE_PATH = '/services/single-sign-on';

const { ssoClientId, ssoRedirectUrl } = standInSettings(APP_ORIGIN);

const { privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });

const userOf = (world: World, userId: string) =>
  world.data.people.filter(isUser).find(({ account }) => account.userId === userId);

/** An OpenID Connect provider whose one client is the app. */
export const provider: Provider = new Provider(`${SERVICES_ORIGIN}${BASE_PATH}`, {
  clients: [
    {
      client_id: ssoClientId,
      token_endpoint_auth_method: 'none',
      grant_types: ['authorization_code', 'refresh_token'],
      response_types: ['code'],
      redirect_uris: [ssoRedirectUrl],
    },
  ],
  routes: {
    authorization: '/connect/authorize',
    token: '/connect/token',
    userinfo: '/connect/userinfo',
    revocation: '/connect/revocation',
    // The app knows the sign-out page by this part of its address.
    end_session: '/connect/endsession',
  },
  cookies: { keys: ['stand-in'] },
  jwks: { keys: [{ ...privateKey.export({ format: 'jwk' }), use: 'sig' }] },
  claims: { openid: ['sub'], profile: ['id', 'preferred_username', 'name', 'email'] },
  findAccount: (context, userId) => {
    const user = userOf(worldOf(context.req), userId);
    const claims = user && {
      sub: userId,
      id: userId,
      preferred_username: user.account.email,
      name: `${user.firstName} ${user.lastName}`,
      email: user.account.email,
    };
    return claims && { accountId: userId, claims: () => claims };
  },
  features: {
    devInteractions: { enabled: false },
    revocation: { enabled: true },
    rpInitiatedLogout: {
      // Signs out without asking first.
      logoutSource: (context, form) => {
        context.body = `<!doctype html><body onload="document.forms[0].submit()">${form}
          <input form="op.logoutForm" type="hidden" name="logout" value="yes">`;
      },
      postLogoutSuccessSource: (context) => {
        context.body = signedOutPage;
      },
    },
  },
  interactions: { url: (_context, { uid }) => `${BASE_PATH}/sign-in/${uid}` },
  // The one client is the app itself, so nobody is asked for consent.
  loadExistingGrant: async ({ oidc: { client, session, params } }) => {
    const grant = new provider.Grant({ clientId: client!.clientId, accountId: session!.accountId! });
    grant.addOIDCScope(String(params!.scope));
    await grant.save();
    return grant;
  },
  issueRefreshToken: async () => true,
  extraTokenClaims: () => ({ issuedAt: Date.now() }),
  // The app's own pages ask, wherever they are.
  clientBasedCORS: () => true,
  ttl: {
    AccessToken: 900,
    IdToken: 900,
    Grant: 86_400,
    Interaction: 900,
    RefreshToken: 86_400,
    Session: 86_400,
  },
});

// Behind a host with TLS its addresses begin with "https", as the app's do.
provider.proxy = true;

/** Whom an `Authorization` header with one of the provider's tokens stands for. */
export async function singleSignOnHolder(authorization: string, world: World) {
  const token = await provider.AccessToken.find(authorization.replace(/^Bearer /, ''));
  const isValid = token && world.tokens.isFresh(Number(token.extra?.issuedAt));
  return isValid ? userOf(world, token.accountId) : undefined;
}

/** What somebody's sign-in would end with. */
export async function issueToken(userId: string): Promise<string> {
  const client = (await provider.Client.find(ssoClientId))!;
  const grant = { client, accountId: userId, grantId: '', gty: 'authorization_code' };
  return new provider.AccessToken({ ...grant, extra: { issuedAt: Date.now() } }).save();
}
