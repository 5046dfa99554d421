/*
 * Turns the employee's shift requests into calendar tiles. The type code of a request decides the
 * title, the tile type, the colour and the times; its state decides the badge and can override the
 * border colour. Dates are read once for the labels and the check for past days, while the tile
 * keeps the original date text.
 */
import { Injectable, inject } from '@angular/core';
import { I18nService, Mapper, isBeforeToday, readDate } from '@app/core';
import { BadgeType } from '@app/ui';
import { CALENDAR_COLORS, CalendarTile } from '../calendar/calendar-tile';
import { RequestStatus, WorkType } from '../kiv-staff-types';
import { MapperUtils } from '../mapper-utils';
import { ShiftRequest } from './shift-request.mapper';

/** By the whole code, or by the sign that it begins with. */
const TITLES: Record<string, string | undefined> = {
  [WorkType.work]: 'kiv-staff.request.type.work',
  [WorkType.dayOff]: 'common.day-off',
  [WorkType.doNotWorkBefore]: 'kiv-staff.request.type.do-not-work-before',
  [WorkType.doNotWorkLaterThan]: 'kiv-staff.request.type.do-not-work-later-than',
  [WorkType.workingPeriod]: 'kiv-staff.request.type.working-period',
};

/**
 * A state without an entry gets BadgeType.None in mapRequest.
 */
const STATES: Record<number, BadgeType | undefined> = {
  [RequestStatus.Pending]: BadgeType.PendingShift,
  [RequestStatus.Accepted]: BadgeType.Accepted,
  [RequestStatus.Denied]: BadgeType.Rejected,
};

@Injectable({ providedIn: 'root' })
export class ShiftRequestTileMapper implements Mapper<readonly ShiftRequest[] | null, CalendarTile[]> {
  private readonly i18n = inject(I18nService);
  private readonly mapperUtils = inject(MapperUtils);

  /**
   * Null gives an empty list; otherwise there is one tile for each request, in the same order.
   */
  map(requests: readonly ShiftRequest[] | null): CalendarTile[] {
    return (requests ?? []).map((request) => this.mapRequest(request));
  }

  private mapRequest({ businessDate, reasonRequest, state, typeOfRequest }: ShiftRequest): CalendarTile {
    const code = typeOfRequest ?? '';
    // The whole code goes first, then its first character. "$08001600" has times behind its sign
    // and so is found by "$" alone. A code that matches neither way gets an empty title.
    const title = TITLES[code] ?? TITLES[code.charAt(0)];
    const isDayOff = code === WorkType.dayOff;
    // This is the border for requests that aren't denied; a denied one gets base200 whatever its
    // type.
    const color = isDayOff ? CALENDAR_COLORS.base300 : CALENDAR_COLORS.brand;
    const day = readDate(businessDate);
    return {
      type: isDayOff ? 'day-off' : 'preference-shift',
      title: title ? this.i18n.translate(title) : '',
      weekDay: this.mapperUtils.transformToDate(day, 'weekDay'),
      date: this.mapperUtils.transformToDate(day, 'dayOfMonth'),
      businessDate,
      time: getRequestTimes(code).join(' - '),
      borderedColor: state === RequestStatus.Denied ? CALENDAR_COLORS.base200 : color,
      bGColor: CALENDAR_COLORS.base50,
      preference: true,
      state: STATES[state] ?? BadgeType.None,
      disabled: isBeforeToday(day),
      reason: reasonRequest,
      workRequestType: code,
    };
  }
}

/** "$08001600" has "08:00" and "16:00". */
export function getRequestTimes(code: string): string[] {
  // Only a code that begins with something other than a digit has times: "0800" gives none. Digits
  // are taken in groups of four and a shorter rest is dropped, so "$0800160" gives just "08:00".
  // Without a group match returns null, hence the empty list.
  const times = /^\D/.test(code) ? (code.match(/\d{4}/g) ?? []) : [];
  return times.map((time) => `${time.slice(0, 2)}:${time.slice(2)}`);
}
