import { Injectable } from '@angular/core';
import { FileReply, Mapper, isBeforeToday, readDay, toFileLink } from '@app/core';
import { ItemStatus, LearningStatus, Tile } from '@app/tiles';
import { withCompletion } from './goal-completion';
import { GoalCheckin, GoalDetails, GoalObjective, GoalReviewer, GoalTask } from './goal.models';

export interface GoalTileReply {
  id: number;
  title: string;
  status: ItemStatus;
  due_date?: string | null;
  completed_percentage?: number | null;
  image_url?: string | null;
}

@Injectable({ providedIn: 'root' })
export class GoalTileMapper implements Mapper<GoalTileReply, Tile> {
  map(reply: GoalTileReply): Tile {
    const dueDate = readDay(reply.due_date);
    return {
      id: reply.id,
      type: 'goal',
      title: reply.title,
      status: reply.status.label,
      statusValue: reply.status.value,
      dueDate,
      isOverdue: isBeforeToday(dueDate),
      completedPercentage: reply.completed_percentage,
      imageUrl: reply.image_url ?? undefined,
    };
  }
}

interface GoalItemReply {
  id: number;
  title: string;
  description?: string | null;
  weighting?: number | null;
}

export interface GoalTaskReply extends GoalItemReply {
  checkins?: { checkin_id: number; checkin_name: string; locked: boolean; value?: number | null }[] | null;
}

export interface GoalObjectiveReply extends GoalItemReply {
  tasks?: GoalTaskReply[] | null;
}

export interface GoalReply {
  id: number;
  title: string;
  due_date?: string | null;
  status: ItemStatus;
  guidance_document?: FileReply | null;
  reviewer?: { id: number } | null;
  available_reviewers?: GoalReviewer[] | null;
  trainee_signoff_date?: string | null;
  tm_signoff_date?: string | null;
  weighting_enabled?: boolean;
  categories?: GoalObjectiveReply[] | null;
}

@Injectable({ providedIn: 'root' })
export class GoalDetailsMapper implements Mapper<GoalReply, GoalDetails> {
  map(reply: GoalReply): GoalDetails {
    const categories = reply.categories ?? [];
    return withCompletion({
      id: reply.id,
      title: reply.title,
      dueDate: readDay(reply.due_date) ?? undefined,
      status: reply.status,
      completedPercentage: 0,
      guidanceDocument: reply.guidance_document ? toFileLink(reply.guidance_document) : undefined,
      reviewerId: reply.reviewer?.id,
      reviewers: reply.available_reviewers ?? [],
      signedOffByTrainee: !!reply.trainee_signoff_date,
      signedOffByManager: !!reply.tm_signoff_date,
      weightingEnabled: !!reply.weighting_enabled,
      ...(reply.status.value === LearningStatus.notStarted
        ? { objectives: categories.map((category) => toObjective(category)) }
        : { checkins: toCheckins(categories) }),
    });
  }
}

@Injectable({ providedIn: 'root' })
export class GoalObjectiveMapper implements Mapper<GoalObjectiveReply, GoalObjective> {
  map(reply: GoalObjectiveReply): GoalObjective {
    return toObjective(reply);
  }
}

@Injectable({ providedIn: 'root' })
export class GoalTaskMapper implements Mapper<GoalTaskReply, GoalTask> {
  map(reply: GoalTaskReply): GoalTask {
    return toTask(reply);
  }
}

/** The service has the check-ins with each task; here each check-in has its objectives. */
function toCheckins(categories: GoalObjectiveReply[]): GoalCheckin[] {
  const checkins = new Map<number, GoalCheckin>();
  for (const category of categories) {
    const entries = (category.tasks ?? []).flatMap((task) => task.checkins ?? []);
    for (const { checkin_id: id, checkin_name: title, locked: isLocked } of entries) {
      const checkin = checkins.get(id) ?? { id, title, isLocked, objectives: [] };
      checkins.set(id, checkin);
      if (!checkin.objectives.some((objective) => objective.id === category.id))
        checkin.objectives.push(toObjective(category, id));
    }
  }
  return [...checkins.values()];
}

/** With the progress at one of its check-ins, if it has any. */
const toObjective = (reply: GoalObjectiveReply, checkinId?: number): GoalObjective => ({
  ...toItem(reply),
  tasks: (reply.tasks ?? []).map((task) => toTask(task, checkinId)),
});

const toTask = (reply: GoalTaskReply, checkinId?: number): GoalTask => ({
  ...toItem(reply),
  value: reply.checkins?.find(({ checkin_id }) => checkin_id === checkinId)?.value ?? 0,
});

const toItem = ({ id, title, description, weighting }: GoalItemReply) => ({
  id,
  title,
  description: description ?? '',
  weight: weighting ?? 0,
});
