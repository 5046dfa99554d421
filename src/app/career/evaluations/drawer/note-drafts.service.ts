import { Injectable, inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import { SessionService, UnsentTextsService } from '@app/core';

/** Keeps the note that a manager has begun to write about each evaluation, also while that is closed. */
@Injectable({ providedIn: 'root' })
export class NoteDraftsService {
  private readonly notes = new Map<number, FormControl<string>>();

  constructor() {
    inject(SessionService).ended$.subscribe(() => this.notes.clear());
    inject(UnsentTextsService).watch(() => [...this.notes.values()].some((note) => !!note.value));
  }

  /** By the number of the evaluation. */
  get(id: number): FormControl<string> {
    const note = this.notes.get(id) ?? new FormControl('', { nonNullable: true });
    this.notes.set(id, note);
    return note;
  }
}
