type Filter = Record<string, unknown>;

const asList = (value: unknown) => (Array.isArray(value) ? (value as unknown[]) : [value]);
const hasWord = (value: unknown, wanted: string) =>
  String(value).toLowerCase().includes(wanted.toLowerCase());

const OPERATORS: Record<string, (value: unknown, wanted: never) => boolean> = {
  $in: (value, wanted: unknown[]) => wanted.some((one) => asList(value).includes(one)),
  $contains: (value, wanted) => asList(value).includes(wanted),
  $eq: (value, wanted: unknown) =>
    asList(value).map(String).sort().join() === asList(wanted).map(String).sort().join(),
  $gt: (value, wanted: string) => typeof value === 'string' && value > wanted,
  $exists: (value, wanted: boolean) => asList(value).some((one) => one !== undefined) === wanted,
  /** All words, in any order. */
  $q: (value, wanted: string) => wanted.split(/\s+/).every((word) => hasWord(value, word)),
  $autocomplete: (value, wanted: string) => asList(value).some((text) => hasWord(text, wanted)),
};

/** The values at "attachments.type" of a record. */
const valuesAt = (value: unknown, path: string): unknown =>
  path.split('.').reduce<unknown>((found, name) => {
    const values = asList(found).flatMap((one) => (one as Filter | undefined)?.[name] ?? []);
    return Array.isArray(found) ? values : values.length > 1 ? values : (found as Filter | undefined)?.[name];
  }, value);

/** Whether a record is among those that a query asks for. */
export function fits(record: object, filter: Filter): boolean {
  return Object.entries(filter).every(([field, condition]) => {
    if (field === '$or') return (condition as Filter[]).some((one) => fits(record, one));
    const value = valuesAt(record, field);
    if (typeof condition !== 'object') return value === condition;
    return Object.entries(condition as Filter).every(([operator, wanted]) =>
      OPERATORS[operator]!(value, wanted as never),
    );
  });
}
