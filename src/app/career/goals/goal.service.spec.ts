import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { answer, provideServer } from '@app/core/testing';
import { Tile } from '@app/tiles';
import { GoalDetails } from './goal.models';
import { GoalService } from './goal.service';
import { checkin, goalReply, objectiveReply, taskReply } from './testing/goal-replies';

describe('GoalService', () => {
  let service: GoalService;
  beforeEach(() => {
    vi.setSystemTime(new Date(2024, 4, 2, 10));
    TestBed.configureTestingModule({ providers: [provideServer()] });
    service = TestBed.inject(GoalService);
  });

  function read(reply: object): GoalDetails {
    let goal: GoalDetails | undefined;
    service.getGoalById(7).subscribe((found) => (goal = found));
    answer('/v1/lxp/goals/7', goalReply(reply));
    return goal!;
  }

  it.each([
    { due_date: '2024-05-02', isOverdue: false },
    { due_date: '2024-05-01T23:00', isOverdue: true },
    { due_date: null, isOverdue: false },
  ])('lists a goal for $due_date as overdue: $isOverdue', ({ due_date, isOverdue }) => {
    let tiles: Tile[] = [];
    service.getGoals().subscribe((goals) => (tiles = goals));
    answer('/v1/lxp/goals', { results: [goalReply({ due_date })] });
    expect(tiles).toMatchObject([{ type: 'goal', isOverdue }]);
  });

  const open = checkin(1, 50);
  const locked = (id: number, value: number) => checkin(id, value, true);
  it.each([
    { of: 'the open check-in', status: 'IN PROGRESS', checkins: [locked(1, 100), checkin(2, 40)], sum: 40 },
    { of: 'the last one', status: 'IN PROGRESS', checkins: [locked(1, 40), locked(2, 100)], sum: 100 },
    { of: 'the last one', status: 'COMPLETE', checkins: [open, checkin(2, 90)], sum: 90 },
    { of: 'a document', status: 'NOT STARTED', checkins: [open], sum: 0 },
  ])('takes the progress of a goal $status from $of', ({ status, checkins, sum }) => {
    const categories = [objectiveReply({ tasks: [taskReply({ checkins })] })];
    const goal = read({ status: { label: 'Status', value: status }, categories });
    expect([goal.completedPercentage, !!goal.objectives, !!goal.checkins]).toEqual([
      sum,
      status === 'NOT STARTED',
      status !== 'NOT STARTED',
    ]);
  });

  it.each([
    { weights: [60, 40], weighting_enabled: true, sum: 40 },
    { weights: [60, 60], values: [100, 100], weighting_enabled: true, sum: 100 },
    { weights: [0, 0], weighting_enabled: true, sum: 50 },
    { weights: [60, 40], weighting_enabled: false, sum: 50 },
  ])('weighs objectives of $weights, wanted: $weighting_enabled', (goal) => {
    const { weights, values = [0, 100], weighting_enabled, sum } = goal;
    const categories = weights.map((weighting, index) => {
      const tasks = [taskReply({ weighting: 100, checkins: [checkin(1, values[index])] })];
      return objectiveReply({ id: index, weighting, tasks });
    });
    expect(read({ weighting_enabled, categories }).completedPercentage).toBe(sum);
  });

  it('shows in each check-in the objectives that it has, with all their tasks', () => {
    const early = taskReply({ id: 1, checkins: [checkin(7, 50), checkin(9, 100)] });
    const late = taskReply({ id: 2, checkins: [checkin(7, 0)] });
    const categories = [
      objectiveReply({ id: 4, tasks: [early, late] }),
      objectiveReply({ id: 5, tasks: [late] }),
      objectiveReply({ id: 6, tasks: [] }),
    ];
    const { checkins } = read({ weighting_enabled: false, categories });
    expect(
      checkins?.map(({ id, objectives }) => [
        id,
        objectives.map((objective) => [objective.id, objective.tasks.map(({ value }) => value)]),
      ]),
    ).toEqual([
      [
        7,
        [
          [4, [50, 0]],
          [5, [0]],
        ],
      ],
      [9, [[4, [100, 0]]]],
    ]);
  });

  it('counts new items from 1 and changed ones from 0, as the service does', () => {
    const item = { id: 5, title: 'Wine', description: '', weight: 20 };
    service.addObjective(7, item, 3).subscribe();
    service.updateTask(7, 4, item, 2).subscribe();
    const requests = TestBed.inject(HttpTestingController).match(() => true);
    expect(
      requests.map(({ request }) => [request.method, request.url.split('/goals')[1], request.body]),
    ).toEqual([
      ['POST', '/7/categories', { title: 'Wine', description: '', weighting: 20, order: 4 }],
      ['PUT', '/7/categories/4/tasks/5', { title: 'Wine', description: '', weighting: 20, order: 2 }],
    ]);
  });
});
