import { Component, inputBinding, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { KeptMarkup, SafeHtmlPipe } from './safe-html.pipe';

@Component({ imports: [SafeHtmlPipe], template: '<div [innerHTML]="markup() | safeHtml: kept()"></div>' })
class PostComponent {
  readonly markup = input<string | null>();
  readonly kept = input<KeptMarkup>('all');
}

const FRAME =
  '<iframe src="https://player.test/1" allow="autoplay" allowfullscreen="" frameborder="0"></iframe>';

describe('SafeHtmlPipe', () => {
  it.each([
    { markup: '<p style="color: red">Hi <b>all</b></p><ul><li>one</li></ul>' },
    { markup: '<img src="https://pictures.test/1.png" alt="Menu">' },
    { markup: FRAME },
    { markup: '<a href="/news">News</a><a href="mailto:a@b.test">Write</a>' },
    { markup: '5 < 6 & 7', shown: '5 &lt; 6 &amp; 7' },
    { markup: null, shown: '' },
    { markup: 'Hi<script>steal()</script>', shown: 'Hi' },
    { markup: '<img src="x" onerror="steal()">', shown: '<img src="x">' },
    { markup: '<a href="java\nscript:steal()">Win</a>', shown: '<a>Win</a>' },
    {
      markup: '<a href="https://a.test" target="_top" rel="opener">A</a>',
      shown: '<a href="https://a.test" target="_blank" rel="noopener">A</a>',
    },
    {
      markup: '<a href="www.a.test/menu">A</a>',
      shown: '<a href="https://www.a.test/menu" target="_blank" rel="noopener">A</a>',
    },
    { markup: '<a href="/news" target="_blank" rel="noopener noreferrer nofollow">News</a>' },
    {
      markup: '<svg><a href="https://a.test"></a></svg>',
      shown: '<svg><a href="https://a.test" target="_blank" rel="noopener"></a></svg>',
    },
    { markup: `<p>${FRAME.replace('https', 'http')}</p>`, shown: '<p></p>' },
    { markup: '<iframe src="javascript:steal()"></iframe><iframe></iframe>', shown: '' },
    { markup: FRAME.replace('autoplay', 'autoplay; camera'), shown: FRAME.replace('allow="autoplay" ', '') },
    { markup: '<frameset></frameset>', shown: '' },
    { markup: '<b id="Capacitor">Hi</b><img name="dataLayer">', shown: '<b>Hi</b><img>' },
    { markup: FRAME.replace('allow=', 'srcdoc="<script>steal()</script>" allow='), shown: FRAME },
    {
      markup:
        '<style>* { display: none }</style><form action="https://a.test"><input name="password">Hi</form>',
      shown: 'Hi',
    },
    {
      markup: ['https://localhost:8443/feed', 'HTTPS://x@LOCALHOST.', 'https:///%6coc\nalhost\\feed']
        .map((address) => FRAME.replace('https://player.test/1', address))
        .join('The app'),
      shown: 'The appThe app',
    },
  ])('shows $markup as $shown', async ({ markup, shown = markup }) => {
    const fixture = TestBed.createComponent(PostComponent, {
      bindings: [inputBinding('markup', () => markup)],
    });
    await fixture.whenStable();
    expect(fixture.nativeElement.querySelector('div').innerHTML).toBe(shown);
  });

  it.each([
    {
      markup: 'Ask <strong class="mention" data-mention-id="7" onclick="steal()">Ana</strong>',
      shown: 'Ask <strong class="mention" data-mention-id="7" role="link" tabindex="0">Ana</strong>',
    },
    {
      markup: '<b style="color: red">Soup</b> <strong class="mention b">&amp;</strong><img src="x">',
      shown: 'Soup &amp;',
    },
    { markup: 'If 2<b, ask <i>Ana</i>', shown: 'If 2&lt;b, ask Ana' },
  ])('keeps only the mentions of $markup', async ({ markup, shown }) => {
    const fixture = TestBed.createComponent(PostComponent, {
      bindings: [inputBinding('markup', () => markup), inputBinding('kept', () => 'only mentions')],
    });
    await fixture.whenStable();
    expect(fixture.nativeElement.querySelector('div').innerHTML).toBe(shown);
  });
});
