import { HttpTestingController } from '@angular/common/http/testing';
import { ApplicationRef, Type, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { FileService, UnsentTextsService } from '@app/core';
import {
  answer,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  toastTypes,
  toasts,
  useFeatures,
  writeInto,
} from '@app/core/testing';
import { TrainingSessionBookingComponent } from './training-session-booking.component';
import { TrainingSessionBookingReply, TrainingSessionReply } from './training-session.mapper';
import { TrainingSessionComponent } from './training-session.component';

const SESSION = { id: 7, title: 'First aid', start_date: '2020-05-04T09:00:00Z' };

/** What the app looks for before a session is booked, and after an answer got lost. */
function findBooking(status?: string, start_date = SESSION.start_date) {
  answer('/v1/lxp/training-session/7', SESSION);
  const booking = { id: 8, resource_type: 'training_session_booking', title: SESSION.title };
  answer('/v1/lxp/schedule', status ? [{ ...booking, due_date: '2020-05-04', extras: { start_date } }] : []);
  if (status && start_date === SESSION.start_date)
    answer('/v1/lxp/training-session-booking/8', { id: 8, status: { value: status } });
}

const dialog = () => document.querySelector('[role=dialog]');

/** The dialogs are fetched when they are needed. */
async function waitForDialog(heading: string) {
  await vi.waitFor(() => expect(dialog()?.querySelector('h2')?.textContent).toBe(heading));
  await TestBed.inject(ApplicationRef).whenStable();
}

async function openPage(component: Type<unknown>, path: string, reply: object) {
  const places = ['home', 'schedule', 'news'].map((place) => ({ path: place, children: [] }));
  TestBed.configureTestingModule({ providers: [provideRouter(places), provideServer(), provideTexts()] });
  const fixture = TestBed.createComponent(component, { bindings: [inputBinding('id', () => '7')] });
  await fixture.whenStable();
  answer(path, reply);
  await fixture.whenStable();
  return fixture.nativeElement as HTMLElement;
}

async function openSession(details: Partial<TrainingSessionReply>) {
  const path = '/v1/lxp/training-session/7';
  const page = await openPage(TrainingSessionComponent, path, { ...SESSION, ...details });
  useFeatures('zuno');
  return page;
}

const openBooking = (value: string, session: Partial<TrainingSessionReply> = {}) =>
  openPage(TrainingSessionBookingComponent, '/v1/lxp/training-session-booking/7', {
    id: 7,
    status: { value },
    training_session: { ...SESSION, id: 70, ...session },
  } satisfies TrainingSessionBookingReply);

describe('The page of a training session', () => {
  it.each([
    { available_places: 1, question: 'Would you like to book onto this session?' },
    { available_places: 0, waiting_list_enable: true, question: 'Would you like to join the waiting list?' },
    { waiting_list_enable: true, question: 'Would you like to join the waiting list?' },
    { available_places: 0, question: 'Session fully booked' },
  ])('with $available_places places and waiting list $waiting_list_enable says: $question', async (row) => {
    const { question, ...session } = row;
    await openSession(session);
    await press('Book training');
    await waitForDialog(question);
  });

  it('books once, and says so only when there is a place', async () => {
    await openSession({ available_places: 1 });
    await press('Book training');
    await waitForDialog('Would you like to book onto this session?');
    await press('Book now');
    await press('Book now');
    findBooking();
    refuse('/v1/lxp/training-session/7/book');
    findBooking();
    expect([toastTypes(), !!dialog(), TestBed.inject(Router).url]).toEqual([['error'], true, '/']);

    await press('Book now');
    findBooking('Cancelled');
    answer('/v1/lxp/training-session/7/book', null);
    await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe('/schedule'));
    expect([toastTypes(), dialog()]).toEqual([['error', 'success'], null]);
  });

  it.each([
    { isBooked: true, url: '/schedule', types: ['success'] },
    { isBooked: false, url: '/', types: ['error'] },
  ])('looks for a place whose answer got lost: $isBooked', async ({ isBooked, url, types }) => {
    await openSession({ available_places: 1 });
    await press('Book training');
    await waitForDialog('Would you like to book onto this session?');
    await press('Book now');
    answer('/v1/lxp/training-session/7', SESSION);
    refuse('/v1/lxp/schedule', 0); // nobody can tell whether it has been booked elsewhere
    refuse('/v1/lxp/training-session/7/book', 0);
    findBooking('Confirmed', isBooked ? SESSION.start_date : '2020-06-04T09:00:00Z');
    await vi.waitFor(() => expect([TestBed.inject(Router).url, toastTypes()]).toEqual([url, types]));
  });

  it.each(['book', 'wait'])('lets nobody %s twice', async (deed) => {
    await openSession({ available_places: deed === 'book' ? 1 : 0, waiting_list_enable: true });
    await press('Book training');
    await vi.waitFor(() => expect(dialog()).toBeTruthy());
    await TestBed.inject(ApplicationRef).whenStable();
    await press(deed === 'book' ? 'Book now' : 'On waitlist');
    findBooking(deed === 'book' ? 'Confirmed' : 'Reserved');
    expect([toasts(), dialog()]).toEqual([['training-session.already-booked'], null]);
    TestBed.inject(HttpTestingController).expectNone({ method: 'PATCH' });
  });

  it('only tells how it went when the dialog is closed by then, and has another one wait for it', async () => {
    await openSession({ waiting_list_enable: true });
    for (let time = 1; time <= 2; time++) {
      await press('Book training');
      await waitForDialog('Would you like to join the waiting list?');
      await press('On waitlist');
      if (time === 1) await press('Close');
    }
    findBooking();
    answer('/v1/lxp/training-session/7/book', null);
    await TestBed.inject(ApplicationRef).whenStable();
    expect([toastTypes(), dialog(), TestBed.inject(Router).url]).toEqual([['success'], null, '/']);
  });

  it('puts a session that is still to come into the calendar, or says that it could not', async () => {
    await openSession({ title: 'Wine/Food', start_date: '2999-01-01T09:00' });
    const save = vi.spyOn(TestBed.inject(FileService), 'saveFileWebPlatform').mockReturnValue();
    await press('Add to calendar');
    refuse('/v1/lxp/training-session/7/add_to_calendar');
    expect(toastTypes()).toEqual(['error']);
    await press('Add to calendar');
    const file = new Blob(['BEGIN:VCALENDAR']);
    answer('/v1/lxp/training-session/7/add_to_calendar', file);
    await vi.waitFor(() => expect(save).toHaveBeenCalledWith('WineFood.ics', file, 'text/calendar'));
  });

  it('shows what is known of the session, and no more', async () => {
    const page = await openSession({ session_administrator: 'ana lopez diaz', post_code: 'AB1 2/CD&q=x' });
    expect(page.querySelector('.administrator')!.textContent).toMatch(/^\s*AL\s+ana lopez diaz\s*$/);
    expect(page.querySelector('iframe')!.src).toContain('q=AB1%202%2FCD%26q%3Dx&');
    expect([...page.querySelectorAll('dt')].map((term) => term.textContent)).toEqual(['Start:']);
  });
});

describe('The page of a booking', () => {
  it.each([
    { status: 'Invited', buttons: ['Accept', 'Decline'] },
    { status: 'Confirmed', buttons: ['Cancel booking'] },
    { status: 'Reserved', buttons: ['Cancel booking'] },
    { status: 'confirmed', buttons: [] },
  ])('offers $buttons when it is $status', async ({ status, buttons }) => {
    const page = await openBooking(status);
    const names = [...page.querySelectorAll('orvel-training-session-details button')].map(textOf);
    expect(names).toEqual(buttons);
  });

  it.each([
    { available_places: 1, question: 'Please confirm the following', confirm: 'Confirm' },
    { available_places: undefined, question: 'Please confirm the following', confirm: 'Confirm' },
    {
      available_places: 0,
      question: 'Would you like to join the waiting list?',
      confirm: 'On waitlist',
    },
  ])('accepts an invitation with $available_places places left', async (row) => {
    await openBooking('Invited', { available_places: row.available_places, waiting_list_enable: true });
    await press('Accept');
    await waitForDialog(row.question);
    await press(row.confirm);
    answer('/v1/lxp/training-session-booking/7/accept', null);
    await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe('/schedule'));
  });

  it.each([
    { when: 'its dialog was closed on the way', isClosed: true },
    { when: 'the user stays for something unsent', isClosed: false },
  ])('shows what has become of an invitation when $when', async ({ isClosed }) => {
    const page = await openBooking('Invited', { available_places: 1 });
    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(false);
    await press('Accept');
    await waitForDialog('Please confirm the following');
    await press('Confirm');
    if (isClosed) await press('Cancel');
    answer('/v1/lxp/training-session-booking/7/accept', null);
    await TestBed.inject(ApplicationRef).whenStable();
    answer('/v1/lxp/training-session-booking/7', {
      id: 7,
      status: { value: 'Confirmed' },
      training_session: SESSION,
    });
    await TestBed.inject(ApplicationRef).whenStable();
    expect([...page.querySelectorAll('button')].map(textOf)).toContain('Cancel booking');
  });

  it.each([
    { value: 'Cancelled', says: 'common.no-longer-available' },
    { value: 'Confirmed', says: 'training-session.already-booked' },
  ])('no longer offers an invitation that is $value elsewhere, and says $says', async ({ says, value }) => {
    const page = await openBooking('Invited', { available_places: 1 });
    await press('Accept');
    await waitForDialog('Please confirm the following');
    await press('Confirm');
    refuse('/v1/lxp/training-session-booking/7/accept', 409);
    for (const asking of ['dialog', 'page']) {
      const reply = { id: 7, status: { value }, training_session: SESSION };
      answer('/v1/lxp/training-session-booking/7', reply);
      await TestBed.inject(ApplicationRef).whenStable();
      expect(dialog(), asking).toBeNull();
    }
    expect(toasts()).toEqual([says]);
    expect(page.textContent).not.toContain('Accept');
  });

  it('is given up once, although the answer got lost', async () => {
    await openBooking('Reserved');
    await press('Cancel booking');
    refuse('/v1/lxp/training-session-booking/7/cancel', 0);
    answer('/v1/lxp/training-session-booking/7', { id: 7, status: { value: 'Cancelled' } });
    await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe('/home'));
  });

  it('leaves the waiting list at once', async () => {
    await openBooking('Reserved');
    await press('Cancel booking');
    answer('/v1/lxp/training-session-booking/7/cancel', null);
    await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe('/home'));
    expect(toastTypes()).toEqual([]);
  });

  it.each([
    { status: 'Invited', reason: 'Sickness', body: { cancellation_reason: 'Sickness' } },
    { status: 'Invited', reason: 'Other', typed: ' Exam <3', body: { cancellation_reason: ' Exam <3' } },
    { status: 'Invited', reason: 'Other', body: { cancellation_reason: '' } },
    { status: 'Confirmed', reason: 'Annual leave', body: null },
  ])('tells why not: $status, $reason, $typed', async ({ status, reason, typed, body }) => {
    const isInvited = status === 'Invited';
    await openBooking(status);
    await press(isInvited ? 'Decline' : 'Cancel booking');
    await waitForDialog('Reason for not attending');
    const confirm = controlNamed<HTMLButtonElement>('Cancel booking', dialog()!);
    expect(confirm.disabled).toBe(true);

    const list = dialog()!.querySelector('select')!;
    list.value = [...list.options].find(({ text }) => text === reason)!.value;
    list.dispatchEvent(new Event('change'));
    await TestBed.inject(ApplicationRef).whenStable();
    if (typed) writeInto(dialog()!.querySelector('textarea')!, typed);
    confirm.click();
    expect(TestBed.inject(UnsentTextsService).areThere(dialog()!)).toBe(!!typed); // until there is an answer
    const path = `/training-session-booking/7/${isInvited ? 'decline' : 'cancel'}`;
    const call = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(path));
    expect(call.request.body).toEqual(body);
    call.flush(null);
    await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe(isInvited ? '/home' : '/schedule'));
    expect(toastTypes()).toEqual(isInvited ? [] : ['success']);
  });
});
