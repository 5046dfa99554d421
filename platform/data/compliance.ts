import { dayFromToday } from './dates.ts';
import { HOTEL, MARINA } from './people.ts';

/** The compliance service's words. Its routes lead to pages of its own, some with a query and some without. */
export const overviewDetails = {
  DailyScheduleRoute: `/daily-schedule?day=${dayFromToday(0)}`,
  CompliancePercent: 65,
  AssignedOpenDeviationCount: 1,
};

/** One entry for each procedure that has changed. */
export const procedureUpdates = [HOTEL, MARINA, HOTEL, HOTEL].map(({ id, name }) => ({
  LocationId: id,
  LocationName: name,
  LocalDashboardRoute: `/locations/${id}/dashboard`,
}));
