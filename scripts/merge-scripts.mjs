// Angular's build cuts shared code into a file for each set of pages that use it: the more pages, the smaller the files.
// Joined again as far as that pays, a page loads little that it doesn't need, in few files that compress well.
import { readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { PAGES } from './pages.mjs';

// What is fetched after the first page, whichever it is. The everyday questions come with the menus: whoever is about to
// lose something typed may be without a connection.
const FRAME = ['menu-mobile.component', 'overlay.component', 'panels.component', 'master-modal.component'];

/** What a request costs, in characters of code that could come instead. */
const REQUEST = 6000;
/** Everybody opens these: what they load counts as much as with so many other pages. */
const WEIGHTS = { '/login': 40, '/home': 40, home: 40, frame: 5 };

/** The name that a script has without its hash. */
export const plainName = (name) => name.replace(/-[\w-]{8}(\.js)?$/, '');

/** What the build has cut out because several pages need it, and the frame, which nobody fetches in part. */
const isPiece = (name) => name.startsWith('chunk-') || FRAME.includes(plainName(name));

export async function mergeScripts(folder) {
  const { rolldown } = await import('rolldown'); // on a fresh clone it is installed only after this file has been read
  const scripts = readScripts(folder);
  const find = (wanted) => [...scripts.keys()].filter((name) => wanted.includes(plainName(name)));
  const [main] = find(['main']);
  const everywhere = withImports(scripts, [main]);
  // The home page fetches its posts while it waits for its first tiles: there is no time for the menus then.
  const home = [...PAGES['/home'], 'pinned-posts.component'];
  const pages = Object.entries({ ...PAGES, home, frame: FRAME })
    .filter(([page]) => !page.endsWith('#next'))
    .map(([page, names]) => ({
      weight: WEIGHTS[page] ?? 1,
      scripts: withImports(scripts, find(names), everywhere),
    }));
  const there = new Set([...everywhere, ...pages.flatMap((page) => [...page.scripts])]);
  const opened = [...scripts.keys()]
    .filter((name) => !there.has(name) && !isPiece(name))
    .map((name) => ({ weight: 1, scripts: withImports(scripts, [name], there) }));
  // What the home page shares with others comes in one file, as small files would hold up the app's start there.
  const signIn = withImports(scripts, find(PAGES['/login']), everywhere);
  const whole = withImports(scripts, find(PAGES['/home']), new Set([...everywhere, ...signIn]));
  const files = [...joinPieces(scripts, pages, whole), ...joinPieces(scripts, opened, whole)];
  const fileOf = new Map(files.flatMap((names, index) => names.map((name) => [name, `common${index}`])));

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
      groups: [{ name: (name) => fileOf.get(name) }],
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
 * Finds out which pieces to put into one file. What exactly the same pages need stays together. Then each such part,
 * the largest first, joins the file with which all pages together load least: a request costs something, too.
 */
function joinPieces(scripts, pages, whole) {
  const parts = new Map();
  const partOf = new Map();
  for (const name of new Set(pages.flatMap((page) => [...page.scripts]))) {
    const users = whole.has(name) ? 'home' : pages.map((page) => page.scripts.has(name)).join();
    const key = isPiece(name) ? users : name;
    const part = parts.get(key) ?? { names: [], size: 0, imports: new Set(), file: [] };
    part.names.push(name);
    part.size += scripts.get(name).code.length;
    parts.set(key, part);
    partOf.set(name, part);
  }
  for (const [name, part] of partOf)
    for (const other of scripts.get(name).imports) if (partOf.has(other)) part.imports.add(partOf.get(other));
  const needs = pages.map((page) => new Set([...page.scripts].map((name) => partOf.get(name))));

  const fetch = (part, fetched) => {
    if (fetched.has(part.file)) return 0;
    fetched.add(part.file);
    return part.file.reduce((sum, { size, imports }) => sum + size + fetchAll(imports, fetched), REQUEST);
  };
  const fetchAll = (wanted, fetched = new Set()) =>
    [...wanted].reduce((sum, part) => sum + fetch(part, fetched), 0);
  const price = () => pages.reduce((sum, { weight }, index) => sum + weight * fetchAll(needs[index]), 0);
  const put = (file) => file.forEach((part) => (part.file = file));

  for (const part of parts.values()) put([part]);
  const pieces = [...parts.values()].filter(({ names }) => isPiece(names[0]));
  let lowest = price();
  for (const part of pieces.toSorted((one, other) => other.size - one.size)) {
    const { file } = part;
    let best = file;
    for (const other of new Set(pieces.map((piece) => piece.file))) {
      if (other === file) continue;
      const joined = [...file, ...other];
      put(joined);
      const now = price();
      if (now < lowest) [lowest, best] = [now, joined];
      put(file);
      put(other);
    }
    put(best);
  }
  return [...new Set(pieces.map(({ file }) => file))].map((file) => file.flatMap(({ names }) => names));
}

/** Those of the page shell, which no others import. */
const GLOBAL = ['scripts', 'page-renewal'];

/** What the build has made of the app's modules. */
function readScripts(folder) {
  const names = readdirSync(folder).filter(
    (name) => name.endsWith('.js') && !GLOBAL.includes(plainName(name)),
  );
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
