/*
 * Checks where a tap on a row leads and which text the row shows. `show` renders a row from a
 * partial tile and returns its text with an `open` function, which clicks the row and tells the
 * address reached. Two tables of cases go through it, and one test looks at what opens over the
 * page instead.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { NavigationLinks } from '@app/core';
import { provideServer, provideTexts, textOf } from '@app/core/testing';
import { LearningItemService } from '@app/learning';
import { CompanyService } from '@app/surveys';
import { Tile } from '@app/tiles';
import { ScheduleMasterTileComponent } from './schedule-master-tile.component';

/**
 * Configures the test module itself, so a test that calls it twice has to reset the module in
 * between. The text is read once, before any tap.
 */
async function show(tile: Partial<Tile>, inputs: Record<string, unknown> = {}) {
  // The catch-all route accepts every address, so each navigation succeeds and the router's
  // address tells what the row asked for.
  TestBed.configureTestingModule({
    providers: [provideRouter([{ path: '**', children: [] }]), provideServer(), provideTexts()],
  });
  // A case's own tile values come last and win over these. The `&` in the title shows whether
  // addresses encode it, as `%26`.
  const values = { tile: { id: 7, title: 'Wine & cheese', slugTitle: 'wine', ...tile }, ...inputs };
  // The inputs are bound at creation, because `tile` is required and is read in the first
  // rendering.
  const fixture = TestBed.createComponent(ScheduleMasterTileComponent, {
    bindings: Object.entries(values).map(([name, value]) => inputBinding(name, () => value)),
  });
  await fixture.whenStable();
  const row: HTMLElement = fixture.nativeElement.querySelector('button');
  return {
    text: textOf(row),
    open: async () => {
      row.click();
      await fixture.whenStable();
      return TestBed.inject(Router).url;
    },
  };
}

describe('ScheduleMasterTileComponent', () => {
  const { Collections, Goals } = NavigationLinks;

  // `previousUrl` is `%2F` because the router still stands at `/` when the address is built. A
  // session stays below `/schedule` even with the option of collections.
  it.each<{ tile: Partial<Tile>; inputs?: object; address: string }>([
    { tile: { type: 'noticeboard' }, address: '/schedule/noticeboards/7/wine' },
    { tile: { type: 'collection' }, address: '/schedule/collections/7/wine' },
    { tile: { type: 'external-training' }, address: '/schedule/external-training/7/wine' },
    {
      tile: { type: 'training-session' },
      inputs: { navigationOption: Collections },
      address: '/schedule/training-session/7/wine',
    },
    {
      tile: { type: 'training-session', isBooking: true },
      address: '/schedule/training-session-booking/7/wine',
    },
    { tile: { type: 'appraisal' }, address: '/schedule/appraisals/7/wine' },
    {
      tile: { type: 'workbook' },
      inputs: { collectionTitle: 'A & B' },
      address: '/schedule/workbooks/7/wine?collectionTitle=A%20%26%20B&previousUrl=%2F',
    },
    { tile: { type: 'goal' }, address: '/schedule/goals/7?title=Wine%20%26%20cheese' },
    {
      tile: { type: 'goal' },
      inputs: { navigationOption: Goals },
      address: '/career/goals/7?title=Wine%20%26%20cheese',
    },
    {
      tile: { type: 'goal' },
      inputs: { navigationOption: Goals, collectionTitle: 'Bar' },
      address: '/career/goals/goals/7?title=Wine%20%26%20cheese&collectionTitle=Bar&previousUrl=%2F',
    },
    { tile: { type: 'of a newer service' }, address: '/schedule' },
    { tile: { type: 'workbook' }, inputs: { cancelNavigation: true }, address: '/' },
  ])('leads from $tile with $inputs to $address', async ({ tile, inputs, address }) => {
    const { open } = await show(tile, { ...inputs });
    expect(await open()).toBe(address);
  });

  it('opens a module over the page, and a survey too', async () => {
    const { open } = await show({ type: 'module' });
    await open();
    expect(TestBed.inject(LearningItemService).initialDataSrc$.value).toMatchObject({ id: 7 });

    // `show` configures the test module again, which is refused once that module has been used.
    TestBed.resetTestingModule();
    const survey = await show({ type: 'survey' }, { cancelNavigation: true });
    const openSurvey = vi.fn();
    TestBed.inject(CompanyService).surveyDrawerToggled.subscribe(openSurvey);
    // The address is unchanged, as the survey opens without any navigation.
    expect(await survey.open()).toBe('/');
    expect(openSurvey.mock.calls).toMatchObject([[{ id: 7, type: 'survey' }]]);
  });

  // A percentage of 0 is shown, while null falls back to the status. Overdue wins over booked but
  // yields to a completed status, and a time is shown only along with a due date.
  it.each<{ tile: Partial<Tile>; text: string }>([
    { tile: { completedPercentage: 0 }, text: ' (0%)' },
    { tile: { completedPercentage: null, status: 'Unread' }, text: 'Unread' },
    { tile: { status: 'Incomplete', isOverdue: true, isBooking: true }, text: 'Overdue' },
    { tile: { status: 'COMPLETE', isOverdue: true }, text: 'COMPLETE' },
    { tile: { status: 'Confirmed', isBooking: true }, text: 'Booked' },
    { tile: { isOverdue: true }, text: '' },
    { tile: { time: '09:00 - 11:00' }, text: '' },
    { tile: { time: '09:00 - 11:00', dueDate: new Date() }, text: '09:00 - 11:00' },
  ])('says "$text" of $tile', async ({ tile, text }) => {
    expect((await show(tile)).text).toBe(`Wine & cheese${text}`);
  });
});
