import { markdownToHtml } from './markdown-to-html';

it.each([
  { text: '', html: [] },
  { text: 'First line\nsecond line', html: ['<p>First line<br>second line</p>'] },
  { text: 'First line\\nsecond<br/>third', html: ['<p>First line<br/>second<br>third</p>'] },
  { text: '```\none\ntwo\n```', html: ['<pre><code>one\ntwo\n</code></pre>'] },
  { text: 'Steps:\n\n1. Count\n2. Lock', html: ['<p>Steps:</p>', '<ol><li>Count</li><li>Lock</li></ol>'] },
])('shows $text as one piece for each of its blocks', ({ text, html }) => {
  expect(markdownToHtml(text)).toEqual(html);
});
