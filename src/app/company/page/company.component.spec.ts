/*
 * Runs CompanyComponent behind the real route table, with the server's replies given by hand.
 * `open` sets up the module, switches features on and goes to an address; the tests then steer by
 * the router, the tab bar and the dialog. They cover which tab is active, what the directory
 * remembers, how surveys load and open, and the question asked before a filled suggestion is lost.
 */
import { inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import {
  AppEventType,
  EventNotifierService,
  GOING_BACK,
  SessionService,
  UnsentTextsService,
} from '@app/core';
import {
  answer,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  useFeatures,
  writeInto,
} from '@app/core/testing';
import { CompanyService } from '@app/surveys';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { CompanySearchType, DirectorySearch } from '../colleagues/directory-search';
import { companyRoutes } from '../company.routes';

/**
 * The request for the survey list, with the default page and size of `getSurveyTiles`.
 */
const SURVEYS = '/v1/eng/push_surveys?page=1&per_page=100';
/**
 * Numbers the surveys from 1 in the order of their names, so in `reply('Your shifts', 'Your
 * uniform')` the second has id 2. Without names the list is empty.
 */
const reply = (...names: string[]) => ({
  push_surveys: names.map((name, index) => ({ id: index + 1, name, first_block_id: 7 })),
});

describe('CompanyComponent', () => {
  async function open(address: string, ...features: string[]) {
    TestBed.configureTestingModule({
      providers: [
        provideRouter(
          [
            { path: 'company', children: companyRoutes },
            { path: 'home', children: [] },
            { path: 'login', canActivate: [() => inject(Router).createUrlTree(['/home'])], children: [] },
          ],
          withComponentInputBinding(),
        ),
        provideServer(),
        provideTexts(),
        { provide: TILE_CARDS_LOADER, useValue: () => Promise.resolve({}) },
      ],
    });
    // Must come before the navigation: the guards read the settings on the way, and the component
    // picks its tabs when it is created.
    useFeatures('engagement', ...features);
    const harness = await RouterTestingHarness.create(address);
    // `page` is the element shown right now. Once another navigation has replaced the component,
    // it has to be read from the harness again.
    return { harness, page: harness.routeNativeElement!, router: TestBed.inject(Router) };
  }

  /** The tabs, the active one in brackets. */
  const tabsOf = (page: HTMLElement) =>
    [...page.querySelectorAll('[role=tab]')]
      .map((tab) => (tab.ariaSelected === 'true' ? `[${tab.textContent.trim()}]` : tab.textContent.trim()))
      .join(' ');

  // Colleagues depend on no feature of their own, so that tab is there in each row. In the last
  // two rows the address names a tab that isn't offered, one switched off and one in the wrong
  // case, so none is active.
  it.each([
    { address: '/company', on: [], tabs: '[My Colleagues]' },
    {
      address: '/company',
      on: ['surveys', 'suggestions'],
      tabs: 'Surveys Suggestions Box [My Colleagues]',
    },
    { address: '/company/questions', on: ['surveys'], tabs: '[Surveys] My Colleagues' },
    { address: '/company/suggestions?from=mail', on: ['surveys'], tabs: 'Surveys My Colleagues' },
    { address: '/company/Questions', on: ['surveys'], tabs: 'Surveys My Colleagues' },
  ])('shows "$tabs" at $address with $on', async ({ address, on, tabs }) => {
    const { page } = await open(address, ...on);
    expect(tabsOf(page)).toBe(tabs);
    expect(page.querySelector('orvel-company-suggestion-box')).toBeNull();
  });

  // The component clears the search when it is created, unless the user is going back. A renewed
  // session clears it too, so going back then finds the defaults.
  it.each([
    { way: 'back', info: GOING_BACK, searched: ['Branches', 'bar'] },
    { way: 'by the menu', info: undefined, searched: ['Colleagues', ''] },
    { way: 'back in another session', info: GOING_BACK, isNewSession: true, searched: ['Colleagues', ''] },
  ])('searches the directory for $searched when opened $way', async ({ info, isNewSession, searched }) => {
    const { harness, router } = await open('/home');
    const search = TestBed.inject(DirectorySearch);
    search.type.set(CompanySearchType.Branch);
    search.term.set('bar');
    if (isNewSession) TestBed.inject(SessionService).renew();
    await router.navigateByUrl('/company', { info });
    await harness.fixture.whenStable();
    // Two inputs match, in the order of the page: the one of the select, then the text field.
    const fields = harness.routeNativeElement!.querySelectorAll<HTMLInputElement>('orvel-typesearch input');
    expect([...fields].map(({ value }) => value)).toEqual(searched);
  });

  // The tab bar doesn't change the address, so the directory is left while the address still says
  // "questions". `DirectorySearch` remembers that name, and on the way back the component shows
  // the colleagues instead of that tab. Coming by the menu clears the memory, and the address
  // decides.
  it.each([
    { way: 'back', info: GOING_BACK, tabs: 'Surveys [My Colleagues]' },
    { way: 'by the menu', info: undefined, tabs: '[Surveys] My Colleagues' },
  ])('shows "$tabs" to whoever returns $way from a colleague', async ({ info, tabs }) => {
    const { harness, page, router } = await open('/company/questions', 'surveys');
    await press('My Colleagues', page);
    await router.navigateByUrl('/home');
    await router.navigateByUrl('/company/questions', { info });
    await harness.fixture.whenStable();
    expect(tabsOf(harness.routeNativeElement!)).toBe(tabs);
  });

  it('tells a failure from no surveys, and asks again after one was answered', async () => {
    const { harness, page } = await open('/company/questions', 'surveys');
    refuse(SURVEYS);
    await harness.fixture.whenStable();
    expect(page.textContent).not.toContain('No surveys available');
    controlNamed('Try again', page).click();
    answer(SURVEYS, reply('Your shifts'));
    await harness.fixture.whenStable();
    expect(page.textContent).toContain('Your shifts');

    // The event makes the page load its surveys anew, so there is a second request to answer.
    TestBed.inject(EventNotifierService).emitEvent({ type: AppEventType.SurveyCompleted });
    answer(SURVEYS, reply());
    await harness.fixture.whenStable();
    expect(page.textContent).toContain('No surveys available');
  });

  it('keeps the list of branches while another tab is shown', async () => {
    const { page } = await open('/company', 'surveys');
    answer('/v1/eng/employees/me?show_chat_token=true', { id: 7 });
    answer('/v1/eng/companies?page=1&per_page=3', {
      companies: [{ id: 2, name: 'Marina' }],
      pagination: { total_pages: 1 },
    });
    // No further request for branches is answered here. The name stays because `CompanyList` is
    // provided by the page, not by the tab, and so outlives the switch.
    for (const tab of ['Surveys', 'My Colleagues']) {
      await press(tab, page);
    }
    expect(page.textContent).toContain('Marina');
  });

  it('opens each survey that the address names, once', async () => {
    const { harness, router } = await open('/company?surveyId=12', 'surveys');
    const opened: number[] = [];
    TestBed.inject(CompanyService).surveyDrawerToggled.subscribe(({ id }) => opened.push(id));
    // A survey is opened only once the list has stopped loading; a failure ends the loading as
    // well.
    refuse(SURVEYS);
    await harness.fixture.whenStable();
    for (const id of ['13', '13', 'none']) {
      await harness.navigateByUrl(`/company?surveyId=${id}`);
      await harness.fixture.whenStable();
    }
    // 13 opens twice because `surveyId` is taken out of the address after each opening, which
    // makes the same link a new one. "none" turns into 0, so nothing opens and the parameter
    // stays.
    expect(opened).toEqual([12, 13, 13]);
    expect(router.url).toBe('/company?surveyId=none');
  });

  it('plays a survey on a page of its own, and leads to the others at its end', async () => {
    const { harness, page, router } = await open('/company/questions/2', 'surveys');
    answer(SURVEYS, reply('Your shifts', 'Your uniform'));
    await harness.fixture.whenStable();
    expect(page.querySelector('h1')?.textContent).toBe('Your uniform');
    // 7 is the `first_block_id` that `reply` gives to its surveys.
    refuse('/v1/eng/push_survey/blocks/7');
    await harness.fixture.whenStable();
    controlNamed('Cancel', page).click();
    await vi.waitFor(() => expect(router.url).toBe('/company/questions'));
  });

  describe('with a filled suggestion', () => {
    // Opens the page and writes a title into the suggestion form, which is what makes leaving ask.
    // From another address the tab is clicked first, so the address and the active tab then
    // differ.
    async function openFilled(address: string) {
      const screen = await open(address, 'engagement', 'surveys', 'suggestions', 'suggestionConfidential');
      const { harness, page } = screen;
      if (!address.endsWith('suggestions')) controlNamed('Suggestions Box', page).click();
      const title = await vi.waitFor(() => controlNamed<HTMLInputElement>('Title', page));
      writeInto(title, 'Umbrellas');
      await harness.fixture.whenStable();
      return screen;
    }

    // Looks for the dialog in the whole document and tries again until it is there, since it
    // appears only after the step that calls for it.
    const answerQuestion = async (button: string) =>
      (await vi.waitFor(() => controlNamed(button, document.querySelector('[role=dialog]')!))).click();

    it('asks before another tab takes its place', async () => {
      const { harness, page } = await openFilled('/company/suggestions');
      await press('Surveys', page);
      // The bar marks the pressed tab by itself; the component sets the mark back until the
      // question is answered.
      expect(tabsOf(page)).toBe('Surveys [Suggestions Box] My Colleagues');
      await answerQuestion('Cancel, keep editing');
      await harness.fixture.whenStable();
      expect(controlNamed<HTMLInputElement>('Title', page).value).toBe('Umbrellas');
      expect(TestBed.inject(UnsentTextsService).areThere()).toBe(true);

      controlNamed('Surveys', page).click();
      await answerQuestion('Exit');
      await harness.fixture.whenStable();
      expect(tabsOf(page)).toBe('[Surveys] Suggestions Box My Colleagues');
      // Leaving resets the form, so nothing unsent remains.
      expect(TestBed.inject(UnsentTextsService).areThere()).toBe(false);
    });

    // The login route leads on to /home, which runs the leave guard a second time. The first
    // "Exit" has emptied the form by then, so no second question comes up.
    it.each([
      { from: '/company', to: '/home', button: 'Exit', end: '/home' },
      { from: '/company', to: '/login', button: 'Exit', end: '/home' }, // leads on, and asks once all the same
      { from: '/company', to: '/home', button: 'Cancel, keep editing', end: '/company' },
      { from: '/company/suggestions', to: '/company/questions', button: 'Exit', end: '/company/questions' },
    ])('asks before the way from $from to $to: "$button"', async ({ from, to, button, end }) => {
      const { router } = await openFilled(from);
      // Not awaited yet: the guard holds the navigation until the dialog is answered.
      const navigation = router.navigateByUrl(to);
      await answerQuestion(button);
      await navigation;
      expect(router.url).toBe(end);
    });

    // Neither link runs the leave guard: the first is skipped as the same address, the second
    // changes only the query. The component itself reacts to the end of such navigations and asks
    // before it switches tabs, so here the navigation can be awaited before the answer.
    it.each(['/company/questions', '/company/questions?surveyId=5'])(
      'lets a link to %s lead back to the tab of the address',
      async (address) => {
        const { harness, page, router } = await openFilled('/company/questions');
        await router.navigateByUrl(address);
        await answerQuestion('Exit');
        await harness.fixture.whenStable();
        expect(tabsOf(page)).toBe('[Surveys] Suggestions Box My Colleagues');
      },
    );

    it('asks anew, but never twice at once, when the way changes', async () => {
      const { page, router } = await openFilled('/company/suggestions');
      await press('Surveys', page);
      const firstQuestion = document.querySelector('[role=dialog]');
      const navigation = router.navigateByUrl('/home');
      // The new navigation closes the question that the tab raised. Waiting until it is gone keeps
      // the answer below from hitting the old dialog.
      await vi.waitFor(() => expect(firstQuestion?.isConnected).toBe(false));
      await answerQuestion('Exit');
      await navigation;
      expect(router.url).toBe('/home');
    });

    it('keeps nobody on the page whose session has ended', async () => {
      const { router } = await openFilled('/company/suggestions');
      // Nobody answers a dialog in this test, so the navigation can finish only if no question is
      // asked.
      TestBed.inject(SessionService).renew();
      await router.navigateByUrl('/home');
      expect(router.url).toBe('/home');
    });
  });
});
