import { Injectable, inject } from '@angular/core';
import { LoggingService } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { filter, switchMap, takeUntil } from 'rxjs';
import { ClockingService } from '../attendance/clocking.service';
import { AvailableActions } from '../kiv-staff-types';
import { EmployeeStatusService } from './employee-status.service';
import { GeolocationService } from './geolocation.service';
import { GpsClockInPopupComponent } from './gps-clock-in-popup.component';
import { GpsPopupData, checkLocation, positionUnavailable, wrongLocation } from './gps-popups';
import { CalledOffError, Procedure } from './procedure';

/** Finds out at which unit the employee is. The page provides it. */
@Injectable()
export class PositionCheckService {
  private readonly clockingService = inject(ClockingService);
  private readonly geolocationService = inject(GeolocationService);
  private readonly loggingService = inject(LoggingService);
  private readonly modalService = inject(OrvelModalService);
  private readonly employeeStatus = inject(EmployeeStatusService);

  async checkPosition(procedure: Procedure): Promise<number> {
    const isEnabled = await procedure.wait(this.geolocationService.isGeologationEnabled());
    return isEnabled ? this.readPosition(procedure, checkLocation) : this.offerNewCheck(procedure);
  }

  private async readPosition(procedure: Procedure, popup: (title: string) => GpsPopupData): Promise<number> {
    let unitId: number;
    try {
      unitId = await this.findUnit(procedure, popup(titleOf(procedure)));
    } catch (error) {
      if (error instanceof CalledOffError) throw error;
      const { message, stack = '' } = error as Error;
      this.loggingService.logError(`Geolocation error: ${message}`, stack);
      return this.offerNewCheck(procedure);
    }
    const isKnown = this.employeeStatus.employeeData()?.availableUnits?.some(({ id }) => id === unitId);
    return isKnown ? unitId : this.readPosition(procedure, wrongLocation);
  }

  /** Whoever closes the pop-up while the position is being read calls everything off. */
  private async findUnit(procedure: Procedure, data: GpsPopupData): Promise<number> {
    const popup = this.modalService.open<boolean>(GpsClockInPopupComponent, data);
    const unitId$ = this.clockingService.popupButtonTrigger.pipe(
      filter((isTriggered) => isTriggered),
      switchMap(() => this.geolocationService.getGeolocation()),
      switchMap(({ coords }) => this.clockingService.validateGeolocation(coords.latitude, coords.longitude)),
      takeUntil(popup.afterClosed$),
    );
    try {
      return await procedure.wait(unitId$);
    } finally {
      this.clockingService.resetPopupButton();
      popup.closeRef();
    }
  }

  private async offerNewCheck(procedure: Procedure): Promise<number> {
    const data = positionUnavailable(titleOf(procedure));
    await procedure.confirm(this.modalService.open<boolean>(GpsClockInPopupComponent, data));
    return this.checkPosition(procedure);
  }
}

const titleOf = ({ type }: Procedure) =>
  type === AvailableActions.ClockOutGPS ? 'kiv-staff.clock-out' : 'kiv-staff.clock-in';
