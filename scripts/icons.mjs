// Draws the icon set from `icons.json` and the package @tabler/icons: node scripts/icons.mjs
//   firstPaint   in the global styles, for the sign-in page
//   screens      in one piece that every other screen finds loaded
//   the others   a file each, fetched when a page first shows them
//   icons        glyph name -> drawing of the package; badges sit in the lower right corner of a drawing
import { readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { format, resolveConfig } from 'prettier';
import { root } from './setup.mjs';

const files = join(root, 'src/assets/icons');
const { firstPaint, screens, icons, badges, rotations } = JSON.parse(
  readFileSync(join(root, 'scripts/icons.json'), 'utf8'),
);

/** All lines of a drawing as one path; the package's own files begin with an empty square. */
function path(drawing) {
  const svg = readFileSync(join(root, `node_modules/@tabler/icons/icons/${drawing}.svg`), 'utf8');
  return [...svg.matchAll(/<path d="([^"]+)"/g)].map(([, line]) => line).join('');
}

function glyph(name) {
  const isFilled = icons[name].startsWith('filled/');
  const look = isFilled
    ? ''
    : " fill='none' stroke='black' stroke-width='1.75' stroke-linecap='round' stroke-linejoin='round'";
  const turn = rotations[name] ? ` transform='rotate(${rotations[name]} 12 12)'` : '';
  const drawing = `<path${turn} d='${path(icons[name])}'/>`;
  const content = badges[name] ? withBadge(drawing, badges[name]) : drawing;
  return `<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 24 24'${look}>${content}</svg>`;
}

const withBadge = (drawing, badge) =>
  `<mask id='a'><path fill='white' stroke='none' d='M0 0h24v24H0z'/>` +
  `<circle cx='18' cy='18' r='7' fill='black' stroke='none'/></mask><g mask='url(#a)'>${drawing}</g>` +
  `<path transform='translate(12.2 12.2) scale(.48)' stroke-width='3' d='${path(badge)}'/>`;

const rule = (name, address) => `.orvel-icon-${name} { --orvel-glyph: url("${address}"); }`;
const inline = (name) => rule(name, `data:image/svg+xml,${glyph(name).replaceAll('#', '%23')}`);
async function writeStyles(file, rules) {
  const filepath = join(root, file);
  const text = `/* Written by scripts/icons.mjs */\n${rules.join('\n')}`;
  writeFileSync(filepath, await format(text, { ...(await resolveConfig(filepath)), filepath }));
}

const inPieces = new Set([...firstPaint, ...screens]);
for (const name of Object.keys(icons)) {
  const file = join(files, `${name}.svg`);
  if (inPieces.has(name)) rmSync(file, { force: true });
  else writeFileSync(file, glyph(name));
}
const single = readdirSync(files).map((file) => file.replace('.svg', ''));
await writeStyles('src/styles/icons-first-paint.css', firstPaint.map(inline));
await writeStyles('src/app/ui/icons/icon-set.css', [
  ...screens.map(inline),
  ...single.map((name) => rule(name, `/assets/icons/${name}.svg`)),
]);
