/*
 * Drives the profile pages through the real routes against a faked server, so that addresses,
 * loading and what is on the page are tested together. Each test opens an address with the
 * features it needs, answers or refuses the requests the page has made, waits until it is stable
 * and then looks at the page. Answers come after the step that causes the request, and a second
 * answer to the same address stands for a second request.
 */
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { ChatService } from '@app/chat';
import { AuthMethod, AuthService, PushNotificationService, SessionService } from '@app/core';
import {
  answer,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  toasts,
  useFeatures,
} from '@app/core/testing';
import { GiveRecognitionService } from '@app/engagement';
import { profileRoutes } from '../company.routes';

const ME = '/v1/eng/employees/me?show_chat_token=true';
const ACCOUNT = '/users/user-mei';
const LEARNER = '/v1/lxp/learner-info';
const REVIEWS_SWITCH = '/v1/eng/employees/me/review';

describe('Profile', () => {
  // Builds the whole surroundings anew for each test and hands back the page with a way to wait
  // for it.
  async function open(address: string, ...features: string[]) {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: 'profile', children: profileRoutes }], withComponentInputBinding()),
        provideServer(),
        provideTexts(),
      ],
    });
    // The same id as in the account's answers below, which is what makes the card count as the
    // user's own and lets the switch for reviews appear.
    const osConfig = { defaultOperatorId: 7, userId: 'user-mei', permissions: {} };
    Object.assign(TestBed.inject(AuthService), { authMethod: AuthMethod.Oauth2, osConfig });
    // Must come before the page is created, since the components read several settings once, while
    // their fields are initialised.
    useFeatures(...features);
    const harness = await RouterTestingHarness.create(address);
    const page = harness.routeNativeElement!;
    const settle = () => harness.fixture.whenStable();
    return { harness, page, settle };
  }

  it('has only to do with the colleague whom the address names by now', async () => {
    const { harness, page, settle } = await open('/profile/8', 'engagement');
    const recognized: unknown[] = [];
    TestBed.inject(GiveRecognitionService).recognitionUser$.subscribe((user) => recognized.push(user?.id));
    const chat = vi.spyOn(TestBed.inject(ChatService), 'chatWithUser');
    answer('/v1/eng/employees/8', { id: 8, full_name: 'Ana Lopez', chat_id: 'ana' });
    answer('/v1/eng/employees/8/actions', { can_recognize: true, can_chat: true });
    await settle();
    expect(page.textContent).toContain('Ana Lopez');

    // The component stays and just its id changes, so anything left from colleague 8 would show
    // here.
    await harness.navigateByUrl('/profile/9');
    await settle();
    expect(page.textContent).not.toContain('Ana Lopez');
    // Neither answer for 9 has come yet, and what was allowed with 8 mustn't carry over.
    expect(() => controlNamed('Chat', page)).toThrow();
    // The other way round than for 8: the permissions arrive before the profile, and the result
    // has to be the same.
    answer('/v1/eng/employees/9/actions', { can_recognize: true, can_chat: true });
    answer('/v1/eng/employees/9', { id: 9, full_name: 'Bo Lind', chat_id: 'bo' });
    await settle();
    expect(page.querySelector('[role=switch]')).toBeNull(); // for reviews: that is the user's own
    controlNamed('Chat', page).click();
    controlNamed('Recognise', page).click();
    expect(chat.mock.calls).toEqual([['bo']]);
    // The leading undefined is there from subscribing, before anybody was recognised; 9 is the
    // press above.
    expect(recognized).toEqual([undefined, 9]);
  });

  // Each row breaks one of the three conditions for a chat and keeps the other two: no permission,
  // no account to write to, and chats limited to groups.
  it.each([
    { actions: { can_chat: false }, employee: { chat_id: 'ana' }, features: [] },
    { actions: { can_chat: true }, employee: {}, features: [] },
    { actions: { can_chat: true }, employee: { chat_id: 'ana' }, features: ['groupChatOnly'] },
  ])(
    'offers no chat with $employee where $actions and $features',
    async ({ actions, employee, features }) => {
      const { page, settle } = await open('/profile/8', 'engagement', ...features);
      answer('/v1/eng/employees/8', { id: 8, ...employee });
      answer('/v1/eng/employees/8/actions', actions);
      await settle();
      // A control that isn't found makes the search throw, so throwing means that there is no
      // button.
      expect(() => controlNamed('Chat', page.querySelector('orvel-profile-info')!)).toThrow();
    },
  );

  it('asks again what the user may do with a colleague when that is not known', async () => {
    const { page, settle } = await open('/profile/8', 'engagement');
    answer('/v1/eng/employees/8', { id: 8, full_name: 'Ana Lopez' });
    // Just the second load fails. The profile is there already, and trying again asks for the
    // actions alone: the employee isn't answered a second time.
    refuse('/v1/eng/employees/8/actions');
    await settle();
    await press('Try again', page);
    answer('/v1/eng/employees/8/actions', { can_recognize: true, can_chat: true });
    await settle();
    expect(controlNamed('Recognise', page)).toBeTruthy();
  });

  it('blocks the switch for reviews while it is saved, and turns it back when that fails', async () => {
    const { page, settle } = await open('/profile', 'engagement', 'reviews', 'reviewOptional');
    // The user is put together from two requests, so both need an answer before the card appears.
    answer(ME, { id: 7, review_enabled: false });
    answer(ACCOUNT, { id: 'user-mei' });
    await settle();
    const toggle = page.querySelector<HTMLInputElement>('[role=switch]')!;
    toggle.click();
    await settle();
    // The new position shows before the server has answered, and the switch is blocked for that
    // time.
    expect(toggle).toMatchObject({ checked: true, ariaDisabled: 'true' });
    refuse(REVIEWS_SWITCH);
    await settle();
    expect(toasts()).toEqual(['common.error']);
    expect(toggle).toMatchObject({ checked: false, ariaDisabled: 'false' });

    toggle.click();
    // The choice is stored, but fetching the user afterwards fails halfway. The switch has to keep
    // the new position, for the failed reload is caught and isn't a failed save.
    answer(REVIEWS_SWITCH, null);
    answer(ACCOUNT, { id: 'user-mei' });
    refuse(ME);
    await settle();
    expect(toggle.checked).toBe(true);
    expect(page.querySelector('orvel-review-list')).not.toBeNull();

    toggle.click();
    refuse(REVIEWS_SWITCH, 0); // it has arrived all the same
    // Without a reply the user is read again. The flag comes back false, as wanted, so the switch
    // stays off; taken as a failure, it would have gone back to on.
    answer(ACCOUNT, { id: 'user-mei' });
    answer(ME, { id: 7, review_enabled: false });
    await settle();
    expect(toggle.checked).toBe(false);

    toggle.click();
    // A new session ends the request that is still out, so refusing it throws instead of reaching
    // the page.
    TestBed.inject(SessionService).renew();
    expect(() => refuse(REVIEWS_SWITCH)).toThrow('cancelled'); // the next user hears nothing of it
  });

  it('opens what the address names after each notification, and once', async () => {
    const { harness, page, settle } = await open(
      '/profile?openChat=true&reviewId=3',
      'engagement',
      'reviews',
    );
    const views: string[] = [];
    TestBed.inject(ChatService).currentView$.subscribe((view) => views.push(view));
    answer(ME, { id: 7, review_enabled: true });
    answer(ACCOUNT, { id: 'user-mei' });
    await settle();
    const wholeList = () => page.querySelector('orvel-review-mobile-list');
    expect(wholeList()).not.toBeNull();
    // The chat parameter is used up, while the one for the review stays in the address.
    expect(TestBed.inject(Router).url).toBe('/profile?reviewId=3');

    // Closing hides the list, and the same address has to open it a second time, as when the
    // notification is pressed again.
    TestBed.inject(PushNotificationService).closeDrawers();
    await settle();
    expect(wholeList()).toBeNull();
    await harness.navigateByUrl('/profile?reviewId=3');
    await settle();
    expect(wholeList()).not.toBeNull();
    await harness.navigateByUrl('/profile?openChat=true');
    await settle();
    // One entry for each of the two addresses that asked for the chats; the visit in between, for
    // the review alone, adds none.
    expect(views).toEqual(['list', 'list']);
  });

  it('counts what a notification is about', async () => {
    const { harness, page, settle } = await open('/profile', 'engagement', 'reviews');
    const counter = () => textOf(page.querySelector('orvel-counter')!);
    // One review, so that the label is also tested in the singular.
    answer(ME, { id: 7, reviews_count: 1 });
    answer(ACCOUNT, { id: 'user-mei' });
    await settle();
    expect(counter()).toBe('1Customer Review');
    // The user is loaded by now, so the id in the address is what makes the page ask again.
    // Without that the counter would stay at 1.
    await harness.navigateByUrl('/profile?reviewId=3');
    await settle();
    answer(ME, { id: 7, reviews_count: 2 });
    answer(ACCOUNT, { id: 'user-mei' });
    await settle();
    expect(counter()).toBe('2Customer Reviews');
  });

  // With this feature alone there are no lists of recognitions or reviews, and the details come
  // from the learner's record instead of the employee's.
  it('shows where the user works when there is nothing that others say', async () => {
    const { page, settle } = await open('/profile', 'zuno');
    answer(ACCOUNT, { id: 'user-mei' });
    refuse(LEARNER);
    await settle();
    controlNamed('Try again', page).click();
    // Trying again repeats both requests, so the account is answered a second time although it
    // hadn't failed.
    answer(LEARNER, { forename: 'Mei', branch: 'Marina', start_date: '2024-03-05' });
    answer(ACCOUNT, { id: 'user-mei', email: 'mei@marina.test' });
    await settle();
    const details = page.querySelector('orvel-personal-details')!;
    // The branch appears as the site. No department was sent, so its row is missing and the others
    // close up.
    expect(textOf(details)).toBe('Site: Marina Start date: Tuesday 05 March mei@marina.test');
  });
});
