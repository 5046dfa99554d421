import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { PillComponent } from '@app/ui/components';
import { CountedPipe } from '@app/widgets';
import { ShowMoreComponent } from '@app/widgets/components';

/** With fewer records than this there is nothing more to see. */
const MIN_COUNT_TO_SEE_ALL = 3;

/** Above a list of a profile: what it holds, how much of it, and the way to all of it. */
@Component({
  selector: 'orvel-profile-list-header',
  imports: [CountedPipe, I18nPipe, PillComponent, ShowMoreComponent],
  template: `
    <h2>{{ title() | i18n }}</h2>
    @if (count()) {
      <orvel-pill>{{ count() | counted: 'common.item' : 'common.items' }}</orvel-pill>
    }
    @if (isLimited() && count() >= minCount) {
      <orvel-show-more innerText="common.see-all" fontSize="text-label" (showMore)="onSeeAll.emit()" />
    }
  `,
  styles: `
    :host {
      --orvel-pill-background: var(--orvel-color-white);

      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--orvel-space-4) var(--orvel-space-12);
      min-height: 3.6rem;
    }

    orvel-show-more {
      margin-left: auto;
    }
  `,
  host: { '[attr.title]': 'null' }, // or the browser shows it as a hint everywhere
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProfileListHeaderComponent {
  readonly title = input.required<string>();
  readonly count = input(0);
  /** The list shows only its beginning. */
  readonly isLimited = input(false);
  readonly onSeeAll = output();

  protected readonly minCount = MIN_COUNT_TO_SEE_ALL;
}
