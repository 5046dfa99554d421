/*
 * Runs the real routes in a router harness and plays both the user and the server. A test opens an
 * address, answers or refuses the requests that the page has sent, waits until the page has
 * settled and then reads what it shows. The order matters: a request must be on its way before it
 * can be answered, and the page needs to settle before its new content can be read. Helpers for
 * teams and points bring a page to its usual start.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { NotificationService, UserInfo, UserService } from '@app/core';
import {
  answer,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  useFeatures,
} from '@app/core/testing';
import { NEVER, of } from 'rxjs';
import { leaderboardsRoutes } from './leaderboards.routes';

const TEAMS = '/v1/lxp/leaderboards';
const CHALLENGES = '/v1/lxp/challenge-leaderboards';

/**
 * The keys of a row stand in another order than the columns, so values must be found by title.
 * Scores fall by one with each position, from 90.
 */
const table = (...names: string[]) => ({
  columns: [{ title: 'Position' }, { title: 'Name' }, { title: 'Score' }],
  rows: names.map((Name, index) => ({ Name, Position: index + 1, Score: 90 - index })),
});

describe('The leaderboards', () => {
  async function open(address: string, features = ['leaderboards', 'challengeLeaderboards', 'gamification']) {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: 'leaderboards', children: leaderboardsRoutes }]),
        provideServer(),
        provideTexts(),
      ],
    });
    // Has to come before the harness is created, because that already navigates and runs the
    // guards.
    useFeatures(...features);
    const { fixture, routeNativeElement } = await RouterTestingHarness.create(address);
    const page = routeNativeElement!;
    const isDone = () => fixture.whenStable();
    return {
      page,
      isDone,
      names: () => [...page.querySelectorAll('b[role=cell]')].map(textOf),
      isFaded: () => !!page.querySelector('.ranking--outdated'),
      // A new innerWidth alone tells nobody; listeners learn of it through the event.
      resize: async (width: number) => {
        vi.stubGlobal('innerWidth', width);
        window.dispatchEvent(new Event('resize'));
        await isDone();
      },
    };
  }

  async function openTeams() {
    const screen = await open('/leaderboards/teams');
    answer(TEAMS, [
      { id: 5, name: 'beta' },
      { id: 6, name: 'Alpha' },
    ]);
    await screen.isDone();
    // Answers both requests behind a team ranking, since the loader waits for the pair. The
    // contents are asked for by id alone, so 5?group_type=branch is cut down to 5 for them.
    const rank = async (address: string, ...names: string[]) => {
      const [id] = address.split('?');
      answer(`${TEAMS}/${address}`, table(...names));
      answer(`${TEAMS}/${id}/retrieve-leaderboard-resources`, { leaderboard_content: [], item_count: 1 });
      await screen.isDone();
    };
    return { ...screen, rank };
  }

  // Fails if a request has been sent that no test step has matched yet.
  const expectNoCalls = () => TestBed.inject(HttpTestingController).verify();

  it.each([
    { features: ['gamification', 'challengeLeaderboards'], opens: 'challenges', tabs: 2 },
    { features: ['gamification'], opens: 'points', tabs: 0 },
  ])('open with the first tab of $features', async ({ features, opens, tabs }) => {
    // The points page waits for the user before it asks for a ranking. With a user who never
    // comes, no request is left to answer.
    vi.spyOn(UserService.prototype, 'getUserInfo').mockReturnValue(NEVER);
    // No tab has this path, so it goes through the wildcard to the guard that picks a tab.
    const { page } = await open('/leaderboards/old', features);
    expect(TestBed.inject(Router).url).toBe(`/leaderboards/${opens}`);
    // A single feature leaves nothing to choose between, so no tabs are drawn at all.
    expect(page.querySelectorAll('[role=tab]')).toHaveLength(tabs);
  });

  it('rank teams by branch, then by department, and ask for nothing twice', async () => {
    const { names, page, rank } = await openTeams();
    expect([...page.querySelectorAll('li')].map(textOf)).toEqual(['Alpha', 'beta']);
    await press('beta');
    await rank('5?group_type=branch', 'Marina', 'Rooftop');
    expect(names()).toEqual(['Marina', 'Rooftop']);
    await press('beta');
    expectNoCalls();

    page.querySelector<HTMLElement>('[role=combobox]')!.click();
    // The options need a moment to appear, so the press is repeated until it succeeds.
    await vi.waitFor(() => press('Departments'));
    // The departments have not been answered yet, so the branches still stand.
    expect(names()).toEqual(['Marina', 'Rooftop']);
    await rank('5?group_type=department', 'Kitchen');
    expect(names()).toEqual(['Kitchen']);

    await press('Alpha');
    // Another leaderboard starts with branches again, although departments were chosen for the one
    // before.
    await rank('6?group_type=branch', 'Brisa');
    expect(names()).toEqual(['Brisa']);
  });

  it('show the ranking that was chosen last, whichever answers first', async () => {
    const { names, rank } = await openTeams();
    await press('beta');
    // Takes the request without answering it, so that its fate can be checked below. The url comes
    // without its query, and the request for contents ends differently, so exactly one matches.
    const late = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(`${TEAMS}/5`));
    await press('Alpha');
    expect(late.cancelled).toBe(true);
    await rank('6?group_type=branch', 'Brisa');
    expect(names()).toEqual(['Brisa']);
  });

  it('keep the former rows, faded, when a ranking fails, and try again with the next tap or by button', async () => {
    const { isDone, isFaded, names, rank } = await openTeams();
    const showToast = vi.spyOn(TestBed.inject(NotificationService), 'showToast');
    await press('beta');
    await rank('5?group_type=branch', 'Marina');
    expect(isFaded()).toBe(false);
    await press('Alpha');
    // One half of the pair succeeds and the other fails. Brisa must not appear, because rows
    // without their contents would be half a ranking.
    answer(`${TEAMS}/6?group_type=branch`, table('Brisa'));
    refuse(`${TEAMS}/6/retrieve-leaderboard-resources`);
    await isDone();
    expect(showToast).toHaveBeenCalledExactlyOnceWith('error', 'common.error');
    expect([names(), isFaded()]).toEqual([['Marina'], true]);
    // After a failure the same entry asks again, whereas a tap on one whose rows are shown sends
    // nothing.
    await press('Alpha');
    answer(`${TEAMS}/6?group_type=branch`, table('Brisa'));
    refuse(`${TEAMS}/6/retrieve-leaderboard-resources`);
    await isDone();
    await press('Try again');
    await rank('6?group_type=branch', 'Brisa');
    expect([names(), isFaded()]).toEqual([['Brisa'], false]);
  });

  it('never take a failure for an operator without leaderboards', async () => {
    const { isDone, page } = await open('/leaderboards/teams');
    // Nothing has been answered at this point, so the page cannot know yet whether the list is
    // empty.
    expect(page.textContent).not.toContain('No leaderboards');
    refuse(TEAMS);
    await isDone();
    expect(page.textContent).not.toContain('No leaderboards');
    await press('Try again');
    // Only an empty answer that has really arrived may bring up the message.
    answer(TEAMS, []);
    await isDone();
    expect(page.textContent).toContain('No leaderboards to display yet');
  });

  it('open a challenge by its address, on a phone in place of the list, and keep it when the window grows', async () => {
    vi.stubGlobal('innerWidth', 375);
    const { isDone, page, resize } = await open('/leaderboards/challenges?challengeLeaderboardId=12');
    // The list of challenges is served under v2, the detail of a single one under v1.
    answer('/v2/lxp/challenge-leaderboards', [
      { id: 11, name: 'Quiz' },
      { id: 12, name: 'Sprint', thumbnail_url: '', launch_url: 'https://learning.example/12' },
    ]);
    await isDone();
    const title = () => page.querySelector('h1')?.textContent;
    expect(title()).toBe('Sprint');
    expect(page.querySelector('.list--covered')).not.toBeNull();

    await press('Back'); // the answer still finds its challenge
    // The user is back at the list when this arrives. It is stored all the same, so opening the
    // challenge again needs no further request.
    answer(`${CHALLENGES}/12`, { ...table('Ana'), position: 2, points: 1500, end_date: '2030-01-05' });
    await press('Sprint');
    expectNoCalls();
    expect(textOf(page.querySelector('article')!)).toContain('2nd 1,500');
    expect(page.querySelector('orvel-countdown')).not.toBeNull();
    expect(page.querySelector<HTMLImageElement>('article img')!.src).toContain('challenge-thumbnail');

    await resize(1440);
    // A wide window has room for the list beside the ranking, so the title is that of the area
    // again, while the pressed entry shows that the challenge is still chosen.
    expect(title()).toBe('Leaderboards');
    expect(controlNamed('Sprint', page).ariaPressed).toBe('true');
  });

  it('show what the user has reached when they come back from playing', async () => {
    const { isDone, page } = await open('/leaderboards/challenges?challengeLeaderboardId=12');
    answer('/v2/lxp/challenge-leaderboards', [
      { id: 12, name: 'Sprint', launch_url: 'https://learning.example/12' },
    ]);
    await isDone();
    answer(`${CHALLENGES}/12`, { ...table('Ana'), position: 2, points: 80 });
    await isDone();
    // Browsers return a window object when one has opened and null when it was blocked, so the
    // stub plays the first case.
    vi.spyOn(window, 'open').mockReturnValue({} as Window);
    await press('Beat your score');
    // Only the event is sent; the visibility of the document itself is not changed.
    document.dispatchEvent(new Event('visibilitychange'));
    // The same ranking is asked for once more although its rows are there, as the score may have
    // changed during the game.
    answer(`${CHALLENGES}/12`, { ...table('Bo'), position: 1, points: 95 });
    await isDone();
    expect(textOf(page.querySelector('article')!)).toContain('1st 95');
  });

  describe('by points', () => {
    const POINTS = '/leaderboard?Page=';
    const IN_ORDER = '&SortBy=position&SortDirection=ascending';
    // The id of the only row is also that of the user below, which makes it their own. With 130 in
    // total and 25 to a page there are six pages, the last with 5 rows.
    const reply = (employeeFirstName: string) => ({
      items: [{ position: 1, employeeId: 'ana', employeeFirstName, points: 9, departmentName: 'Bar' }],
      totalCount: 130,
    });

    async function openPoints() {
      vi.spyOn(UserService.prototype, 'getUserInfo').mockReturnValue(of({ osId: 'ana' } as UserInfo));
      const screen = await open('/leaderboards/points');
      answer(`${POINTS}1&PageSize=25${IN_ORDER}`, reply('Ana'));
      await screen.isDone();
      return { ...screen, footer: () => screen.page.querySelector('footer p')?.textContent };
    }

    it('keep rows, page and order together when another page fails', async () => {
      const { footer, isDone, isFaded, page } = await openPoints();
      expect(page.querySelector('.highlighted')?.textContent).toContain('Me');
      await press('2');
      refuse(`${POINTS}2&PageSize=25${IN_ORDER}`);
      await isDone();
      // The failed page has left the state alone, so the footer still describes the rows above it.
      // They are not faded either, unlike those left standing when another ranking fails.
      expect([footer(), isFaded()]).toEqual(['Showing 1-25 of 130', false]);
      await press('2');
      answer(`${POINTS}2&PageSize=25${IN_ORDER}`, reply('Bo'));
      await isDone();
      expect(footer()).toBe('Showing 26-50 of 130');
      await press('Position');
      // A new order keeps the page, so page 2 is asked for again, now descending.
      answer(`${POINTS}2&PageSize=25&SortBy=position&SortDirection=descending`, reply('Bo'));
    });

    it('begin a period at its first page, whatever page is tapped while the former period still shows', async () => {
      const { page } = await openPoints();
      page.querySelector<HTMLElement>('[role=combobox]')!.click();
      await vi.waitFor(() => press('This month'));
      await press('6');
      const calls = TestBed.inject(HttpTestingController).match(({ params }) => params.has('From'));
      // One request comes from choosing the month, the other from the tap on 6. That number
      // belongs to the pages of the former period, so both ask for page 1.
      expect(calls.map(({ request }) => request.params.get('Page'))).toEqual(['1', '1']);
    });

    it('ask for no page behind the last when pages grow', async () => {
      const { footer, isDone, page } = await openPoints();
      await press('6');
      answer(`${POINTS}6&PageSize=25${IN_ORDER}`, reply('Bo'));
      await isDone();
      const size = page.querySelector('select')!;
      size.value = '100';
      // Setting the value in code sends no event, so the change has to be announced by hand.
      size.dispatchEvent(new Event('change'));
      await isDone();
      // At 100 to a page, 130 rows fill two pages, so the former page 6 becomes 2, which shows the
      // rows from 101 on.
      answer(`${POINTS}2&PageSize=100${IN_ORDER}`, reply('Bo'));
      await isDone();
      expect(footer()).toBe('Showing 101-130 of 130');
    });
  });
});
