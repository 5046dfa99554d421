import { Location } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import {
  AppEventType,
  EventNotifierService,
  NotificationService,
  PushNotificationService,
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
import { CompanyService } from './company.service';
import { QuestionsComponent } from './questions.component';
import { SurveyType } from './survey.models';

const LIST = '/push_surveys?page=1&per_page=100';

const surveys = (...ids: number[]) => ({
  push_surveys: ids.map((id) => ({ id, name: `Survey ${id}`, first_block_id: id * 10 })),
});
const textQuestion = { id: 5, question_type: 'type_open', title: 'What is it?', options: [] };
const block = { block: { id: 1, questions: [textQuestion] } };

describe('QuestionsComponent', () => {
  let company: CompanyService;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideServer(), provideRouter([]), provideTexts()] });
    company = TestBed.inject(CompanyService);
    useFeatures('engagement', 'surveys', 'evaluations', 'zuno', 'knowledgeChecks');
  });

  async function showHost() {
    const fixture = TestBed.createComponent(QuestionsComponent);
    const page = fixture.nativeElement as HTMLElement;
    await fixture.whenStable();
    return {
      fixture,
      title: () => page.querySelector('h2')?.textContent,
      field: () => controlNamed<HTMLTextAreaElement>('What is it?', page),
      async reply(path: string, reply: object) {
        answer(path, reply);
        await fixture.whenStable();
      },
    };
  }

  it('opens the survey that was asked for before it was there, once', async () => {
    company.openSurveyDrawer(61, SurveyType.Survey);
    const host = await showHost();
    await host.reply(LIST, surveys(60, 61));
    expect(host.title()).toBe('Survey 61');
    host.fixture.destroy();
    expect((await showHost()).title()).toBeUndefined();
  });

  it('forgets what the last user asked for', async () => {
    company.openSurveyDrawer(3, SurveyType.KnowledgeCheck, 30, 'Nuts');
    TestBed.inject(SessionService).renew();
    expect((await showHost()).title()).toBeUndefined();
  });

  it('takes no survey from one operator to another', async () => {
    const host = await showHost();
    company.openSurveyDrawer(3, SurveyType.Survey);
    await host.reply(LIST, surveys(3));
    TestBed.inject(SessionService).renew();
    await host.fixture.whenStable();
    expect(host.title()).toBeUndefined();
    company.openSurveyDrawer(3, SurveyType.Survey);
    await host.fixture.whenStable();
    expect(host.title()).toBeUndefined();
  });

  it('begins anew for another colleague', async () => {
    const host = await showHost();
    for (const colleague of [7, 8]) {
      company.openSurveyDrawer(3, SurveyType.Evaluation, 30, 'With guests', 0, colleague, 9);
      await host.fixture.whenStable();
      await host.reply(`/evaluation/blocks/30?employee_id=${colleague}&period_id=9`, block);
      expect(host.field().value).toBe('');
      host.field().value = 'Soup';
    }
  });

  it('tells surveys of the same number apart, and begins each anew', async () => {
    const host = await showHost();
    company.openSurveyDrawer(3, SurveyType.KnowledgeCheck, 30, 'Nuts');
    await host.fixture.whenStable();
    await host.reply('/knowledge-check/3/blocks/30', block);
    host.field().value = 'Soup';

    company.openSurveyDrawer(3, SurveyType.Survey);
    await host.reply(LIST, surveys(3));
    expect(host.title()).toBe('Survey 3');
    await host.reply('/push_survey/blocks/30', block);
    expect(host.field().value).toBe('');
  });

  it('keeps what is typed while the list is loaded again', async () => {
    const host = await showHost();
    company.openSurveyDrawer(3, SurveyType.Survey);
    await host.reply(LIST, surveys(3));
    await host.reply('/push_survey/blocks/30', block);
    controlNamed('Close').click();
    await host.fixture.whenStable();

    company.openSurveyDrawer(3, SurveyType.Survey);
    await host.fixture.whenStable();
    await host.reply('/push_survey/blocks/30', block);
    host.field().value = 'Soup';
    await host.reply(LIST, surveys(3));
    expect(host.field().value).toBe('Soup');
  });

  it.each([
    { way: 'its button', leave: () => controlNamed('Close').click() },
    { way: 'a click beside it', leave: () => document.querySelector<HTMLElement>('.overlay')!.click() },
    { way: 'the step back', leave: () => TestBed.inject(Location).back() },
  ])('keeps what was typed when $way closes the survey, until it is sent', async ({ leave }) => {
    const router = TestBed.inject(Router);
    router.initialNavigation();
    await router.navigateByUrl('/?page=2');
    const unsentTexts = TestBed.inject(UnsentTextsService);
    const host = await showHost();
    const open = async () => {
      company.openSurveyDrawer(3, SurveyType.KnowledgeCheck, 30, 'Nuts');
      await host.fixture.whenStable();
      await host.reply('/knowledge-check/3/blocks/30', block);
    };
    await open();
    expect(unsentTexts.areThere()).toBe(false);
    writeInto(host.field(), 'Soup');
    leave();
    await vi.waitFor(() => expect(host.title()).toBeUndefined());
    expect(unsentTexts.areThere()).toBe(true);

    await open();
    expect(host.field().value).toBe('Soup');
    await press('Next');
    await host.reply('/knowledge-check/3/blocks/1/answers', { errors: {} });
    expect(unsentTexts.areThere()).toBe(false);
  });

  it('closes a survey that was opened again while its last answers were being sent', async () => {
    const host = await showHost();
    const open = async () => {
      company.openSurveyDrawer(3, SurveyType.Survey);
      await host.reply(LIST, surveys(3));
      await host.reply('/push_survey/blocks/30', block);
    };
    await open();
    await press('Next');
    await host.reply(LIST, surveys(3)); // is still open
    await press('Close');
    await open();
    await host.reply('/push_survey/blocks/1/answers', { errors: {} });
    expect(host.title()).toBeUndefined();
  });

  it('leads on from answers that arrive while their block is loaded again', async () => {
    const host = await showHost();
    const open = () => {
      company.openSurveyDrawer(3, SurveyType.Survey);
      return host.reply(LIST, surveys(3));
    };
    await open();
    await host.reply('/push_survey/blocks/30', block);
    await press('Next');
    await host.reply(LIST, surveys(3)); // is still open
    await press('Close');
    await open();
    await host.reply('/push_survey/blocks/1/answers', { errors: {}, next_block_id: 31 });
    await host.reply('/push_survey/blocks/31', block);
    expect(controlNamed('Back')).toBeDefined();
  });

  it.each(['Close', 'Cancel'])(
    'asks before "%s" loses answers that no list leads back to, also while they are being sent',
    async (button) => {
      const host = await showHost();
      const choose = async (answerToQuestion: string) => {
        await vi.waitFor(() => controlNamed(answerToQuestion));
        await press(answerToQuestion);
      };
      company.openSurveyDrawer(3, SurveyType.Recognition, 30, 'Saying thank you', 5);
      await host.fixture.whenStable();
      await host.reply('/recognition_survey/blocks/30?internal_recognition_id=5', block);
      writeInto(host.field(), 'Soup');
      await press(button);
      await choose('Cancel, keep editing');
      await press('Next');
      controlNamed('Close').click();
      await vi.waitFor(() => controlNamed('Exit'));
      refuse('/recognition_survey/blocks/1/answers?internal_recognition_id=5');
      await choose('Cancel, keep editing');
      expect(host.field().value).toBe('Soup');
      await press(button);
      await choose('Exit');
      expect([host.title(), TestBed.inject(UnsentTextsService).areThere()]).toEqual([undefined, false]);
    },
  );

  it('asks before it loses what was changed in an evaluation after that had been sent', async () => {
    const host = await showHost();
    company.openSurveyDrawer(3, SurveyType.Evaluation, 30, 'With guests', 0, 7, 9);
    await host.fixture.whenStable();
    await host.reply('/evaluation/blocks/30?employee_id=7&period_id=9', block);
    writeInto(host.field(), 'Soup');
    await press('Next');
    await host.reply('/evaluation/blocks/1/answers?employee_id=7&period_id=9', { errors: {} });
    const question = await vi.waitFor(() => document.querySelector('orvel-master-modal')!);
    await press('Cancel', question);
    writeInto(host.field(), 'Soup, and fish');
    await press('Close');
    await vi.waitFor(() => controlNamed('Exit'));
    expect(host.field().value).toBe('Soup, and fish');
  });

  it('has the lists on the page loaded anew when the survey is in none any more', async () => {
    const reload = vi.fn();
    TestBed.inject(EventNotifierService).on(AppEventType.SurveyCompleted).subscribe(reload);
    const host = await showHost();
    company.openSurveyDrawer(3, SurveyType.Survey);
    await host.reply(LIST, surveys(4));
    expect(reload).toHaveBeenCalledOnce();
  });

  it('says so when the surveys cannot be had', async () => {
    await showHost();
    company.openSurveyDrawer(3, SurveyType.Survey);
    refuse(LIST);
    const { notifications } = TestBed.inject(NotificationService).notifier;
    expect(notifications.map(({ message }) => message)).toEqual(['common.error']);
  });

  it.each([
    { type: SurveyType.Recognition, features: ['engagement'] },
    { type: SurveyType.Evaluation, features: ['engagement', 'surveys'] },
    { type: SurveyType.KnowledgeCheck, features: ['knowledgeChecks'] },
  ])('opens no $type where only $features is switched on', async ({ type, features }) => {
    useFeatures(...features);
    const host = await showHost();
    company.openSurveyDrawer(3, type, 30, 'Nuts');
    await host.fixture.whenStable();
    expect(host.title()).toBeUndefined();
  });

  it('opens no survey over the next page', async () => {
    const router = TestBed.inject(Router);
    router.resetConfig([{ path: 'schedule', children: [] }]);
    const host = await showHost();
    company.openSurveyDrawer(61, SurveyType.Survey);
    await router.navigateByUrl('/?surveyId=');
    await router.navigateByUrl('/schedule');
    expect(() => answer(LIST, surveys(61))).toThrow('cancelled');
    await host.fixture.whenStable();
    expect(host.title()).toBeUndefined();

    host.fixture.destroy();
    company.openSurveyDrawer(3, SurveyType.KnowledgeCheck, 30, 'Nuts'); // its drawer's code is on its way
    await router.navigateByUrl('/');
    expect((await showHost()).title()).toBeUndefined();
  });

  it('makes way for a notification', async () => {
    const host = await showHost();
    company.openSurveyDrawer(3, SurveyType.KnowledgeCheckReadOnly, 30, 'Nuts', 0, 1, 0, true);
    await host.fixture.whenStable();
    expect(host.title()).toBe('Nuts');
    TestBed.inject(PushNotificationService).closeDrawers();
    await host.fixture.whenStable();
    expect(host.title()).toBeUndefined();
  });
});
