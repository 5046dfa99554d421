/** Browsers that end a composition before they report its Enter still mark the key with this code. */
const COMPOSING_KEY_CODE = 229;

/** Whether a key only chooses or confirms the word that somebody composes, as in Japanese. */
export const isComposing = (event: KeyboardEvent): boolean =>
  event.isComposing || event.keyCode === COMPOSING_KEY_CODE;
