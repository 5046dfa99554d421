import { FormArray, FormControl } from '@angular/forms';
import {
  emptySelectionValidator,
  maxSelectionValidator,
  minSelectionValidator,
} from './selection-validators';

describe('selection validators', () => {
  it.each([
    { chosen: [], errors: ['emptySelection', 'minSelection'] },
    { chosen: [false, '', 0], errors: ['emptySelection', 'minSelection'] },
    { chosen: [true, false], errors: ['minSelection'] },
    { chosen: [true, 'x', 3], errors: [] },
    { chosen: [true, true, true, true], errors: ['maxSelection'] },
  ])('of $chosen, at least 2 and at most 3, complain with $errors', ({ chosen, errors }) => {
    const controls = chosen.map((value) => new FormControl<unknown>(value));
    const validators = [emptySelectionValidator(), minSelectionValidator(2), maxSelectionValidator(3)];
    expect(Object.keys(new FormArray(controls, validators).errors ?? {})).toEqual(errors);
  });
});
