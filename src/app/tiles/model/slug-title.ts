import { escapeSlugBrackets } from '@app/core';

/** A title as a segment of an address. Fails for a text that ends in half an emoji. */
export const toSlugTitle = (title: string) => encodeURIComponent(escapeSlugBrackets(title));
