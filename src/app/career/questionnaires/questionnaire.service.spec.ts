import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { answer, provideServer, provideTexts } from '@app/core/testing';
import { Observable } from 'rxjs';
import { AppraisalsService } from './appraisals.service';
import { Questionnaire } from './questionnaire.models';
import { WorkbooksService } from './workbooks.service';

const question = { id: 5, title: 'Which wine?', field_type: 'select', options: [{ id: 7, text: 'Red' }] };
const category = { id: 1, title: 'Wine', enabled: true, questions: [question] };
const item = { id: 7, title: 'Autumn', resource_type: 'workbook', categories: [category] };

function valueOf<Value>(stream: Observable<Value>, path: string, reply: object): Value {
  let value: Value;
  stream.subscribe((next) => (value = next));
  answer(path, reply);
  return value!;
}

describe('Appraisals and workbooks', () => {
  let appraisals: AppraisalsService;
  let workbooks: WorkbooksService;
  beforeEach(() => {
    vi.setSystemTime(new Date(2024, 4, 2, 10));
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
    appraisals = TestBed.inject(AppraisalsService);
    workbooks = TestBed.inject(WorkbooksService);
  });

  const open = (reply: object) =>
    valueOf(workbooks.getWorkbook(7), '/v1/lxp/workbooks/7', { ...item, ...reply });
  const bodyOf = (method: string) =>
    TestBed.inject(HttpTestingController).expectOne((request) => request.method === method).request.body;

  it.each([
    { reply: {}, isLocked: false },
    { reply: { trainee_signoff: true }, isLocked: true },
    { reply: { completed_date: '2024-05-01' }, isLocked: true },
  ])('can be answered until they are handed in or completed: $reply', ({ reply, isLocked }) => {
    const { categories } = open({ ...reply, uncategorised_questions: [question] });
    expect(categories.flatMap(({ questions }) => questions.map(({ disabled }) => disabled))).toEqual([
      isLocked,
      isLocked,
    ]);
  });

  it('have the categories that are switched on, and one for questions without any', () => {
    const titlesOf = ({ categories }: Questionnaire) => categories.map(({ id, title }) => `${id} ${title}`);
    const hidden = { ...category, id: 2, enabled: false };
    expect(titlesOf(open({ categories: [hidden, category], uncategorised_questions: [question] }))).toEqual([
      '1 Wine',
      '-1 Uncategorised questions',
    ]);
    expect(titlesOf(open({ categories: [hidden], uncategorised_questions: [] }))).toEqual([]);
  });

  it.each([
    { guidance_document: {}, guidanceDocument: undefined },
    { guidance_document: { file_name: 'Rules' }, guidanceDocument: { name: 'Rules', url: '' } },
  ])('read $guidance_document as $guidanceDocument', ({ guidance_document, guidanceDocument }) => {
    expect(open({ guidance_document })).toMatchObject({ guidanceDocument });
  });

  it('offer no file that has no address', () => {
    const questions = [{ ...question, file: { file_name: 'Map' } }];
    expect(
      open({ categories: [{ ...category, questions }] }).categories[0].questions[0].file,
    ).toBeUndefined();
  });

  it('send what has changed, and whether they are handed in', () => {
    const workbook = open({ trainee_signoff: true });
    const changes = [
      { id: 5, answer: null, note: '' },
      { id: 6, answer: '[3,7]', note: 'Both' },
    ];
    workbooks.patchWorkbook(workbook, changes, [{ id: 9, traineeAnswer: 'Taste' }]).subscribe();
    const body = {
      trainee_signoff: true,
      answers: [
        { answer: '', question: 5 },
        { answer: '[3,7]', question: 6, additional_notes: 'Both' },
      ],
      action_plans: [{ answer: 'Taste', question: 9 }],
    };
    expect(JSON.parse(JSON.stringify(bodyOf('PATCH')))).toEqual({ ...body, request_a_review: false });

    const appraisal = valueOf(appraisals.getAppraisal(7), '/v1/lxp/appraisals/7', item);
    appraisals.patchAppraisal(appraisal, [], []).subscribe();
    expect(JSON.parse(JSON.stringify(bodyOf('PATCH')))).toEqual({
      trainee_signoff: false,
      answers: [],
      action_plans: [],
    });
  });

  it('send a file with its note, or the note alone', () => {
    const file = new File(['Red'], 'wine.txt');
    appraisals.postFileAnswer(file, 5, '').subscribe();
    expect([...bodyOf('POST')]).toEqual([
      ['question', '5'],
      ['file', file],
    ]);
    appraisals.putFileAnswer(undefined, 5, 'Dry', 50).subscribe();
    expect([...bodyOf('PUT')]).toEqual([
      ['question', '5'],
      ['additional_notes', 'Dry'],
    ]);
  });

  it.each([
    { reply: { due_date: '2024-05-02' }, tile: { dueDate: new Date(2024, 4, 2), isOverdue: false } },
    { reply: { due_date: '2024-05-01' }, tile: { isOverdue: true } },
    { reply: { due_date: '2024-05-01', completed_date: '2024-04-30' }, tile: { isOverdue: false } },
    { reply: { due_date: null }, tile: { dueDate: null, isOverdue: false } },
    {
      reply: { status: { label: 'Fertig', value: 'complete' } },
      tile: { status: 'Fertig', isCompleted: true },
    },
  ])('are listed with $reply as $tile', ({ reply, tile }) => {
    const listed = { id: 7, title: 'Wine (red)', reviewer: 'Jonas', ...reply };
    expect(valueOf(appraisals.getAppraisals(), '/v1/lxp/appraisals', [listed])).toEqual([
      expect.objectContaining({ type: 'appraisal', appraiser: 'Jonas', ...tile }),
    ]);
    expect(valueOf(workbooks.getWorkbooks(), '/v1/lxp/workbooks', [listed])).toEqual([
      expect.objectContaining({ type: 'workbook', reviewer: 'Jonas', ...tile }),
    ]);
  });
});
