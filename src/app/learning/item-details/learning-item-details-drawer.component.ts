import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Tile, TileDetailType } from '@app/tiles';
import { DetailsDrawerComponent, OrvelSpinnerComponent, TryAgainComponent } from '@app/ui/components';
import { LearningItemComponent } from './learning-item.component';
import { LearningItemService } from './learning-item.service';

/** Opens at once, with the title that is known. All that is in it is one piece of code, fetched the first time. */
@Component({
  selector: 'orvel-learning-item-details-drawer',
  imports: [DetailsDrawerComponent, LearningItemComponent, OrvelSpinnerComponent, TryAgainComponent],
  template: `
    <orvel-details-drawer
      [title]="initialData().title"
      [style.--drawer-background-color]="drawerBackgroundColor()"
      (onClose)="learningItemService.closeDrawer()"
    >
      @defer (on immediate) {
        <orvel-learning-item [tile]="initialData()" />
      } @placeholder {
        <orvel-spinner />
      } @error {
        <orvel-try-again />
      }
    </orvel-details-drawer>
  `,
  styleUrl: '../../../styles/drawer-wait.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningItemDetailsDrawerComponent {
  protected readonly learningItemService = inject(LearningItemService);

  readonly initialData = input.required<Tile>();

  /** The white cards of the compliance locations need a darker ground. */
  protected readonly drawerBackgroundColor = computed(() =>
    this.initialData().type === TileDetailType.ComplianceSop
      ? 'var(--orvel-color-base-50)'
      : 'var(--orvel-color-white)',
  );
}
