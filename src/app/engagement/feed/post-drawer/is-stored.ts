import { DomSanitizer } from '@angular/platform-browser';
import { isSameText } from '../../same-text';
import { EditablePost } from '../feed.models';
import { PostChanges } from '../submissions';

type Stored = readonly { id: number }[];

/** Whether a post has been changed as its author wanted. False as well when nobody can tell it from the former one. */
export function isStored(
  changes: PostChanges,
  former: EditablePost,
  saved: EditablePost,
  sanitizer: DomSanitizer,
): boolean {
  const { title, content, cover = [], files = [], removeFileIds, removeImageIds, removeVideoId } = changes;
  const newImages = cover.filter(({ type }) => type.includes('image'));
  const hasNewVideo = newImages.length < cover.length;
  const isAsWanted = (post: EditablePost) =>
    isSameText(title, post.title, sanitizer) &&
    isSameText(content, post.content, sanitizer) &&
    areStored(former.files, post.files, files.length, removeFileIds) &&
    areStored(former.images, post.images, newImages.length, removeImageIds) &&
    (hasNewVideo ? post.video?.id !== former.video?.id : !removeVideoId || !post.video);
  return isAsWanted(saved) && !isAsWanted(former);
}

/** New files have no number yet, so they are counted. */
const areStored = (former: Stored, saved: Stored, newCount: number, removedIds: readonly number[] = []) =>
  saved.length === former.length + newCount - removedIds.length &&
  !saved.some(({ id }) => removedIds.includes(id));
