import { Injectable } from '@angular/core';
import { FormControl } from '@angular/forms';
import { Drafts } from '@app/core';

/** The notes that a manager has begun to write, by their evaluations. */
@Injectable({ providedIn: 'root' })
export class NoteDraftsService extends Drafts<number, FormControl<string>> {
  constructor() {
    super(
      () => new FormControl('', { nonNullable: true }),
      ({ value }) => value,
    );
  }
}
