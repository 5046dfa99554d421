/*
 * Checks that the full name needs both parts, while the initials make do with one.
 */
import { toColleague } from './shift.mapper';

it.each([
  { Name: 'Ana', Surname: 'Lopez', fullName: 'Ana Lopez', hasName: true, initials: 'AL' },
  { Name: 'Ana', Surname: null, fullName: '', hasName: false, initials: 'A' },
])('names $Name $Surname "$fullName" and "$initials"', ({ Name, Surname, ...shown }) => {
  expect(toColleague({ Id: 7, Name, Surname })).toMatchObject({ id: 7, ...shown });
});
