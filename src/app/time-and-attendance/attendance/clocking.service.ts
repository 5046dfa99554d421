/*
 * Offers buttons for the actions that an employee's status allows, and sends what they choose to
 * the time service through `KivClient`. Codes, positions and questions are looked up with `get`,
 * bookings are sent with `post`. Replies to bookings are typed `unknown`, so callers learn that
 * one went through, not what it changed. The only state is the flag behind `popupButtonTrigger`,
 * shared by all who inject the service.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '@app/core';
import { BehaviorSubject, Observable } from 'rxjs';
import { AvailableActions } from '../kiv-staff-types';
import { KivClient } from '../kiv.client';
import { WorkClimateAnswer, WorkClimateQuestion } from './work-climate';

/**
 * The keys are in the service's spelling because the body is handed to the client as it is. Fields
 * that don't apply are null rather than left out, so a caller has to decide on each.
 */
export interface ClockInRequest {
  EmployeeId: number;
  UnitId: number;
  IsRemote: boolean;
  Latitude: number | null;
  Longitude: number | null;
  LocationId: number | null;
  Jobs: { JobId: number; UnitId: number }[] | null;
  Answers: WorkClimateAnswer[] | null;
}

/**
 * Derived from the clock-in: a field added there is demanded here, too, unless it joins this list.
 */
export type ClockOutRequest = Omit<ClockInRequest, 'IsRemote' | 'LocationId' | 'Jobs'>;

/** An action that the employee can take now. */
export interface AvailableActionButton {
  type: AvailableActions;
  icon: string;
  title: string;
  /** Whether only phones can do it. */
  mobile: boolean;
}

/**
 * Partial, since some actions have no button, `ClockIn` among them. The type is left out because
 * it is the key already; `getAvailableActions` puts it back.
 */
const ACTION_BUTTONS: Partial<Record<AvailableActions, Omit<AvailableActionButton, 'type'>>> = {
  [AvailableActions.GPS]: { icon: 'location-2', title: 'kiv-staff.gps-clock-in', mobile: false },
  [AvailableActions.QR]: { icon: 'qr', title: 'kiv-staff.qr-clock-in', mobile: true },
  [AvailableActions.Remote]: { icon: 'car-signal', title: 'kiv-staff.remote-clock-in', mobile: false },
  [AvailableActions.BreakIn]: { icon: 'break', title: 'kiv-staff.to-start-break', mobile: false },
  [AvailableActions.BreakOut]: { icon: 'break-close', title: 'kiv-staff.to-end-break', mobile: false },
  [AvailableActions.SwitchJob]: {
    icon: 'arrow-swap-clockwise',
    title: 'kiv-staff.change-workstation',
    mobile: false,
  },
  [AvailableActions.ClockOut]: { icon: 'car-signal', title: 'kiv-staff.clock-out-remote', mobile: false },
  [AvailableActions.ClockOutQR]: { icon: 'qr', title: 'kiv-staff.clock-out-qr', mobile: true },
  [AvailableActions.ClockOutGPS]: { icon: 'location-2', title: 'kiv-staff.clock-out-gps', mobile: false },
};

/** Coming, going and what lies between. The employee's status comes from `KivStaffService`. */
@Injectable({ providedIn: 'root' })
export class ClockingService {
  private readonly client = inject(KivClient);
  /**
   * Late subscribers get the current value at once, which is false until somebody triggers it.
   */
  private readonly popupButton = new BehaviorSubject(false);

  /** True once the employee has agreed that their position is read. */
  readonly popupButtonTrigger = this.popupButton.asObservable();

  triggerPopupButton(): void {
    this.popupButton.next(true);
  }

  /**
   * The service lives as long as the app, so without a reset the next subscriber would start with
   * the true of an earlier consent.
   */
  resetPopupButton(): void {
    this.popupButton.next(false);
  }

  /** In the order given. Actions that no button stands for are left out. */
  getAvailableActions(actions: readonly AvailableActions[]): AvailableActionButton[] {
    // An empty array adds nothing to the result, so `flatMap` filters and maps in one pass. The
    // spread makes a new object and leaves the shared table untouched.
    return actions.flatMap((type) => {
      const button = ACTION_BUTTONS[type];
      return button ? { type, ...button } : [];
    });
  }

  /** Gives the identifier of the unit that the scanned code belongs to. */
  validateQrCode(data?: string | null): Observable<number> {
    const path = environment.kivTimeAttendanceStaffValidateQRInfoApiEndpoint;
    // An empty code counts as none: the request then goes out without the `data` parameter.
    return this.client.get(path, data ? { data } : {});
  }

  /** Gives the identifier of the unit at this place. */
  validateGeolocation(latitude: number, longitude: number): Observable<number> {
    const path = environment.kivTimeAttendanceStaffValidateGeolocationApiEndpoint;
    return this.client.get(path, { latitude, longitude });
  }

  /** What the unit asks whoever comes (`entry`) or goes. */
  getQuestions(unitId: number, entry: boolean): Observable<WorkClimateQuestion[]> {
    const path = environment.kivTimeAttendanceStaffWorkClimateQuestionsApiEndpoint;
    return this.client.get(path, { unitId, entry });
  }

  clockIn(body: ClockInRequest): Observable<unknown> {
    return this.client.post(environment.kivTimeAttendanceStaffClockInApiEndpoint, body);
  }

  clockOut(body: ClockOutRequest): Observable<unknown> {
    return this.client.post(environment.kivTimeAttendanceStaffClockOutApiEndpoint, body);
  }

  /**
   * The identifiers are all plain numbers, so the compiler won't notice if two are swapped. The
   * order is clock-in, unit, then what is chosen, as in `switchJob`.
   */
  breakIn(clockInId: number, unitId: number, breakId: number): Observable<unknown> {
    const body = { ClockInId: clockInId, UnitId: unitId, BreakId: breakId };
    return this.client.post(environment.kivTimeAttendanceStaffBreakInApiEndpoint, body);
  }

  /**
   * Names no break, only the clock-in it belongs to: `breakOut(8, 30)` posts `{ ClockInId: 8,
   * UnitId: 30 }`.
   */
  breakOut(clockInId: number, unitId: number): Observable<unknown> {
    const body = { ClockInId: clockInId, UnitId: unitId };
    return this.client.post(environment.kivTimeAttendanceStaffBreakOutApiEndpoint, body);
  }

  switchJob(clockInId: number, unitId: number, jobId: number): Observable<unknown> {
    const body = { ClockInId: clockInId, UnitId: unitId, JobId: jobId };
    return this.client.post(environment.kivTimeAttendanceStaffSwitchJobApiEndpoint, body);
  }
}
