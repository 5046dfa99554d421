import { AbstractControl, FormArray, ValidatorFn } from '@angular/forms';

export function emptySelectionValidator(): ValidatorFn {
  return (list) => (countChosen(list) ? null : { emptySelection: true });
}

export function minSelectionValidator(n: number): ValidatorFn {
  return (list) => (countChosen(list) < n ? { minSelection: true } : null);
}

export function maxSelectionValidator(n: number): ValidatorFn {
  return (list) => (countChosen(list) > n ? { maxSelection: true } : null);
}

function countChosen(list: AbstractControl): number {
  return (list as FormArray).controls.filter(({ value }) => value).length;
}
