// Finds files that import each other, directly or by way of others, types included: what both need belongs below them.
// Angular draws neither of two components that do so, though lint and build are content.
import { readFileSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root } from './setup.mjs';

const files = new Set(
  ['src', 'platform', 'e2e', 'scripts'].flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true })
      .filter((name) => /\.(ts|mjs)$/.test(name))
      .map((name) => join(folder, name)),
  ),
);
const OWN_IMPORT = /(?:^(?:import|export) (?:[^;']* from )?|\bimport\(\s*)['`](\.\.?\/|@app\/)([^'`]+)['`]/gm;

function importsOf(file) {
  return [...readFileSync(join(root, file), 'utf8').matchAll(OWN_IMPORT)].flatMap(([, start, rest]) => {
    const path = start === '@app/' ? join('src/app', rest) : join(dirname(file), start, rest);
    return [path, `${path}.ts`, join(path, 'index.ts')].find((name) => files.has(name)) ?? [];
  });
}

const imports = new Map([...files].map((file) => [file, importsOf(file)]));

/** All that a file imports, also by way of others. */
function allImportsOf(file, found = new Set()) {
  for (const imported of imports.get(file))
    if (!found.has(imported)) allImportsOf(imported, found.add(imported));
  return found;
}

const links = [...files]
  .filter((file) => allImportsOf(file).has(file))
  .flatMap((file) => imports.get(file).map((imported) => [file, imported]))
  .filter(([file, imported]) => allImportsOf(imported).has(file));
console.log(
  links.map(([file, imported]) => `${file} imports ${imported}, which leads back to it.`).join('\n') ||
    `None in ${files.size} files.`,
);
process.exitCode = links.length ? 1 : 0;
