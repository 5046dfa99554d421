import { AbstractControl, FormArray, FormControl, ValidatorFn } from '@angular/forms';
import {
  emptySelectionValidator,
  maxSelectionValidator,
  minSelectionValidator,
} from '../validators/selection-validators';

type Key = string | number;

/** A question whose answer may be several options. */
export interface ChoiceQuestion {
  options: { key: Key }[];
  isRequired?: boolean | null;
  /** 0 for no limit. */
  minChoices?: number | null;
  maxChoices?: number | null;
}

/** A control for each option, in their order. */
export function createChoiceList(
  { isRequired, maxChoices, minChoices, options }: ChoiceQuestion,
  chosenKeys: Key[],
  isDisabled = false,
): FormArray<FormControl<boolean>> {
  const validators: ValidatorFn[] = [];
  if (maxChoices) validators.push(maxSelectionValidator(maxChoices));
  if (minChoices) validators.push(minSelectionValidator(minChoices));
  if (isRequired) validators.push(emptySelectionValidator());
  const controls = options.map(
    ({ key }) =>
      new FormControl({ value: chosenKeys.includes(key), disabled: isDisabled }, { nonNullable: true }),
  );
  return new FormArray(controls, validators);
}

/** The keys of the options that are chosen in such a list. */
export function readChoiceList({ options }: ChoiceQuestion, list: AbstractControl<boolean[]>): Key[] {
  return options.filter((_, index) => list.value[index]).map(({ key }) => key);
}
