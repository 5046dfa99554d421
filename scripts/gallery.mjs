// Shows every shared component in its states on http://localhost:4400.
import { findFreePort, openOption, runServers } from './servers.mjs';
import { installPackages, ng } from './setup.mjs';

installPackages();
// The assistant's elements need its service. The app may be running too, with services of its own.
runServers(
  [
    ['--import', 'tsx', 'platform/server.ts'],
    [ng, 'serve', 'gallery', ...openOption],
  ],
  { PORT: await findFreePort(), APP_ORIGIN: 'http://localhost:4400' },
);
