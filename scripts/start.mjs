// Starts the app for development: the platform stand-in, the assistant's build and the app's server.
import { spawn } from 'node:child_process';
import { standInSettings } from '../platform/settings.mjs';
import { deploymentOption } from './deployment.mjs';
import { installPackages, ng, root } from './setup.mjs';

installPackages();

const origin = 'http://localhost:4200';
const desktop = process.platform !== 'linux' || process.env.DISPLAY || process.env.WAYLAND_DISPLAY;
const commands = [
  ['--import', 'tsx', 'platform/server.ts'],
  [ng, 'build', 'assistant', '--configuration', 'development', '--watch'],
  [ng, 'serve', 'app', deploymentOption(standInSettings(origin)), ...(desktop ? ['--open'] : [])],
];
const env = { ...process.env, APP_ORIGIN: origin };
const children = commands.map((options) => {
  // An open standard input keeps the watching build alive.
  const child = spawn(process.execPath, options, { cwd: root, env, stdio: ['pipe', 'inherit', 'inherit'] });
  return child.on('exit', (code) => stop(code ?? 0));
});

function stop(code) {
  for (const child of children) child.kill();
  process.exitCode ||= code;
}
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => stop(0));
// The shell between npm and this process does not pass a signal on, so notice when npm has ended.
const parent = process.ppid;
setInterval(() => process.ppid !== parent && stop(0), 1000).unref();

/** Says where the app is and who may sign in, once everything answers: below the output of the builds. */
async function announce() {
  const reply = await fetch(`${origin}/services/control/sign-ins`).catch(() => undefined);
  if (reply?.ok) console.log(await reply.text());
  else setTimeout(announce, 500).unref();
}
void announce();
