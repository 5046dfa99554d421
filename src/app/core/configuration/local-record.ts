/** A record that is kept in the browser's local storage as JSON text; null when there is none or it can't be read. */
export function readLocalRecord<T>(key: string): T | null {
  try {
    return JSON.parse(localStorage.getItem(key) ?? 'null') as T | null;
  } catch {
    return null;
  }
}
