import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, map } from 'rxjs';
import {
  GoalDetailsMapper,
  GoalObjectiveMapper,
  GoalObjectiveReply,
  GoalReply,
  GoalTaskMapper,
  GoalTaskReply,
  GoalTileMapper,
  GoalTileReply,
} from './goal.mapper';
import {
  GoalCheckin,
  GoalCheckinValue,
  GoalDetails,
  GoalItem,
  GoalObjective,
  GoalReviewer,
  GoalTask,
} from './goal.models';

/** What the employee wants to reach, agreed on with their manager. */
@Injectable({ providedIn: 'root' })
export class GoalService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getGoals(): Observable<Tile[]> {
    return this.http.get<{ results: GoalTileReply[] }>(this.api.learning(environment.goalsApiEndpoint)).pipe(
      map(({ results }) => results),
      this.mapper.mapEach(GoalTileMapper),
    );
  }

  getGoalById(id: number): Observable<GoalDetails> {
    const url = this.api.learning(environment.goalByIdApiEndpoint, id);
    return this.http.get<GoalReply>(url).pipe(this.mapper.map(GoalDetailsMapper));
  }

  getGoalCheckinValues(): Observable<GoalCheckinValue[]> {
    return this.http.get<GoalCheckinValue[]>(this.api.learning(environment.goalCheckinValuesApiEndpoint));
  }

  /** The position is the number of objectives so far. The service counts new items from 1, but changed ones from 0. */
  addObjective(goalId: number, objective: GoalItem, position: number): Observable<GoalObjective> {
    const url = this.api.learning(environment.addGoalObjectiveApiEndpoint, goalId);
    return this.http
      .post<GoalObjectiveReply>(url, toBody(objective, position + 1))
      .pipe(this.mapper.map(GoalObjectiveMapper));
  }

  addTask(goalId: number, objectiveId: number, task: GoalItem, position: number): Observable<GoalTask> {
    const url = this.api.learning(environment.addGoalTaskApiEndpoint, goalId, objectiveId);
    return this.http
      .post<GoalTaskReply>(url, toBody(task, position + 1))
      .pipe(this.mapper.map(GoalTaskMapper));
  }

  updateObjective(
    goalId: number,
    objective: GoalItem & { id: number },
    position: number,
  ): Observable<GoalObjective> {
    return this.http
      .put<GoalObjectiveReply>(this.objectiveUrl(goalId, objective.id), toBody(objective, position))
      .pipe(this.mapper.map(GoalObjectiveMapper));
  }

  updateTask(
    goalId: number,
    objectiveId: number,
    task: GoalItem & { id: number },
    position: number,
  ): Observable<GoalTask> {
    return this.http
      .put<GoalTaskReply>(this.taskUrl(goalId, objectiveId, task.id), toBody(task, position))
      .pipe(this.mapper.map(GoalTaskMapper));
  }

  deleteObjective(goalId: number, { id }: GoalObjective): Observable<unknown> {
    return this.http.delete(this.objectiveUrl(goalId, id));
  }

  deleteTask(goalId: number, objectiveId: number, { id }: GoalTask): Observable<unknown> {
    return this.http.delete(this.taskUrl(goalId, objectiveId, id));
  }

  signOffGoal(id: number): Observable<GoalDetails> {
    return this.changeGoal(environment.signOffGoalApiEndpoint, id);
  }

  clearGoalSignOff(id: number): Observable<GoalDetails> {
    return this.changeGoal(environment.clearSignOffGoalApiEndpoint, id);
  }

  lockGoal(id: number): Observable<GoalDetails> {
    return this.changeGoal(environment.lockGoalApiEndpoint, id);
  }

  updateGoalReviewer(id: number, reviewer: GoalReviewer): Observable<unknown> {
    const url = this.api.learning(environment.updateGoalReviewerApiEndpoint, id);
    return this.http.post(url, { id: reviewer.id });
  }

  /** A locked check-in can't be changed any more, and opens the next one. */
  saveLockCheckinProgress(id: number, checkin: GoalCheckin, lock = false): Observable<GoalDetails> {
    const tasks = checkin.objectives.flatMap((objective) => objective.tasks);
    return this.changeGoal(environment.saveLockGoalCheckinApiEndpoint, id, {
      checkin_id: checkin.id,
      lock,
      tasks: tasks.map((task) => ({ id: task.id, value: task.value })),
    });
  }

  private changeGoal(path: string, id: number, body: object | null = null): Observable<GoalDetails> {
    return this.http
      .post<GoalReply>(this.api.learning(path, id), body)
      .pipe(this.mapper.map(GoalDetailsMapper));
  }

  private objectiveUrl(goalId: number, objectiveId: number): string {
    return this.api.learning(environment.updateGoalObjectiveApiEndpoint, goalId, objectiveId);
  }

  private taskUrl(goalId: number, objectiveId: number, taskId: number): string {
    return this.api.learning(environment.updateGoalTaskApiEndpoint, goalId, objectiveId, taskId);
  }
}

const toBody = ({ title, description, weight }: GoalItem, order: number) => ({
  title,
  description,
  weighting: weight,
  order,
});
