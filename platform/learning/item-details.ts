import type { Learning, LearningItem } from '../data/assignments.ts';
import { isFavourite } from './favourites.ts';

export const assignedItem = (
  { planned = [], required, recommended }: Learning,
  resourceType: string,
  id: string,
) =>
  [...required, ...recommended, ...planned].find(
    (item) => item.resource_type === resourceType && String(item.id) === id,
  );

/** An item outside the lists that mix all kinds: there its status has a text and a value. */
export function toItemDetails(item: LearningItem, learning: Learning) {
  const { id, resource_type, title, description, due_date, image_url, status } = item;
  return {
    id,
    resource_type,
    title,
    description,
    due_date,
    image_url,
    favourite: isFavourite(item, learning),
    status: status ? { label: status, value: status.toUpperCase() } : null,
  };
}
