// Draws the icon set from `icons.json` and the package @tabler/icons: node scripts/icons.mjs
//   firstPaint   one picture in the global styles, for the sign-in page
//   screens      one picture that every other screen finds loaded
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

const LINES = "fill='none' stroke='black' stroke-width='1.75' stroke-linecap='round' stroke-linejoin='round'";

const isFilled = (name) => icons[name].startsWith('filled/');

function draw(name) {
  const turn = rotations[name] ? ` transform='rotate(${rotations[name]} 12 12)'` : '';
  const drawing = `<path${turn} d='${path(icons[name])}'/>`;
  return badges[name] ? withBadge(drawing, badges[name]) : drawing;
}

const withBadge = (drawing, badge) =>
  `<mask id='a'><path fill='white' stroke='none' d='M0 0h24v24H0z'/>` +
  `<circle cx='18' cy='18' r='7' fill='black' stroke='none'/></mask><g mask='url(#a)'>${drawing}</g>` +
  `<path transform='translate(12.2 12.2) scale(.48)' stroke-width='3' d='${path(badge)}'/>`;

const selector = (name) => `.orvel-icon-${name}::before`;

/**
 * All in one picture, one below the other: a browser takes far longer for a picture than for a place in one that it has.
 * As a frame without edges (`box-image`) the picture keeps its size, whatever the icon's. As a mask it gets the icon's,
 * and is laid out anew whenever the next icon has another one; only Firefox needs that. What has no place shows nothing.
 */
function column(names, selectors) {
  const glyphs = names.map((name, index) => {
    const look = isFilled(name) ? " fill='black' stroke='none'" : '';
    return `<g transform='translate(0 ${index * 30})'${look}>${draw(name)}</g>`;
  });
  const height = names.length * 30;
  // Browsers round the size of a picture: without one of its own, or kept in proportion, its glyphs would lie elsewhere.
  const size = `width='24' height='${height}' viewBox='0 0 24 ${height}' preserveAspectRatio='none'`;
  const picture = `<svg xmlns='http://www.w3.org/2000/svg' ${size} ${LINES}>${glyphs.join('')}</svg>`;
  const address = `url("data:image/svg+xml,${picture.replaceAll('#', '%23')}")`;
  return [
    `${selectors} { -webkit-mask: ${address} 0 2em / 1em auto no-repeat; }`,
    `@supports (-webkit-mask-box-image: none) {
      ${selectors} { -webkit-mask: none; -webkit-mask-box-image: ${address} ${height} 0 0 fill / 0; }
    }`,
    ...names.map((name, index) => {
      const slice = `${index * 30} 0 ${height - index * 30 - 24} fill`;
      return `${selector(name)} { -webkit-mask-position: 0 ${index * -1.25}em; -webkit-mask-box-image-slice: ${slice}; }`;
    }),
  ];
}

/** Nothing adds the prefix of masks later, which Chrome 119 needs and all others know. */
async function writeStyles(file, rules) {
  const filepath = join(root, file);
  const text = `/* Written by scripts/icons.mjs */\n${rules.join('\n')}`;
  writeFileSync(filepath, await format(text, { ...(await resolveConfig(filepath)), filepath }));
}

const inPieces = new Set([...firstPaint, ...screens]);
for (const name of Object.keys(icons)) {
  const file = join(files, `${name}.svg`);
  if (inPieces.has(name)) rmSync(file, { force: true });
  else {
    const look = isFilled(name) ? '' : ` ${LINES}`;
    writeFileSync(
      file,
      `<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 24 24'${look}>${draw(name)}</svg>`,
    );
  }
}
const single = readdirSync(files).map((file) => file.replace('.svg', ''));
await writeStyles('src/styles/icons-first-paint.css', column(firstPaint, firstPaint.map(selector)));
await writeStyles('src/app/ui/icons/icon-set.css', [
  ...column(screens, ":where([class^='orvel-icon-'], [class*=' orvel-icon-'])::before"),
  ...single.map(
    (name) =>
      `${selector(name)} { -webkit-mask: url("/assets/icons/${name}.svg") center / contain no-repeat; -webkit-mask-box-image: none; }`,
  ),
]);
