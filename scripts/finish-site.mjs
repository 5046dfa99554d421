// What Angular's build leaves to do, so that slow phones wait less.
import { createHash } from 'node:crypto';
import { readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { mergeScripts, plainName } from './merge-scripts.mjs';
import { PAGES } from './pages.mjs';

export async function finishSite(folder, pages = PAGES) {
  await mergeScripts(folder);
  preloadPages(folder, { ...pages, ...listLocales(folder) }, fetchImportsTogether(folder));
  const assistant = join(folder, 'assistant');
  freeStartScript(join(assistant, 'main.js'));
  fetchImportsTogether(assistant, importSafely);
  versionTexts(folder);
  await compress(folder);
}

/**
 * Has a piece of code and all that it imports fetched together. Left alone, a browser asks for the imports when it has
 * read the piece: another half second for every page that is opened for the first time.
 * An `importer` does so in its own way. It becomes a part of the scripts, so it can use nothing of this file.
 */
function fetchImportsTogether(folder, importer) {
  const names = readdirSync(folder).filter((name) => name.endsWith('.js'));
  const isThere = (name) => name.startsWith('main-');
  const scripts = new Map(names.map((name) => [name, readFileSync(join(folder, name), 'utf8')]));

  const addImports = (name, found) => {
    const code = scripts.get(name);
    for (const [, other] of code.matchAll(/(?:from|import)\s*[`"']\.\/([\w.-]+\.js)/g))
      if (!found.has(other) && !isThere(other)) addImports(other, found.add(other));
    return found;
  };
  for (const [name, code] of scripts) {
    const there = addImports(name, new Set());
    const finished = code.replace(/import\([`"']\.\/([\w.-]+\.js)[`"']\)/g, (piece, pieceName) => {
      const others = [...addImports(pieceName, new Set())].filter((other) => !there.has(other));
      if (importer) return `${importer.name}(${[pieceName, ...others].map((other) => `"./${other}"`)})`;
      const imports = [piece, ...others.map((other) => `import("./${other}")`)];
      return others.length ? `Promise.all([${imports}]).then(([piece])=>piece)` : piece;
    });
    if (finished !== code) writeFileSync(join(folder, name), finished + (importer ?? ''));
  }
  return (name) => [name, ...addImports(name, new Set())];
}

/**
 * Browsers never ask again for a script that they have failed to import, and nobody loads a page anew for the assistant.
 * So its scripts are fetched first, as a whole for the browser to keep them, and once more when one gets lost or a page
 * comes in its place. Only where a page's security policy lets scripts in, but forbids to fetch them, they are imported
 * without that.
 */
async function importSafely(...names) {
  let isForbidden = false;
  const notice = ({ effectiveDirective }) => (isForbidden ||= effectiveDirective === 'connect-src');
  addEventListener('securitypolicyviolation', notice);
  const fetchScript = async (name, cache) => {
    const reply = await fetch(new URL(name, import.meta.url), { cache });
    if (!reply.headers.get('content-type')?.includes('javascript'))
      throw new Error(`No script: ${reply.url}`);
    await reply.blob();
  };
  const leaveToImport = async (error) => {
    await new Promise((resolve) => setTimeout(resolve, 50)); // the policy is named after the failure
    if (!isForbidden) throw error;
  };
  const prepare = (name) => fetchScript(name).catch(() => fetchScript(name, 'reload').catch(leaveToImport));
  await Promise.all(names.map(prepare));
  removeEventListener('securitypolicyviolation', notice);
  const [piece] = await Promise.all(names.map((name) => import(name)));
  return piece;
}

/** Each language has its dates and numbers in a script. Those of English are built in. */
function listLocales(folder) {
  const languages = readdirSync(join(folder, 'assets/i18n')).map((file) => file.replace('.json', ''));
  return Object.fromEntries(
    languages.filter((name) => name !== 'en').map((name) => [`language:${name}`, [name]]),
  );
}

/** Lists in the page shell which scripts each page needs. */
function preloadPages(folder, pages, withImports) {
  const names = readdirSync(folder).filter((name) => name.endsWith('.js'));
  const pagesOf = new Map(names.map((name) => [name, []]));
  for (const [page, pieces] of Object.entries(pages)) {
    const found = pieces.map((piece) => names.find((name) => plainName(name) === piece) ?? fail(page, piece));
    for (const name of new Set(found.flatMap(withImports))) pagesOf.get(name).push(page);
  }
  const links = [...pagesOf]
    .filter(([, users]) => users.length)
    .map(([name, users]) => `<link rel="modulepreload" href="${name}" data-pages="${users.join(' ')}">`);
  const shell = readFileSync(join(folder, 'index.html'), 'utf8');
  const template = '<template id="page-scripts">';
  writeFileSync(join(folder, 'index.html'), shell.replace(template, `${template}${links.join('')}`));
}

function fail(page, piece) {
  throw new Error(`scripts/pages.mjs names "${piece}" for ${page}, but the build has no such script.`);
}

/** Every page fetches the assistant's start script. Angular's build has it import helpers that it doesn't use. */
function freeStartScript(file) {
  writeFileSync(file, readFileSync(file, 'utf8').replace(/^(import"[^"]+";)+/, ''));
}

/**
 * Puts a hash into the names of the texts, as the build does with scripts: browsers then keep them without asking, and
 * a page never gets the texts of another version. The page shell says the name; the app takes it from there.
 */
function versionTexts(folder) {
  const page = join(folder, 'index.html');
  const texts = join(folder, 'assets/i18n');
  const files = readdirSync(texts).sort();
  const contents = files.map((file) => readFileSync(join(texts, file)));
  const hash = createHash('sha256').update(Buffer.concat(contents)).digest('hex').slice(0, 8).toUpperCase();
  const addHash = (file) => file.replace('.json', `-${hash}.json`);
  for (const [index, file] of files.entries()) {
    writeFileSync(join(texts, addHash(file)), JSON.stringify(JSON.parse(contents[index]))); // without the line breaks
    rmSync(join(texts, file));
  }
  writeFileSync(page, readFileSync(page, 'utf8').replace('i18n/en.json', addHash));
}

/** Lays "main.js.br" beside "main.js": a tenth less than what a host can compress while a browser waits. */
async function compress(folder) {
  const names = readdirSync(folder, { recursive: true }).filter((name) =>
    /\.(html|m?js|css|json|svg)$/.test(name),
  );
  const shrink = promisify(brotliCompress); // as far as it goes, unless told otherwise
  await Promise.all(
    names.map(async (name) => {
      const path = join(folder, name);
      await writeFile(`${path}.br`, await shrink(await readFile(path)));
    }),
  );
}
