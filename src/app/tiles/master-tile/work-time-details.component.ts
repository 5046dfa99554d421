import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { CaptionPipe, I18nPipe, OrvelDatePipe } from '@app/core';
import { ButtonComponent, OrvelIconComponent } from '@app/ui/components';
import {
  CountedPipe,
  KivTimeFormatPipe,
  OrvelDateDayMonthPipe,
  PluralizePipe,
  WordAfterPipe,
} from '@app/widgets';
import { CountdownComponent } from '@app/widgets/components';
import { TileShift } from '../model/tile';
import { MasterTileDirective } from './master-tile.directive';
import { TileRowComponent } from './tile-row.component';

/**
 * What the tiles of time and attendance show below their title. Their buttons have no action of their own: a click
 * opens the tile, as it does anywhere else on it.
 */
@Component({
  selector: 'orvel-work-time-details',
  imports: [
    ButtonComponent,
    CaptionPipe,
    CountdownComponent,
    CountedPipe,
    I18nPipe,
    KivTimeFormatPipe,
    NgTemplateOutlet,
    OrvelDateDayMonthPipe,
    OrvelDatePipe,
    OrvelIconComponent,
    PluralizePipe,
    TileRowComponent,
    WordAfterPipe,
  ],
  templateUrl: './work-time-details.component.html',
  styleUrl: './work-time-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WorkTimeDetailsComponent {
  readonly card = input.required<MasterTileDirective>();

  /** The shifts of a day can be in several places. */
  protected readonly shiftsByUnit = computed(() => {
    const units = new Map<string, TileShift[]>();
    for (const shift of this.card().tile().shifts ?? []) {
      const { unit = '' } = shift;
      units.set(unit, [...(units.get(unit) ?? []), shift]);
    }
    return units;
  });
}
