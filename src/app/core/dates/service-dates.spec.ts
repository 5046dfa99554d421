import { toLocalIsoDate, toUtcMidnight, withoutTimezoneOffset } from './service-dates';

describe.each(['Europe/Madrid', 'America/New_York', 'Pacific/Auckland'])(
  'dates for the services in %s',
  (zone) => {
    beforeEach(() => void vi.stubEnv('TZ', zone));

    it.each(['2024-05-01T00:30', '2024-05-01T23:30', '2024-05-01'])('keep the day of %s', (text) => {
      expect(toLocalIsoDate(text)).toBe('2024-05-01');
      expect(toUtcMidnight(text).toISOString()).toBe('2024-05-01T00:00:00.000Z');
    });

    it('keep the time on the clock', () => {
      const date = new Date('2024-05-03T14:25:07.123');
      expect(withoutTimezoneOffset(date).toISOString()).toBe('2024-05-03T14:25:07.123Z');
    });
  },
);
