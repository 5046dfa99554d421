import { Injectable, inject } from '@angular/core';
import { Sending, SessionService, UnsentTextsService } from '@app/core';
import { EditablePost, PostFile } from '../feed.models';
import { MentionMemory } from '../mentions/mention-memory';
import { PostCover } from './post-cover.component';

/** A post as it stood in its form. */
export interface UnsentPost {
  title: string;
  content: string;
  mentions: MentionMemory;
  files: readonly (File | PostFile)[];
  cover: PostCover;
  /** None for a new post. */
  editedPost?: EditablePost;
  /** Knows whether it may have arrived all the same. */
  saving: Sending;
}

/** Posts that could not be sent after their drawer had been closed. The next drawer for the same post begins with them. */
@Injectable({ providedIn: 'root' })
export class UnsentPostsService {
  private readonly posts = new Map<string, UnsentPost>();

  constructor() {
    inject(UnsentTextsService).watch(() =>
      [...this.posts.values()].map(({ content, title }) => `${title}\n\n${content}`).join('\n\n'),
    );
    inject(SessionService).ended$.subscribe(() => this.posts.clear());
  }

  keep(place: string, post: UnsentPost): void {
    this.posts.set(place, post);
  }

  take(place: string): UnsentPost | undefined {
    const post = this.posts.get(place);
    this.posts.delete(place);
    return post;
  }
}
