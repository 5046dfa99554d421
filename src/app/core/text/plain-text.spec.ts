import { TestBed } from '@angular/core/testing';
import { DomSanitizer } from '@angular/platform-browser';
import { toPlainText } from './plain-text';

it.each([
  { markup: '<p>Way&nbsp;out:</p><ul><li>un<b>locked</b></li></ul>', text: 'Way\u00a0out: unlocked' },
  { markup: 'Caf&eacute; &amp; bar &lt; 5&nbsp;&euro; 🍋', text: 'Café & bar < 5\u00a0€ 🍋' },
  { markup: '<style>p { color: red }</style>&amp;lt;', text: '&lt;' },
])('reads $markup as "$text"', ({ markup, text }) => {
  expect(toPlainText(markup, TestBed.inject(DomSanitizer))).toBe(text);
});
