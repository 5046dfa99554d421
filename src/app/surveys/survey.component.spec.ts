import { Location } from '@angular/common';
import { HttpTestingController } from '@angular/common/http/testing';
import { ApplicationRef, inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { AppEventType, EventNotifierService, SessionService, UnsentTextsService } from '@app/core';
import {
  answer,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  toasts,
  writeInto,
} from '@app/core/testing';
import { CompanyService } from './company.service';
import { EvaluationRole } from './evaluations.models';
import { EvaluationDrawerService } from './evaluation-drawer.service';
import { SurveyComponent } from './survey.component';
import { SurveyEntry, SurveyType } from './survey.models';

const EVALUATION = { surveyType: SurveyType.Evaluation, employeeId: 7, periodId: 8 };
const PUSH = '/push_survey/blocks/';
const CHECK = '/knowledge-check/3/blocks/';
const OPEN_SURVEYS = '/push_surveys?page=1&per_page=100';

/** What a survey of the company asks before it sends answers: nobody has ended it elsewhere. */
const confirmOpen = () => answer(OPEN_SURVEYS, { push_surveys: [{ id: 3, name: 'Your month' }] });

const block = (title: string, details: object = {}) => ({
  block: { id: 0, title, questions: [], ...details },
});
const accepted = (reply: object = {}) => ({ errors: {}, ...reply });

async function play(survey: Partial<SurveyEntry> = {}, inputs: object = {}) {
  TestBed.configureTestingModule({
    providers: [provideRouter([{ path: '**', children: [] }]), provideServer(), provideTexts()],
  });
  const events: unknown[] = [];
  TestBed.inject(EventNotifierService)
    .on(...Object.values(AppEventType))
    .subscribe(({ type }) => events.push(type));
  TestBed.inject(CompanyService).surveyCompleted$.subscribe(() => events.push('check completed'));
  TestBed.inject(EvaluationDrawerService).evaluationsDrawerToggled.subscribe((request) =>
    events.push(request),
  );
  const entry = { id: 3, title: 'Your month', firstBlockId: 10, ...survey };
  const fixture = TestBed.createComponent(SurveyComponent, {
    bindings: [
      inputBinding('survey', () => entry),
      ...Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value)),
      outputBinding('onClose', (isCompleted) => events.push(isCompleted ? 'completed' : 'left')),
      outputBinding('hideDrawer', (isHidden) => events.push(isHidden ? 'hidden' : 'shown')),
    ],
  });
  const page = fixture.nativeElement as HTMLElement;
  const settle = () => TestBed.inject(ApplicationRef).whenStable();
  await settle();
  return {
    events,
    fixture,
    page,
    buttons: () => [...page.querySelectorAll('footer button')].map(textOf),
    async reply(path: string, reply: object) {
      if (path.startsWith(PUSH) && path.endsWith('/answers')) confirmOpen();
      answer(path, reply);
      await settle();
    },
    async refuse(path: string) {
      refuse(path);
      await settle();
    },
  };
}

describe('SurveyComponent', () => {
  it('goes through the blocks of a company survey, back and on again', async () => {
    const survey = await play();
    await survey.reply(`${PUSH}10`, block('Arriving', { id: 10 }));
    expect(survey.buttons()).toEqual(['Cancel', 'Next']);
    await press('Next');
    await survey.reply(`${PUSH}10/answers`, accepted({ next_block_id: 11 }));
    await survey.reply(`${PUSH}11`, block('Staying', { id: 11, finish_the_survey: true }));
    expect(survey.buttons()).toEqual(['Back', 'Send']);

    await press('Back');
    await survey.reply(`${PUSH}10`, block('Arriving', { id: 10 }));
    expect(survey.buttons()).toEqual(['Cancel', 'Next']);
    await press('Next');
    await survey.reply(`${PUSH}10/answers`, accepted({ next_block_id: 11 }));
    await survey.reply(`${PUSH}11`, block('Staying', { id: 11, finish_the_survey: true }));

    await press('Send');
    await survey.reply(`${PUSH}11/answers`, accepted({ next_block_id: null }));
    expect(survey.events).toEqual(['shown', 'completed', 'survey-completed']);
    expect(toasts()).toEqual(['surveys.success']);
  });

  it('lets a step back lead out of its own page from the first block', async () => {
    await play();
    const router = TestBed.inject(Router);
    router.initialNavigation();
    for (const page of ['/home', '/company/questions/3']) await router.navigateByUrl(page);
    TestBed.inject(Location).back();
    await vi.waitFor(() => expect(router.url).toBe('/home'));
  });

  it.each([
    {
      cause: 'refused',
      toast: 'surveys.error',
      end: () => answer(`${PUSH}10/answers`, { errors: { 5: [] } }),
    },
    { cause: 'lost', toast: 'common.error', end: () => refuse(`${PUSH}10/answers`) },
  ])('keeps what was typed when it is $cause', async ({ toast, end }) => {
    const survey = await play();
    const question = { id: 5, question_type: 'type_open', title: 'What is it?', options: [] };
    await survey.reply(`${PUSH}10`, block('Arriving', { id: 10, questions: [question] }));
    const field = controlNamed<HTMLTextAreaElement>('What is it?');
    writeInto(field, 'Soup');
    const next = controlNamed('Next');
    next.focus();
    next.click();
    next.click();
    await survey.fixture.whenStable();
    expect(survey.page.querySelectorAll('footer button:enabled')).toHaveLength(0);
    confirmOpen();
    end();
    await survey.fixture.whenStable();
    expect(toasts()).toEqual([toast]);
    expect(controlNamed<HTMLTextAreaElement>('What is it?').value).toBe('Soup');
    expect(survey.page.querySelectorAll('footer button:enabled')).toHaveLength(2);
    expect(document.activeElement).toBe(survey.page.querySelector('[role="region"]'));
  });

  it('ends a company survey that is answered, also when only the answer to that got lost', async () => {
    const survey = await play();
    await survey.reply(`${PUSH}10`, block('Staying', { id: 10, finish_the_survey: true }));
    await press('Send');
    refuse(OPEN_SURVEYS); // nobody can tell whether it has been ended elsewhere
    refuse(`${PUSH}10/answers`, 0);
    await survey.reply(OPEN_SURVEYS, { push_surveys: [] });
    expect(survey.events).toEqual(['shown', 'completed', 'survey-completed']);
    expect(toasts()).toEqual(['surveys.success']);
  });

  it.each(['Soup', ''])(
    'leaves a survey alone that was answered elsewhere, and gives back "%s"',
    async (typed) => {
      const survey = await play();
      const question = { id: 5, question_type: 'type_open', title: 'What is it?', options: [] };
      await survey.reply(`${PUSH}10`, block('Arriving', { id: 10, questions: [question] }));
      writeInto(controlNamed<HTMLTextAreaElement>('What is it?'), typed);
      await press('Next');
      await survey.reply(OPEN_SURVEYS, { push_surveys: [] });
      TestBed.inject(HttpTestingController).verify();
      expect(survey.events).toEqual(['shown', 'completed', 'survey-completed']);
      if (!typed) expect(toasts()).toEqual(['surveys.already-answered']);
      else
        await vi.waitFor(() =>
          expect(document.querySelector('orvel-lost-text-modal p')?.textContent).toBe(typed),
        );
    },
  );

  it('keeps what was typed and not sent when the user goes back', async () => {
    const survey = await play();
    const questions = [
      { id: 5, question_type: 'type_open', title: 'What is it?', options: [], answer: 'Bread' },
      { id: 6, question_type: 'type_open', title: 'And this?', options: [], required: true },
    ];
    const staying = block('Staying', { id: 11, questions });
    const goOn = async () => {
      await press('Next');
      await survey.reply(`${PUSH}10/answers`, accepted({ next_block_id: 11 }));
      await survey.reply(`${PUSH}11`, staying);
      return controlNamed<HTMLTextAreaElement>('What is it?');
    };
    await survey.reply(`${PUSH}10`, block('Arriving', { id: 10 }));
    const field = await goOn();
    writeInto(field, 'Soup');
    await press('Back');
    await survey.reply(`${PUSH}10`, block('Arriving', { id: 10 }));
    expect((await goOn()).value).toBe('Soup');
  });

  it.each([
    { typed: 'Soup', found: 'Soup' },
    { typed: '', found: undefined },
  ])('gives back $found of a session that ended after $typed and a choice', async ({ typed, found }) => {
    const questions = [
      { id: 5, question_type: 'type_open', title: 'What is it?', options: [] },
      { id: 6, question_type: 'type_close_custom', title: 'Good?', options: [{ id: 71, content: 'Very' }] },
    ];
    const survey = await play();
    const texts = TestBed.inject(UnsentTextsService);
    texts.takeLost('ana@hotel.example');
    await survey.reply(`${PUSH}10`, block('Arriving', { id: 10, questions }));
    writeInto(controlNamed<HTMLTextAreaElement>('What is it?'), typed);
    controlNamed('Very').click();
    survey.fixture.destroy();
    TestBed.inject(SessionService).renew();
    expect(texts.takeLost('ana@hotel.example')).toBe(found);
  });

  it('offers a block once more that could not be loaded, or the one before it', async () => {
    const survey = await play();
    await survey.reply(`${PUSH}10`, block('Arriving', { id: 10 }));
    await press('Next');
    await survey.reply(`${PUSH}10/answers`, accepted({ next_block_id: 11 }));
    await survey.refuse(`${PUSH}11`);
    expect(survey.buttons()).toEqual(['Back', 'Next']);
    expect(controlNamed<HTMLButtonElement>('Next').disabled).toBe(true);
    await press('Try again');
    await survey.refuse(`${PUSH}11`);
    await press('Back');
    await survey.reply(`${PUSH}10`, block('Arriving', { id: 10 }));
    expect(survey.page.textContent).toContain('Arriving');
    expect(survey.buttons()).toEqual(['Cancel', 'Next']);
  });

  it('ends a recognition survey with a word of thanks only', async () => {
    const survey = await play({ surveyType: SurveyType.Recognition, recognitionId: 7 });
    const path = '/recognition_survey/blocks/10';
    await survey.reply(`${path}?internal_recognition_id=7`, block('Thanking', { id: 10 }));
    await press('Next');
    await survey.reply(`${path}/answers?internal_recognition_id=7`, accepted());
    expect(survey.events).toEqual(['shown', 'completed']);
    expect(toasts()).toEqual(['surveys.success']);
  });

  it('asks before an evaluation is over, as often as it is sent', async () => {
    const survey = await play(EVALUATION);
    const about = '?employee_id=7&period_id=8';
    await survey.reply(`/evaluation/blocks/10${about}`, block('Guests', { id: 10 }));
    for (const decision of ['Cancel', 'Submit']) {
      await press('Next');
      await survey.reply(`/evaluation/blocks/10/answers${about}`, accepted());
      expect(survey.events).not.toContain('completed');
      await press(decision, document.querySelector('orvel-master-modal')!);
    }
    const { SurveyCompleted } = AppEventType;
    expect(survey.events).toEqual(['shown', SurveyCompleted, SurveyCompleted, 'completed']);
  });

  it.each([
    { total_correct: 3, total_questions: 4, result: 'pass', scores: ['75%', '3/4'], button: 'Ok' },
    { total_correct: 1, total_questions: 8, result: 'fail', scores: ['13%', '1/8'], button: 'Close' },
    { total_correct: 0, total_questions: 0, result: 'fail', scores: ['0%', '0/0'], button: 'Close' },
  ])('tells of $scores in a knowledge check', async ({ scores, button, ...reply }) => {
    const survey = await play({ surveyType: SurveyType.KnowledgeCheck });
    await survey.reply(`${CHECK}10`, block('Nuts', { id: 10, finish_the_survey: true }));
    await press('Submit');
    await survey.reply(`${CHECK}10/answers`, accepted(reply));
    const results = document.querySelector('orvel-knowledge-check-results-modal')!;
    expect([...results.querySelectorAll('b')].map(textOf)).toEqual(scores);
    await press(button, results);
    expect(survey.events).toEqual([
      'shown',
      'hidden',
      'check completed',
      'update-required-module',
      'update-recommended-module',
      'completed',
    ]);
  });

  it('begins a failed knowledge check anew', async () => {
    const survey = await play({ surveyType: SurveyType.KnowledgeCheck });
    await survey.reply(`${CHECK}10`, block('Nuts', { id: 10 }));
    await press('Next');
    await survey.reply(`${CHECK}10/answers`, accepted({ next_block_id: 11 }));
    await survey.reply(`${CHECK}11`, block('Milk', { id: 11, finish_the_survey: true }));
    await press('Submit');
    await survey.reply(`${CHECK}11/answers`, accepted({ result: 'fail' }));
    await press('Try again');
    await survey.reply(`${CHECK}10`, block('Nuts', { id: 10 }));
    expect(survey.events).toEqual(['shown', 'hidden', 'shown']);
    expect(survey.buttons()).toEqual(['Cancel', 'Next']);
  });

  it.each([
    {
      surveyType: SurveyType.EvaluationReadOnly,
      path: '/evaluations/3/answers',
      role: undefined,
      events: ['shown', 'left', { id: 3, type: 'manager' }],
    },
    {
      surveyType: SurveyType.EvaluationReadOnly,
      path: '/evaluations/3/answers',
      role: EvaluationRole.Evaluated,
      events: ['shown', 'left', { id: 3, type: 'evaluated' }],
    },
    {
      surveyType: SurveyType.KnowledgeCheckReadOnly,
      path: '/knowledge-checks/3',
      role: undefined,
      events: ['shown', 'left'],
    },
  ])('shows $surveyType and goes back from there: $events', async ({ surveyType, path, role, events }) => {
    const survey = await play({ surveyType }, { isReadOnly: true, role });
    await survey.reply(path, block('Guests'));
    expect(survey.buttons()).toEqual(['Return']);
    await press('Return');
    expect(survey.events).toEqual(events);
  });

  it.each([
    { kind: {}, path: `${PUSH}10`, about: '', thanks: ['surveys.success'] },
    { kind: EVALUATION, path: '/evaluation/blocks/10', about: '?employee_id=7&period_id=8', thanks: [] },
  ])(
    'lets the last answers to $path arrive when it is closed too soon',
    async ({ about, kind, path, thanks }) => {
      const survey = await play(kind);
      await survey.reply(path + about, block('Arriving', { id: 10 }));
      await press('Next');
      survey.fixture.destroy();
      if (path.startsWith(PUSH)) confirmOpen();
      answer(`${path}/answers${about}`, accepted());
      expect(survey.events).toEqual(['shown', AppEventType.SurveyCompleted]); // has the lists loaded anew
      expect(toasts()).toEqual(thanks);
    },
  );

  it('loads nothing for a survey without a block', async () => {
    const survey = await play({ firstBlockId: undefined });
    TestBed.inject(HttpTestingController).verify();
    expect(controlNamed<HTMLButtonElement>('Next').disabled).toBe(true);
    await press('Cancel');
    expect(survey.events).toEqual(['shown', 'left']);
  });
});
