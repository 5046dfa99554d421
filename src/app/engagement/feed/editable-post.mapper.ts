import { Injectable } from '@angular/core';
import { FileReply, Mapper, toRemovableFile } from '@app/core';
import { EditablePost } from './feed.models';
import { PostFileReply, toPostFile } from './post-details.mapper';

interface EditableMediaReply extends FileReply {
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
      video: reply.video ? toRemovableFile(reply.video) : undefined,
      images: reply.images.filter((image) => !!image).map(toRemovableFile),
      files: reply.files.map(toPostFile),
      mentionedEmployeeIds: reply.mentioned_employee_ids ?? [],
    };
  }
}
