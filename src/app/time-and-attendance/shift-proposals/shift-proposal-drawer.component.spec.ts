import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { answer, press, provideServer, provideTexts, refuse, textOf, toasts } from '@app/core/testing';
import { CalendarTile } from '../calendar/calendar-tile';
import { ShiftProposalStatus } from '../kiv-staff-types';
import { ShiftProposalDrawerComponent } from './shift-proposal-drawer.component';
import { ShiftProposalDrawerService } from './shift-proposal-drawer.service';

const { ACCEPTED, CANCELLED, PENDING, REJECTED } = ShiftProposalStatus;

describe('ShiftProposalDrawerComponent', () => {
  const proposal: CalendarTile = {
    shiftUnit: 'Rooftop bar',
    statusProposalEmployee: PENDING,
    shiftStartDate: '2026-10-17T18:00:00',
    workstation: 'Bartender',
    time: '18:00 - 23:30',
    creationUser: '',
    comments: 'A private party.',
    idStaffProposal: 5032,
    idProposal: 32,
  };
  const other: CalendarTile = { ...proposal, shiftUnit: 'Terrace', idProposal: 33 };

  async function showDrawer() {
    TestBed.configureTestingModule({
      imports: [ShiftProposalDrawerComponent],
      providers: [provideRouter([]), provideServer(), provideTexts()],
    });
    await TestBed.compileComponents(); // fetches what the component defers
    const fixture = TestBed.createComponent(ShiftProposalDrawerComponent);
    const page: HTMLElement = fixture.nativeElement;
    const drawerService = TestBed.inject(ShiftProposalDrawerService);
    const answers: unknown[] = [];
    drawerService.shiftProposalAction$.subscribe((answer) => answer && answers.push(answer));
    return {
      page,
      answers,
      open: async (entry: CalendarTile) => {
        drawerService.shiftFinderProposal(entry);
        await fixture.whenStable();
      },
      request: () => TestBed.inject(HttpTestingController).expectOne({ method: 'PUT' }),
      settle: () => fixture.whenStable(),
      heading: () => page.querySelector('h2')?.textContent,
    };
  }

  it.each([
    { answer: PENDING, badge: 'RSVP', buttons: ['Close', 'Reject', 'Accept'] },
    { answer: ACCEPTED, badge: 'Accepted', buttons: ['Close'] },
    { answer: REJECTED, badge: 'Rejected', buttons: ['Close'] },
    { answer: CANCELLED, badge: '', buttons: ['Close'] },
  ])('offers $buttons for a proposal with the answer $answer', async ({ answer, badge, buttons }) => {
    const { open, page } = await showDrawer();
    await open({ ...proposal, statusProposalEmployee: answer, comments: null });
    expect(page.querySelector('orvel-badge')!.textContent.trim()).toBe(badge);
    const names = [...page.querySelectorAll('orvel-button')].map(textOf);
    expect(names).toEqual(buttons);
    expect([...page.querySelectorAll('h3')].map(({ textContent }) => textContent)).toEqual(['Details']);
  });

  it.each([
    { button: 'Accept', status: ACCEPTED, answer: 'accepted' },
    { button: 'Reject', status: REJECTED, answer: 'rejected' },
  ])('sends one answer after "$button", with the time on the clock here', async ({ button, ...sent }) => {
    vi.useFakeTimers({ now: new Date('2026-10-12T14:25:07.123'), toFake: ['Date'] });
    const { answers, heading, open, request, settle } = await showDrawer();
    await open(proposal);
    await press(button);
    for (const name of ['Accept', 'Reject']) await press(name); // both wait now
    const call = request();
    expect(JSON.parse(JSON.stringify(call.request.body))).toEqual({
      Id: 5032,
      IdProposal: 32,
      IdEmployee: null,
      NotificationDate: null,
      ResponseDate: '2026-10-12T14:25:07.123Z',
      StateProposalEmployee: sent.status,
      IdCenter: null,
    });
    call.flush(null);
    await settle();
    expect(answers).toEqual([sent.answer]);
    expect(toasts()).toEqual([`kiv-staff.toast-message.shift-proposal-${sent.answer}`]);
    expect(heading()).toBeUndefined();
  });

  it.each([
    { now: PENDING, shown: 'Rooftop bar', toast: 'common.error', answers: [] },
    { now: undefined, shown: 'Rooftop bar', toast: 'common.error', answers: [] },
    { now: REJECTED, shown: undefined, toast: 'common.no-longer-available', answers: ['gone'] },
  ])(
    'after a refusal looks what has become of the proposal: $now',
    async ({ now, shown, toast, answers }) => {
      const drawer = await showDrawer();
      await drawer.open(proposal);
      await press('Accept');
      drawer.request().flush(null, { status: 409, statusText: 'Refused' });
      const stored = { IdStaffProposal: 5032, StateProposal: PENDING, ExpirationDateUTC: '2999-01-01' };
      if (now) answer('ShiftProposalByEmployeeId', [{ ...stored, StateProposalEmployee: now }]);
      else refuse('ShiftProposalByEmployeeId');
      await drawer.settle();
      expect([drawer.heading(), drawer.answers, toasts()]).toEqual([shown, answers, [toast]]);
      if (!shown) return;
      await press('Accept');
      drawer.request().flush(null);
      expect(drawer.answers).toEqual(['accepted']);
    },
  );

  it.each([
    { found: REJECTED, answers: ['rejected'] },
    { found: PENDING, answers: [] },
  ])('looks up its own answer when no other came: $found', async ({ found, answers: expected }) => {
    const { answers, open, request } = await showDrawer();
    await open(proposal);
    await press('Reject');
    request().error(new ProgressEvent('error'));
    answer('ShiftProposalByEmployeeId', [
      { IdStaffProposal: 5031, StateProposalEmployee: REJECTED },
      { IdStaffProposal: 5032, StateProposalEmployee: found },
    ]);
    expect(answers).toEqual(expected);
  });

  it('closes the answered proposal, also when another list has opened it again', async () => {
    const { heading, open, request, settle } = await showDrawer();
    await open(proposal);
    await press('Accept');
    await press('Close');
    await open({ ...proposal });
    request().flush(null);
    await settle();
    expect(heading()).toBeUndefined();
  });

  it('leaves a proposal open that was opened while an answer was under way', async () => {
    const { answers, heading, open, request, settle } = await showDrawer();
    await open(proposal);
    await press('Accept');
    await press('Close');
    await open(other);
    request().flush(null);
    await settle();
    expect([heading(), answers]).toEqual(['Terrace', ['accepted']]);
    await press('Reject');
    expect(request().request.body).toMatchObject({ IdProposal: 33, StateProposalEmployee: REJECTED });
  });
});
