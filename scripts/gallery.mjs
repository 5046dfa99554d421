// Shows every shared component in its states on http://localhost:4400.
import { openOption, runServers } from './servers.mjs';
import { installPackages, ng } from './setup.mjs';

installPackages();
runServers([[ng, 'serve', 'gallery', ...openOption]]);
