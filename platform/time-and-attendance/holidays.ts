import type { FastifyPluginAsync } from 'fastify';
import { dayFromToday } from '../data/dates.ts';
import {
  ACCRUED_DAYS,
  ACTIVE_PERIOD,
  daysOf,
  holidayPeriods,
  isGranted,
  type Preference,
} from '../data/holidays.ts';
import type { Work } from '../data/work.ts';
import { withFields } from '../input.ts';

const HOLIDAY = 1;

type PreferenceBody = Pick<Preference, 'StartDate' | 'EndDate' | 'DaysDifference'>;

const toPreference = (id: number, { StartDate, EndDate, DaysDifference }: PreferenceBody): Preference => ({
  Id: id,
  ActivePeriodId: ACTIVE_PERIOD,
  StartDate: StartDate.slice(0, 19),
  EndDate: EndDate.slice(0, 19),
  DaysDifference,
});

const grantedDays = ({ preferences }: Work) => preferences.filter(isGranted).flatMap(daysOf);
const isOver = (day: string) => day < dayFromToday(0);

export const holidays: FastifyPluginAsync = async (server) => {
  const period = withFields({
    ActivePeriodId: 'number',
    UnitId: 'number',
    StartPeriod: 'string',
    EndPeriod: 'string',
  });

  server.get('/v5/api/HolidaysStaff/HolidaysPeriods', ({ user }) => ({
    ActivePeriodId: ACTIVE_PERIOD,
    UnitId: user.house.id,
    Periods: holidayPeriods(),
  }));

  server.post('/v5/api/HolidaysStaff/HolidaysData', period, ({ user }) => {
    const { work } = user.account;
    const granted = grantedDays(work);
    return {
      EnjoyedHolidays: granted.filter(isOver),
      PendingHolidays: [],
      PreferenceHolidays: work.preferences.filter((preference) => !isGranted(preference)).flatMap(daysOf),
      ScheduledHolidays: granted.filter((day) => !isOver(day)),
    };
  });

  server.post('/v5/api/HolidaysStaff/HolidaysBalance', period, ({ user }) => {
    const granted = grantedDays(user.account.work);
    return {
      InitBalance: 0,
      Accrued: ACCRUED_DAYS,
      Payed: 0,
      Scheduled: granted.filter((day) => !isOver(day)).length,
      Expired: 0,
      ShowExpired: false,
      FinalBalance: ACCRUED_DAYS - granted.length,
    };
  });

  server.post('/v5/api/HolidaysStaff/PreferencesData', period, ({ user }) => {
    const { work } = user.account;
    return {
      MaxNumberOfPreference: ACCRUED_DAYS - grantedDays(work).length,
      Preferences: work.preferences.filter((preference) => !isGranted(preference)),
    };
  });

  server.post('/v5/api/HolidaysStaff/ConfirmationData', period, ({ user }) =>
    user.account.work.preferences.filter(isGranted),
  );

  server.get('/v5/api/HolidaysStaff/NextHolidays', ({ user }, reply) => {
    const today = dayFromToday(0);
    const [next] = user.account.work.preferences
      .filter((preference) => isGranted(preference) && preference.StartDate.slice(0, 10) > today)
      .sort((one, other) => one.StartDate.localeCompare(other.StartDate));
    if (!next) return reply.send();
    return {
      StartDate: next.StartDate,
      EndDate: next.EndDate,
      DaysToHoliday: daysOf({ StartDate: `${today}T00:00:00`, EndDate: next.StartDate }).length - 1,
      TotalDays: daysOf(next).length,
    };
  });

  const preferenceFields = {
    ActivePeriodId: 'number',
    StartDate: 'string',
    EndDate: 'string',
    DaysDifference: 'number',
    StartPeriod: 'string',
    EndPeriod: 'string',
    UnitId: 'number',
  } as const;

  server.post<{ Body: PreferenceBody }>(
    '/v5/api/HolidaysStaff/NewPreference',
    withFields(preferenceFields),
    ({ body, user }, reply) => {
      const { preferences } = user.account.work;
      const preference = toPreference(Math.max(70, ...preferences.map(({ Id }) => Id)) + 1, body);
      const taken = preferences.flatMap(daysOf);
      if (daysOf(preference).some((day) => taken.includes(day))) {
        return reply.code(400).send({ Message: 'Some of these days have been asked for.' });
      }
      preferences.push(preference);
      return {};
    },
  );

  server.put<{ Body: PreferenceBody & { Id: number } }>(
    '/v5/api/HolidaysStaff/ModifyPreference',
    withFields({ Id: 'number', ...preferenceFields }),
    ({ body, user }, reply) => {
      const preference = user.account.work.preferences.find(({ Id }) => Id === body.Id);
      if (!preference || isGranted(preference)) {
        return reply.code(400).send({ Message: 'This preference can no longer be changed.' });
      }
      return Object.assign(preference, toPreference(body.Id, body));
    },
  );

  server.delete<{ Querystring: { id: string } }>(
    '/v5/api/HolidaysStaff/RemovePreference',
    ({ query, user }) => {
      const { work } = user.account;
      work.preferences = work.preferences.filter(({ Id }) => String(Id) !== query.id);
      return {};
    },
  );

  server.put<{ Body: { Id: number; Confirmed: boolean } }>(
    '/v5/api/HolidaysStaff/ModifyConfirmedData',
    withFields({
      Id: 'number',
      ActivePeriodId: 'number',
      StartDate: 'string',
      EndDate: 'string',
      Confirmed: 'boolean',
    }),
    ({ body, user }, reply) => {
      const preference = user.account.work.preferences.find(({ Id }) => Id === body.Id);
      if (!preference || !isGranted(preference)) {
        return reply.code(404).send({ Message: 'There are no such holidays.' });
      }
      preference.Confirmed = body.Confirmed;
      return {};
    },
  );

  server.post<{ Body: { EmployeeId: number; Units: number[] } }>(
    '/v5/api/AbsenteeismIncidences/Absenteeisms',
    withFields({ EmployeeId: 'number' }),
    ({ headers, user }) => {
      const language = headers.lang === 'es' ? 'es' : 'en';
      const { absences, preferences } = user.account.work;
      return [
        ...preferences.filter(isGranted).map(({ StartDate, EndDate }) => ({
          StartDate,
          EndDate,
          AbsenceTypeId: HOLIDAY,
          AbsenceType: { en: 'Holidays', es: 'Vacaciones' }[language],
        })),
        ...absences.map(({ names, ...absence }) => ({ ...absence, AbsenceType: names[language] })),
      ];
    },
  );
};
