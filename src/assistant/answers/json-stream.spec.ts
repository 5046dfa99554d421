import { JsonStream } from './json-stream';

it.each([
  { text: '{"a":1}{"a":{"b":2}}', found: [{ a: 1 }, { a: { b: 2 } }] },
  { text: '{"a":1}\n {"a":2}', found: [{ a: 1 }, { a: 2 }] },
  { text: '{"a":1}}"{"a":2}', found: [{ a: 1 }, { a: 2 }] },
  { text: '{"a":"}{"}{"a":"\\"}"}', found: [{ a: '}{' }, { a: '"}' }] },
  { text: '{"a":1}{"a":', found: [{ a: 1 }] },
  { text: '{"a":1}{"a":Two}{"a":3}', found: [{ a: 1 }, { a: 3 }] },
])('finds the whole objects of $text, wherever its pieces end', ({ text, found }) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const stream = new JsonStream();
  expect([...text].flatMap((character) => stream.read(character))).toEqual(found);
  expect(new JsonStream().read(text)).toEqual(found);
});
