/*
 * Runs the home page with its real HomeContent and answers its HTTP requests by hand, to check
 * which addresses it asks for and when. A test opens the page through the router, lets answerAll()
 * reply to what is pending, causes a change and compares the addresses that follow. Requests and
 * rows start in tasks of their own, hence the pauses and the waiting for what is drawn.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import {
  AppEventType,
  EventNotifierService,
  InitializationService,
  NotificationService,
  pause,
} from '@app/core';
import { controlNamed, provideServer, provideTexts, refuse, useFeatures } from '@app/core/testing';
import { SearchService } from '@app/company';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { ShiftProposalDrawerService } from '@app/time-and-attendance';
import { SEARCH_SERVICE_TOKEN } from '@app/ui';
import { BehaviorSubject } from 'rxjs';
import { HomeMemory } from './home-memory';
import { HomeComponent } from './home.component';

/**
 * Written as answerAll() returns them: from the version on, without the host.
 */
const REQUIRED = '/v4/lxp/required';
const OVERVIEW = '/v2/lxp/required-overview';
const RECOMMENDED = '/v4/lxp/recommended';
const PINNED = '/v1/eng/homepage/carousel';

const ITEM = { id: 1, title: 'Wine', resource_type: 'module', status: 'Unread' };
/**
 * One reply for every service: an array with one item that also has the fields other services wrap
 * their lists in. Those that read the array get a tile, and those that read a field get an empty
 * list.
 */
const LIST = Object.assign([ITEM], { results: [], items: [], posts: [], pagination: {} });

describe('HomeComponent', () => {
  // Shared by the tests, and it keeps its last value, so each test sets the value it needs before
  // it opens the page.
  const isConfigurationApplied$ = new BehaviorSubject(true);

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideServer(),
        provideRouter([{ path: 'home', component: HomeComponent }]),
        provideTexts(),
        { provide: InitializationService, useValue: { isConfigurationApplied$ } },
        { provide: SEARCH_SERVICE_TOKEN, useExisting: SearchService },
        { provide: TILE_CARDS_LOADER, useValue: () => Promise.resolve({}) },
      ],
    });
    useFeatures('zuno', 'engagement', 'communications');
  });

  /** Answers what has been asked for with a list, whatever the service calls it, and says what that was. */
  async function answerAll(options?: { status: number; statusText: string }): Promise<string[]> {
    await pause(); // each request starts in a task of its own
    // match() also takes the requests out of the pending ones, so the next call returns just what
    // was asked for since. Cancelled ones are still listed, but flushing them would throw.
    const requests = TestBed.inject(HttpTestingController).match(() => true);
    for (const request of requests) if (!request.cancelled) request.flush(LIST, options);
    return requests.map(({ request }) => request.urlWithParams.replace(/^.*(?=\/v\d)/, ''));
  }

  it('asks for nothing before the configuration is applied, and then with the page size of the address', async () => {
    isConfigurationApplied$.next(false);
    const harness = await RouterTestingHarness.create('/home?page_size=12');
    expect(await answerAll()).toEqual([]);
    expect(harness.routeNativeElement?.querySelector('h1')?.textContent).toBe('Hi!');
    isConfigurationApplied$.next(true);
    expect(await answerAll()).toContain(`${REQUIRED}?page_size=12`);

    // The same route keeps the component, so this goes through beginAnew() rather than a new page.
    // 'none' is no number, and the request goes out without a page size.
    await harness.navigateByUrl('/home?page_size=none');
    expect(await answerAll()).toContain(REQUIRED);
  });

  it('counts all posts of the feed before it has been fetched again', async () => {
    const memory = TestBed.inject(HomeMemory);
    // The requests stay unanswered here, so the 40 can come only from the memory; the one
    // remembered post would otherwise count as 1.
    await Promise.all([memory.keep('feed', [ITEM]), memory.keep('feedCount', 40)]);
    isConfigurationApplied$.next(true);
    const { routeNativeElement: page } = await RouterTestingHarness.create('/home');
    await vi.waitFor(() => expect(page!.textContent).toContain('40 items'));
  });

  it('asks again for what another screen has changed, and only for that', async () => {
    isConfigurationApplied$.next(true);
    const proposals = TestBed.inject(ShiftProposalDrawerService);
    // Must not lead to a request later: the page passes over the proposal that is there when it
    // subscribes.
    proposals.onAcceptAction(); // before the page was opened
    await RouterTestingHarness.create('/home');
    // The lists need their tiles first, because the required and recommended ones are renewed only
    // while they are visible.
    await answerAll();

    const events = TestBed.inject(EventNotifierService);
    // The order within a row of this table counts, too: it is the order in which the page sends
    // its requests. The last event is one the page doesn't listen to.
    const changes: [change: () => void, lists: string[]][] = [
      [() => proposals.onRejectAction(), [REQUIRED]],
      [() => events.emitEvent({ type: AppEventType.SurveyCompleted }), [REQUIRED, OVERVIEW, PINNED]],
      [() => events.emitEvent({ type: AppEventType.UpdateRequiredModule }), [REQUIRED, OVERVIEW]],
      [() => events.emitEvent({ type: AppEventType.UpdateRecommendedModule }), [RECOMMENDED]],
      [() => events.emitEvent({ type: AppEventType.PostDeleted, data: { id: 7 } }), []],
    ];
    for (const [change, lists] of changes) {
      change();
      expect(await answerAll()).toEqual(lists);
    }
  });

  it('asks anew in the morning when it was left open', async () => {
    // Only the date is faked, so that pauses and drawing go on in real time. Times without a zone
    // are local, which puts midnight between the two wake-ups wherever the test runs.
    vi.useFakeTimers({ now: new Date('2026-10-12T23:50'), toFake: ['Date'] });
    isConfigurationApplied$.next(true);
    await RouterTestingHarness.create('/home');
    await answerAll();
    const wakePhone = () => {
      // Stands for the user coming back to the page; the tick then runs the effects that start
      // requests.
      document.dispatchEvent(new Event('visibilitychange'));
      TestBed.tick();
      return answerAll();
    };
    expect(await wakePhone()).toEqual([]);
    vi.setSystemTime(new Date('2026-10-13T07:00'));
    expect(await wakePhone()).toContain(REQUIRED);
  });

  it('never takes a failure for an empty page, and tries again', async () => {
    isConfigurationApplied$.next(true);
    vi.spyOn(console, 'error').mockReturnValue();
    const harness = await RouterTestingHarness.create('/home');
    const page = harness.routeNativeElement!;
    // With every list failed and none remembered there are no rows, so the page has to offer
    // another try in their place and not the welcome for an empty one.
    await answerAll({ status: 503, statusText: 'Busy' });
    await vi.waitFor(() => expect(page.querySelector('orvel-empty-state')).not.toBeNull());
    expect(page.textContent).not.toContain('Welcome to your dashboard');
    controlNamed('Try again', page).click();
    expect(await answerAll()).toContain(REQUIRED);
  });

  it('says once that a list is missing from the page, and can fetch it', async () => {
    isConfigurationApplied$.next(true);
    vi.spyOn(console, 'error').mockReturnValue();
    const harness = await RouterTestingHarness.create('/home');
    // The request has to be there before it can be refused. The others are answered afterwards, so
    // the page has rows and settles with one failure.
    await pause();
    refuse(RECOMMENDED);
    await answerAll();
    const { notifier } = TestBed.inject(NotificationService);
    await vi.waitFor(() => expect(notifier.notifications).toHaveLength(1));
    // A second failure, now in a renewal. The effect that reports failures has ended with its
    // first toast, so the number stays at one.
    TestBed.inject(EventNotifierService).emitEvent({ type: AppEventType.UpdateRequiredModule });
    await pause();
    refuse(REQUIRED);
    await answerAll();
    TestBed.tick();
    expect(notifier.notifications).toHaveLength(1);
    const page = harness.routeNativeElement!;
    // The former tiles stay. A busy machine may still be drawing them.
    await vi.waitFor(() => expect(page.querySelector('orvel-tile-wrapper')).not.toBeNull());

    // The retry goes to the answers that have failed, and the recommended list is still among
    // them.
    controlNamed('Try again', page).click();
    expect(await answerAll()).toContain(RECOMMENDED);
  });
});
