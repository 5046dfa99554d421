import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { answer, provideServer, provideTexts } from '@app/core/testing';
import { Observable } from 'rxjs';
import { recognitionReply, recognitionsReply } from '../testing';
import { RecognitionReply } from './recognition-details.mapper';
import { RecognitionDetails } from './recognition.models';
import { RecognitionService } from './recognition.service';

const people = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: index, name_initials: `P${index}` }));

describe('RecognitionService', () => {
  beforeEach(() => TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] }));

  function read(reply: object): readonly RecognitionDetails[] {
    let recognitions: readonly RecognitionDetails[] = [];
    TestBed.inject(RecognitionService)
      .getTimeLineRecognitions(2)
      .subscribe(({ items }) => (recognitions = items));
    answer('/v1/eng/recognitions/timeline?page=2', reply);
    return recognitions;
  }

  it.each<{ case: string; reply: Partial<RecognitionReply>; shown: object }>([
    {
      case: 'one colleague',
      reply: {},
      shown: { recognitionType: 'Internal', canReply: true, responses: [] },
    },
    { case: 'one who may not answer', reply: { can_reply: false }, shown: { canReply: false } },
    {
      case: 'a group without a name, people or answers',
      reply: { group_name: null, employees_recognized: null, responses: null },
      shown: { recognitionType: 'Group', canReply: false, responses: [], recognizedUser: { group: [] } },
    },
    {
      case: 'no reason and no answer',
      reply: { reason: null, response: null },
      shown: { type: undefined, iconURL: undefined, response: undefined },
    },
  ])('reads a recognition of $case', ({ reply, shown }) => {
    expect(read(recognitionsReply([recognitionReply(reply)]))).toMatchObject([shown]);
  });

  it.each([
    { count: 5, last: 'P4' },
    { count: 7, last: '+2' },
  ])('shows $count faces up to "$last"', ({ count, last }) => {
    const reply = recognitionReply({ group_name: 'Terrace', employees_recognized: people(count) });
    const [recognition] = read(recognitionsReply([reply]));
    const { group } = recognition.recognizedUser as { group: { initials: string }[] };
    expect(group.at(-1)).toEqual({ initials: last, avatarUrl: '' });
  });

  it('takes both recognitions of one entry, that of the colleague first', () => {
    const recognition_object = {
      groupal_recognition: recognitionReply({ group_name: 'Terrace' }),
      internal_recognition: recognitionReply(),
    };
    const reply = { ...recognitionsReply([]), recognitions: [{ recognition_object }] };
    expect(read(reply).map(({ recognitionType }) => recognitionType)).toEqual(['Internal', 'Group']);
  });

  it.each<{ send: (service: RecognitionService) => Observable<unknown>; path: string; body: object }>([
    {
      send: (service) =>
        service.createInternalRecognition(7, { recognitionReasonId: 2, relationship: -1, comment: 'Thanks' }),
      path: 'employees/7/internal_recognitions',
      body: { recognition_reason_id: 2, position: -1, comment: 'Thanks' },
    },
    {
      send: (service) =>
        service.createGroupRecognition({
          recognitionReasonId: 2,
          groupName: 'Terrace',
          comment: 'Thanks',
          employeeIds: [7, 8],
        }),
      path: 'groupal_recognitions',
      body: {
        groupal_recognition: {
          recognition_reason_id: 2,
          group_name: 'Terrace',
          comment: 'Thanks',
          employee_ids: [7, 8],
        },
      },
    },
  ])('sends a recognition to $path', ({ send, path, body }) => {
    send(TestBed.inject(RecognitionService)).subscribe();
    const call = TestBed.inject(HttpTestingController).expectOne(({ url }) =>
      url.endsWith(`/v1/eng/${path}`),
    );
    expect(call.request.body).toEqual(body);
  });
});
