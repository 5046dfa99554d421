import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { I18nService, OutsideAddressService } from '@app/core';
import { controlNamed, provideTexts } from '@app/core/testing';
import { Tile } from '../model/tile';
import { MasterTileComponent } from './master-tile.component';

/** With a blank wherever an element begins or ends. */
const textOf = (element: Element) =>
  element.innerHTML
    .replace(/<[^>]*>/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();

async function showTile(tile: Partial<Tile>) {
  const fixture = TestBed.createComponent(MasterTileComponent, {
    bindings: [inputBinding('tile', () => ({ id: 1, title: 'Wine', type: 'module', ...tile }))],
  });
  await fixture.whenStable();
  const element: HTMLElement = fixture.nativeElement;
  return {
    element,
    text: textOf(element),
    /** Such as "Overdue error". */
    badges: [...element.querySelectorAll('orvel-badge .status')].map(
      (badge) => `${textOf(badge)} ${badge.className.split(' ').at(-1)}`,
    ),
    rows: [...element.querySelectorAll('orvel-tile-row')].map(textOf),
  };
}

describe('MasterTileComponent', () => {
  beforeEach(() => TestBed.configureTestingModule({ providers: [provideTexts()] }));

  it.each<{ tile: Partial<Tile>; badges: string[] }>([
    { tile: { status: 'Submitted' }, badges: ['Submitted brand'] },
    { tile: { status: 'COMPLETE' }, badges: ['COMPLETE success'] },
    { tile: { status: 'Completo' }, badges: ['Completo success'] },
    { tile: { status: 'Read' }, badges: ['Read success'] },
    { tile: { status: 'COMPLETE', statusValue: 'in progress' }, badges: ['COMPLETE brand'] },
    { tile: { status: 'Incomplete' }, badges: ['Incomplete neutral'] },
    { tile: { status: 'Incomplete', launched: true }, badges: ['Incomplete success'] },
    { tile: { status: 'Incomplete', isOverdue: true }, badges: ['Overdue error'] },
    { tile: { status: 'Complete', isOverdue: true }, badges: ['Complete success'] },
    { tile: { status: 'Incomplete', completedPercentage: 50 }, badges: [] },
    { tile: {}, badges: [] },
  ])('marks $tile as $badges', async ({ tile, badges }) => {
    TestBed.inject(I18nService).overwriteTranslation('common.complete', 'completo');
    expect((await showTile(tile)).badges).toEqual(badges);
    expect((await showTile({ ...tile, imageUrl: '/wine.png' })).badges).toEqual(badges);
  });

  it.each([
    { start: '2026-10-22T09:00', end: '2026-10-22T17:00', rows: ['Thu 22/10', '09:00 - 17:00'] },
    { start: '2026-10-22T00:00', end: '2026-10-23T00:00', rows: ['Thu 22/10 - Fri 23/10'] },
    { start: '2026-10-22T00:00', end: '2026-10-23T08:00', rows: ['Thu 22/10 - Fri 23/10', '00:00 - 08:00'] },
    { start: '2026-10-22T09:00', end: undefined, rows: ['Thu 22/10', '09:00 -'] },
    { start: undefined, end: undefined, rows: [] },
  ])('shows $start to $end as $rows', async ({ start, end, rows }) => {
    const extras = { startDate: start ? new Date(start) : null, endDate: end ? new Date(end) : null };
    expect((await showTile({ extras })).rows).toEqual(rows);
  });

  it('says when and where the shifts of an item are', async () => {
    const { rows } = await showTile({
      dueDate: new Date('2026-10-22'),
      shifts: [
        { time: '09:00 - 13:00', jobPosition: 'WT', startDate: '' },
        { time: '18:00 - 22:30', startDate: '' },
      ],
      shiftUnit: 'Terrace',
    });
    expect(rows).toEqual(['Thursday 22 October 2026', '09:00 - 13:00 WT 18:00 - 22:30', 'Terrace']);
  });

  const shift = (time: string, unit: string) => ({ time, unit, startDate: '' });
  const day = { dueDate: new Date('2026-10-22'), shiftUnit: 'Terrace' };
  const clockIn = { dueDate: new Date('2026-10-12T08:58'), location: 'Terrace', jobPosition: 'WT' };
  const holiday = { holidayStartDate: '2026-10-26', holidayEndDate: '2026-10-26' };
  const places = [1, 2].map((updates) => ({ name: `House ${updates}`, url: '', updates }));
  it.each<{ type: string; tile: Partial<Tile>; text: string }>([
    {
      type: 'kiv-staff-next-shift',
      tile: { ...day, shifts: [shift('09:00', 'Terrace'), shift('13:00', 'Terrace')] },
      text: 'Thu 22 Oct Terrace 09:00 13:00',
    },
    {
      type: 'kiv-staff-next-shift',
      tile: { ...day, shifts: [shift('09:00', 'Terrace'), shift('18:00', 'Rooftop bar')] },
      text: 'Thu 22 Oct Terrace 09:00 Rooftop bar 18:00',
    },
    {
      type: 'kiv-staff-working',
      tile: { ...clockIn, isJob: true },
      text: 'Terrace WT Entry: Oct 12, 2026, 08:58 State Working',
    },
    {
      type: 'kiv-staff-working',
      tile: { isJob: true, onBreak: true, tileActionButton: true },
      text: 'State On break Actions',
    },
    {
      type: 'kiv-staff-next-holiday',
      tile: { ...holiday, daysToHoliday: 1, totalDays: 1 },
      text: 'Mon 26 Oct Mon 26 Oct Starting in: 1 Day 1 Day',
    },
    { type: 'kiv-staff-next-holiday', tile: {}, text: 'Starting in: 0 Days Days' },
    { type: 'kiv-staff-next-holiday', tile: { noHolidays: true }, text: 'No holidays scheduled' },
    {
      type: 'kiv-staff-next-holiday',
      tile: { noHolidays: true, holidayBalance: 0 },
      text: 'No holidays scheduled You have no holidays remaining in this period.',
    },
    {
      type: 'kiv-staff-next-holiday',
      tile: { noHolidays: true, holidayBalance: 3 },
      text: 'No holidays scheduled You still have 3 days left to request',
    },
    {
      type: 'kiv-staff-next-holiday',
      tile: { noHolidays: true, holidayBalance: 1 },
      text: 'No holidays scheduled You still have 1 day left to request',
    },
    {
      type: 'kiv-staff-finished-shift',
      tile: { finishedShift: true, clockins: '08:58 - ?', workedTime: 0 },
      text: '08:58 - ? Worked Time: 0h 0min',
    },
    {
      type: 'daily-checks',
      tile: {},
      text: 'Progress 0% complete Assigned to me 0 Open deviations Open Compliance',
    },
    {
      type: 'daily-checks',
      tile: { completedPercentage: 65, assignedOpenDeviationCount: 1 },
      text: 'Progress 65% complete Assigned to me 1 Open deviation Open Compliance',
    },
    {
      type: 'compliance-sop',
      tile: { totalComplianceUpdates: 1 },
      text: 'You have to review: 1 update Open Compliance',
    },
    {
      type: 'compliance-sop',
      tile: { totalComplianceUpdates: 3, complianceLocations: places },
      text: 'You have to review: 3 updates See details',
    },
  ])('reads "$text" on a $type', async ({ type, tile, text }) => {
    const { element } = await showTile({ type, ...tile });
    const details = element.querySelector('orvel-work-time-details, orvel-compliance-details')!;
    expect(textOf(details)).toBe(text);
  });

  it('writes how far an item is, shorter where there is no picture', async () => {
    expect((await showTile({ completedPercentage: 33.333 })).text).toContain('(33.33%)');
    expect((await showTile({ completedPercentage: 33.333, imageUrl: '/a.png' })).text).toContain('(33.333%)');
  });

  it.each([
    { imageUrl: '/a.png', counts: [2, 0, 0], text: '2 Comments' },
    { imageUrl: '/a.png', counts: [1, 4, 3], text: '1 Comment 4 3' },
    { imageUrl: '', counts: [2, 0, 0], text: '' },
    { imageUrl: '', counts: [2, 4, 3], text: '2 Comments 4 3' },
  ])(
    'counts reactions $counts as "$text" with the picture "$imageUrl"',
    async ({ imageUrl, counts, text }) => {
      const [commentsCount, likesCount, dislikesCount] = counts;
      const tile = await showTile({ imageUrl, extras: { commentsCount, likesCount, dislikesCount } });
      expect([...tile.element.querySelectorAll('.social')].map(textOf).join(' ')).toBe(text);
    },
  );

  it('shows a picture whose address has a quote in it', async () => {
    const { element } = await showTile({ imageUrl: 'https://pictures.example/the "best" one.png' });
    const thumbnail = element.querySelector<HTMLElement>('.thumbnail')!;
    expect(thumbnail.style.backgroundImage).toBe('url("https://pictures.example/the %22best%22 one.png")');
  });

  it('opens the details with a tap anywhere, and the address of the compliance product with its button', async () => {
    const details = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    const outside = vi.spyOn(TestBed.inject(OutsideAddressService), 'open').mockResolvedValue(true);
    const { element } = await showTile({ type: 'compliance-sop', url: 'https://compliance.example/1' });
    element.querySelector('h3')!.click();
    expect(details).toHaveBeenCalledExactlyOnceWith('/');
    controlNamed('Open Compliance', element).click();
    expect(outside).toHaveBeenCalledExactlyOnceWith('https://compliance.example/1');
    expect(details).toHaveBeenCalledTimes(2);
  });
});
