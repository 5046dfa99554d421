import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { chooseFiles, press, provideServer, provideTexts, toasts, write } from '@app/core/testing';
import { careerRoutes } from '../career.routes';

const FILE = 'https://files.test/door.png';

const question = (id: number, field_type: string, details: object = {}) => ({
  id,
  title: `Question ${id}`,
  field_type,
  options: [],
  trainee_can_answer: true,
  required_for_trainee: false,
  additional_text_field: false,
  answers: {},
  ...details,
});

const stored = (id: number, answer: unknown = FILE, filename = 'door.png') => ({
  answers: { trainee: { id, answer, filename } },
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

const fetchFile = vi.fn();

beforeEach(() => {
  fetchFile.mockResolvedValue(new Response('…'));
  vi.stubGlobal('fetch', fetchFile);
  Element.prototype.scrollIntoView = vi.fn();
  const pages = [
    { path: 'career', children: careerRoutes },
    { path: 'home', children: [] },
  ];
  TestBed.configureTestingModule({
    providers: [provideRouter(pages, withComponentInputBinding()), provideServer(), provideTexts()],
  });
});

/** The call under way, as "PATCH appraisals/7". There is never more than one. */
function nextCall(): { name: string; body: Record<string, unknown>; call: TestRequest } {
  const calls = TestBed.inject(HttpTestingController).match(() => true);
  expect(calls).toHaveLength(1);
  const [call] = calls;
  const name = `${call.request.method} ${call.request.url.split('/lxp/')[1]}`;
  const { body } = call.request;
  return { call, name, body: body instanceof FormData ? Object.fromEntries(body) : body };
}

async function openItem(reply: object, kind = 'appraisals') {
  const harness = await RouterTestingHarness.create();
  const router = TestBed.inject(Router);
  const settle = () => harness.fixture.whenStable();
  await harness.navigateByUrl(`/career/${kind}/7/Autumn`);
  nextCall().call.flush(reply);
  await settle();
  const page = harness.routeNativeElement!;
  return {
    page,
    settle,
    async answer(reply: object | null): Promise<string> {
      const { call, name } = nextCall();
      call.flush(reply);
      await settle();
      return name;
    },
    async refuse(status = 500): Promise<string> {
      const { call, name } = nextCall();
      if (status) call.flush(null, { status, statusText: '' });
      else call.error(new ProgressEvent('error'));
      await settle();
      return name;
    },
    /** Goes home, unless the user is kept. */
    leave: async () => {
      const hasLeft = router.navigateByUrl('/home');
      await settle();
      return hasLeft;
    },
    url: () => router.url,
  };
}

const picked = new File(['…'], 'cellar.png');

describe('An appraisal', () => {
  it('is not handed in by the save that follows a failed submission', async () => {
    const { answer, refuse, settle } = await openItem(item([question(1, 'text')]));
    await write('Question 1', 'Wine');
    await press('Submit');
    await vi.waitFor(() => press('Yes, submit'));
    await settle();
    expect(await refuse()).toBe('PATCH appraisals/7');
    expect(toasts()).toEqual(['questionnaire.save-error']);

    await press('Save progress');
    expect(await answer(item([question(1, 'text')]))).toBe('GET appraisals/7');
    const { body } = nextCall();
    expect(body).toMatchObject({ trainee_signoff: false, answers: [{ question: 1, answer: 'Wine' }] });
  });

  it('takes the files first, then the answers with the submission', async () => {
    const { answer } = await openItem(item([question(1, 'file', stored(10)), question(2, 'file')]));
    await press('Delete: door.png');
    await chooseFiles([picked], document.querySelectorAll<HTMLInputElement>('input[type=file]')[1]);
    await press('Submit');
    await vi.waitFor(() => press('Yes, submit'));
    const emptied = item([question(1, 'file', stored(10, '')), question(2, 'file')]);
    expect(await answer(emptied)).toBe('POST appraisals/7/delete_file');
    expect(await answer(null)).toBe('POST trainee-appraisal-value');
    const { body, name } = nextCall();
    expect([name, body['trainee_signoff']]).toEqual(['PATCH appraisals/7', true]);
  });
});
