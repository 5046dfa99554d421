import { escapeSlugBrackets, replaceAllOccurrences } from './replacements';

it('replaces every occurrence, letter by letter', () => {
  expect(escapeSlugBrackets('Wine (1) and (2)')).toBe('Wine _-_1_--_ and _-_2_--_');
  expect(replaceAllOccurrences('a.b.c', '.', '$&')).toBe('a$&b$&c');
});
