import { ApplyPlacePipe } from './apply-place.pipe';
import { OrdinalSuffixPipe } from './ordinal-suffix.pipe';

it.each([
  { place: 0, medal: 'first' },
  { place: 1, medal: 'second' },
  { place: 2, medal: 'third' },
  { place: 3, medal: '' },
  { place: -1, medal: '' },
  { place: '0', medal: '' },
])('gives the place $place the medal "$medal"', ({ place, medal }) => {
  expect(new ApplyPlacePipe().transform(place as number)).toBe(medal);
});

it.each([
  { suffix: 'st', positions: [1, 21, 101] },
  { suffix: 'nd', positions: [2, 22] },
  { suffix: 'rd', positions: [3, 23] },
  { suffix: 'th', positions: [4, 10, 11, 12, 13, 20, 111, 112] },
  { suffix: '', positions: [0, null, undefined] },
])('writes "$suffix" behind $positions', ({ suffix, positions }) => {
  const pipe = new OrdinalSuffixPipe();
  expect(positions.map((position) => pipe.transform(position))).toEqual(positions.map(() => suffix));
});
