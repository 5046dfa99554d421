import { computed, signal } from '@angular/core';
import { htmlTagsValidator } from '@app/widgets';
import { CommentDraft } from '../../comment-draft';
import { CommentImage, FeedComment } from '../feed.models';
import { MentionMemory } from '../mentions/mention-memory';

export enum CommentInputType {
  ADD_COMMENT,
  EDIT_COMMENT,
  ADD_REPLY,
}

/** What the user is writing: a comment, a reply, or a change of one. */
export class CommentForm extends CommentDraft {
  readonly gifUrl = signal('');
  /** One that was just picked, or those that the edited comment has. */
  readonly images = signal<readonly (CommentImage | File)[]>([]);
  readonly mentions = new MentionMemory();

  readonly attachments = computed(() => {
    const gifUrl = this.gifUrl();
    return [...(gifUrl ? [gifUrl] : []), ...this.images()];
  });

  constructor(readonly editedComment?: FeedComment) {
    super();
    this.comment.addValidators(htmlTagsValidator);
    if (!editedComment) return;
    this.comment.setValue(this.mentions.readStoredText(editedComment.comment));
    this.gifUrl.set(editedComment.gifUrl ?? '');
    this.images.set(editedComment.images);
  }

  override isEmpty(): boolean {
    return super.isEmpty() && !this.attachments().length;
  }

  override take(): () => void {
    const putTextBack = super.take();
    const [gifUrl, images, mentions] = [this.gifUrl(), this.images(), [...this.mentions.chosen]];
    this.gifUrl.set('');
    this.images.set([]);
    this.mentions.chosen.clear();
    return () => {
      putTextBack();
      this.gifUrl.update((newUrl) => newUrl || gifUrl); // there is room for one
      this.images.update((newImages) => [...images, ...newImages]);
      for (const [id, mention] of mentions) this.mentions.chosen.set(id, mention);
    };
  }

  /** The words that would be lost with it, or whether anything else would. */
  readUnsent(): string | boolean {
    const { comment, editedComment } = this;
    if (!editedComment || comment.dirty) return comment.value || !this.isEmpty();
    return this.gifUrl() !== (editedComment.gifUrl ?? '') || this.images() !== editedComment.images;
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
}
