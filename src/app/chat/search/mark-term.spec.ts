import { markTerm } from './mark-term';

const read = (text: string, term: string) =>
  markTerm(text, term)
    .map((part) => (part.isMatch ? `[${part.text}]` : part.text))
    .join('');

describe('markTerm', () => {
  it.each([
    { text: 'Terrace, then terrace', term: 'terra', marked: '[Terra]ce, then [terra]ce' },
    { text: '<b>5 (five)</b>', term: '(', marked: '<b>5 [(]five)</b>' },
    { text: '123456789012345terrace', term: 'terrace', marked: '123456789012345[terrace]' },
    { text: '1234567890123456terrace', term: 'terrace', marked: '...34567890123456[terrace]' },
    { text: 'Nothing here', term: '', marked: 'Nothing here' },
  ])('marks "$term" in "$text"', ({ marked, term, text }) => {
    expect(read(text, term)).toBe(marked);
  });
});
