import { LearningStatus } from '@app/tiles';
import { GoalCheckin, GoalDetails, GoalItem, GoalTask } from './goal.models';

/** The goal with all that follows from how far its tasks are. */
export function withCompletion(goal: GoalDetails): GoalDetails {
  const checkins = goal.checkins?.map((checkin) => ({
    ...checkin,
    objectives: checkin.objectives.map((objective) => ({
      ...objective,
      completedPercentage: combine(objective.tasks, ({ value }) => value, goal.weightingEnabled),
    })),
  }));
  const { objectives = [] } = findCurrentCheckin(goal.status.value, checkins) ?? {};
  const percentage = combine(objectives, (objective) => objective.completedPercentage, goal.weightingEnabled);
  return { ...goal, checkins, completedPercentage: Math.min(percentage, 100) };
}

/** The same goal after somebody has said how far a task is. */
export function withProgress(
  goal: GoalDetails,
  checkinId: number,
  taskId: number,
  value: number,
): GoalDetails {
  const change = (task: GoalTask) => (task.id === taskId ? { ...task, value } : task);
  const checkins = goal.checkins?.map((checkin) => ({
    ...checkin,
    objectives: checkin.objectives.map((objective) => ({
      ...objective,
      tasks: checkin.id === checkinId ? objective.tasks.map(change) : objective.tasks,
    })),
  }));
  return withCompletion({ ...goal, checkins });
}

/** The one under way; the last when all are locked or the goal is complete. */
function findCurrentCheckin<Checkin extends GoalCheckin>(
  status: string,
  checkins: Checkin[] = [],
): Checkin | undefined {
  const open = status === LearningStatus.inProgress ? checkins.find(({ isLocked }) => !isLocked) : undefined;
  return open ?? checkins.at(-1);
}

/** What items have reached together. Without weights all count the same. */
function combine<Item extends GoalItem>(
  items: Item[],
  valueOf: (item: Item) => number,
  isWeighted: boolean,
): number {
  const hasWeights = isWeighted && items.some(({ weight }) => weight);
  const shareOf = ({ weight }: Item) => (hasWeights ? weight / 100 : 1 / items.length);
  return items.reduce((sum, item) => sum + valueOf(item) * shareOf(item), 0);
}
