// Compares the texts of every language with the English ones.
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './setup.mjs';

const LANGUAGES = 28;
/** No screen asks for it, and the English texts do without. */
const ONLY_TRANSLATED = 'menu.assistant';

const folder = join(root, 'src/assets/i18n');
const read = (file) => readFileSync(join(folder, file), 'utf8');
const placeholders = (text) =>
  (text.match(/{{?[^}]*}}?/g) ?? []).map((name) => name.replace(/\s/g, '')).sort();

const english = JSON.parse(read('en.json'));
const files = readdirSync(folder);
const faults = files.length === LANGUAGES ? [] : [`There are ${files.length} languages, not ${LANGUAGES}.`];

for (const file of files) {
  const texts = JSON.parse(read(file));
  const keys = Object.keys(texts);
  const { pluralCategories } = new Intl.PluralRules(file.replace('.json', '')).resolvedOptions();
  /** What "comments.few" is a form of, in a language that has it. */
  const withoutForm = (key) =>
    pluralCategories.some((form) => key.endsWith(`.${form}`)) ? key.slice(0, key.lastIndexOf('.')) : key;
  const fault = (key, what) => faults.push(`${file} ${key}: ${what}`);

  for (const key of Object.keys(english)) if (!(key in texts)) fault(key, 'missing');
  // What JSON reads doesn't show a key that stands there twice.
  if (read(file) !== `${JSON.stringify(texts, null, 2)}\n`)
    fault('', 'a key occurs twice, or the form differs');
  if (keys.join() !== keys.toSorted().join()) fault('', 'the keys are not in order');
  for (const [key, text] of Object.entries(texts)) {
    if (key === ONLY_TRANSLATED && file !== 'en.json') continue;
    const model = english[key] ?? english[withoutForm(key)];
    if (!model) fault(key, 'unknown');
    else if (typeof text !== 'string' || !text.trim()) fault(key, 'empty');
    else if (placeholders(text).join() !== placeholders(model).join()) fault(key, 'other placeholders');
    else if (/<\/?\w|\n/.test(text)) fault(key, 'holds markup or a line break');
  }
}

console.log(faults.join('\n') || `${files.length} languages hold the same texts.`);
process.exitCode = faults.length ? 1 : 0;
