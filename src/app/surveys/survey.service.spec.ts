import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideServer, useSettings } from '@app/core/testing';
import { Observable, firstValueFrom } from 'rxjs';
import { SurveyBlock } from './block/survey-block.models';
import { SurveyService } from './survey.service';

const ENGAGEMENT = 'https://engagement.test/v1/eng';
const LEARNING = 'https://learning.test/v1/lxp';

const ANSWERS = [{ question_id: 5, content: 'Ana' }];

describe('SurveyService', () => {
  useSettings({ engagementApiEndpoint: 'https://engagement.test', apiEndpoint: 'https://learning.test' });

  let service: SurveyService;
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: provideServer() });
    service = TestBed.inject(SurveyService);
  });

  /** What comes of a request to this address. */
  function expectCall(call$: Observable<unknown>, url: string, reply: object) {
    const result = firstValueFrom(call$);
    const call = TestBed.inject(HttpTestingController).expectOne(url);
    call.flush(reply);
    return { body: call.request.body as unknown, result };
  }

  it.each<{ ask: () => Observable<SurveyBlock>; url: string }>([
    { ask: () => service.getSurveyBlock(4), url: `${ENGAGEMENT}/push_survey/blocks/4` },
    {
      ask: () => service.getRecogntionSurveyBlock(4, 7),
      url: `${ENGAGEMENT}/recognition_survey/blocks/4?internal_recognition_id=7`,
    },
    {
      ask: () => service.getEvaluationSurveyBlock(4, 7, 8),
      url: `${ENGAGEMENT}/evaluation/blocks/4?employee_id=7&period_id=8`,
    },
    { ask: () => service.getEvaluationSurveyReadOnlyBlock(4), url: `${ENGAGEMENT}/evaluations/4/answers` },
    { ask: () => service.getKnowledgeCheckBlock(7, 4), url: `${LEARNING}/knowledge-check/7/blocks/4` },
    { ask: () => service.getKnowledgeCheckReadOnlyBlock(7), url: `${LEARNING}/knowledge-checks/7` },
  ])('asks $url for a block', async ({ ask, url }) => {
    const { result } = expectCall(ask(), url, {
      block: {
        id: 4,
        title: 'Arriving',
        questions: [
          {
            id: 5,
            title: 'How was it?',
            min_choices: 1,
            max_choices: 2,
            options: [{ id: 6, content: 'Fine' }],
            answer: 6,
          },
        ],
      },
    });
    expect(await result).toMatchObject({
      title: 'Arriving',
      questions: [
        {
          title: 'How was it?',
          minChoices: 1,
          maxChoices: 2,
          options: [{ key: 6, label: 'Fine' }],
          answer: 6,
        },
      ],
    });
  });

  it.each<{ send: () => Observable<unknown>; url: string; body: object }>([
    {
      send: () => service.postSurveyAnswers(4, { push_answers: ANSWERS }),
      url: `${ENGAGEMENT}/push_survey/blocks/4/answers`,
      body: { push_answers: ANSWERS },
    },
    {
      send: () => service.postRecognitionSurveyAnswers(4, { push_answers: ANSWERS }, 7),
      url: `${ENGAGEMENT}/recognition_survey/blocks/4/answers?internal_recognition_id=7`,
      body: { answers: ANSWERS },
    },
    {
      send: () => service.postEvaluationSurveyAnswers(4, { push_answers: ANSWERS }, 7, 8),
      url: `${ENGAGEMENT}/evaluation/blocks/4/answers?employee_id=7&period_id=8`,
      body: { answers: ANSWERS },
    },
    {
      send: () => service.postKnowledgeCheckAnswers(7, 4, { push_answers: ANSWERS }),
      url: `${LEARNING}/knowledge-check/7/blocks/4/answers`,
      body: { push_answers: ANSWERS },
    },
  ])('sends answers to $url', ({ send, url, body }) => {
    expect(expectCall(send(), url, { errors: {} }).body).toEqual(body);
  });
});
