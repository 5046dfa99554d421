/*
 * Shows tags as pills, cut off after a number of rows, with a button while some are hidden. The
 * detector reports whether the list overflows, and lifting the height limit makes it report again,
 * so the button then goes away. That is why focus moves to the list first.
 */
import { ChangeDetectionStrategy, Component, computed, input, signal } from '@angular/core';
import { PillComponent } from '@app/ui/components';
import { ShowMoreComponent } from '@app/widgets/components';
import { OverflowDetectorDirective } from './overflow-detector.directive';

/** Tags of which only some rows show at first. */
@Component({
  selector: 'orvel-tags',
  imports: [OverflowDetectorDirective, PillComponent, ShowMoreComponent],
  template: `
    <ul
      #list
      tabindex="-1"
      orvelOverflowDetector
      [style.max-height]="maxHeight()"
      (isOverflowing)="hasOverflow.set($event)"
    >
      @for (tag of tags(); track $index) {
        <li>
          <orvel-pill>
            <span class="one-line">{{ tag }}</span>
          </orvel-pill>
        </li>
      }
    </ul>
    @if (hasOverflow()) {
      <orvel-show-more (showMore)="list.focus(); toggleShowAll()" />
    }
  `,
  styles: `
    ul {
      --row-height: 3rem;

      display: flex;
      flex-wrap: wrap;
      column-gap: 0.6rem;
      overflow: hidden;
    }

    li {
      max-width: 100%;
      height: var(--row-height);
    }

    orvel-pill {
      max-width: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TagsComponent {
  readonly tags = input<string[]>([]);
  /**
   * Without a value, or with 0, the list is not limited.
   */
  readonly maxRows = input<number>();

  private readonly showAll = signal(false);
  protected readonly hasOverflow = signal(false);
  /**
   * Two rows give calc(2 * var(--row-height)), which is 6rem at a row height of 3rem. The fixed
   * height of the items keeps the cut between rows.
   */
  protected readonly maxHeight = computed(() =>
    this.maxRows() && !this.showAll() ? `calc(${this.maxRows()} * var(--row-height))` : 'none',
  );

  protected toggleShowAll(): void {
    this.showAll.update((showAll) => !showAll);
  }
}
