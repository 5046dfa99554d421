import { replaceAtSymbol, updateAnchors } from './post-content';

it.each([
  {
    text: '<strong class="mention" data-mention-id="7">@Ana</strong> and @Ben',
    shown: '<strong class="mention" data-mention-id="7">Ana</strong> and @Ben',
  },
  { text: '<STRONG>@ noon: info@casa.com</STRONG>', shown: '<STRONG> noon: info@casa.com</STRONG>' },
  { text: '<strong>@two\nlines</strong>', shown: '<strong>@two\nlines</strong>' },
])('shows $text without the signs of its mentions', ({ text, shown }) => {
  expect(replaceAtSymbol(text)).toBe(shown);
});

const OUTSIDE = 'target="_blank" rel="noopener noreferrer nofollow"';

it.each([
  {
    text: `<A class="b" href='/tour' target="_self">Tour</A>`,
    shown: `<a href="/tour" ${OUTSIDE} target="_self">Tour</A>`,
  },
  {
    text: `<a href='x" onmouseover="steal()'>Win</a>`,
    shown: `<a href="x&quot; onmouseover=&quot;steal()" ${OUTSIDE}>Win</a>`,
  },
  { text: '<a href=x>A</a><abbr href="x">B</abbr>', shown: '<a href=x>A</a><abbr href="x">B</abbr>' },
])('has the link $text open beside the app', ({ text, shown }) => {
  expect(updateAnchors(text)).toBe(shown);
});
