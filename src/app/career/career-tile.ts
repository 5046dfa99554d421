import { isBeforeToday, readDay } from '@app/core';
import { ItemStatus, isCompletedStatus, toSlugTitle } from '@app/tiles';

/** What the lists of appraisals, workbooks and competences all tell of an item. */
export interface CareerItemReply {
  id: number;
  title: string;
  status?: ItemStatus | null;
  due_date?: string | null;
  image_url?: string | null;
}

/** What their tiles have in common. */
export function toCareerTile(item: CareerItemReply) {
  const dueDate = readDay(item.due_date);
  return {
    id: item.id,
    title: item.title,
    slugTitle: toSlugTitle(item.title),
    status: item.status?.label,
    isCompleted: isCompletedStatus(item.status),
    dueDate,
    isOverdue: isBeforeToday(dueDate),
    imageUrl: item.image_url || undefined,
  };
}
