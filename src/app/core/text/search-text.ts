/** Shorter texts would find nearly everything. */
export const MIN_SEARCH_LENGTH = 3;

/** For texts that are to match whatever their case. Accents may be stored as signs of their own. */
export const toSearchable = (text: string) => text.toLocaleLowerCase().normalize().trim();

/** For a `RegExp` that is to find the text itself, whatever its signs mean in patterns. */
export const toPattern = (text: string) => text.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&');
