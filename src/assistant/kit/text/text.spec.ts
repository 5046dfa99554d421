import { ArrayLengthPipe } from './array-length.pipe';
import { JoinPipe } from './join.pipe';
import { LinkifyPipe } from './linkify.pipe';

const web = (address: string, target = address) => `<a href="${target}" target="_blank">${address}</a>`;

it.each([
  { text: null, markup: '' },
  { text: 'See https://a.example/b?c=1.', markup: `See ${web('https://a.example/b?c=1')}.` },
  { text: 'http://www.a.example', markup: web('http://www.a.example') },
  { text: 'www.a.example. Next', markup: `${web('www.a.example', 'http://www.a.example')}. Next` },
  { text: 'mail bo.k@a.example', markup: 'mail <a href="mailto:bo.k@a.example">bo.k@a.example</a>' },
])('links the addresses in "$text"', ({ text, markup }) => {
  expect(new LinkifyPipe().transform(text)).toBe(markup);
});

it.each([
  { list: ['a', 'b', 'c'], start: 1, joined: 'b / c' },
  { list: ['a', 'b', 'c'], start: 3, joined: '' },
  { list: undefined, start: 0, joined: '' },
])('joins $list from $start on', ({ list, start, joined }) => {
  expect(new JoinPipe().transform(list, ' / ', start)).toBe(joined);
  expect(new ArrayLengthPipe().transform(list)).toBe(list?.length ?? 0);
});
