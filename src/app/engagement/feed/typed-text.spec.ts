import { isTyped, keepTypedText } from './typed-text';

it.each([
  { text: 'Soup\n2<b <strong>@Ana</strong>', typed: true, shown: 'Soup\n2&lt;b <strong>@Ana</strong>' },
  { text: '<p>Soup\n<img alt="2<b"></p>', typed: false, shown: '<p>Soup\n<img alt="2<b"></p>' },
])('knows whether the signs and line breaks of $text are meant: $typed', ({ text, typed, shown }) => {
  expect(isTyped(text)).toBe(typed);
  expect(keepTypedText(text)).toBe(shown);
});
