import { JsonStream } from './json-stream';

it.each([
  { text: '{"a":1}{"a":{"b":2}}', found: [{ a: 1 }, { a: { b: 2 } }] },
  { text: '{"a":1}\n {"a":2}', found: [{ a: 1 }, { a: 2 }] },
  { text: '{"a":"}{"}{"a":"\\"}"}', found: [{ a: '}{' }, { a: '"}' }] },
  { text: '{"a":1}{"a":', found: [{ a: 1 }] },
])('finds the whole objects of $text, wherever its pieces end', ({ text, found }) => {
  const stream = new JsonStream();
  const pieces = Array.from(text, (_, end) => stream.read(text.slice(0, end + 1)));
  expect(pieces.flat()).toEqual(found);
  expect(new JsonStream().read(text)).toEqual(found);
});
