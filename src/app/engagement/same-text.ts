import { DomSanitizer } from '@angular/platform-browser';
import { toPlainText } from '@app/core';

/** Whether a service has stored this text. It may have tidied the spaces and the markup. */
export function isSameText(sent: string, stored: string, sanitizer: DomSanitizer): boolean {
  const [sentWords, storedWords] = [sent, stored].map((text) =>
    toPlainText(text, sanitizer).replace(/\s+/g, ' '),
  );
  return sentWords === storedWords;
}
