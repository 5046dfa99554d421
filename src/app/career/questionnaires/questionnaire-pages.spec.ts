import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { SessionService, UnsentTextsService } from '@app/core';
import {
  chooseFiles,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  textOf,
  toasts,
  write,
} from '@app/core/testing';
import { careerRoutes } from '../career.routes';

const APPRAISAL = 'appraisals/7';
const WORKBOOK = 'workbooks/7';

const question = (id: number, field_type: string, details: object = {}) => ({
  id,
  title: `Question ${id}`,
  field_type,
  options: ['Red', 'White'].map((text, index) => ({ id: 50 + index, text })),
  trainee_can_answer: true,
  required_for_trainee: false,
  additional_text_field: false,
  answers: {},
  ...details,
});

/** One that takes a file, and has it. After its removal the answer stays. */
const fileQuestion = (id: number, answer = `https://files.test/${id}.png`, details: object = {}) =>
  question(id, 'file', {
    answers: { trainee: { id: id * 10, answer, filename: `${id}.png` } },
    ...details,
  });

const item = (questions: object[], details: object = {}) => ({
  id: 7,
  title: 'Autumn',
  resource_type: 'appraisal',
  trainee_signoff: false,
  trainee_signoff_required: true,
  categories: [{ id: 1, title: 'Looking back', enabled: true, questions }],
  ...details,
});

const picked = new File(['…'], 'cellar.png');
const fetchFile = vi.fn<() => Promise<Response>>();

beforeEach(() => {
  fetchFile.mockReset().mockImplementation(async () => new Response('…'));
  vi.stubGlobal('fetch', fetchFile);
  const pages = [
    { path: 'career', children: careerRoutes },
    {
      path: 'workbooks/:id/preview',
      loadComponent: async () => (await import('./workbook-details.component')).WorkbookDetailsComponent,
    },
    { path: 'home', children: [] },
  ];
  TestBed.configureTestingModule({
    providers: [provideRouter(pages, withComponentInputBinding()), provideServer(), provideTexts()],
  });
});

const url = () => TestBed.inject(Router).url;

/** What the service is asked, one call at a time: "PATCH appraisals/7", and what comes with it. */
function takeCall() {
  const calls = TestBed.inject(HttpTestingController).match(() => true);
  expect(calls).toHaveLength(1);
  const { body, method, url: address } = calls[0].request;
  const sent: Record<string, unknown> = body instanceof FormData ? Object.fromEntries(body) : body;
  return { call: calls[0], name: `${method} ${address.split('/lxp/')[1]}`, sent };
}

async function answer(reply: object | null) {
  const { call, ...asked } = takeCall();
  call.flush(reply);
  await pause();
  return asked;
}

/** With status 0 nobody knows what has arrived. */
async function refuse(status = 500) {
  const { call, ...asked } = takeCall();
  if (status) call.flush(null, { status, statusText: 'Refused' });
  else call.error(new ProgressEvent('error'));
  await pause();
  return asked;
}

async function open(address: string, reply: object): Promise<HTMLElement> {
  const harness = await RouterTestingHarness.create(`/career/${address}/Autumn`);
  await answer(reply);
  return harness.routeNativeElement!;
}

/** On the way to another page nothing is settled until the user may go. */
const pause = () => new Promise((resolve) => setTimeout(resolve));

async function leave(): Promise<void> {
  void TestBed.inject(Router).navigateByUrl('/home');
  await pause();
}

/** Dialogs are a piece of their own, which may be on its way. */
async function pressInDialog(name: string): Promise<void> {
  await vi.waitFor(() => controlNamed(name, document.querySelector('orvel-master-modal')!).click());
  await pause();
}

async function submit(): Promise<void> {
  await press('Submit');
  await pressInDialog('Yes, submit');
}

describe('An appraisal', () => {
  it('is not handed in by the save that follows a failed submission', async () => {
    const reply = item([question(1, 'text')]);
    await open(APPRAISAL, reply);
    await write('Question 1', 'Wine');
    await submit();
    expect(await refuse()).toMatchObject({ name: 'PATCH appraisals/7', sent: { trainee_signoff: true } });
    expect(toasts()).toEqual(['questionnaire.save-error']);

    await press('Save progress');
    await answer(reply);
    expect(takeCall().sent).toMatchObject({
      trainee_signoff: false,
      answers: [{ question: 1, answer: 'Wine' }],
    });
  });

  it('is handed in when the item says so, although no answer came', async () => {
    const reply = item([question(1, 'text')]);
    await open(APPRAISAL, reply);
    await submit();
    await refuse(0);
    expect(await answer({ ...reply, trainee_signoff: true })).toMatchObject({ name: 'GET appraisals/7' });
    expect(toasts()).toEqual(['questionnaire.submit-success']);
    expect(controlNamed<HTMLTextAreaElement>('Question 1').disabled).toBe(true);
  });

  it.each([
    { stored: 'Wine', says: 'questionnaire.save-success' },
    { stored: 'Beer', says: 'questionnaire.already-submitted' }, // by somebody else
  ])('has been handed in with "$stored" when a later save finds that out', async ({ says, stored }) => {
    const reply = item([question(1, 'text')]);
    await open(APPRAISAL, reply);
    await write('Question 1', 'Wine');
    await submit();
    await refuse(0);
    await refuse(0);
    await press('Save progress');
    const answers = { trainee: { id: 10, answer: stored } };
    await answer(item([question(1, 'text', { answers })], { trainee_signoff: true }));
    expect(controlNamed<HTMLTextAreaElement>('Question 1').disabled).toBe(true);
    expect(toasts().at(-1)).toBe(says);
    TestBed.inject(HttpTestingController).verify();
  });

  it.each([
    { first: 'Submit', by: 'a submission whose answer got lost', text: 'Water' },
    { first: 'Save progress', by: 'somebody else', text: 'Wine' },
  ])(
    'shows what was handed in by $by, and hands back the text that is not in it',
    async ({ first, text }) => {
      const reply = item([question(1, 'text')]);
      await open(APPRAISAL, reply);
      await write('Question 1', 'Wine');
      if (first === 'Submit') {
        await submit();
        await refuse(0);
        await refuse(0);
        await write('Question 1', text);
        await press('Save progress');
      } else {
        await press(first);
        await refuse(400);
      }
      const stored = question(1, 'text', { answers: { trainee: { id: 10, answer: 'Beer' } } });
      await answer(item([stored], { trainee_signoff: true }));
      expect(toasts().at(-1)).toBe('questionnaire.already-submitted');
      await vi.waitFor(() => expect(textOf(document.querySelector('orvel-lost-text-modal p')!)).toBe(text));
      TestBed.inject(HttpTestingController).verify();
      expect(controlNamed<HTMLTextAreaElement>('Question 1')).toMatchObject({
        disabled: true,
        value: 'Beer',
      });
      await leave();
      expect(url()).toBe('/home');
    },
  );

  it('leads to a missing answer, however far down', async () => {
    const scroll = vi.spyOn(Element.prototype, 'scrollIntoView');
    const questions = [1, 2, 3, 4, 5].map((id) => question(id, 'text', { required_for_trainee: id === 5 }));
    const categories = [[], questions].map((questions, id) => ({ id, title: '', enabled: true, questions }));
    await open(APPRAISAL, item([], { categories }));
    await submit();
    expect(textOf(scroll.mock.contexts.at(-1) as Element)).toMatch(/^Question 5/);
  });

  it('is saved once by two taps', async () => {
    const reply = item([question(1, 'text')]);
    await open(APPRAISAL, reply);
    const button = controlNamed('Save progress');
    button.click();
    button.click();
    await pause();
    await answer(reply);
    TestBed.inject(HttpTestingController).verify();
  });

  it('stores the answers without a file that is refused, and is handed in once it has all of them', async () => {
    const questions = [fileQuestion(1), fileQuestion(2), question(3, 'file'), question(4, 'text')];
    await open(APPRAISAL, item(questions));
    await press('Delete: 1.png');
    await press('Delete: 2.png');
    const fields = document.querySelectorAll<HTMLInputElement>('input[type=file]');
    await chooseFiles([picked], fields[1]);
    await chooseFiles([new File(['…'], 'list.png')], fields[2]);
    await write('Question 4', 'Wine');
    await submit();
    const stored = item([fileQuestion(1, ''), fileQuestion(2), fileQuestion(3), question(4, 'text')]);
    const steps = [await answer(stored), await refuse(413), await answer(null), await answer(stored)];
    expect(toasts()).toEqual(['cellar.png, There was a problem uploading the file.']);
    await submit();
    steps.push(await answer(null), await answer(stored));
    const read = ({ name, sent }: (typeof steps)[0]) =>
      `${name} ${sent.trainee_answer ?? sent.question ?? sent.trainee_signoff}`;
    expect(steps.map(read)).toEqual([
      'POST appraisals/7/delete_file 10',
      'PUT trainee-appraisal-value/20 2',
      'POST trainee-appraisal-value 3',
      'PATCH appraisals/7 false',
      'PUT trainee-appraisal-value/20 2',
      'PATCH appraisals/7 true',
    ]);
    expect(steps[3].sent.answers).toEqual([{ question: 4, answer: 'Wine' }]);
  });

  it.each([
    { file: 'is still on its way', fetching: () => new Promise<Response>(() => undefined), isMissing: true },
    { file: 'can’t be fetched', fetching: async () => new Response('', { status: 404 }), isMissing: false },
    { file: 'has come', fetching: async () => new Response('…'), isMissing: false },
  ])('counts a required file that $file as missing: $isMissing', async ({ fetching, isMissing }) => {
    fetchFile.mockImplementation(fetching);
    await open(APPRAISAL, item([fileQuestion(1, undefined, { required_for_trainee: true })]));
    await vi.waitFor(() => isMissing || controlNamed('Delete: 1.png'));
    await submit();
    expect(toasts()).toEqual(isMissing ? ['validators.required.some'] : []);
    TestBed.inject(HttpTestingController)[isMissing ? 'expectNone' : 'expectOne'](() => true);
  });

  it('keeps a file that was picked while the stored one was on its way', async () => {
    let arrive!: (reply: Response) => void;
    fetchFile.mockReturnValue(new Promise((resolve) => (arrive = resolve)));
    const page = await open(APPRAISAL, item([fileQuestion(1)]));
    await press('Delete: 1.png');
    await chooseFiles([picked]);
    arrive(new Response('…'));
    await pause();
    expect(textOf(page)).toContain('cellar.png');
  });

  it.each([
    { way: 'Leave', isSaved: undefined, end: '/home' },
    { way: 'Save', isSaved: true, end: '/home' },
    { way: 'Save', isSaved: false, end: '/career/appraisals/7/Autumn' },
    { way: undefined, isSaved: undefined, end: '/career/appraisals/7/Autumn' },
  ])('is left for $end by "$way", saved: $isSaved', async ({ way, isSaved, end }) => {
    const reply = item([question(1, 'text')]);
    await open(APPRAISAL, reply);
    await write('Question 1', 'Wine');
    await leave();
    if (way) await pressInDialog(way);
    else document.querySelector<HTMLElement>('.cdk-overlay-backdrop')!.click();
    await pause();
    if (isSaved !== undefined) {
      expect(url()).not.toBe('/home');
      await (isSaved ? answer(reply) : refuse());
    }
    expect(url()).toBe(end);
    if (end !== '/home') expect(controlNamed<HTMLTextAreaElement>('Question 1').value).toBe('Wine');
    TestBed.inject(HttpTestingController).verify();
  });

  it('asks again after it has been left for another one', async () => {
    const reply = item([question(1, 'text')]);
    await open(APPRAISAL, reply);
    await write('Question 1', 'Wine');
    void TestBed.inject(Router).navigateByUrl('/career/appraisals/8/Winter');
    await pressInDialog('Leave');
    expect(await vi.waitFor(() => answer(reply))).toMatchObject({ name: 'GET appraisals/8' });
    await write('Question 1', 'Water');
    await leave();
    expect(url()).toBe('/career/appraisals/8/Winter');
  });

  it('never holds up a sign-out, and gives back what was typed, also where that is folded up', async () => {
    const texts = TestBed.inject(UnsentTextsService);
    texts.takeLost('ana@hotel.example');
    const stored = question(2, 'text', { answers: { trainee: { id: 20, answer: 'Beer' } } });
    const categories = [question(1, 'text'), stored].map((one) => {
      return { id: one.id, title: `Part ${one.id}`, enabled: true, questions: [one] };
    });
    const page = await open(APPRAISAL, item([], { categories }));
    await write('Question 1', 'Wine');
    page.querySelectorAll<HTMLElement>('summary')[1].click();
    await vi.waitFor(() => controlNamed('Question 2'));
    TestBed.inject(SessionService).renew();
    await leave();
    expect([url(), texts.takeLost('ana@hotel.example')]).toEqual(['/home', 'Wine']);
  });

  it('saves to the end what has begun, whatever becomes of the page', async () => {
    await open(APPRAISAL, item([fileQuestion(1), question(2, 'text')]));
    await press('Delete: 1.png');
    await write('Question 2', 'Wine');
    await press('Save progress');
    await leave();
    await pressInDialog('Leave');
    expect(url()).toBe('/home');
    await answer(item([fileQuestion(1, ''), question(2, 'text')]));
    expect(await answer(item([]))).toMatchObject({ sent: { answers: [{ question: 2, answer: 'Wine' }] } });
    expect(toasts()).toEqual(['questionnaire.save-success']);
  });

  it.each([
    { status: 403, end: '/home', said: ['error.forbidden'] },
    { status: 500, end: '/career/appraisals/7/Autumn', said: [] },
  ])('that answers $status ends at $end', async ({ status, end, said }) => {
    const harness = await RouterTestingHarness.create(`/career/${APPRAISAL}/Autumn`);
    await refuse(status);
    expect([url(), toasts()]).toEqual([end, said]);
    if (status !== 403) expect(textOf(harness.routeNativeElement!)).toContain('Try again');
  });
});

describe('A workbook', () => {
  const reply = item([question(1, 'text'), question(2, 'multiselect'), question(3, 'select')], {
    resource_type: 'workbook',
  });

  it('saves itself, one save at a time', async () => {
    await open(WORKBOOK, reply);
    await press('Red');
    await pause();
    await press('White');
    await press('White', document.querySelector('[role=radiogroup]')!);
    await pause();
    expect((await answer(reply)).sent.answers).toEqual([{ question: 2, answer: '[50]' }]);
    expect((await answer(reply)).sent.answers).toEqual([
      { question: 2, answer: '[50,51]' },
      { question: 3, answer: '51' },
    ]);
    TestBed.inject(HttpTestingController).verify();
  });

  it('that has been handed in keeps what is typed into its action plan during a save', async () => {
    const action_plan_fields = [1, 2].map((id) => ({ id, title: `Step ${id}`, trainee_can_answer: true }));
    const handedIn = { ...reply, trainee_signoff: true, action_plan_fields };
    await open(WORKBOOK, handedIn);
    await write('Step 1', 'Wine');
    controlNamed('Step 1').dispatchEvent(new FocusEvent('blur'));
    await pause();
    await write('Step 2', 'Water');
    await answer(handedIn);
    expect(controlNamed<HTMLTextAreaElement>('Step 2').value).toBe('Water');
    expect(TestBed.inject(UnsentTextsService).areThere()).toBe(true);
  });

  it('takes no more answers once a reply says that it has been handed in, and hands back what was typed', async () => {
    await open(WORKBOOK, reply);
    await write('Question 1', 'Wine');
    controlNamed('Question 1').dispatchEvent(new FocusEvent('blur'));
    await pause();
    await answer({ ...reply, trainee_signoff: true });
    expect(controlNamed<HTMLTextAreaElement>('Question 1').disabled).toBe(true);
    await vi.waitFor(() => expect(textOf(document.querySelector('orvel-lost-text-modal p')!)).toBe('Wine'));
    // The dialog has taken the focus, which would save nothing and say that all is saved.
    controlNamed('Question 1').dispatchEvent(new FocusEvent('blur'));
    await pause();
    TestBed.inject(HttpTestingController).verify();
  });

  it('takes along what was typed since a request for a review that may have arrived', async () => {
    await open(WORKBOOK, { ...reply, reviewer: 'Jonas' });
    await press('Request Review');
    await refuse(0);
    await refuse(0);
    await write('Question 1', 'Wine');
    await press('Request Review');
    await answer({ ...reply, request_a_review: true });
    expect(takeCall().sent).toMatchObject({ answers: [{ question: 1, answer: 'Wine' }] });
  });

  it.each([
    { isSaved: true, end: '/home' },
    { isSaved: false, end: '/career/workbooks/7/Autumn' },
  ])('is left for $end in the middle of a text, saved: $isSaved', async ({ isSaved, end }) => {
    await open(WORKBOOK, reply);
    await write('Question 1', 'Wine');
    await leave();
    expect(url()).not.toBe('/home');
    const { sent } = await (isSaved ? answer(reply) : refuse());
    expect(sent).toMatchObject({ answers: [{ question: 1, answer: 'Wine' }] });
    expect(url()).toBe(end);
    if (!isSaved) await vi.waitFor(() => controlNamed('Leave'));
  });
});

it('a form is tried out with nothing stored, whatever the rest of its address says', async () => {
  await RouterTestingHarness.create('/workbooks/7/preview?title=Autumn');
  const draft = item([question(1, 'multiselect')], { resource_type: 'workbook' });
  expect(await answer(draft)).toMatchObject({ name: 'GET dynamic-form/7/workbook_preview' });
  await press('Red');
  expect(controlNamed<HTMLButtonElement>('Save progress').disabled).toBe(true);
  await leave();
  expect(url()).toBe('/home');
  TestBed.inject(HttpTestingController).verify();
});
