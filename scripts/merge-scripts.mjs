// Angular's build cuts shared code into a file for each set of pages that use it: the more pages, the smaller the files.
// Merged again, the home page's code is a tenth smaller, and a new page doesn't make it grow.
import { readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { PAGES } from './pages.mjs';

// What is fetched after the first page, whichever it is. The everyday questions come with the menus: whoever is about to lose something typed may be without a connection.
const FRAME = ['menu-mobile.component', 'overlay.component', 'panels.component', 'master-modal.component'];

/** What a request costs, in characters of code that could come instead. */
const REQUEST = 6000;
const NONE = { size: 0, users: new Set() };

/** The name that a script has without its hash. */
export const plainName = (name) => name.replace(/-[\w-]{8}(\.js)?$/, '');

/** What the build has cut out of the pages because others need it too. */
const isPiece = (name) => name.startsWith('chunk-');

export async function mergeScripts(folder) {
  const { rolldown } = await import('rolldown'); // on a fresh clone it is installed only after this file has been read
  const scripts = readScripts(folder);
  const find = (wanted) => [...scripts.keys()].filter((name) => wanted.includes(plainName(name)));
  const [main] = find(['main']);
  const everywhere = withImports(scripts, [main]);
  const signIn = withImports(scripts, find(PAGES['/login']), everywhere);
  const first = withImports(scripts, find(PAGES['/home']), everywhere);
  const frame = withImports(scripts, find(FRAME), everywhere);
  // Other pages don't pay for the login page or the home page itself, only for what they share with it.
  const isShared = (name, page) =>
    page.has(name) && [...scripts].some(([other, { imports }]) => !page.has(other) && imports.includes(name));
  const fixed = new Set([...everywhere, ...signIn, ...first, ...frame]);
  const joined = joinPieces(scripts, fixed);

  const bundle = await rolldown({
    input: main,
    preserveEntrySignatures: 'allow-extension',
    plugins: [
      {
        name: 'built-scripts',
        resolveId: (source) => {
          const name = source.replace('./', '');
          return scripts.has(name) ? name : { id: source, external: true };
        },
        load: (name) => scripts.get(name).code,
      },
    ],
  });
  const { output } = await bundle.generate({
    minify: true,
    entryFileNames: 'main-[hash].js',
    chunkFileNames: ({ name }) => `${plainName(name)}-[hash].js`,
    codeSplitting: {
      includeDependenciesRecursively: false,
      groups: [
        {
          name: 'basics',
          test: (name) => signIn.has(name) && (first.has(name) || frame.has(name)),
          priority: 4,
        },
        { name: 'forms', test: (name) => isShared(name, signIn), priority: 3 },
        { name: 'tiles', test: (name) => isShared(name, first), priority: 2 },
        { name: 'frame', test: (name) => frame.has(name), priority: 1 },
        { name: (name) => joined.get(name) },
      ],
    },
  });
  await bundle.close();

  for (const name of scripts.keys()) rmSync(join(folder, name));
  for (const { fileName, code } of output) writeFileSync(join(folder, fileName), code);
  const page = join(folder, 'index.html');
  const content = readFileSync(page, 'utf8').replace(/<link rel="modulepreload"[^>]*>/g, '');
  writeFileSync(page, content.replace(main, output[0].fileName));
}

/**
 * Many pages need the same small pieces: joins two of them where that costs the pages that need only one of them less
 * than the other request costs those that need both.
 */
function joinPieces(scripts, fixed) {
  const pages = [...scripts.keys()].filter((name) => !isPiece(name));
  const needs = pages.map((page) => withImports(scripts, [page], fixed));
  const pieces = [...scripts]
    .filter(([name]) => isPiece(name) && !fixed.has(name))
    .map(([name, { code }]) => ({
      name,
      size: code.length,
      users: needs.filter((pieces) => pieces.has(name)),
    }))
    .sort((one, other) => other.size - one.size);

  const files = [];
  const joined = new Map();
  for (const { name, size, users } of pieces) {
    const gain = (file) => {
      const both = users.filter((user) => file.users.has(user)).length;
      return REQUEST * both - file.size * (users.length - both) - size * (file.users.size - both);
    };
    let file = files.reduce((best, other) => (gain(other) > gain(best) ? other : best), NONE);
    if (gain(file) <= 0) files.push((file = { name: `common${files.length}`, size: 0, users: new Set() }));
    file.size += size;
    users.forEach((user) => file.users.add(user));
    joined.set(name, file.name);
  }
  return joined;
}

/** What the build has made, but for the global scripts, which no other imports. */
function readScripts(folder) {
  const names = readdirSync(folder).filter((name) => name.endsWith('.js') && plainName(name) !== 'scripts');
  return new Map(
    names.map((name) => {
      const code = readFileSync(join(folder, name), 'utf8');
      const imports = [...code.matchAll(/(?:from|import)\s*["'`]\.\/([\w.-]+\.js)["'`]/g)].map(
        ([, other]) => other,
      );
      return [name, { code, imports }];
    }),
  );
}

/** The scripts and all that they need at once, as far as it isn't there already. */
function withImports(scripts, names, there = new Set(), found = new Set()) {
  for (const name of names) {
    if (there.has(name) || found.has(name)) continue;
    found.add(name);
    withImports(scripts, scripts.get(name).imports, there, found);
  }
  return found;
}
