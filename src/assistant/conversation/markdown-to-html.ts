import { escapeMarkup, textToHtml } from './text-to-html';

const FENCE = /^ *(`{3,}|~{3,})/;
const HEADING = /^ {0,3}(#{1,6}) +(.*?)(?: +#+)? *$/;
const RULE = /^ {0,3}([-*_])(?: *\1){2,} *$/;
const QUOTE = /^ {0,3}> ?/;
const ITEM = /^ *(?:[-*+]|(\d{1,9})[.)])(?: +|$)/;
const TABLE_RULE = /^ *\|?(?: *:?-+:? *\|)+(?: *:?-+:? *)?$/;
/** Needs no empty line above it. A number may just have come to the start of a line, unless it is the first. */
const NEW_BLOCK = /^ {0,3}(?:#{1,6} |>|`{3}|~{3}|[-*+] |1[.)] |([-*_])(?: *\1){2,} *$)/;
/** Where a link leads that only names its address. */
const ADDRESS = /^ {0,3}\[([^\]]+)\]: *<?([^\s>]+)>?(?: +["'(].*)?$/gm;

const indentOf = (line: string) => line.search(/\S|$/);
const dedent = (line: string, width: number) => line.slice(Math.min(indentOf(line), width));
const toCells = (row: string) =>
  row
    .trim()
    .replace(/^\||(?<!\\)\|$/g, '')
    .split(/(?<!\\)\|/);

/**
 * Converts what answers are written with. A parser of all that Markdown has keeps a slow phone busy for longer than all
 * the rest of the panel. The text may still be growing: its blocks then stay as they are, except the last.
 */
export function markdownToHtml(text: string): string[] {
  const addresses = new Map<string, string>();
  // The service writes line breaks in three ways, one of them as a backslash and an "n".
  const lines = text
    .replaceAll('<br/>', '\n')
    .replaceAll('\\n', '<br/>')
    .replaceAll('\t', '    ')
    .replace(ADDRESS, (_line, name, address) => {
      addresses.set(name, address);
      return '';
    })
    .split('\n');
  return new Blocks(lines, addresses).toHtml();
}

class Blocks {
  private next = 0;

  constructor(
    private readonly lines: string[],
    private readonly addresses: ReadonlyMap<string, string>,
  ) {}

  toHtml(): string[] {
    const blocks: string[] = [];
    while (this.next < this.lines.length)
      if (this.lines[this.next].trim()) blocks.push(this.readBlock());
      else this.next++;
    return blocks;
  }

  private readBlock(): string {
    const line = this.lines[this.next];
    if (FENCE.test(line)) return this.readCode();
    if (RULE.test(line)) return this.readRule();
    if (ITEM.test(line)) return this.readList();
    if (HEADING.test(line)) return this.readHeading();
    if (QUOTE.test(line)) return this.readQuote();
    if (this.isTable()) return this.readTable();
    const lines = this.take(() => this.isText()).map((one) => one.trim());
    return `<p>${this.convert(lines.join('\n'))}</p>`;
  }

  private readCode(): string {
    const [, fence] = FENCE.exec(this.lines[this.next])!;
    const [first, ...code] = this.take((line) => !line.trim().startsWith(fence));
    this.next++;
    return `<pre><code>${escapeMarkup(code.map((line) => dedent(line, indentOf(first))).join('\n'))}</code></pre>`;
  }

  private readRule(): string {
    this.next++;
    return '<hr>';
  }

  private readHeading(): string {
    const [, { length: level }, title] = HEADING.exec(this.lines[this.next++])!;
    return `<h${level}>${this.convert(title)}</h${level}>`;
  }

  private readQuote(): string {
    const quoted = this.take((line) => QUOTE.test(line) || this.isText());
    return `<blockquote>${this.convertBlocks(quoted.map((line) => line.replace(QUOTE, '')))}</blockquote>`;
  }

  private readList(): string {
    const indent = indentOf(this.lines[this.next]) + 2; // of what belongs to an item
    const [, start] = this.findItem()!;
    let items = '';
    for (let item = this.findItem(); item && !item[1] === !start; item = this.findItem()) {
      const [{ length: width }] = item;
      const lines = this.take(
        (line) =>
          !line.trim() ||
          indentOf(line) >= indent ||
          (!!this.lines[this.next - 1].trim() && !ITEM.test(line) && this.isText()),
      );
      const content = lines.map((line, index) => (index ? dedent(line, width) : line.slice(width)));
      items += `<li>${this.convertBlocks(content).replace(/^<p>(.*?)<\/p>/, '$1')}</li>`;
    }
    return start ? `<ol start="${start}">${items}</ol>` : `<ul>${items}</ul>`;
  }

  private readTable(): string {
    const [head, , ...rows] = this.take(() => this.isText()).map(toCells);
    const toRow = (cells: string[], tag: string) => {
      const texts = head.map((_, column) => this.convert(cells[column]?.trim() ?? ''));
      return `<tr>${texts.map((text) => `<${tag}>${text}</${tag}>`).join('')}</tr>`;
    };
    const body = rows.map((row) => toRow(row, 'td')).join('');
    return `<table><thead>${toRow(head, 'th')}</thead><tbody>${body}</tbody></table>`;
  }

  private convert(text: string): string {
    return textToHtml(text, this.addresses);
  }

  private convertBlocks(lines: string[]): string {
    return new Blocks(lines, this.addresses).toHtml().join('');
  }

  /** The next line, and those after it that belong to it. */
  private take(belongs: (line: string) => boolean): string[] {
    const start = this.next++;
    while (this.next < this.lines.length && belongs(this.lines[this.next])) this.next++;
    return this.lines.slice(start, this.next);
  }

  private findItem(): RegExpExecArray | null {
    const line = this.lines[this.next] ?? '';
    return RULE.test(line) ? null : ITEM.exec(line);
  }

  /** Tells whether the next line goes on with the one above it. */
  private isText(): boolean {
    const line = this.lines[this.next];
    return !!line.trim() && !NEW_BLOCK.test(line) && !this.isTable();
  }

  private isTable(): boolean {
    return this.lines[this.next].includes('|') && TABLE_RULE.test(this.lines[this.next + 1] ?? '');
  }
}
