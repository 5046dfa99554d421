import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { PostVideo } from './feed.models';
import { PostVideoReply } from './feed.replies';

@Injectable({ providedIn: 'root' })
export class PostVideoMapper implements Mapper<PostVideoReply | null | undefined, PostVideo | undefined> {
  map(reply?: PostVideoReply | null): PostVideo | undefined {
    return reply ? { url: reply.url, type: reply.type } : undefined;
  }
}
