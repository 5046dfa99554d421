import { GoalObjectiveReply, GoalReply, GoalTaskReply } from '../goal.mapper';

/** A goal under way, as the service sends it. */
export const goalReply = (fields: Partial<GoalReply> = {}): GoalReply => ({
  id: 7,
  title: 'Lead a section',
  status: { label: 'In progress', value: 'IN PROGRESS' },
  reviewer: { id: 1 },
  available_reviewers: [
    { id: 1, name: 'Jonas' },
    { id: 2, name: 'Amara' },
  ],
  weighting_enabled: false,
  categories: [],
  ...fields,
});

export const objectiveReply = (fields: Partial<GoalObjectiveReply> = {}): GoalObjectiveReply => ({
  id: 11,
  title: 'Run the section',
  description: '',
  weighting: 0,
  tasks: [],
  ...fields,
});

export const taskReply = (fields: Partial<GoalTaskReply> = {}): GoalTaskReply => ({
  id: 21,
  title: 'Brief the team',
  description: '',
  weighting: 0,
  ...fields,
});

export const checkin = (checkin_id: number, value?: number, locked = false) => ({
  checkin_id,
  checkin_name: `Month ${checkin_id}`,
  locked,
  value,
});
