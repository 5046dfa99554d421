import { HighlightPipe } from './highlight.pipe';

it.each([
  { text: 'Anna Mann', term: 'an', markup: '[An]na M[an]n' },
  { text: 'C++ (basics)', term: '+', markup: 'C[+][+] (basics)' },
  { text: 'C++ (basics)', term: '(', markup: 'C++ [(]basics)' },
  { text: 'Fish & <b>chips</b>', term: '<b>', markup: 'Fish &#38; [&#60;b&#62;]chips&#60;/b&#62;' },
  { text: '<img>', term: '', markup: '&#60;img&#62;' },
])('marks "$term" in "$text"', ({ text, term, markup }) => {
  const spans = markup.replaceAll('[', '<span class="highlighted-text">').replaceAll(']', '</span>');
  expect(new HighlightPipe().transform(text, term)).toBe(spans);
});
