import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CALENDAR_COLORS, CalendarTile } from '@app/time-and-attendance';
import { CalendarTileComponent } from '@app/time-and-attendance/components';
import { BadgeType } from '@app/ui';
import { ExampleComponent } from '../example.component';

const { brand, base200, base300 } = CALENDAR_COLORS;
const day = { weekDay: 'Tu', date: '13/10' };

const shift: CalendarTile = {
  ...day,
  type: 'assigned-shift',
  state: BadgeType.Assigned,
  title: 'Terrace restaurant',
  time: '09:00 - 13:00',
  jobPosition: 'wt',
  jobColor: '#2e7d6b',
  borderedColor: brand,
};
const request: CalendarTile = {
  ...day,
  type: 'preference-shift',
  title: 'Do not work later than',
  time: '18:00',
  borderedColor: brand,
};
const dayOff: CalendarTile = { ...day, type: 'day-off', title: 'Day off', borderedColor: base300 };
const holidays: CalendarTile = {
  type: 'holidays',
  icon: 'holidays-on',
  title: 'Holidays',
  time: 'Mon 26/10 - Fri 30/10',
  duration: '5 days',
  acceptedState: BadgeType.Accepted,
  borderedColor: base300,
};
const proposal: CalendarTile = {
  ...day,
  type: 'shift-proposal',
  title: 'Rooftop bar, Paseo del Puerto 9',
  time: '18:00 - 23:30',
  jobPosition: 'bt',
  jobColor: '#8a4fa3',
  creationUser: 'Jonas Lindqvist',
  borderedColor: brand,
};
const greyProposal: CalendarTile = { ...proposal, jobColor: base200, borderedColor: base200 };

const GROUPS: { name: string; tiles: CalendarTile[] }[] = [
  {
    name: 'The plan',
    tiles: [
      shift,
      { ...shift, time: '18:00', jobPosition: '' },
      { ...shift, title: 'Conference centre Alameda, banqueting on the second floor' },
      { ...dayOff, title: 'Morning off' },
      { ...dayOff, type: 'absence', title: 'Medical appointment' },
      { ...dayOff, type: 'absence', title: 'Leave for the care of a close relative, without pay' },
    ],
  },
  {
    name: 'Requests',
    tiles: [
      { ...request, state: BadgeType.PendingShift },
      { ...request, state: BadgeType.Accepted, title: 'Working period', time: '17:00 - 23:00' },
      { ...request, state: BadgeType.Rejected, borderedColor: base200 },
      { ...request, state: BadgeType.None, title: 'Work', time: '' },
      { ...request, state: BadgeType.Preference },
      { ...dayOff, state: BadgeType.PendingShift },
      { ...dayOff, state: BadgeType.Rejected, borderedColor: base200 },
    ],
  },
  {
    name: 'Holidays',
    tiles: [
      { ...holidays, state: BadgeType.PendingShift, acceptedState: BadgeType.None },
      { ...holidays, state: BadgeType.MarkAsReviewed },
      { ...holidays, state: BadgeType.Viewed },
    ],
  },
  {
    name: 'Proposals',
    tiles: [
      { ...proposal, state: BadgeType.PendingShift, isCurrent: true },
      { ...proposal, state: BadgeType.Accepted },
      { ...greyProposal, state: BadgeType.Rejected },
      { ...greyProposal, state: BadgeType.Unanswered, jobPosition: '', creationUser: '' },
      {
        ...greyProposal,
        state: BadgeType.Unanswered,
        title: 'Rooftop bar of the Hotel Mirador, Paseo de la Alameda 12',
        creationUser: 'Maximiliane-Charlotte von Hohenstein-Wallersberg',
      },
    ],
  },
];

@Component({
  selector: 'gallery-calendar-tiles',
  imports: [CalendarTileComponent, ExampleComponent],
  template: `
    @for (group of groups; track group.name) {
      <gallery-example [name]="group.name">
        @for (tile of group.tiles; track $index) {
          <orvel-calendar-tile [tile]="tile" [style.--orvel-border-color]="tile.borderedColor" />
        }
      </gallery-example>
    }
  `,
  styles: `
    orvel-calendar-tile {
      width: 100%;
      border-left: 4px solid var(--orvel-border-color);
      border-radius: 12px;
      background: var(--orvel-color-base-50);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class CalendarTilesSection {
  protected readonly groups = GROUPS;
}
