import { TestBed } from '@angular/core/testing';
import { provideRouter, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { SearchService } from '@app/company';
import { PushNotificationService } from '@app/core';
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
  write,
  writeInto,
} from '@app/core/testing';
import { CompanyService, EvaluationRole, SurveyType } from '@app/surveys';
import { SEARCH_SERVICE_TOKEN } from '@app/ui';
import { EvaluationReply } from './evaluation-details.mapper';
import { EvaluationsService } from './evaluations.service';
import { careerRoutes } from '../career.routes';

const EVALUATIONS = '/v1/eng/evaluations';
const LISTS = ['received', 'given', 'not_validated', 'to_review', 'validated'];

const person = (id: number, name: string) => ({ id, full_name: name, job_name: 'Waiter' });
const note = (message: string) => ({ created_at: '2024-12-30T10:05:00', message });

const evaluationReply = (details: Partial<EvaluationReply> = {}): EvaluationReply => ({
  id: 5,
  name: 'Guest care',
  period: { id: 8, start_date: '2024-10-01', end_date: '2024-12-31' },
  score: 72.5,
  result: 'pass',
  employee: person(1, 'Daniel'),
  evaluator: person(2, 'Marco'),
  manager: person(3, 'Jonas'),
  can_edit: true,
  first_block_id: 80,
  ...details,
});

const listReply = (...evaluations: Partial<EvaluationReply>[]) => ({
  evaluations: evaluations.map(evaluationReply),
  pagination: { current_page: 1, total_pages: 1, total_count: evaluations.length },
});

describe('The evaluations', () => {
  let harness: RouterTestingHarness;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: 'career', children: careerRoutes }], withComponentInputBinding()),
        provideServer(),
        provideTexts(),
        { provide: SEARCH_SERVICE_TOKEN, useExisting: SearchService },
      ],
    });
    useFeatures('engagement', 'evaluations');
  });

  const settle = () => harness.fixture.whenStable();
  const read = (selector: string) => [...document.querySelectorAll(selector)].map(textOf);
  const getActiveTab = () => read('orvel-evaluations-panel [aria-selected=true]').join();

  async function visit(parameters = '') {
    harness = await RouterTestingHarness.create(`/career/evaluations${parameters}`);
    await settle();
  }

  async function answerLists(lists: Partial<Record<string, Partial<EvaluationReply>[]>> = {}) {
    for (const list of LISTS) answer(`${EVALUATIONS}?page=1&type=${list}`, listReply(...(lists[list] ?? [])));
    await settle();
  }

  async function open(type: EvaluationRole, details: Partial<EvaluationReply> = {}) {
    const reply = evaluationReply(details);
    TestBed.inject(EvaluationsService).openDrawer(reply.id, type);
    await settle();
    answer(`${EVALUATIONS}/${reply.id}`, reply);
    await settle();
  }

  it.each([
    { address: '', lists: { to_review: [{}] }, shown: 'Received' },
    { address: '?tab=toReview', lists: { to_review: [{}] }, shown: 'To review' },
    { address: '?tab=toReview', lists: { validated: [{}] }, shown: 'To review' },
    { address: '?tab=toReview', lists: {}, shown: 'Received' },
    { address: '?tab=pending', lists: {}, shown: 'Evaluate colleagues' },
    { address: '?tab=unheard-of', lists: {}, shown: 'Received' },
  ])('begin with $shown at "$address" with $lists', async ({ address, lists, shown }) => {
    await visit(address);
    await answerLists(lists);
    expect(getActiveTab()).toBe(shown);
  });

  it('say that there are none only when that is known, and let the manager review without results', async () => {
    await visit();
    refuse(`${EVALUATIONS}/overview?page=1`);
    await settle();
    expect(read('orvel-evaluation-results h2')).toContain('An error has occurred');
    expect(read('orvel-evaluations-panel h2')).toEqual([]);
    await answerLists({ to_review: [{}] });
    expect(read('orvel-evaluations-panel h2')).toEqual(["You haven't received any evaluations yet"]);
    await press('To review');
    document.querySelector('summary')!.click();
    await settle();
    expect(read('orvel-evaluations-info .names')).toEqual(['Marco Daniel']);
  });

  it('have a result for each period, though all are of the same evaluation', async () => {
    await visit();
    for (const page of [1, 2]) {
      const period = { id: page, start_date: '2024-10-01', end_date: '2024-12-31' };
      answer(`${EVALUATIONS}/overview?page=${page}`, {
        evaluations: [{ id: 81, name: 'Guest care', period }],
        pagination: { current_page: page, next_page: page === 1 ? 2 : null, total_pages: 2, total_count: 2 },
      });
      await settle();
    }
    expect(read('orvel-overview-card h3')).toEqual(['Guest care', 'Guest care']);
  });

  it('keep the focus when the pressed button goes', async () => {
    await visit('?tab=given');
    await answerLists();
    controlNamed('Give Feedback').focus();
    await press('Give Feedback');
    expect(getActiveTab()).toBe('Evaluate colleagues');
    expect(document.activeElement!.closest('orvel-evaluations-panel')).not.toBeNull();
  });

  it('follow the address while the page is open', async () => {
    await visit();
    await answerLists();
    await harness.navigateByUrl('/career/evaluations?tab=received&evaluatedId=5');
    await settle();
    answer(`${EVALUATIONS}/5`, evaluationReply({ can_edit: false }));
    await settle();
    expect(read('orvel-drawer h2')[0]).toBe('Feedback received from');
  });

  it('show what a notification says that the user can give, also beside the colleagues for another', async () => {
    const pagination = { current_page: 1, total_pages: 1, total_count: 1 };
    const answerAvailable = async (id: number, name: string) => {
      answer(`${EVALUATIONS}/available?page=1`, { evaluations: [{ id, name }], pagination });
      await settle();
    };
    await visit('?tab=pending');
    await answerAvailable(81, 'Guest care');
    for (const isChosen of [false, true]) {
      if (isChosen) await press('Evaluate coworkers Guest care');
      TestBed.inject(PushNotificationService).closeDrawers();
      await harness.navigateByUrl('/career/evaluations?tab=pending');
      await settle();
      await answerAvailable(81, 'Guest care');
    }
    expect(read('orvel-evaluations-pending-list h3')).toEqual(['Guest care']);
  });

  const { Evaluated, Evaluator, Manager } = EvaluationRole;
  const returned = { notes: [note('Again?')] };
  const sent = { can_edit: false };
  it.each([
    { role: Manager, details: {}, title: 'Feedback to review', badge: 'Pending', panel: 'Pending review' },
    { role: Manager, details: returned, title: 'Feedback to review', badge: 'Ongoing', panel: 'Note sent' },
    {
      role: Manager,
      details: sent,
      title: 'Reviewed feedback',
      badge: 'Validated',
      panel: 'The feedback has',
    },
    { role: Evaluator, details: {}, title: 'Feedback given to', badge: 'Pending', panel: 'Awaiting review' },
    {
      role: Evaluator,
      details: returned,
      title: 'Feedback given to',
      badge: 'Ongoing',
      panel: 'Please check',
    },
    { role: Evaluator, details: { manager: null }, title: 'Feedback given to', badge: 'Pending', panel: '' },
    { role: Evaluated, details: sent, title: 'Feedback received from', badge: '', panel: '' },
  ])('tell the $role of $details how things stand', async ({ role, details, title, badge, panel }) => {
    await visit();
    await open(role, details);
    expect(read('orvel-drawer h2')[0]).toBe(title);
    expect(read('orvel-drawer orvel-badge').join()).toBe(badge);
    expect(read('orvel-info-panel').join()).toMatch(new RegExp(`^${panel}`));
    const isToEdit = role === Evaluator;
    expect(() => controlNamed(isToEdit ? 'Edit answers' : 'See all answers')).not.toThrow();
    expect(read('orvel-drawer footer')).toHaveLength(Number(role === Manager && details !== sent));
  });

  it('keep a note for the evaluation that it is about, and send it once', async () => {
    await visit();
    const field = 'Write a note to the evaluator';
    const readNote = () => controlNamed<HTMLTextAreaElement>(field).value;
    await open(Manager);
    await press('Request Review');
    await write(field, 'Again, please');
    await press('Close');
    await open(Manager, { id: 6 });
    await press('Request Review');
    expect(readNote()).toBe('');
    await press('Close');
    await open(Manager);
    await press('Request Review');
    expect(readNote()).toBe('Again, please');

    await press('Request Review');
    expect(controlNamed<HTMLButtonElement>('Request Review').disabled).toBe(true);
    answer(`${EVALUATIONS}/5`, evaluationReply());
    refuse(`${EVALUATIONS}/5/notes`, 0);
    answer(`${EVALUATIONS}/5`, evaluationReply({ notes: [note('Again, please')] }));
    await settle();
    expect(toasts()).toEqual(['evaluation.submit']);
    expect(read('orvel-drawer orvel-badge').join()).toBe('Ongoing');
  });

  it('stay with the manager until they have been sent, then leave the list', async () => {
    await visit();
    await answerLists({ to_review: [{}] });
    await press('To review');
    await open(Manager);
    for (const isAnswered of [false, true]) {
      await press('Validate and send');
      await press('Validate and send', document.querySelector('orvel-evaluation-validate-modal')!);
      expect(document.querySelector('orvel-drawer')).toBeNull();
      if (isAnswered) answer(`${EVALUATIONS}/5/validate`, null);
      else refuse(`${EVALUATIONS}/5/validate`);
      await settle();
      expect(!!document.querySelector('orvel-drawer')).toBe(!isAnswered);
    }
    answer(`${EVALUATIONS}?page=1&type=to_review`, listReply());
    answer(`${EVALUATIONS}?page=1&type=validated`, listReply({}));
    await settle();
    expect(read('orvel-accordion summary')).toEqual(['Sent 1']);
    expect(toasts()).toEqual(['common.error', 'evaluation.submit.validate.success']);
  });

  it('show the one that was opened last, and say when it cannot be had', async () => {
    await visit();
    const service = TestBed.inject(EvaluationsService);
    for (const id of [5, 6]) {
      service.openDrawer(id, Evaluated);
      await settle();
    }
    refuse(`${EVALUATIONS}/6`);
    await settle();
    expect(toasts()).toEqual(['common.error']);
    expect(document.querySelector('orvel-drawer')).toBeNull();
  });

  it('begin with a colleague and a period, and keep both when the answers are changed', async () => {
    await visit();
    await press('Evaluate colleagues');
    const pagination = { current_page: 1, total_pages: 1, total_count: 1 };
    answer(`${EVALUATIONS}/available?page=1`, { evaluations: [{ id: 81, name: 'Guest care' }], pagination });
    await settle();
    await press('Evaluate coworkers Guest care');
    vi.useFakeTimers();
    writeInto(document.querySelector('input')!, 'da');
    vi.advanceTimersByTime(1000);
    vi.useRealTimers();
    await settle();
    answer(`${EVALUATIONS}/81/employees?page=1&q=da`, { employees: [person(1, 'Daniel')], pagination });
    await settle();
    TestBed.inject(EvaluationsService).openDrawer(5, Evaluated); // its answer is late
    await settle();
    await press('Daniel Waiter');
    expect(document.querySelector('orvel-page-wait')).toBeNull();
    answer(`${EVALUATIONS}/81/periods?employee_id=1`, {
      periods: [{ id: 8, start_date: '2024-03-01', end_date: '2024-03-31', first_block_id: 80 }],
    });
    await settle();
    expect(controlNamed<HTMLButtonElement>('Start').disabled).toBe(true);
    await press('Period');
    await press('1/3/2024 - 31/3/2024');
    const requests: unknown[] = [];
    TestBed.inject(CompanyService).surveyDrawerToggled.subscribe((request) => requests.push(request));
    await press('Start');
    expect(document.querySelector('orvel-drawer')).toBeNull();
    await open(Evaluator, { id: 6 });
    await press('Edit answers');
    const about = { type: SurveyType.Evaluation, blockId: 80, employeeId: 1, periodId: 8 };
    expect(requests).toEqual([81, 6].map((id) => expect.objectContaining({ id, ...about })));
  });
});
