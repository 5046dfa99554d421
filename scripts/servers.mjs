// Runs development servers side by side.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { root } from './setup.mjs';

const desktop = process.platform !== 'linux' || process.env.DISPLAY || process.env.WAYLAND_DISPLAY;
/** Lets `ng serve` open the browser where there is one. */
export const openOption = desktop ? ['--open'] : [];

/** Starts Node once for each list of options. When one ends, or the command that started us, all end. */
export function runServers(commands, env = {}) {
  const children = commands.map((options) => {
    const child = spawn(process.execPath, options, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: ['pipe', 'inherit', 'inherit'], // an open standard input keeps a watching build alive
    });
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
}

export async function findFreePort() {
  const server = createServer().listen(0, 'localhost');
  await once(server, 'listening');
  const { port } = server.address();
  server.close();
  return port;
}
