import { MarkdownConverter } from './markdown-converter';

it.each([
  { text: '', html: '' },
  { text: 'First line\nsecond line', html: '<p>First line<br>second line</p>' },
  { text: 'First line\\nsecond<br/>third', html: '<p>First line<br/>second<br>third</p>' },
  {
    text: '|A|B|<br/>|-|-|<br/>|a<br/>b|<br/>c|<br/><br/>Below:<br/><br/>|C|<br/>|-|',
    html:
      '<table><thead><tr><th>A</th><th>B</th></tr></thead><tbody><tr><td>a<br>b</td><td><br>c</td></tr></tbody></table>' +
      '<p>Below:</p><table><thead><tr><th>C</th></tr></thead></table>',
  },
  { text: '```\none\ntwo\n```', html: '<pre><code>one\ntwo\n</code></pre>' },
  { text: 'Steps:\n\n1. Count\n2. Lock', html: '<p>Steps:</p><ol><li>Count</li><li>Lock</li></ol>' },
  { text: '1. Count\n\n2. Lock', html: '<ol><li><p>Count</p></li><li><p>Lock</p></li></ol>' },
  {
    text: 'See the [guide][1].\n\nIt is short.\n\n[1]: https://guide.example',
    html: '<p>See the <a href="https://guide.example">guide</a>.</p><p>It is short.</p>',
  },
])('shows $text as whole blocks, also when it has grown', ({ text, html }) => {
  expect(new MarkdownConverter().markdownToHtml(text).join('')).toBe(html);
  const growing = new MarkdownConverter();
  for (let end = 0; end < text.length; end++) growing.markdownToHtml(text.slice(0, end));
  expect(growing.markdownToHtml(text).join('')).toBe(html);
});
