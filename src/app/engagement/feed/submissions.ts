/** What the post drawer sends. */
export interface PostSubmission {
  title: string;
  /** Markup, with mentions. */
  content: string;
  mentioned_employee_ids?: readonly number[];
  /** Pictures, or one video. */
  cover?: readonly File[];
  files?: readonly File[];
}

/** What an edit takes away, by the identifiers of the stored files. */
export interface PostChanges extends PostSubmission {
  removeFileIds?: readonly number[];
  removeImageIds?: readonly number[];
  removeVideoId?: number;
}

export interface CommentAttachments {
  /** The address of the GIF that the comment is to have. */
  gif?: string;
  images?: readonly File[];
  /** Stored pictures that an edit takes away. */
  removeImageIds?: readonly number[];
}

type Field = [name: string, values: readonly (string | number | File)[] | undefined];

export const toPostForm = (post: PostSubmission): FormData => toForm(postFields(post));

export const toPostChangesForm = (post: PostChanges): FormData =>
  toForm([
    ...postFields(post),
    ['remove_file_ids[]', post.removeFileIds],
    ['remove_image_ids[]', post.removeImageIds],
    ['remove_video_id', listOf(post.removeVideoId)],
  ]);

export const toCommentForm = (
  comment: string,
  parentId?: number,
  mentionedEmployeeIds?: readonly number[],
  { gif, images }: CommentAttachments = {},
): FormData =>
  toForm([
    ['comment', [comment]],
    ['parent_id', listOf(parentId)],
    ['mentioned_employee_ids[]', mentionedEmployeeIds],
    ['gif_url', listOf(gif)],
    ['images[]', images],
  ]);

export const toCommentChangesForm = (
  comment: string,
  mentionedEmployeeIds?: readonly number[],
  { gif, images, removeImageIds }: CommentAttachments = {},
): FormData =>
  toForm([
    ['comment', [comment]],
    ['mentioned_employee_ids[]', mentionedEmployeeIds],
    ['gif_url', [gif ?? '']], // a comment that names none loses the one that it has
    ['images[]', images],
    ['remove_image_ids[]', removeImageIds],
  ]);

function postFields({ title, content, cover, mentioned_employee_ids, files }: PostSubmission): Field[] {
  const hasPictures = cover?.[0]?.type.includes('image');
  return [
    ['title', [title]],
    ['content', [content]],
    hasPictures ? ['images[]', cover] : ['video_tmp', cover?.slice(0, 1)],
    ['mentioned_employee_ids[]', mentioned_employee_ids],
    ['files[]', files],
  ];
}

const listOf = <Value>(value?: Value): Value[] => (value ? [value] : []);

function toForm(fields: Field[]): FormData {
  const form = new FormData();
  for (const [name, values] of fields)
    for (const value of values ?? []) {
      if (value instanceof File) form.append(name, value);
      else form.append(name, String(value));
    }
  return form;
}
