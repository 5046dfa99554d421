import { inject } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { SessionService, UnsentTextsService } from '@app/core';

const COMMENT_MAX_LENGTH = 250;

/** A comment that is being written. */
export class CommentDraft {
  readonly comment = new FormControl('', {
    nonNullable: true,
    validators: Validators.maxLength(COMMENT_MAX_LENGTH),
  });

  isEmpty(): boolean {
    return !this.comment.value;
  }

  /** Makes room for the next one. Gives what puts it all back, before anything written since. */
  take(): () => void {
    const text = this.comment.value;
    this.comment.reset();
    return () => this.comment.setValue([text, this.comment.value].filter(Boolean).join(' '));
  }
}

/** What the user has begun to write, by the number of what it is about. It stays while that is closed. */
export class Drafts<Draft extends CommentDraft> {
  private readonly drafts = new Map<number, Draft>();

  constructor(private readonly create: () => Draft) {
    inject(SessionService).ended$.subscribe(() => this.drafts.clear());
    inject(UnsentTextsService).watch(() => [...this.drafts.values()].some((draft) => !draft.isEmpty()));
  }

  get(id: number): Draft {
    const draft = this.drafts.get(id) ?? this.create();
    this.drafts.set(id, draft);
    return draft;
  }
}
