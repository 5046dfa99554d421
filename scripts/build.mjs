// Builds the site into `dist/app`: node scripts/build.mjs [settings.json]
import { execFileSync } from 'node:child_process';
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { deploymentOption, readDeployment } from './deployment.mjs';
import { installPackages, ng, root } from './setup.mjs';

installPackages();
const [file] = process.argv.slice(2);
const settings = file ? await readDeployment(file).catch(refuse) : {};
rmSync(join(root, 'dist/app'), { recursive: true, force: true });
for (const options of [['app', deploymentOption(settings)], ['assistant']])
  execFileSync(process.execPath, [ng, 'build', ...options], { cwd: root, stdio: 'inherit' });

function refuse(error) {
  console.error(error.message);
  process.exit(1);
}
