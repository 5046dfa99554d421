import { Search, searchList } from '@app/core';
import { Observable, forkJoin, map, of, switchMap } from 'rxjs';
import { GoalDetails, GoalItem, GoalObjective, GoalTask } from '../goal.models';
import { GoalService } from '../goal.service';

export type StoredItem = GoalItem & { id: number };

/** What goes to the service and, should its answer get lost, where to look for what that would have been. */
export interface ItemRequest<Answer> {
  request$: Observable<Answer>;
  search?: Search<Answer>;
}

/** The objectives of a goal, or the tasks of one of them: people write both in the same way. */
export abstract class GoalItems<Item extends StoredItem = StoredItem> {
  abstract readonly kind: 'objective' | 'task';

  constructor(
    readonly goalId: number,
    protected readonly service: GoalService,
  ) {}

  abstract read(goal: GoalDetails): Item[];
  abstract write(goal: GoalDetails, items: Item[]): GoalDetails;
  protected abstract post(item: GoalItem, position: number): Observable<Item>;
  protected abstract put(item: StoredItem, position: number): Observable<Item>;
  protected abstract remove(item: Item): Observable<unknown>;

  /** For as many tries as a new item takes. */
  prepareNew(former: readonly Item[]): (item: GoalItem) => ItemRequest<Item> {
    const titles = new Set<string>(); // each try may have been stored, and its title corrected since
    return (item) => {
      titles.add(item.title);
      const { find, known$ } = searchList(this.getStored(), ({ title }) => titles.has(title), former);
      const correct = (stored?: Item) =>
        !stored || isSame(stored, item) ? of(stored) : this.put({ id: stored.id, ...item }, former.length);
      return {
        request$: this.post(item, former.length),
        search: { known$, find: (known) => find(known).pipe(switchMap(correct)) },
      };
    };
  }

  change(item: StoredItem, position: number): ItemRequest<Item> {
    const findIn = (list: Item[]) => list.find((stored) => stored.id === item.id && isSame(stored, item));
    return {
      request$: this.put(item, position),
      search: { find: () => this.getStored().pipe(map(findIn)) },
    };
  }

  delete(item: Item): ItemRequest<unknown> {
    const isGone = (list: Item[]) => !list.some(({ id }) => id === item.id) || undefined;
    return { request$: this.remove(item), search: { find: () => this.getStored().pipe(map(isGone)) } };
  }

  /** The service keeps a place for each item, so all of them are sent. */
  arrange(items: Item[]): ItemRequest<Item[]> {
    return { request$: forkJoin(items.map((item, position) => this.put(item, position))) };
  }

  private getStored(): Observable<Item[]> {
    return this.service.getGoalById(this.goalId).pipe(map((goal) => this.read(goal)));
  }
}

export class Objectives extends GoalItems<GoalObjective> {
  readonly kind = 'objective';

  read({ objectives = [] }: GoalDetails): GoalObjective[] {
    return objectives;
  }

  write(goal: GoalDetails, objectives: GoalObjective[]): GoalDetails {
    return { ...goal, objectives };
  }

  protected post(objective: GoalItem, position: number): Observable<GoalObjective> {
    return this.service.addObjective(this.goalId, objective, position);
  }

  protected put(objective: StoredItem, position: number): Observable<GoalObjective> {
    return this.service.updateObjective(this.goalId, objective, position);
  }

  protected remove(objective: GoalObjective): Observable<unknown> {
    return this.service.deleteObjective(this.goalId, objective);
  }
}

export class Tasks extends GoalItems<GoalTask> {
  readonly kind = 'task';

  constructor(
    goalId: number,
    service: GoalService,
    private readonly objectiveId: number,
  ) {
    super(goalId, service);
  }

  read({ objectives = [] }: GoalDetails): GoalTask[] {
    return objectives.find(({ id }) => id === this.objectiveId)?.tasks ?? [];
  }

  write(goal: GoalDetails, tasks: GoalTask[]): GoalDetails {
    return {
      ...goal,
      objectives: goal.objectives?.map((objective) =>
        objective.id === this.objectiveId ? { ...objective, tasks } : objective,
      ),
    };
  }

  protected post(task: GoalItem, position: number): Observable<GoalTask> {
    return this.service.addTask(this.goalId, this.objectiveId, task, position);
  }

  protected put(task: StoredItem, position: number): Observable<GoalTask> {
    return this.service.updateTask(this.goalId, this.objectiveId, task, position);
  }

  protected remove(task: GoalTask): Observable<unknown> {
    return this.service.deleteTask(this.goalId, this.objectiveId, task);
  }
}

const isSame = (item: GoalItem, other: GoalItem) =>
  item.title === other.title && item.description === other.description && item.weight === other.weight;
