import { AbstractControl, ValidationErrors, ValidatorFn } from '@angular/forms';

/** Refuses the title of another item. `titles` may hold the edited item's own title too. */
export function titleAlreadyExistValidator(titles?: string[], currentTitle?: string): ValidatorFn {
  return ({ value }) => {
    if (!value || value === currentTitle) return null;
    const exists = titles?.some((title) => title.toLowerCase() === value.toLowerCase());
    return exists ? { titleAlreadyExist: true } : null;
  };
}

/** Refuses opening tags. */
export function htmlTagsValidator({ value }: AbstractControl): ValidationErrors | null {
  return /<[a-z0-9][^>]*>/i.test(value ?? '') ? { htmlTags: true } : null;
}
