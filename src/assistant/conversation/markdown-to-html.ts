import { Marked } from 'marked';

const markdown = new Marked({ breaks: true, gfm: true });

/** Gives the HTML of each paragraph, list or table by itself: while a text grows, only the last one changes. */
export function markdownToHtml(text: string): string[] {
  // The service writes line breaks in three ways, one of them as a backslash and an "n".
  const tokens = markdown.lexer(text.replaceAll('<br/>', '\n').replaceAll('\\n', '<br/>'));
  return tokens
    .filter(({ type }) => type !== 'space')
    .map((token) => markdown.parser([token]).trimEnd().replace(/>\n+</g, '><'));
}

/**
 * The first text with each kind of mark keeps a slow phone busy for 50 ms, and so does the first with letters beyond
 * Latin-1. Done ahead and one by one, no answer stumbles over them.
 */
export function warmUp(): Promise<void> {
  for (const letter of ['a', '…'])
    for (const sample of [letter, `**${letter}** \`a\``, `1. ${letter}`, `|${letter}|\n|-|\n|a|`])
      for (let times = 0; times < 2; times++) setTimeout(() => markdown.parse(sample));
  return new Promise((resolve) => setTimeout(resolve)); // in line behind them
}
