// Shows every shared component in its states on http://localhost:4400.
import { execFileSync } from 'node:child_process';
import { installPackages, ng, root } from './setup.mjs';

installPackages();
execFileSync(process.execPath, [ng, 'serve', 'gallery'], { cwd: root, stdio: 'inherit' });
