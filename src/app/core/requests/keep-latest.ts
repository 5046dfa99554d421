/**
 * What is sent of an edited record. Whatever the user has left alone is as it is stored now: somebody may have changed it
 * elsewhere since it was loaded.
 */
export function keepLatest<Fields extends object>(
  typed: Fields,
  loaded: NoInfer<Fields>,
  stored: NoInfer<Fields>,
): Fields {
  const names = Object.keys(typed) as (keyof Fields)[];
  return Object.fromEntries(
    names.map((name) => [name, typed[name] === loaded[name] ? stored[name] : typed[name]]),
  ) as Fields;
}

/** What the user writes over without having seen it, one text below the other. */
export function findReplaced<Fields extends object>(
  typed: Fields,
  loaded: NoInfer<Fields>,
  stored: NoInfer<Fields>,
): string {
  const names = Object.keys(typed) as (keyof Fields)[];
  const latest = keepLatest(typed, loaded, stored);
  return names
    .filter((name) => stored[name] !== loaded[name] && stored[name] !== latest[name])
    .map((name) => stored[name])
    .join('\n\n');
}
