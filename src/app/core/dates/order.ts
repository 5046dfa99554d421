type MaybeDate = Date | null | undefined;

export function isBefore(first: Date, second: Date): boolean {
  return first < second;
}

export function isAfter(first: Date, second: Date): boolean {
  return first > second;
}

export function isValidDate(value: unknown): value is Date {
  return value instanceof Date && !isNaN(value.getTime());
}

/** Sorts the earliest date first and missing dates last. */
export function compareDates(first: MaybeDate, second: MaybeDate): number {
  if (first && second) return first.getTime() - second.getTime();
  return Number(!first) - Number(!second);
}

/** Sorts the earliest date first. A missing date counts as the later one, on whichever side it stands. */
export function compareDateTimes(first: MaybeDate, second: MaybeDate): number {
  return first && second ? first.getTime() - second.getTime() : 1;
}
