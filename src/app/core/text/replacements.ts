export function capitalizeFirst(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

/** Detail addresses carry a title as a segment, and a router reads brackets in it as its own. */
export function escapeSlugBrackets(text: string): string {
  return text.replaceAll('(', '_-_').replaceAll(')', '_--_');
}

export function unescapeSlugBrackets(slug = ''): string {
  return slug.replaceAll('_--_', ')').replaceAll('_-_', '(');
}

export function replaceAllOccurrences(text: string, search: string, replacement: string): string {
  return text.replaceAll(search, () => replacement); // as a function, so that "$&" is no instruction
}
