import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { CountedPipe } from '../text/counted.pipe';

/**
 * Says what a search or a filter has left of a list, which changes without a sound. Only changes are read out, so it is
 * there before.
 */
@Component({
  selector: 'orvel-result-count',
  imports: [CountedPipe, I18nPipe],
  template: `
    @if (of(); as count) {
      {{ count | counted: 'common.result' : 'common.results' }}
    } @else if (of() === 0) {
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
}
