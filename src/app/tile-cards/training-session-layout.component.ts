/*
 * Presents a session for both the booking tile and the plain session tile. The data comes in
 * through inputs, and a wish for details goes out as openDetails, so that each parent chooses its
 * own address. The computed dates tell the template what it can show about the time.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { I18nPipe, OrvelDatePipe, isSameDay } from '@app/core';
import { AccessibilityIds, Tile } from '@app/tiles';
import { TileRowComponent } from '@app/tiles/components';
import { BadgeType } from '@app/ui';
import { BadgeComponent, OrvelIconComponent, TryAgainComponent } from '@app/ui/components';
import { SubtileTypeComponent } from '@app/widgets/components';
import { TrainingSessionButtonsComponent } from './training-session-buttons.component';

/** A session, or the user's booking of one. With buttons, only they react. */
@Component({
  selector: 'orvel-training-session-layout',
  imports: [
    BadgeComponent,
    I18nPipe,
    OrvelDatePipe,
    OrvelIconComponent,
    SubtileTypeComponent,
    TileRowComponent,
    TrainingSessionButtonsComponent,
    TryAgainComponent,
  ],
  templateUrl: './training-session-layout.component.html',
  styleUrl: './training-session-layout.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionLayoutComponent {
  readonly tile = input.required<Tile>();
  readonly showButtons = input(false);
  readonly isBooked = input(false);
  readonly openDetails = output();

  /**
   * A template sees only members of its class, so the imported enum needs a field here.
   */
  protected readonly BadgeType = BadgeType;
  protected readonly triggerId = AccessibilityIds.masterTileTrigger;
  /**
   * False if either date is missing, so a session without an end date does not count as lasting
   * one day.
   */
  protected readonly isSameDay = computed(() => {
    const { startDate, endDate } = this.tile().extras ?? {};
    return !!startDate && !!endDate && isSameDay(startDate, endDate);
  });
  /**
   * The start date alone decides; an end date without a start still counts as no time set.
   */
  protected readonly isTimeSetted = computed(() => !!this.tile().extras?.startDate);
}
