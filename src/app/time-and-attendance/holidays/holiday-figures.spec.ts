import { createOverviewData, createPerMonthData } from './holiday-figures';
import { HolidaysBalance } from './holidays-balance.mapper';

describe('holiday figures', () => {
  const daysOf = (month: number, count: number, year = 2026) =>
    Array.from({ length: count }, (_, index) => new Date(year, month - 1, index + 1));
  const dataOf = (enjoyed: Date[], scheduled: Date[] = [], preferred: Date[] = []) => ({
    enjoyedHolidays: enjoyed,
    scheduledHolidays: scheduled,
    preferenceHolidays: preferred,
    pendingHolidays: [],
  });
  const balanceOf = (accrued: number, finalBalance = 0) => ({ accrued, finalBalance }) as HolidaysBalance;
  const year = { startPeriod: new Date('2026-04-01'), endPeriod: new Date('2027-03-31') };

  it.each([
    { accrued: 20, left: 5, enjoyed: 6, lengths: ['30%', '25%'] },
    { accrued: 0, left: 5, enjoyed: 6, lengths: ['0%', '0%'] },
  ])('show $enjoyed and $left days of $accrued as $lengths', ({ accrued, left, enjoyed, lengths }) => {
    const overview = createOverviewData(dataOf(daysOf(5, enjoyed)), balanceOf(accrued, left));
    expect(overview).toMatchObject({ enjoyedHolidays: enjoyed, finalBalance: left });
    expect([overview.enjoyedHolidaysPercentage, overview.finalBalancePercentage]).toEqual(lengths);
  });

  it('have the months of the period, each with its own days', () => {
    const data = dataOf([...daysOf(4, 1), ...daysOf(4, 1, 2027)], daysOf(12, 2));
    const months = createPerMonthData(year, data, balanceOf(3), 'en');
    expect(months.map(({ monthName }) => monthName).join(' ')).toBe(
      'Apr May Jun Jul Aug Sep Oct Nov Dec Jan Feb Mar',
    );
    expect(months[0]).toMatchObject({ enjoyedHolidaysPercentage: '33%', remainingValue: '67%' });
    expect(months[8]).toMatchObject({ scheduledHolidaysPercentage: '67%', remainingValue: '33%' });
  });

  it.each([
    { who: 'with more days than there are', balance: balanceOf(10), enjoyed: '60%', remaining: '-10%' },
    { who: 'without a balance', balance: null, enjoyed: '0%', remaining: '100%' },
  ])('draw a month $who', ({ balance, enjoyed, remaining }) => {
    const period = { startPeriod: new Date('2026-05-31'), endPeriod: new Date('2026-06-30') };
    const data = dataOf(daysOf(6, 6), daysOf(6, 3), daysOf(6, 2));
    const months = createPerMonthData(period, data, balance, 'en');
    expect(months).toHaveLength(2);
    expect(months[1]).toMatchObject({ enjoyedHolidaysPercentage: enjoyed, remainingValue: remaining });
  });
});
