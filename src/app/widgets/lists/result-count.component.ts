import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe } from '@app/core';
import { debounce, skip, timer } from 'rxjs';
import { CountedPipe } from '../text/counted.pipe';

/** Some lists follow each letter, and nobody wants to hear a count for each. */
const TYPING_PAUSE_MS = 1000;

/**
 * Says what a search or a filter has left of a list, which changes without a sound. Only changes are read out, so it is
 * there before.
 */
@Component({
  selector: 'orvel-result-count',
  imports: [CountedPipe, I18nPipe],
  template: `
    @if (settled(); as count) {
      {{ count | counted: 'common.result' : 'common.results' }}
    } @else if (settled() === 0) {
      {{ emptyText() | i18n }}
    }
  `,
  host: { class: 'visually-hidden', role: 'status' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ResultCountComponent {
  /** None without a search, and until its answer is there. */
  readonly of = input.required<number | undefined>();
  readonly emptyText = input('search.no-results');

  protected readonly settled = toSignal(
    toObservable(this.of).pipe(
      skip(1), // how the list opens is no news
      // Emptied at once, it says the same count again after the next search.
      debounce((count) => timer(count === undefined ? 0 : TYPING_PAUSE_MS)),
    ),
  );
}
