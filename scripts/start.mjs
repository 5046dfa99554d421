// Starts the app for development: the platform stand-in, the assistant's build and the app's server.
import { standInSettings } from '../platform/settings.mjs';
import { deploymentOption } from './deployment.mjs';
import { openOption, runServers } from './servers.mjs';
import { installPackages, ng } from './setup.mjs';

installPackages();

const origin = 'http://localhost:4200';
runServers(
  [
    ['--import', 'tsx', 'platform/server.ts'],
    [ng, 'build', 'assistant', '--configuration', 'development', '--watch'],
    [ng, 'serve', 'app', deploymentOption(standInSettings(origin)), ...openOption],
  ],
  { APP_ORIGIN: origin, SITE: 'dist/development' }, // where the assistant's build is
);

/** Says where the app is and who may sign in, once everything answers: below the output of the builds. */
async function announce() {
  const reply = await fetch(`${origin}/services/control/sign-ins`).catch(() => undefined);
  if (reply?.ok) console.log(await reply.text());
  else setTimeout(announce, 500).unref();
}
void announce();
