import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { Loaded, LoadedParts } from '@app/widgets';
import {
  EmptyStateComponent,
  InfiniteScrollComponent,
  LoadingComponent,
  MissingPartsComponent,
  ShowMoreComponent,
  VoteButtonComponent,
} from '@app/widgets/components';
import { NEVER, throwError } from 'rxjs';
import { ExampleComponent } from '../example.component';

const PAGE_SIZE = 2;
const LAST_PAGE = 5;
const REPLY_MS = 200;

@Component({
  selector: 'gallery-lists',
  imports: [
    EmptyStateComponent,
    ExampleComponent,
    InfiniteScrollComponent,
    LoadingComponent,
    MissingPartsComponent,
    ShowMoreComponent,
    VoteButtonComponent,
  ],
  template: `
    <gallery-example name="Show more">
      <orvel-show-more />
      <orvel-show-more innerText="feed.show-more-comments" fontSize="text-label" />
      <orvel-show-more [loading]="true" />
    </gallery-example>
    <gallery-example name="Likes and dislikes">
      <orvel-vote-button
        [count]="likes()"
        [isGiven]="likes() > 3"
        [isSending]="isLiking()"
        (toggled)="toggleLike()"
      />
      <orvel-vote-button kind="dislike" [count]="1" />
      <orvel-vote-button [count]="1" [isGiven]="true" [isSmall]="true" [hideLabel]="true" />
    </gallery-example>
    <gallery-example name="A list that loads more at its end">
      <orvel-infinite-scroll
        tabindex="0"
        [attr.aria-busy]="isLoading()"
        [executingCallback]="isLoading()"
        (scrolled)="loadMore()"
      >
        @for (row of rows(); track row) {
          <p>Row {{ row }}</p>
        }
      </orvel-infinite-scroll>
      <span>Pages asked for: {{ requests() }}</span>
    </gallery-example>
    <gallery-example name="Nothing in a list">
      <orvel-empty-state subtitle="common.empty.learning-body" action="menu.learning.explore" />
    </gallery-example>
    <gallery-example name="What is on its way, and what could not be loaded">
      <orvel-loading [of]="awaited" />
      <orvel-loading [of]="lost" />
      <orvel-missing-parts [of]="parts" />
    </gallery-example>
  `,
  styles: `
    orvel-infinite-scroll {
      overflow: auto;
      width: 100%;
      height: 200px;
    }

    orvel-loading,
    orvel-missing-parts {
      width: 100%;
    }

    p {
      padding: var(--orvel-space-12);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ListsSection {
  protected readonly awaited = new Loaded(() => NEVER);
  protected readonly lost = new Loaded(() => throwError(() => new HttpErrorResponse({})));
  protected readonly parts = new LoadedParts([{ name: 'kiv-staff.drawer-title.shifts', answer: this.lost }]);
  protected readonly likes = signal(3);
  protected readonly isLiking = signal(false);
  protected readonly rows = signal<number[]>([]);
  protected readonly requests = signal(0);
  protected readonly isLoading = signal(false);

  protected toggleLike(): void {
    this.isLiking.set(true);
    setTimeout(() => {
      this.likes.update((likes) => (likes > 3 ? 3 : 4));
      this.isLiking.set(false);
    }, REPLY_MS);
  }

  protected loadMore(): void {
    this.isLoading.set(true);
    this.requests.update((requests) => requests + 1);
    setTimeout(() => {
      const count = Math.min(this.requests(), LAST_PAGE) * PAGE_SIZE;
      this.rows.set(Array.from({ length: count }, (_, index) => index + 1));
      this.isLoading.set(false);
    }, REPLY_MS);
  }
}
