/*
 * Checks that chosen contents are sent as numbers, and that the ids of question, employee and unit
 * go with them.
 */
import { KivUserData } from '../user-data/kiv-user-data.mapper';
import { WorkClimateAnswersMapper } from './work-climate-answers.mapper';

it('sends the faces and options that were chosen as numbers', () => {
  // 0 is an answer and must stay 0, unlike null and the empty text.
  const contents = [4, '100', 0, null, ''];
  const answers = contents.map((content, index) => ({ question_id: index, content }));
  const sent = new WorkClimateAnswersMapper().map(answers, { id: 7, unitId: 30 } as KivUserData);
  expect(sent.map(({ Assessment }) => Assessment)).toEqual([4, 100, 0, null, null]);
  expect(sent[1]).toMatchObject({ WorkClimateQuestionId: 1, EmployeeId: 7, UnitId: 30 });
});
