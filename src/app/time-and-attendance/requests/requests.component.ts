import { ChangeDetectionStrategy, Component, afterRenderEffect, inject } from '@angular/core';
import { I18nPipe, SettingsService } from '@app/core';
import { BadgeType, PageTitleService } from '@app/ui';
import { FabButtonComponent, FabComponent, OrvelIconComponent, SkeletonComponent } from '@app/ui/components';
import { EmptyStateComponent, MissingPartsComponent } from '@app/widgets/components';
import { CalendarTile } from '../calendar/calendar-tile';
import { CalendarTileComponent } from '../calendar/calendar-tile.component';
import { HolidaysService } from '../holidays/holidays.service';
import { PreferenceType } from '../kiv-staff-types';
import { ShiftsAndAbsencesService } from '../shifts-and-absences/shifts-and-absences.service';
import { FabButtonMenuItemComponent } from './fab-button-menu-item.component';
import { FabButtonMenuComponent } from './fab-button-menu.component';
import { RequestsService } from './requests.service';

/** What the employee has asked for, and the way to ask for more. */
@Component({
  selector: 'orvel-requests',
  imports: [
    CalendarTileComponent,
    EmptyStateComponent,
    FabButtonComponent,
    FabButtonMenuComponent,
    FabButtonMenuItemComponent,
    FabComponent,
    I18nPipe,
    MissingPartsComponent,
    OrvelIconComponent,
    SkeletonComponent,
  ],
  templateUrl: './requests.component.html',
  styleUrls: [
    '../calendar/calendar-entries.scss',
    '../shifts-and-absences/weeks.scss',
    './requests.component.scss',
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RequestsComponent {
  private readonly holidaysService = inject(HolidaysService);
  protected readonly page = inject(ShiftsAndAbsencesService);
  protected readonly requests = inject(RequestsService);

  protected readonly PreferenceType = PreferenceType;
  protected readonly isShiftRequestEnabled =
    inject(SettingsService).isSettingEnabled('isShiftRequestsEnabled');

  constructor() {
    const pageTitle = inject(PageTitleService);
    afterRenderEffect(() => {
      this.requests.preferences();
      void pageTitle.takeFocus(); // what had it may have been deleted
    });
  }

  protected viewSelectedPreference(tile: CalendarTile): void {
    if (!tile.acceptedState) this.requests.showDetails(tile);
    else if (tile.state === BadgeType.MarkAsReviewed) this.markAsViewed(tile);
  }

  private markAsViewed(tile: CalendarTile): void {
    const preference = tile.preferencesData;
    if (!preference?.startDate || !preference.endDate) return;
    const change$ = this.holidaysService.modifyConfirmedHoliday({
      Id: preference.id,
      ActivePeriodId: preference.activePeriodId,
      StartDate: preference.startDate,
      EndDate: preference.endDate,
      Confirmed: true,
    });
    this.requests.change(tile, change$, 'error.forbidden');
  }
}
