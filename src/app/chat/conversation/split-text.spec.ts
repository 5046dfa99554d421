import { splitText } from './split-text';

describe('splitText', () => {
  it.each([
    { text: 'Rota <new>: www.a.example.', links: ['https://www.a.example/'] },
    { text: 'See (https://a.example/b?c=1&d=2), then go', links: ['https://a.example/b?c=1&d=2'] },
    { text: 'javascript:alert(1) and http:// and a.b', links: [] },
  ])('finds the addresses in "$text", and leaves every letter', ({ links, text }) => {
    const parts = splitText(text, []);
    expect(parts.map((part) => part.text).join('')).toBe(text);
    expect(parts.flatMap(({ address = [] }) => address)).toEqual(links);
  });

  it('marks only people who are meant', () => {
    const parts = splitText('@Ana (B.) and @Ben, mail ana@b.example', ['Ana', 'Ana (B.)']);
    expect(parts.filter(({ isMention }) => isMention)).toEqual([{ text: '@Ana (B.)', isMention: true }]);
  });
});
