/*
 * Loads the details of the given tile and shows the loading state until there is a value to pass
 * on to the details component. It loads them again when a submit or a removal for this item has
 * ended, and when `moduleReturns$` emits.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { Tile } from '@app/tiles';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { skip } from 'rxjs';
import { ResourceManagementService } from '../resource-management.service';
import { LearningItemDetailsComponent } from './learning-item-details.component';
import { LearningItemDetailsService } from './learning-item-details.service';

/** Brings the details of an item. */
@Component({
  selector: 'orvel-learning-item',
  imports: [LearningItemDetailsComponent, LoadingComponent],
  template: `
    @if (details.value(); as value) {
      <orvel-learning-item-details [details]="value" />
    } @else {
      <orvel-loading [of]="details" />
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningItemComponent {
  private readonly detailsService = inject(LearningItemDetailsService);

  readonly tile = input.required<Tile>();
  protected readonly details = new Loaded(() => this.detailsService.getDetails(this.tile()));
  /**
   * One signal for the submit and all removals. Two removals that overlap keep it true throughout,
   * so a single reload follows the later one. Before the details have arrived there are no uploads
   * to check, hence the empty defaults.
   */
  private readonly isChanging = computed(() => {
    const { traineeUploads = [] } = this.details.value() ?? {};
    const isShrinking = traineeUploads.some(({ id }) => this.detailsService.isRemoving(id));
    return isShrinking || this.detailsService.isSubmitting(this.tile().id!);
  });

  constructor() {
    // Whoever has closed the item and opened it again sees the former state until then.
    toObservable(this.isChanging)
      .pipe(skip(1))
      .subscribe((isChanging) => {
        // `toObservable` starts with the present value, which `skip(1)` drops; otherwise an idle
        // item would load twice on opening. What remains are changes, and only the one to false
        // reloads.
        if (!isChanging) this.details.reload();
      });
    inject(ResourceManagementService)
      .moduleReturns$.pipe(takeUntilDestroyed())
      .subscribe(() => this.details.reload());
  }
}
