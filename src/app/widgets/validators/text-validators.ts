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
  return findTags(value).length ? { htmlTags: true } : null;
}

/** Refuses those that the edited text didn't have. */
export function newHtmlTagsValidator(getOriginalText: () => string): ValidatorFn {
  return ({ value }) => {
    const originalTags = findTags(getOriginalText());
    return findTags(value).every((tag) => originalTags.includes(tag)) ? null : { htmlTags: true };
  };
}

const findTags = (text?: string | null): string[] => text?.match(/<[a-z0-9][^>]*>/gi) ?? [];
