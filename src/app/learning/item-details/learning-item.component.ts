import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Tile } from '@app/tiles';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { LearningItemDetailsComponent } from './learning-item-details.component';
import { LearningItemDetailsService } from './learning-item-details.service';

/** Brings the details of an item. */
@Component({
  selector: 'orvel-learning-item',
  imports: [LearningItemDetailsComponent, LoadingComponent],
  template: `
    @if (details.value(); as value) {
      <orvel-learning-item-details [details]="value" [tile]="tile()" />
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
}
