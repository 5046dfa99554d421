import { Injectable, inject } from '@angular/core';
import { FileReply, Mapper, toRemovableFile } from '@app/core';
import { PostDetails, PostFile } from './feed.models';
import { PostListItemMapper, PostListItemReply } from './post-list-item.mapper';

export interface PostFileReply extends FileReply {
  id: number;
  content_type: string;
}

export interface PostDetailsReply extends Omit<PostListItemReply, 'preview_content'> {
  content?: string | null;
  files?: PostFileReply[] | null;
  files_compressed_url?: string | null;
  can_be_marked_as_read?: boolean | null;
  current_user_has_marked_as_read?: boolean | null;
}

@Injectable({ providedIn: 'root' })
export class PostDetailsMapper implements Mapper<PostDetailsReply, PostDetails> {
  private readonly postMapper = inject(PostListItemMapper);

  map(reply: PostDetailsReply): PostDetails {
    const { previewContent: content, ...post } = this.postMapper.map({
      ...reply,
      preview_content: reply.content,
    });
    return {
      ...post,
      content,
      files: reply.files?.map(toPostFile),
      filesCompressedUrl: reply.files_compressed_url,
      canBeMarkedAsRead: reply.can_be_marked_as_read ?? false,
      currentUserHasMarkedAsRead: reply.current_user_has_marked_as_read ?? false,
    };
  }
}

export const toPostFile = (reply: PostFileReply): PostFile => ({
  ...toRemovableFile(reply),
  contentType: reply.content_type,
});
