import { FormBuilder } from '@angular/forms';
import { toCheckboxFormConfig, toCheckboxList } from './checkbox-group';

it.each([
  { names: ['Survey', 'Workbook', 'Survey'], checked: undefined, list: { Survey: true, Workbook: true } },
  { names: ['Nuts', 'Eggs'], checked: false, list: { Nuts: false, Eggs: false } },
  { names: [], checked: true, list: {} },
])('makes controls for $names and reads them back', ({ names, checked, list }) => {
  const group = new FormBuilder().nonNullable.group(toCheckboxFormConfig(names, checked));
  const expected = Object.entries(list).map(([name, isOn]) => ({ name, checked: isOn }));
  expect(toCheckboxList(group.getRawValue())).toEqual(expected);
});
