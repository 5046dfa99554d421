import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { I18nPipe, OrvelDatePipe, readDate } from '@app/core';
import { BadgeType } from '@app/ui';
import {
  BadgeComponent,
  ButtonComponent,
  OrvelIconButtonComponent,
  OrvelIconComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { map, of } from 'rxjs';
import { CalendarTile, CalendarTileType } from '../calendar/calendar-tile';
import { listColleagues } from '../shifts/list-colleagues';
import { ShiftMatesComponent } from '../shifts/shift-mates.component';
import { ShiftRecord } from '../shifts/shift.mapper';
import { ShiftsService } from '../shifts/shifts.service';

const KINDS: Record<CalendarTileType, { title: string; icon: string }> = {
  'assigned-shift': { title: 'common.shift', icon: 'briefcase' },
  holidays: { title: 'kiv-staff.holiday-preference', icon: 'holidays-on' },
  'preference-shift': { title: 'kiv-staff.shift-preference', icon: 'briefcase-heart' },
  'day-off': { title: 'common.shift', icon: 'briefcase-heart' },
  'shift-proposal': { title: 'common.shift', icon: 'calendar-event' },
  absence: { title: 'common.shift', icon: 'calendar-event' },
};

const CHANGEABLE_STATES = [BadgeType.PendingShift, BadgeType.Accepted, BadgeType.Preference];

/** What an entry of the plan or a request is about, and who else works then. */
@Component({
  selector: 'orvel-shift-details',
  imports: [
    BadgeComponent,
    ButtonComponent,
    I18nPipe,
    LoadingComponent,
    OrvelIconButtonComponent,
    OrvelIconComponent,
    ShiftMatesComponent,
  ],
  templateUrl: './shift-details.component.html',
  styleUrls: ['../shift-proposals/shift-proposal.component.scss', './shift-details.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShiftDetailsComponent {
  private readonly datePipe = inject(OrvelDatePipe);
  private readonly shiftsService = inject(ShiftsService);

  readonly tile = input.required<CalendarTile>();
  readonly allowShiftMates = input(false);
  readonly onClose = output();
  readonly onDelete = output();
  readonly onEdit = output<CalendarTile>();

  protected readonly kind = computed(() => KINDS[this.tile().type ?? 'absence']);
  protected readonly facts = computed(() => {
    const { type, businessDate, title, time, duration } = this.tile();
    const facts =
      type === 'holidays'
        ? [
            { icon: 'calendar-dates', text: time },
            { icon: 'holidays-on', text: time && duration },
          ]
        : [
            { icon: 'calendar-dates', text: this.datePipe.transform(readDate(businessDate)) },
            { icon: 'location-2', text: title },
            { icon: 'clock', text: time },
          ];
    return facts.filter(({ text }) => text);
  });
  protected readonly isEditable = computed(() => {
    const { disabled, preference, state = BadgeType.None } = this.tile();
    return !disabled && !!preference && CHANGEABLE_STATES.includes(state);
  });

  protected readonly shiftMates = new Loaded(() => {
    const { businessDate, extras } = this.tile();
    if (!this.allowShiftMates() || !businessDate || !extras?.startDate || !extras.endDate) return of([]);
    const [start, end] = [extras.startDate, extras.endDate];
    return this.shiftsService
      .getColleaguesOnShift(businessDate)
      .pipe(map((shifts) => listColleagues(shifts.filter((shift) => overlaps(shift, start, end)))));
  });
}

/** One that begins when the other ends doesn't. */
function overlaps({ startDate, endDate }: ShiftRecord, start: Date, end: Date): boolean {
  const [otherStart, otherEnd] = [readDate(startDate), readDate(endDate)];
  return !!otherStart && !!otherEnd && start < otherEnd && otherStart < end;
}
