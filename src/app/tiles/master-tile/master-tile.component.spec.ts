import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { I18nService, OutsideAddressService } from '@app/core';
import { controlNamed, provideTexts } from '@app/core/testing';
import { Tile } from '../model/tile';
import { MasterTileComponent } from './master-tile.component';

const textOf = (element: Element) => element.textContent.replace(/\s+/g, ' ').trim();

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
