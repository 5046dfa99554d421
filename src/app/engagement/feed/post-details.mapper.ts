import { Injectable, inject } from '@angular/core';
import { Mapper } from '@app/core';
import { PostDetails, PostFile } from './feed.models';
import { PostListItemMapper, PostListItemReply } from './post-list-item.mapper';

export interface PostFileReply {
  id: number;
  filename: string;
  content_type: string;
  url: string;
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

export const toPostFile = ({ id, filename, content_type, url }: PostFileReply): PostFile => ({
  id,
  name: filename,
  contentType: content_type,
  url,
});
