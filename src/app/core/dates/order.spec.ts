import { compareDateTimes, compareDates, isValidDate } from './order';

const [early, late] = [new Date('2024-05-01'), new Date('2024-05-02')];

it('sorts the earliest date first and missing dates last', () => {
  expect([null, late, null, early].sort(compareDates)).toEqual([early, late, null, null]);
  expect([compareDateTimes(null, late), compareDateTimes(late, null), compareDateTimes(late, late)]).toEqual([
    1, 1, 0,
  ]);
});

it.each([new Date('never'), '2024-05-01', 1714521600000, null])('does not take %s for a date', (value) => {
  expect(isValidDate(value)).toBe(false);
});
