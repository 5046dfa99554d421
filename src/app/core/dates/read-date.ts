import { isValidDate } from './order';

/** A date from a service; null when there is none to read. A day without a time means that day here, not in UTC. */
export function readDate(text: string | null | undefined): Date | null {
  const isDay = /^\d{4}-\d\d-\d\d$/.test(text ?? '');
  const date = new Date(isDay ? `${text}T00:00` : (text ?? ''));
  return isValidDate(date) ? date : null;
}
