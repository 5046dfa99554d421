import { Marked, Token } from 'marked';

/** Tries a rule only where its mark stands: the first try of each keeps a slow phone busy for up to 100 ms. */
const onlyAt = (mark: RegExp) => (text: string) => (mark.test(text) ? false : undefined);

/** Nothing has to be known of all other blocks to find its end. */
const SINGLE_LINE = /^\S[^\n]*(?=\n *\n|\n?$)/;

const markdown = new Marked({
  breaks: true,
  gfm: true,
  tokenizer: {
    blockquote: onlyAt(/^ {0,3}>/),
    html: onlyAt(/^ {0,3}</),
    lheading: onlyAt(/\n {0,3}(=+|-+)[ \t]*(\n|$)/),
    table: onlyAt(/^.*\n {0,3}[|:-]/),
    paragraph(text) {
      const [line] = SINGLE_LINE.exec(text) ?? [];
      return (
        line !== undefined && { type: 'paragraph', raw: line, text: line, tokens: this.lexer.inline(line) }
      );
    },
  },
});

/** A text this short may yet turn out to be the number of the next line of a list. */
const SHORT = 10;

const ROW = /^ *\|/;
const OPEN_ROW = /^ *\|.*[^| ] *$/;
const REST_OF_ROW = /^ *[^|\s].*\|/;

/** A line break of the service begins a new line, unless it stands in a cell of a table. */
function readLineBreaks(text: string): string {
  return text.split('<br/>').reduce((above, below) => {
    const line = above.slice(above.lastIndexOf('\n') + 1);
    const isInCell = OPEN_ROW.test(line) || (ROW.test(line) && REST_OF_ROW.test(below));
    return above + (isInCell ? '<br>' : '\n') + below;
  });
}

/** An address that stands by itself belongs to links anywhere in the text. */
const LINK_ADDRESS = /^ {0,3}\[.+\]:/m;

const toHtml = (tokens: Token[]) => markdown.parser(tokens).trimEnd().replace(/>\n+</g, '><');

/** Converts a text that may still be growing. Only its last block can change then, so what is above it is kept. */
export class MarkdownConverter {
  private settled = '';
  private parts: string[] = [];

  /** Gives the HTML in parts. Each but the last will stay as it is, also when the text has grown. */
  markdownToHtml(text: string): string[] {
    // The service writes line breaks in three ways, one of them as a backslash and an "n".
    const source = readLineBreaks(text).replaceAll('\\n', '<br/>');
    if (!source.startsWith(this.settled) || LINK_ADDRESS.test(source)) {
      this.settled = '';
      this.parts = [];
    }
    const tokens = markdown.lexer(source.slice(this.settled.length));
    const last = tokens.findLastIndex(({ type }) => type !== 'space');
    if (last > 0 && tokens[last].raw.length > SHORT) {
      const settled = tokens.splice(0, last);
      this.settled += settled.map(({ raw }) => raw).join('');
      this.parts = [...this.parts, toHtml(settled)];
    }
    return [...this.parts, toHtml(tokens)].filter(Boolean);
  }
}

const SAMPLES = ['a', '…'].flatMap((letter) => [
  `${letter}\n${letter}`,
  `**${letter}** \`a\``,
  `1. ${letter}`,
  `|${letter}|\n|-|\n|a|`,
]);

/**
 * The first text with each kind of mark keeps a slow phone busy for 50 ms, and so does the first with letters beyond
 * Latin-1. Done ahead and one by one, no answer stumbles over them. Once is enough.
 */
export function warmUp(): void {
  for (const sample of SAMPLES.splice(0))
    for (let times = 0; times < 2; times++) setTimeout(() => markdown.parse(sample));
}
