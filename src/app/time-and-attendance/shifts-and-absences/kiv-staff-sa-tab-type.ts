/** The tabs of the page. The values stand in its address. */
export enum KivStaffSATabType {
  Overview = 'overview',
  Assigned = 'assigned',
  Requests = 'requests',
  ShiftFinder = 'shift-finder',
}
