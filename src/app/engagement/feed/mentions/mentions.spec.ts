import { CutTextPipe } from './cut-text.pipe';
import { DeleteAtSymbolPipe } from './delete-at-symbol.pipe';
import { InnerHtmlSpacePipe } from './inner-html-space.pipe';
import { buildMentionContent, buildMentionMarkup } from './mention-markup';
import { MentionMemory } from './mention-memory';
import { MENTION_PREFIX_REGEX } from './mention-patterns';

const mention = (label: string) => buildMentionMarkup(42, label);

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

describe('What is sent of a text with mentions', () => {
  const ANA = { employee: { id: 7, name: 'Ana' }, searchTerm: 'an' };
  const ANA_LOPEZ = { employee: { id: 12, name: 'Ana Lopez (bar)' }, searchTerm: 'lop' };
  const ana = buildMentionMarkup(7, '@Ana');
  const anaLopez = buildMentionMarkup(12, '@Ana Lopez (bar)');

  it.each([
    { text: '@Ana, thanks!\n@Ana', content: `${ana}, thanks!\n${ana}`, ids: [7] },
    { text: '@Ana Lopez (bar) and @Ana', content: `${anaLopez} and ${ana}`, ids: [7, 12] },
    { text: 'Ask  @lop\nor @lopez', content: `Ask  ${anaLopez}\nor @lopez`, ids: [12] },
    { text: 'ana@lop.com, @ana', content: 'ana@lop.com, @ana', ids: [] },
  ])('makes mentions of the names in "$text"', ({ text, content, ids }) => {
    expect(buildMentionContent([ANA, ANA_LOPEZ], text)).toEqual({ content, mentionedEmployeeIds: ids });
  });

  it('keeps the mentions of an edited text, and all of one that stays as it was', () => {
    const memory = new MentionMemory();
    const stored = `<STRONG>Ask</STRONG> ${ana} & ${anaLopez}`;
    const typed = memory.readStoredText(stored);
    expect(typed).toBe('Ask @Ana & @Ana Lopez (bar)');
    expect(memory.buildContent(typed)).toEqual({ content: stored, mentionedEmployeeIds: [7, 12] });
    expect(memory.buildContent('Thank @Ana')).toEqual({ content: `Thank ${ana}`, mentionedEmployeeIds: [7] });
  });
});
