import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, compareDates, readDate } from '@app/core';
import { ModalRef } from '@app/ui';
import { ButtonComponent, ModalPopUpContainerComponent, OrvelIconComponent } from '@app/ui/components';
import { CalendarTile } from '../calendar/calendar-tile';
import { CalendarTileComponent } from '../calendar/calendar-tile.component';

/** Has the employee confirm to have read these shifts. That is the only way out: it closes with true. */
@Component({
  selector: 'orvel-shift-confirmation-modal',
  imports: [
    ButtonComponent,
    CalendarTileComponent,
    I18nPipe,
    ModalPopUpContainerComponent,
    OrvelIconComponent,
  ],
  templateUrl: './shift-confirmation-modal.component.html',
  styleUrls: ['../calendar/calendar-entries.scss', './shift-confirmation-modal.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShiftConfirmationModalComponent {
  protected readonly modalRef = inject<ModalRef<{ shifts?: CalendarTile[] }, boolean>>(ModalRef);
  protected readonly shifts = (this.modalRef.data.shifts ?? []).toSorted(compareShifts);
}

const startOf = ({ time = '' }: CalendarTile) => time.split('-')[0];

function compareShifts(first: CalendarTile, second: CalendarTile): number {
  const [firstStart, secondStart] = [startOf(first), startOf(second)];
  return (
    compareDates(readDate(first.businessDate), readDate(second.businessDate)) ||
    Number(firstStart > secondStart) - Number(firstStart < secondStart)
  );
}
