import { SecurityContext } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';

const SIGNS: Record<string, string> = { '&amp;': '&', '&lt;': '<', '&gt;': '>' };

/** What somebody reads of a text with markup. */
export function toPlainText(markup: string, sanitizer: DomSanitizer): string {
  // The sanitizer leaves no other names of signs than those three: the rest are numbers.
  return (sanitizer.sanitize(SecurityContext.HTML, markup) ?? '')
    .replace(/(?:<\/?(?:p|div|ul|ol|li|br|tr|td|h\d)\b[^>]*>)+/g, ' ')
    .replace(/<[^>]*>/g, '')
    .replace(/&#(\d+);/g, (_, code) => String.fromCodePoint(Number(code)))
    .replace(/&\w+;/g, (name) => SIGNS[name])
    .trim();
}
