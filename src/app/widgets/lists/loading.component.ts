import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { OrvelSpinnerComponent } from '@app/ui/components';
import { EmptyStateComponent } from './empty-state.component';
import { InfiniteScrollComponent } from './infinite-scroll.component';
import { Loaded } from './loaded';
import { PagedList } from './paged-list';
import { ShowMoreComponent } from './show-more.component';

/**
 * Stands in the place of a record that is on its way, or at the end of a list: has the user wait or try again, and
 * brings the next page.
 */
@Component({
  selector: 'orvel-loading',
  imports: [EmptyStateComponent, InfiniteScrollComponent, OrvelSpinnerComponent, ShowMoreComponent],
  template: `
    @if (of().isLoading()) {
      <ng-content><orvel-spinner /></ng-content>
    } @else if (of().hasFailed()) {
      <orvel-empty-state [hasFailed]="true" (onRetry)="of().retry()" />
    } @else if (list()?.hasMore()) {
      @if (moreText(); as text) {
        <orvel-show-more [innerText]="text" (showMore)="list()!.loadMore()" />
      } @else {
        <orvel-infinite-scroll (scrolled)="list()!.loadMore()" />
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    orvel-spinner,
    orvel-show-more {
      display: flex;
      justify-content: center;
      padding-block: var(--orvel-space-16);
    }
  `,
  host: { role: 'status' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoadingComponent {
  readonly of = input.required<Loaded<unknown>>();
  /** With this text a tap brings the next page, instead of the end that comes into view. */
  readonly moreText = input('');

  protected readonly list = computed(() => {
    const loaded = this.of();
    return loaded instanceof PagedList ? loaded : undefined;
  });
}
