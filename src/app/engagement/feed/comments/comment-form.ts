import { computed, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { htmlTagsValidator } from '@app/widgets';
import { CommentImage, FeedComment } from '../feed.models';
import { MentionMemory } from '../mentions/mention-memory';

const COMMENT_MAX_LENGTH = 250;

export enum CommentInputType {
  ADD_COMMENT,
  EDIT_COMMENT,
  ADD_REPLY,
}

/** What the user is writing: a comment, a reply, or a change of one. */
export class CommentForm {
  readonly comment = new FormControl('', {
    nonNullable: true,
    validators: [Validators.maxLength(COMMENT_MAX_LENGTH), htmlTagsValidator],
  });
  readonly gifUrl = signal('');
  /** One that was just picked, or those that the edited comment has. */
  readonly images = signal<readonly (CommentImage | File)[]>([]);
  readonly mentions = new MentionMemory();

  readonly attachments = computed(() => {
    const gifUrl = this.gifUrl();
    return [...(gifUrl ? [gifUrl] : []), ...this.images()];
  });

  constructor(readonly editedComment?: FeedComment) {
    if (!editedComment) return;
    this.comment.setValue(this.mentions.readStoredText(editedComment.comment));
    this.gifUrl.set(editedComment.gifUrl ?? '');
    this.images.set(editedComment.images);
  }

  isEmpty(): boolean {
    return !this.comment.value && !this.attachments().length;
  }

  /** At its place among the attachments. */
  removeAttachment(position: number): void {
    const removed = this.attachments()[position];
    if (typeof removed === 'string') this.gifUrl.set('');
    else this.images.update((images) => images.filter((image) => image !== removed));
  }

  /** What the service is to be told. */
  read() {
    const { content, mentionedEmployeeIds } = this.mentions.buildContent(this.comment.value);
    const images = this.images();
    return {
      content,
      mentionedEmployeeIds: mentionedEmployeeIds.length ? mentionedEmployeeIds : undefined,
      attachments: {
        gif: this.gifUrl(),
        images: images.filter((image) => image instanceof File),
        removeImageIds: this.editedComment?.images
          .filter((image) => !images.includes(image))
          .map(({ id }) => id),
      },
    };
  }

  /** After it was sent. What has been typed since then stays. */
  clear(sentText: string): void {
    if (this.comment.value === sentText) {
      this.comment.reset();
      this.mentions.chosen.clear();
    }
    this.gifUrl.set('');
    this.images.set([]);
  }
}
