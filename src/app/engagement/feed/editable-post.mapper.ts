import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { EditableMedia, EditablePost } from './feed.models';
import { PostFileReply, toPostFile } from './post-details.mapper';

interface EditableMediaReply {
  url: string;
  filename: string;
  id: number;
}

export interface EditablePostReply {
  id: number;
  title: string;
  content: string;
  video?: EditableMediaReply | null;
  images: (EditableMediaReply | null)[];
  files: PostFileReply[];
  mentioned_employee_ids?: number[] | null;
}

@Injectable({ providedIn: 'root' })
export class EditablePostMapper implements Mapper<EditablePostReply, EditablePost> {
  map(reply: EditablePostReply): EditablePost {
    return {
      id: reply.id,
      title: reply.title,
      content: reply.content,
      video: reply.video ? toEditableMedia(reply.video) : undefined,
      images: reply.images.filter((image) => !!image).map(toEditableMedia),
      files: reply.files.map(toPostFile),
      mentionedEmployeeIds: reply.mentioned_employee_ids ?? [],
    };
  }
}

const toEditableMedia = ({ url, filename, id }: EditableMediaReply): EditableMedia => ({
  url,
  name: filename,
  id,
});
