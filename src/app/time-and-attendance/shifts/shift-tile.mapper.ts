/*
 * Chooses one of three tiles from the work status and the next shift. An employee who is working
 * and has a clock-in gets the tile for today; otherwise the first shift with a start gives the
 * tile for the next shift, and without one the tile says that there is none. The parts of the
 * source may be incomplete, so each is read with a fallback.
 */
import { Injectable, inject } from '@angular/core';
import { I18nService, Mapper, readDate } from '@app/core';
import { Tile } from '@app/tiles';
import { EmployeeStatus } from '../attendance/employee-status.mapper';
import { AvailableActions } from '../kiv-staff-types';
import { MapperUtils } from '../mapper-utils';
import { ShiftDay } from './shift-day.mapper';

export interface ShiftTileSource {
  /**
   * Partial, so that a caller who doesn't know the status can pass an empty object and still get a
   * tile about the next shift.
   */
  employeeStatus: Partial<EmployeeStatus>;
  /** The actions that only a working employee has. Without any the tile is about the next shift. */
  workingAction: readonly AvailableActions[];
  /**
   * Null when there is no next day with a shift.
   */
  nextShift: ShiftDay | null;
  tileActionButton?: boolean;
}

/** Today's clock-in, else the next shift, else that there is none. */
@Injectable({ providedIn: 'root' })
export class ShiftTileMapper implements Mapper<ShiftTileSource, Tile> {
  private readonly i18n = inject(I18nService);
  private readonly mapperUtils = inject(MapperUtils);

  map({ employeeStatus, workingAction, nextShift, tileActionButton = true }: ShiftTileSource): Tile {
    const actions = employeeStatus.availableActionsList ?? [];
    // One shared action is enough. With an empty workingAction this is false whatever the status
    // holds.
    const isWorking = actions.some((action) => workingAction.includes(action));
    const clockIn = employeeStatus.attendanceControl?.[0];
    const shifts = nextShift?.shifts ?? [];
    // Taken in the order of the reply, without sorting. It gives the main dates and unit of the
    // tile, and the job of the clock-in tile.
    const shift = shifts.at(0);

    // Both are needed: a working status without a clock-in falls through to the next shift.
    if (isWorking && clockIn) {
      return {
        id: 0,
        type: 'kiv-staff-working',
        title: this.i18n.translate('tile.kiv-staff-today-clockins'),
        isJob: true,
        tileActionButton,
        dueDate: readDate(clockIn.entryDate),
        location: clockIn.unitName,
        jobPosition: shift?.jobAbbr,
        jobColor: shift?.jobColor,
        onBreak: actions.includes(AvailableActions.BreakOut),
      };
    }

    const tile = {
      id: 0,
      type: 'kiv-staff-next-shift',
      title: this.i18n.translate('tile.kiv-staff-next-shift'),
      tileActionButton,
    };
    // The loose comparison covers a day without shifts as well as a first shift whose start is
    // null or missing. Below it the start is known, while a missing end becomes an empty text.
    if (shift?.startDate == null) return { ...tile, isJob: false, notShift: true };
    return {
      ...tile,
      isJob: true,
      dueDate: readDate(shift.startDate),
      shiftStartDate: shift.startDate,
      shiftEndDate: shift.endDate ?? '',
      shifts: shifts.map((each) => ({
        time: this.mapperUtils.getShiftTimes(each),
        jobPosition: each.jobAbbr,
        jobColor: each.jobColor,
        startDate: each.startDate,
        unit: each.unitDescription,
      })),
      shiftUnit: shift.unitDescription,
    };
  }
}
