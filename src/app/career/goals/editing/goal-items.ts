import { Observable } from 'rxjs';
import { GoalDetails, GoalItem, GoalObjective, GoalTask } from '../goal.models';
import { GoalService } from '../goal.service';

export type StoredItem = GoalItem & { id: number };

/** The objectives of a goal, or the tasks of one of them: people write both in the same way. */
export interface GoalItems<Item extends StoredItem = StoredItem> {
  kind: 'objective' | 'task';
  goalId: number;
  read(goal: GoalDetails): Item[];
  write(goal: GoalDetails, items: Item[]): GoalDetails;
  add(item: GoalItem, position: number): Observable<Item>;
  update(item: StoredItem, position: number): Observable<Item>;
  delete(item: Item): Observable<unknown>;
}

export const objectivesOf = (goalId: number, service: GoalService): GoalItems<GoalObjective> => ({
  kind: 'objective',
  goalId,
  read: ({ objectives = [] }) => objectives,
  write: (goal, objectives) => ({ ...goal, objectives }),
  add: (objective, position) => service.addObjective(goalId, objective, position),
  update: (objective, position) => service.updateObjective(goalId, objective, position),
  delete: (objective) => service.deleteObjective(goalId, objective),
});

export const tasksOf = (goalId: number, objectiveId: number, service: GoalService): GoalItems<GoalTask> => ({
  kind: 'task',
  goalId,
  read: ({ objectives = [] }) => objectives.find(({ id }) => id === objectiveId)?.tasks ?? [],
  write: (goal, tasks) => ({
    ...goal,
    objectives: goal.objectives?.map((objective) =>
      objective.id === objectiveId ? { ...objective, tasks } : objective,
    ),
  }),
  add: (task, position) => service.addTask(goalId, objectiveId, task, position),
  update: (task, position) => service.updateTask(goalId, objectiveId, task, position),
  delete: (task) => service.deleteTask(goalId, objectiveId, task),
});
