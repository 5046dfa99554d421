export enum KivStaffTabType {
  ClockInOut = 'clock-in-out',
  WorkedTime = 'worked-time',
  Overview = 'overview',
}
