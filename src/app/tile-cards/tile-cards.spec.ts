/*
 * Checks the cards through the table that maps a kind of item to its component, so a wrong entry
 * there fails here as well. Most of the cases go through one helper, which renders a card, clicks
 * its trigger and reports the page that the spied router was asked for. Cards that open a drawer
 * or a window give no page, and there the tests look at the service or the window instead. The
 * later groups render a card without tapping it and compare the texts that it shows.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PRIMARY_OUTLET, Router } from '@angular/router';
import { NavigationLinks } from '@app/core';
import { provideTexts, textOf } from '@app/core/testing';
import { LearningItemService } from '@app/learning';
import { CompanyService } from '@app/surveys';
import { AccessibilityIds, TileExtras } from '@app/tiles';
import { ShiftProposalDrawerService } from '@app/time-and-attendance';
import { TILE_CARDS } from './tile-cards';

const {
  Career,
  Collections,
  Completed,
  ExternalTraining,
  Favourites,
  Goals,
  KivShiftsAndAbsences,
  Learning,
  News,
  Required,
} = NavigationLinks;

/**
 * The slug is already encoded, as a path needs it. Parsing the address decodes it once, which is
 * why the expected paths end in "Health & Safety"; a card that encoded it a second time would give
 * back "Health%20%26%20Safety" and fail.
 */
const tile = { id: 42, title: 'Health & Safety', slugTitle: 'Health%20%26%20Safety' };
const bitesize = { ...tile, isBitesizeLearning: true };
/**
 * Has a query of its own on purpose. A card that put this address into previousUrl without
 * encoding it would lose everything from the "&" on: previousUrl would end at "tab=1" and "page"
 * would turn up as a separate parameter.
 */
const openPage = '/learning/collections/collections/7/clean?tab=1&page=2';

/** Taps on the card for a kind of item. Gives the page that opens, if one does. */
async function tap(kind: string, inputs: Record<string, unknown> = {}) {
  const router = TestBed.inject(Router);
  vi.spyOn(router, 'url', 'get').mockReturnValue(openPage);
  // Nothing is really navigated to, so the tests need no routes. The router's navigate() ends in
  // navigateByUrl() too, so this one spy also catches cards that pass commands and query
  // parameters.
  const navigate = vi.spyOn(router, 'navigateByUrl').mockResolvedValue(true);

  const { component, tileInput = 'tile' } = TILE_CARDS[kind]!;
  // The given inputs come last and win: a case with its own "tile" replaces the default one as a
  // whole, including the type that is set here. Cards of the feed take their item under another
  // name, which the table tells.
  const bindings = Object.entries({ [tileInput]: { ...tile, type: kind }, ...inputs });
  const fixture = TestBed.createComponent(component, {
    bindings: bindings.map(([name, value]) => inputBinding(name, () => value)),
  });
  // The trigger is looked up in the rendered template, so the click has to wait until the card has
  // settled.
  await fixture.whenStable();
  fixture.nativeElement.querySelector(`[id="${AccessibilityIds.masterTileTrigger}"]`).click();

  // Read right after the click, without waiting, so a card must ask the router before its first
  // real pause to count as opening a page.
  if (!navigate.mock.lastCall) return undefined;
  // The argument may be a string or a UrlTree; the template literal makes a string of either.
  // Parsing it then decodes path and query, so the cases can be written in plain text.
  const { root, queryParams } = router.parseUrl(`${navigate.mock.lastCall[0]}`);
  const path = root.children[PRIMARY_OUTLET].segments.map((segment) => segment.path).join('/');
  return { path, query: queryParams };
}

describe('A tap on a card', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideTexts()] });
  });

  // The same item opens under the list that it was tapped in: news 42 is at news/42 from the news
  // list, but at home/favourites/news/42 from the favourites. The query differs by list as well: a
  // learning resource takes previousUrl along from the completed list and from a collection, but
  // not from the explore or required list. The title "100% clean & safe" holds two characters that
  // would spoil the query if they were not encoded.
  it.each([
    { kind: 'news', inputs: { navigationOption: News }, path: 'news/42/Health & Safety' },
    {
      kind: 'news',
      inputs: { navigationOption: Favourites },
      path: 'home/favourites/news/42/Health & Safety',
    },
    {
      kind: 'bitesize-resource',
      inputs: { navigationOption: Learning, tile: bitesize },
      path: 'learning/explore/42/Health & Safety',
      query: { isBitesizeLearning: 'true' },
    },
    {
      kind: 'bitesize-resource',
      inputs: { navigationOption: Completed, tile: bitesize },
      path: 'learning/completed/explore/42/Health & Safety',
      query: { isBitesizeLearning: 'true', previousUrl: openPage },
    },
    {
      kind: 'additional-learning',
      inputs: { navigationOption: Collections, collectionTitle: '100% clean & safe' },
      path: 'learning/collections/explore/42/Health & Safety',
      query: {
        isBitesizeLearning: 'false',
        previousUrl: openPage,
        collectionTitle: '100% clean & safe',
      },
    },
    {
      kind: 'bitesize-resource',
      inputs: { navigationOption: Required, tile: bitesize },
      path: 'learning/required/explore/42/Health & Safety',
      query: { isBitesizeLearning: 'true' },
    },
    {
      kind: 'collection',
      inputs: { navigationOption: Favourites },
      path: 'home/favourites/collections/42/Health & Safety',
    },
    { kind: 'kiv-staff-next-shift', path: 'time-and-attendance' },
    { kind: 'kiv-staff-next-holiday', path: 'time-and-attendance' },
    { kind: 'kiv-staff-working', inputs: { navigationOption: Required }, path: 'time-and-attendance' },
    { kind: 'kiv-staff-working', inputs: { forcedNavigation: true }, path: 'time-and-attendance' },
    {
      kind: 'kiv-staff-working',
      inputs: { forcedNavigation: true, navigationOption: KivShiftsAndAbsences },
      path: 'shifts-and-absences',
    },
    { kind: 'post', path: 'feed', query: { targetPostId: '42' } },
    {
      kind: 'goal',
      inputs: { navigationOption: Goals },
      path: 'career/goals/42',
      query: { title: 'Health & Safety' },
    },
    {
      kind: 'goal',
      inputs: { navigationOption: Collections, collectionTitle: '100% clean & safe' },
      path: 'learning/collections/goals/42',
      query: { title: 'Health & Safety', previousUrl: openPage, collectionTitle: '100% clean & safe' },
    },
    {
      kind: 'job-role',
      inputs: { navigationOption: Favourites },
      path: 'home/favourites/career/job-roles/42/Health & Safety',
    },
    {
      kind: 'noticeboard',
      inputs: { navigationOption: Required },
      path: 'learning/required/noticeboards/42/Health & Safety',
    },
    { kind: 'recipe-card', path: 'document-library/recipe-book/recipe-card/42' },
    {
      kind: 'training-session',
      path: 'schedule/training-session/42/Health & Safety',
    },
    {
      kind: 'training-session-booking',
      inputs: { navigationOption: Required },
      path: 'learning/required/training-session-booking/42/Health & Safety',
    },
    {
      kind: 'external-training',
      inputs: { navigationOption: Required, collectionTitle: '' },
      path: 'learning/required/external-training/42/Health & Safety',
    },
    {
      kind: 'external-training',
      inputs: { navigationOption: ExternalTraining },
      path: 'learning/external-training/42/Health & Safety',
    },
    {
      kind: 'external-training',
      inputs: { navigationOption: Collections, collectionTitle: '100% clean & safe' },
      path: 'learning/collections/external-training/42/Health & Safety',
      query: { previousUrl: openPage, collectionTitle: '100% clean & safe' },
    },
    {
      kind: 'appraisal',
      inputs: { navigationOption: Career },
      path: 'career/appraisals/42/Health & Safety',
    },
    {
      kind: 'workbook',
      inputs: { navigationOption: Collections, collectionTitle: '100% clean & safe' },
      path: 'learning/collections/workbooks/42/Health & Safety',
      query: { previousUrl: openPage, collectionTitle: '100% clean & safe' },
    },
  ])('of $kind with $inputs opens $path', async ({ kind, inputs, path, query = {} }) => {
    // Cases without a query expect an empty one, so a parameter that a card adds by mistake fails
    // the test too.
    expect(await tap(kind, inputs)).toEqual({ path, query });
  });

  // Three reasons to stay put: navigation is switched off, the card leads on only through its
  // button, as with the daily checks, or no list is given below which the page could open.
  it.each([
    { kind: 'kiv-staff-next-shift', inputs: { allowNavigation: false } },
    { kind: 'kiv-staff-next-holiday', inputs: { allowNavigation: false } },
    { kind: 'kiv-staff-working', inputs: { allowNavigation: false } },
    { kind: 'daily-checks' },
    { kind: 'noticeboard' },
    { kind: 'goal' },
    { kind: 'appraisal' },
    { kind: 'job-role' },
  ])('of $kind with $inputs opens nothing', async ({ kind, inputs }) => {
    expect(await tap(kind, inputs)).toBeUndefined();
  });

  // Switching navigation off stops pages, not drawers, so the proposal must still reach its
  // service while the router stays untouched.
  it('of a shift proposal opens its drawer, also where tiles open no pages', async () => {
    const drawer = vi.spyOn(TestBed.inject(ShiftProposalDrawerService), 'shiftFinderProposal');
    expect(await tap('kiv-staff-shift-proposal', { allowNavigation: false })).toBeUndefined();
    expect(drawer).toHaveBeenCalledWith(expect.objectContaining({ id: 42 }));
  });

  it('of a document opens a window at once, and the file when the service has told its address', async () => {
    // Adds to the providers of beforeEach and has to come before the first inject, which builds
    // the test module and closes it to further changes. With the testing backend the request waits
    // until the test answers it.
    TestBed.configureTestingModule({ providers: [provideHttpClientTesting()] });
    const opened = { document: document.implementation.createHTMLDocument(), location: { href: '' } };
    // Browsers tend to block a window that is opened only after a response, outside the user's
    // click. That is why the call is expected before the request is answered, and the address is
    // put into the window afterwards.
    const open = vi.spyOn(window, 'open').mockReturnValue(opened as Window);
    await tap('kiv-staff-document');
    expect(open).toHaveBeenCalledOnce();
    // Fails unless exactly one request matches, so the id and the type in the query are checked
    // here along with the path.
    TestBed.inject(HttpTestingController)
      .expectOne(({ urlWithParams }) => urlWithParams.endsWith('/v5/api/File/DownloadUrlFile?id=42&type=per'))
      .flush('https://files.test/42.pdf');
    // The address is set some time after the answer, so the check is repeated until it holds or
    // time runs out.
    await vi.waitFor(() => expect(opened.location.href).toBe('https://files.test/42.pdf'));
  });

  // The drawer is fed by a subject that keeps its latest value, so the test can read the item from
  // it after the tap.
  it.each(['module', 'competence'])('of a %s opens its details over the page', async (kind) => {
    expect(await tap(kind)).toBeUndefined();
    expect(TestBed.inject(LearningItemService).initialDataSrc$.value).toMatchObject({ id: 42, type: kind });
  });

  it('of a survey asks for that survey', async () => {
    const ask = vi.spyOn(TestBed.inject(CompanyService), 'openSurveyDrawer');
    await tap('survey');
    expect(ask).toHaveBeenCalledWith(42, 'survey');
  });

  // Completing the check changes two arguments together, the type and the last flag. The tile
  // passed in has no type of its own, so both have to come from the status.
  it.each([
    { status: 'Incomplete', type: 'knowledgecheck', isReadOnly: false },
    { status: 'Complete', type: 'knowledgeCheckReadOnly', isReadOnly: true },
  ])('of a knowledge check that is $status opens it as $type', async ({ status, type, isReadOnly }) => {
    const ask = vi.spyOn(TestBed.inject(CompanyService), 'openSurveyDrawer');
    await tap('knowledge-check', { tile: { ...tile, firstBlockId: 9, status } });
    expect(ask).toHaveBeenCalledWith(42, type, 9, tile.title, 0, 1, 0, isReadOnly);
  });
});

describe('The card of a training session', () => {
  // Months count from zero, so 5 is June and day(4, 10) is Tuesday 4 June 2024 at 10:00 local
  // time.
  const day = (date: number, hours: number) => new Date(2024, 5, date, hours);

  // Gives back a function that reads the texts for a selector in document order, so a case can
  // compare a whole list and notice extra or missing elements.
  async function show(kind: string, extras: TileExtras, showButtons: boolean) {
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideTexts()] });
    const fixture = TestBed.createComponent(TILE_CARDS[kind]!.component, {
      bindings: [
        inputBinding('tile', () => ({ ...tile, isBooking: kind === 'training-session-booking', extras })),
        inputBinding('showButtons', () => showButtons),
      ],
    });
    await fixture.whenStable();
    return (selector: string) => [...fixture.nativeElement.querySelectorAll(selector)].map(textOf);
  }

  // A session with 5 places can be booked, and one with 0 places offers the waiting list if that
  // is enabled. When the number of places is missing, the waiting list alone is not enough and no
  // such button appears. A booking can be cancelled until it has been attended. "See details"
  // stays in each case and comes last.
  it.each([
    { kind: 'training-session', extras: { availablePlaces: 5 }, button: 'Book' },
    {
      kind: 'training-session',
      extras: { availablePlaces: 0, isWaitingListEnabled: true },
      button: 'On waitlist',
    },
    { kind: 'training-session', extras: { availablePlaces: 0 } },
    { kind: 'training-session', extras: { isWaitingListEnabled: true } },
    { kind: 'training-session-booking', extras: {}, button: 'Cancel' },
    { kind: 'training-session-booking', extras: { hasAttended: true } },
  ])('offers "$button" for a $kind with $extras', async ({ kind, extras, button }) => {
    const texts = await show(kind, extras, true);
    expect(texts('button')).toEqual([...(button ? [button] : []), 'See details']);
  });

  // A session within one day shows its date once, and one over several days shows both dates.
  // Without an end, the date stands alone and the time keeps its dash, "10:00 -".
  it.each([
    { start: day(4, 10), end: day(4, 12), rows: ['Tue 04/06', '10:00 - 12:00'] },
    { start: day(4, 0), end: day(6, 0), rows: ['Tue 04/06 - Thu 06/06', '00:00 - 00:00'] },
    { start: day(4, 10), end: null, rows: ['Tue 04/06', '10:00 -'] },
  ])('says $rows', async ({ start, end, rows }) => {
    const texts = await show('training-session', { startDate: start, endDate: end }, false);
    expect(texts('orvel-tile-row')).toEqual(rows);
  });
});

// The empty text in the first case is the favourite button, which has an icon but no words. It
// appears with isFavourite null and is absent when the field is missing, so the two must not be
// treated alike. Missing extras count as no vacancy.
it.each([
  { fields: { extras: { hasVacancy: true }, isFavourite: null }, shown: ['Available job role', ''] },
  { fields: { extras: { hasVacancy: false } }, shown: ['Job Role'] },
  { fields: {}, shown: ['Job Role'] },
])('The card of a job role that is $fields shows $shown', async ({ fields, shown }) => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideTexts()] });
  const fixture = TestBed.createComponent(TILE_CARDS['job-role']!.component, {
    bindings: [inputBinding('tile', () => ({ ...tile, ...fields }))],
  });
  await fixture.whenStable();
  const parts = fixture.nativeElement.querySelectorAll('orvel-subtile-type, orvel-favourite-button');
  expect([...parts].map(textOf)).toEqual(shown);
});

it('The card of a notice shows its text without the markup', async () => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideTexts()] });
  // Has both tags and an entity: stripping the tags alone would leave "&amp;amp;" visible, so the
  // expected text also proves that entities are decoded.
  const notice = { ...tile, type: 'noticeboard', description: '<p>Closed <b>today</b> &amp; tomorrow</p>' };
  const fixture = TestBed.createComponent(TILE_CARDS.noticeboard!.component, {
    bindings: [inputBinding('tile', () => notice)],
  });
  await fixture.whenStable();
  expect(fixture.nativeElement.querySelector('.description').textContent).toBe('Closed today & tomorrow');
});
