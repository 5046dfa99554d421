/** Whether a text was typed in the app, where line breaks are all the layout there is. */
export const isTyped = (markup: string): boolean => !/<(?!\/?strong\b)\/?[a-z][^<>]*>/i.test(markup);

/** Keeps what follows a "<" in a typed text: "2<b" begins no tag. */
export const keepTypedText = (markup: string): string =>
  isTyped(markup) ? markup.replace(/<(?!\/?strong\b)(?=\/?[a-z])/gi, '&lt;') : markup;
