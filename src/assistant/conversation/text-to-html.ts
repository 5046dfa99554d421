/** What has a meaning within a text. Of two that begin at the same place, the first one here counts. */
const PIECES = [
  /\\(?<sign>[!-/:-@[-`{-~])/,
  /(?<ticks>`+)(?<code>.+?)(?<!`)\k<ticks>(?!`)/,
  /(?<!\w)<?(?<address>(?:https?:\/\/|www\.)[^\s<>]*[^\s<>.,:;!?"'*_~)\]]|[\w.+-]+@[\w-]+(?:\.[\w-]+)+)>?/,
  /(?<markup><[a-z/!][^<>]*>|&#?\w+;)/,
  /!?\[(?<label>(?:[^[\]\\]|\\.|\[[^[\]]*\])+)\](?:\(<?(?<target>[^\s()<>]*(?:\([^\s()]*\)[^\s()<>]*)*)>?(?:\s[^)]*)?\)|\[(?<name>[^\]]+)\])?/,
  /(?<mark>(?<!\w)__?|(?<!\*)\*\*?|~~)(?!\s|\k<mark>)(?<marked>.+?)(?<!\s|(?<!\*)\k<mark>)\k<mark>(?!\*|(?<=_)\w)/,
  /(?<lineEnd>\\?\n)/,
  /[&<>"]/,
];
const PIECE = new RegExp(PIECES.map(({ source }) => source).join('|'), 'gis');
const TAGS: Record<string, string> = { '*': 'em', _: 'em', '**': 'strong', __: 'strong', '~~': 'del' };

export const escapeMarkup = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Converts what stands within a block of Markdown. Links may only name their address: `[guide][1]`. */
export function textToHtml(text: string, addresses: ReadonlyMap<string, string>): string {
  const convert = (part: string) => textToHtml(part, addresses);
  return text.replace(PIECE, (piece, ...details) => {
    const { address, code, label, lineEnd, mark, marked, markup, name, sign, target } = details.at(-1);
    if (markup) return markup;
    if (lineEnd) return '<br>';
    if (code) return `<code>${escapeMarkup(code.trim())}</code>`;
    if (marked) return `<${TAGS[mark]}>${convert(marked)}</${TAGS[mark]}>`;
    if (address) return `<a href="${escapeMarkup(completeAddress(address))}">${escapeMarkup(address)}</a>`;
    if (!label) return escapeMarkup(sign ?? piece);
    const place = target ?? addresses.get(name ?? label);
    if (place === undefined) return piece[0] + convert(piece.slice(1));
    if (piece.startsWith('!')) return `<img src="${escapeMarkup(place)}" alt="${escapeMarkup(label)}">`;
    return `<a href="${escapeMarkup(place)}">${convert(label)}</a>`;
  });
}

function completeAddress(address: string): string {
  if (/^https?:/i.test(address)) return address;
  return (address.includes('@') ? 'mailto:' : 'http://') + address;
}
