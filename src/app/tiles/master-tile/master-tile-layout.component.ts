import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CaptionPipe, I18nPipe, I18nService, OrvelDatePipe } from '@app/core';
import { BadgeComponent, OrvelIconComponent, ProgressBarComponent } from '@app/ui/components';
import { CountedPipe, PluralizePipe } from '@app/widgets';
import { FavouriteButtonComponent, LockIconComponent } from '@app/widgets/components';
import { ComplianceDetailsComponent } from './compliance-details.component';
import { MasterTileDirective } from './master-tile.directive';
import { TileRowComponent } from './tile-row.component';
import { WorkTimeDetailsComponent } from './work-time-details.component';

/** The template of every card that extends `MasterTileComponent`: one layout for all, which asks its card. */
export const masterTileTemplate = `<orvel-master-tile-layout [card]="this" />`;

@Component({
  selector: 'orvel-master-tile-layout',
  imports: [
    BadgeComponent,
    CaptionPipe,
    ComplianceDetailsComponent,
    CountedPipe,
    FavouriteButtonComponent,
    I18nPipe,
    LockIconComponent,
    OrvelDatePipe,
    OrvelIconComponent,
    PluralizePipe,
    ProgressBarComponent,
    TileRowComponent,
    WorkTimeDetailsComponent,
  ],
  templateUrl: './master-tile-layout.component.html',
  styleUrl: './master-tile-layout.component.scss',
  host: { '[class.with-picture]': 'card().hasImage()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MasterTileLayoutComponent {
  readonly card = input.required<MasterTileDirective>();

  private readonly culture = inject(I18nService).getCurrentCulture();

  private readonly type = computed(() => this.card().tile().type ?? '');
  protected readonly isWorkTime = computed(
    () => this.type().startsWith('kiv-staff-') && !this.card().hasDownload(),
  );
  protected readonly isCompliance = computed(() => ['daily-checks', 'compliance-sop'].includes(this.type()));

  /** Below a picture it keeps all its digits. */
  protected readonly percentageText = computed(() => {
    const { completedPercentage } = this.card().tile();
    // A phone's browser takes 70 ms to load its number formats, and most percentages are whole.
    if (Number.isInteger(completedPercentage)) return completedPercentage;
    const maximumFractionDigits = this.card().hasImage() ? 20 : 2;
    return completedPercentage?.toLocaleString(this.culture, { maximumFractionDigits });
  });
}
