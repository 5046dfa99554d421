import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  computed,
  inject,
  input,
} from '@angular/core';
import { PageTitleService } from '@app/ui';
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
      <orvel-empty-state [hasFailed]="true" (onRetry)="retry()" />
    } @else if (list()?.hasMore()) {
      @if (moreText(); as text) {
        <orvel-show-more [innerText]="text" (showMore)="showMore()" />
      } @else {
        <orvel-infinite-scroll (scrolled)="list()!.loadMore()" />
      }
    }
  `,
  styles: `
    :host {
      display: block;
      outline: none;
    }

    orvel-spinner,
    orvel-show-more {
      display: flex;
      justify-content: center;
      padding-block: var(--orvel-space-16);
    }
  `,
  host: { role: 'status', tabindex: '-1' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoadingComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly pageTitle = inject(PageTitleService);

  readonly of = input.required<Loaded<unknown>>();
  /** With this text a tap brings the next page, instead of the end that comes into view. */
  readonly moreText = input('');

  protected readonly list = computed(() => {
    const loaded = this.of();
    return loaded instanceof PagedList ? loaded : undefined;
  });

  /** The pressed button goes, and would take the focus with it. */
  protected retry(): void {
    this.host.focus({ preventScroll: true });
    this.destroyRef.onDestroy(() => void this.pageTitle.takeFocus());
    this.of().retry();
  }

  /** From the last item the keyboard leads on to the new ones. */
  protected showMore(): void {
    const controls = this.host.previousElementSibling?.querySelectorAll<HTMLElement>(
      ':is(a, button, [tabindex="0"]):not([tabindex="-1"])',
    );
    const place = controls?.length ? controls[controls.length - 1] : this.host;
    place.focus({ preventScroll: true });
    this.list()!.loadMore();
  }
}
