import { FormControl, Validators } from '@angular/forms';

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
