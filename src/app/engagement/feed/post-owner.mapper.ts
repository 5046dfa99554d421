import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { PostOwner } from './feed.models';
import { PostOwnerReply } from './feed.replies';

/** A post without an author is the company's own. */
@Injectable({ providedIn: 'root' })
export class PostOwnerMapper implements Mapper<PostOwnerReply | null | undefined, PostOwner> {
  map(reply?: PostOwnerReply | null): PostOwner {
    return {
      id: reply?.id ?? 0,
      name: reply?.full_name ?? '',
      avatarUrl: reply?.avatar_url ?? '',
      type: reply?.type ?? 'main_company',
    };
  }
}
