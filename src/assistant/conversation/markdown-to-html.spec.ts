import { markdownToHtml } from './markdown-to-html';

it.each([
  ['', ''],
  ['First line\nsecond  \nthird', '<p>First line<br>second<br>third</p>'],
  ['First line\\nsecond<br/>third', '<p>First line<br/>second<br>third</p>'],
  ['## The till ##\nClose it.\n***\nDone', '<h2>The till</h2><p>Close it.</p><hr><p>Done</p>'],
  [
    'Run:\n```sh\none <two>\n\n  - three',
    '<p>Run:</p><pre><code>one &#60;two&#62;\n\n  - three</code></pre>',
  ],
  ['> Quiet,\n>\n> - please', '<blockquote><p>Quiet,</p><ul><li>please</li></ul></blockquote>'],
  ['Open in\n1986. Since\n1. then', '<p>Open in<br>1986. Since</p><ol start="1"><li>then</li></ol>'],
  ['3. Count\n\n4. Lock\nthe till', '<ol start="3"><li>Count</li><li>Lock<br>the till</li></ol>'],
  [
    '- Bar\n  - Wine\n\n  Beer\n- Till',
    '<ul><li>Bar<ul><li>Wine</li></ul><p>Beer</p></li><li>Till</li></ul>',
  ],
  [
    'Open:\n| House | Bar |\n|:--|--:|\n| A \\| B |',
    '<p>Open:</p><table><thead><tr><th>House</th><th>Bar</th></tr></thead><tbody><tr><td>A | B</td><td></td></tr></tbody></table>',
  ],
])('converts the blocks of %j', (text, html) => {
  expect(markdownToHtml(text).join('')).toBe(html);
});

it.each([
  [
    '**a *b* c**, *d **e***, ***f***',
    '<strong>a <em>b</em> c</strong>, <em>d <strong>e</strong></em>, <strong><em>f</em></strong>',
  ],
  ['**unclosed, 2 * 3 * 4, snake_case_name', '**unclosed, 2 * 3 * 4, snake_case_name'],
  ['`**code**` \\*sign\\* ~~gone~~', '<code>**code**</code> *sign* <del>gone</del>'],
  ['AT&T, 3 < 4, &euro; <b>5</b>', 'AT&#38;T, 3 &#60; 4, &euro; <b>5</b>'],
  ['[the *binder*](/a_b(c)_d "Binder")', '<a href="/a_b(c)_d">the <em>binder</em></a>'],
  ['[guide][1], [other]\n[1]: https://a.example', '<a href="https://a.example">guide</a>, [other]'],
  [
    '(https://a.example/b_c_d?e&f), hr@a.example.',
    '(<a href="https://a.example/b_c_d?e&#38;f">https://a.example/b_c_d?e&#38;f</a>), <a href="mailto:hr@a.example">hr@a.example</a>.',
  ],
  ['![A "map"](/map.png)', '<img src="/map.png" alt="A &#34;map&#34;">'],
])('converts the text %j', (text, html) => {
  expect(markdownToHtml(text)).toEqual([`<p>${html}</p>`]);
});
