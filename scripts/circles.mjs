// Finds circular imports in the app's build: node scripts/circles.mjs stats.json
// Angular draws neither of two components that import each other, though lint and build are content.
import { readFileSync } from 'node:fs';

const { inputs } = JSON.parse(readFileSync(process.argv[2], 'utf8'));
let links = Object.entries(inputs).flatMap(([file, { imports }]) =>
  imports
    .filter(({ kind, path }) => kind === 'import-statement' && path.startsWith('src/'))
    .map(({ path }) => [file, path]),
);
// Whoever imports nothing more, or is imported by nobody, is in no circle.
for (let count = 0; count !== links.length;) {
  count = links.length;
  const importers = new Set(links.map(([file]) => file));
  const imported = new Set(links.map(([, path]) => path));
  links = links.filter(([file, path]) => importers.has(path) && imported.has(file));
}
console.log(
  links.map(([file, path]) => `${file} imports ${path}, which leads back to it.`).join('\n') ||
    `None in ${Object.keys(inputs).length} files.`,
);
process.exitCode = links.length ? 1 : 0;
