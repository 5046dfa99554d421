/*
 * Tries out dialogs in the real document: OrvelModalService opens them, clicks, navigation and the
 * end of a session act on them, and the tests read the page and the reported close events. The
 * open helper subscribes before it renders and collects what it hears in events. Questions that
 * the service asks by itself don't go through that helper, so their answers don't show up in
 * events.
 */
import { Location } from '@angular/common';
import { ApplicationRef, Component, Type, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import {
  ANSWER_TIMEOUT_MS,
  PushNotificationService,
  SecondTapService,
  SessionService,
  UnsentTextsService,
  painted,
  typedTextGuard,
} from '@app/core';
import { controlNamed, provideTexts, tap } from '@app/core/testing';
import { ModalCloseEvent, ModalContent, ModalRef } from './modal-ref';
import { OrvelModalService } from './modal.service';
import { PageCoverService } from './page-cover.service';

@Component({ template: '<h2>Shift {{ ref.data }}</h2>' })
class ShiftModalComponent {
  protected readonly ref = inject(ModalRef);
}

/**
 * Claims to hold unsent text for as long as it is open, so each of the user's ways out asks first.
 */
@Component({ template: 'Why not?' })
class ReasonModalComponent {
  constructor() {
    inject(UnsentTextsService).watch(() => true);
  }
}

/**
 * Finds the first dialog only, which is the lowest one when several are open.
 */
const dialog = () => document.querySelector('[role=dialog]');
const render = () => TestBed.inject(ApplicationRef).whenStable();

describe('OrvelModalService', () => {
  let events: ModalCloseEvent[];

  async function open(content: ModalContent, data?: unknown, backdropClose?: boolean): Promise<ModalRef> {
    // An undefined backdropClose falls back to the service's default, true.
    const ref = TestBed.inject(OrvelModalService).open(content, data, backdropClose);
    // The callbacks read this variable when they run, so dialogs opened earlier report into the
    // new array, too.
    events = [];
    ref.afterClosed$.subscribe((event) => events.push(event));
    await render();
    return ref;
  }

  beforeEach(() => TestBed.configureTestingModule({ providers: [provideTexts()] }));

  it.each([
    { backdropClose: true, expected: [{ type: 'backdropClick', data: null }] },
    { backdropClose: false, expected: [] },
  ])('reports a click beside the dialog as $expected', async ({ backdropClose, expected }) => {
    await open('Saved', undefined, backdropClose);
    document.querySelector<HTMLElement>('.orvel-modal-background')!.click();
    expect(events).toEqual(expected);
    // The dialog has to be gone exactly when an event was reported.
    expect(dialog() === null).toBe(expected.length > 0);
  });

  it('asks before a click beside a dialog loses what was typed in it', async () => {
    await open(ReasonModalComponent);
    document.querySelector<HTMLElement>('.orvel-modal-background')!.click();
    // The question is a dialog of its own whose code is imported on demand, so its button has to
    // be waited for.
    (await vi.waitFor(() => controlNamed('Cancel, keep editing'))).click();
    // Keeping on editing answers false, which leave() filters out: the dialog below neither closes
    // nor reports.
    expect(events).toEqual([]);
    document.querySelector<HTMLElement>('.orvel-modal-background')!.click();
    (await vi.waitFor(() => controlNamed('Exit'))).click();
    // The event keeps the type of the click that started it, though the question came in between.
    expect(events).toEqual([{ type: 'backdropClick', data: null }]);
  });

  it('takes no second tap that was meant for its opener, and leaves none to the page below', async () => {
    // Services are created on first use, and this one has to exist before the first tap.
    TestBed.inject(SecondTapService);
    const opener = document.body.appendChild(document.createElement('button'));
    const onClick = vi.fn();
    opener.addEventListener('click', onClick);
    tap(opener);
    await open('Clock out?');
    const background = document.querySelector('.orvel-modal-background')!;
    // At 349 the tap closes nothing, at 700 it does. The one at 1049 comes 349 after that and
    // doesn't reach the opener, whose handler has thus run just once.
    tap(background, { atMs: 349 });
    expect(dialog()).toBeTruthy();
    tap(background, { atMs: 700 });
    expect(dialog()).toBeNull();
    tap(opener, { atMs: 1049 });
    expect(onClick).toHaveBeenCalledOnce();
    opener.remove();
  });

  it.each([
    { backdropClose: true, stays: false },
    { backdropClose: false, stays: true }, // such as the question what to do without a connection
  ])(
    'shows the next user no dialog that one may leave ($backdropClose)',
    async ({ backdropClose, stays }) => {
      await open('Why not?', undefined, backdropClose);
      TestBed.inject(SessionService).renew();
      // No events even where the dialog goes: the service disposes the overlay without closing the
      // ref, as nobody has answered.
      expect([!!dialog(), events]).toEqual([stays, []]);
    },
  );

  describe('on a page that is left', () => {
    let router: Router;

    beforeEach(async () => {
      // With 'always' the guard also runs when the same wildcard route is entered again with
      // another address.
      const page = { path: '**', canActivate: [typedTextGuard], runGuardsAndResolvers: 'always' as const };
      TestBed.configureTestingModule({ providers: [provideRouter([{ ...page, children: [] }])] });
      router = TestBed.inject(Router);
      // The service remembers the address at which a dialog opens, so there has to be a page
      // before the first one.
      await router.navigateByUrl('/goals/1');
    });

    // Addresses are compared without their query: '/goals/1?tab=progress' is still '/goals/1',
    // while '/goals/2' is another page.
    it.each([
      { way: 'a link to another page', to: '/goals/2', stays: false },
      { way: 'a link to another tab', to: '/goals/1?tab=progress', stays: true },
      { way: 'a link, but belongs to a panel', to: '/goals/2', isOfPanel: true, stays: true },
      { way: 'a notification', stays: false },
      { way: 'a link, but needs an answer', to: '/goals/2', backdropClose: false, stays: true },
    ])('stays: $stays, after $way', async ({ to, backdropClose, isOfPanel, stays }) => {
      // The new element has no main around it, so it counts as a panel. It has to cover the page
      // before the dialog opens, because that is when the service looks for one.
      const closePanel =
        isOfPanel && TestBed.inject(PageCoverService).coverPage(document.createElement('div'));
      await open('Sign off?', undefined, backdropClose);
      if (to) await router.navigateByUrl(to);
      else TestBed.inject(PushNotificationService).closeDrawers();
      expect([!!dialog(), events]).toEqual([stays, stays ? [] : [{ type: 'close', data: null }]]);
      if (closePanel) closePanel();
    });

    it('asks first when something was typed in it', async () => {
      await open(ReasonModalComponent);
      // Not awaited yet: the guard holds the navigation until the question is answered, so waiting
      // here would never end.
      const arrival = router.navigateByUrl('/goals/2');
      (await vi.waitFor(() => controlNamed('Exit'))).click();
      await arrival;
      // The dialog closes because the page was left, hence the type 'close'.
      expect([router.url, events]).toEqual(['/goals/2', [{ type: 'close', data: null }]]);
    });
  });

  it.each([
    { who: 'its writer', isOver: false },
    { who: 'nobody after a sign-out on the way', isOver: true },
  ])('keeps a lost text until the next page is there, and shows it to $who', async ({ isOver }) => {
    TestBed.configureTestingModule({ providers: [provideRouter([{ path: '**', children: [] }])] });
    // Left running on purpose, so that handBack() finds a navigation under way and waits for its
    // end.
    const arrival = TestBed.inject(Router).navigateByUrl('/goals');
    void TestBed.inject(OrvelModalService).handBack({
      title: 'common.not-sent-yet',
      text: 'Two late tables',
    });
    // The text already counts as unsent while its dialog is still to come.
    expect([TestBed.inject(UnsentTextsService).areThere(), dialog()]).toEqual([true, null]);
    // The end of the session clears the waiting texts, and handBack() then returns without opening
    // anything.
    if (isOver) TestBed.inject(SessionService).renew();
    await arrival;
    await render();
    if (isOver) expect(dialog()).toBeNull();
    else await vi.waitFor(() => expect(dialog()?.textContent).toContain('Two late tables'));
  });

  it('closes one dialog with each step back, the one on top first, and stays on the page', async () => {
    TestBed.configureTestingModule({
      providers: [provideRouter([{ path: '**', component: ShiftModalComponent }])],
    });
    const router = TestBed.inject(Router);
    // Makes the router listen to the browser's history, without which Location.back() would not
    // reach it.
    router.initialNavigation();
    await router.navigateByUrl('/feed');
    // Two pages are needed: a step back that no dialog took would end at '/feed'.
    await router.navigateByUrl('/plan');
    for (const name of ['Below', 'On top']) await open(name);
    // What is left after each step: first 'Below', then nothing.
    for (const left of [['Below'], []]) {
      TestBed.inject(Location).back();
      // These dialogs have no heading, so their whole text is their name.
      const names = () => [...document.querySelectorAll('[role=dialog]')].map((shown) => shown.ariaLabel);
      await vi.waitFor(() => expect(names()).toEqual(left));
      await render();
      expect(router.url).toBe('/plan');
    }
  });

  it('reports the first result only, when the dialog is gone and the next may open', async () => {
    const ref = await open('First');
    ref.afterClosed$.subscribe(() => {
      // The overlay is disposed before the event goes out, so a listener can open the next dialog
      // on a free page.
      expect(dialog()).toBeNull();
      TestBed.inject(OrvelModalService).open('Next');
    });
    ref.closeRef('yes');
    // The first close has completed the subject, so this one reaches nobody.
    ref.closeRef('again');
    await render();
    expect(events).toEqual([{ type: 'close', data: 'yes' }]);
    expect(dialog()?.textContent).toContain('Next');
  });

  // Dialogs open in alphabetical order, and the string is the order of closing. For 'BAC', C takes
  // over what B and then A had covered, along with their openers, so closing C frees the button
  // and focuses it.
  it.each(['AB', 'BA', 'BAC'])('gives the page back after the last dialog, closed as %s', async (order) => {
    const opener = document.body.appendChild(document.createElement('button'));
    opener.focus();
    const dialogs = new Map<string, ModalRef>();
    for (const name of [...order].sort()) dialogs.set(name, await open(name));
    // The page becomes inert only after a paint, so the check below would come too early without
    // this.
    await painted();
    for (const name of order) {
      expect(opener.hasAttribute('inert')).toBe(true);
      dialogs.get(name)?.closeRef();
    }
    expect(opener.hasAttribute('inert')).toBe(false);
    expect(document.activeElement).toBe(opener);
    opener.remove();
  });

  it('gives the focus to its opener, also where a click gives it none', async () => {
    // Creates the service, and with it the page cover, whose click listener has to be in place
    // before the click.
    TestBed.inject(OrvelModalService);
    const opener = document.body.appendChild(document.createElement('button'));
    opener.click();
    // A click from code moves no focus, just as in Safari, so the opener can only be known from
    // the click itself.
    expect(document.activeElement).toBe(document.body);
    (await open('Clock out?')).closeRef();
    expect(document.activeElement).toBe(opener);
    opener.remove();
  });

  it('shows markup of a text, but runs nothing in it', async () => {
    await open('Late<br>shift<img src="x" onerror="alert(1)"><script>alert(2)</script>');
    expect(dialog()?.querySelector('.box')?.innerHTML).toBe('Late<br>shift<img src="x">');
  });

  it.each([
    { arrival: 'at once', content: ShiftModalComponent },
    { arrival: 'later', content: Promise.resolve(ShiftModalComponent) },
  ])('gives a component that is there $arrival its data, and the dialog its heading', async ({ content }) => {
    await open(content, 'E12');
    // 'E12' has to arrive through the injected ref for the heading, and so the name, to read
    // 'Shift E12'.
    expect(dialog()?.getAttribute('aria-label')).toBe('Shift E12');
  });

  it.each([
    { fate: 'is lost', load: () => Promise.reject<Type<unknown>>(new Error('Offline')) },
    { fate: 'does not come', load: () => new Promise<Type<unknown>>(() => undefined) },
  ])('offers to load the app anew when its code $fate, or to go on without it', async ({ load }) => {
    // RxJS runs its timeout on setInterval. The other timers stay real, so that rendering can
    // still settle.
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
    // Opened without backdropClose, so the click below works only because the content failed.
    await open(load(), undefined, false);
    vi.advanceTimersByTime(ANSWER_TIMEOUT_MS);
    await render();
    expect(controlNamed('Try again', dialog()!)).toBeTruthy();
    document.querySelector<HTMLElement>('.orvel-modal-background')!.click();
    expect(events).toEqual([{ type: 'close', data: null }]);
  });
});
