import { CutTextPipe } from './cut-text.pipe';
import { DeleteAtSymbolPipe } from './delete-at-symbol.pipe';
import { InnerHtmlSpacePipe } from './inner-html-space.pipe';
import { MENTION_PREFIX_REGEX } from './mention-markup';

const mention = (label: string) => `<strong class="mention" data-mention-id="42">${label}</strong>`;

it.each([
  { text: `Thanks ${mention('@Ana')}  for\nthe day`, shown: `Thanks ${mention('Ana')}&nbsp;for\nthe day` },
  { text: `${mention('@Ana')}\n${mention('@Óscar')}`, shown: `${mention('Ana')}&nbsp;${mention('Óscar')}` },
  { text: '@all: write to ana@bar.com', shown: '@all: write to ana@bar.com' },
])('shows $text without the signs of its mentions', ({ text, shown }) => {
  const withoutSigns = new CutTextPipe().transform(text, true, true, '>', MENTION_PREFIX_REGEX);
  expect(new InnerHtmlSpacePipe().transform(withoutSigns)).toBe(shown);
});

it('finds or removes what was typed for a mention', () => {
  const pipe = new CutTextPipe();
  expect(pipe.transform('Hi (@ana), welcome', '@Ana')).toBe('(@ana),');
  expect(pipe.transform('Hi (@ana), welcome', '@Ana', true, '$&')).toBe('Hi $& welcome');
  expect(pipe.transform('Hi (@ana), welcome', '@Ben')).toBe('');
  expect(pipe.transform('Hi (@ana), welcome', '')).toBe('Hi (@ana), welcome');
});

it.each([
  { text: `Thanks ${mention('@Ana')}, @Óscar!`, shown: `Thanks ${mention('Ana')}, Óscar!` },
  { text: ' ana@casa.hotel \n  ben@bar.com ', shown: 'ana@casa.hotel ben@bar.com' },
  { text: 'Table @4 @ noon, @ana_2', shown: 'Table @4 @ noon, @ana_2' },
  { text: ' ', shown: ' ' },
])('previews $text without the signs of its mentions', ({ text, shown }) => {
  expect(new DeleteAtSymbolPipe().transform(text)).toBe(shown);
});
