import { Location } from '@angular/common';
import { HttpTestingController } from '@angular/common/http/testing';
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { NotificationService, SECURED_REQUEST, UnsentTextsService } from '@app/core';
import {
  answer,
  chooseFiles,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  useSettings,
} from '@app/core/testing';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { firstValueFrom } from 'rxjs';
import { ExternalTrainingDetailsComponent } from './external-training-details.component';
import { ExternalTrainingReply } from './external-training.mapper';
import { ExternalTrainingService } from './external-training.service';

const ATTACHMENTS = '/v1/lxp/trainee-external-training-attachment';

const session = (id: number, start_date: string) => ({ id, title: `Session ${id}`, start_date });
const booking = (id: number, has_attended: boolean) => ({
  id,
  has_attended,
  training_session: session(id * 10, '2024-05-01T09:00'),
});

beforeEach(() => {
  // Until its card is there, a tile shows its title.
  const cards = { provide: TILE_CARDS_LOADER, useValue: () => new Promise(() => undefined) };
  TestBed.configureTestingModule({
    providers: [provideRouter([]), provideServer(), provideTexts(), cards],
  });
});

it('lists what is still to do first, then by due date and title', async () => {
  const list = firstValueFrom(TestBed.inject(ExternalTrainingService).getExternalTrainings());
  answer('/v1/lxp/external-training', [
    { id: 1, title: 'Done', status: 'COMPLETE', due_date: '2024-03-01' },
    { id: 2, title: 'Some day', status: 'Incomplete', due_date: null },
    { id: 3, title: 'Wine', status: 'Incomplete', due_date: '2024-03-03T08:00' },
    { id: 4, title: 'Cheese', status: 'In progress', due_date: '2024-03-03T17:00' },
  ]);
  expect((await list).map(({ id }) => id)).toEqual([4, 3, 2, 1]);
});

describe('The request for a certificate', () => {
  useSettings({ apiEndpoint: 'https://learning.test/api' });

  it.each([
    { url: 'https://learning.test/api/certificates/7', hasToken: true },
    { url: 'https://LEARNING.test:443/api/certificates/7', hasToken: true },
    { url: 'https://learning.test/api/../certificates/7', hasToken: false },
    { url: 'https://learning.test.elsewhere.test/api/certificates/7', hasToken: false },
    { url: 'https://learning.test@elsewhere.test/api/certificates/7', hasToken: false },
  ])('takes the token of the user to $url: $hasToken', ({ url, hasToken }) => {
    void TestBed.inject(ExternalTrainingService).getCertificateAddress(url);
    const { request } = TestBed.inject(HttpTestingController).expectOne(url);
    expect(request.context.get(SECURED_REQUEST)).toBe(hasToken);
  });
});

describe('The page of an outside training', () => {
  async function open(details: Partial<ExternalTrainingReply>) {
    const fixture = TestBed.createComponent(ExternalTrainingDetailsComponent, {
      bindings: [inputBinding('id', () => '42')],
    });
    await fixture.whenStable();
    answer('/v1/lxp/external-training/42', { id: 42, title: 'Sommelier', ...details });
    await fixture.whenStable();
    return { fixture, page: fixture.nativeElement as HTMLElement };
  }

  it.each([
    {
      upcoming_sessions: [session(2, '2030-02-02T09:00'), session(1, '2030-01-01T09:00')],
      booked_sessions: [booking(5, false)],
      shown: ['Session 1', 'Session 2'],
    },
    {
      upcoming_sessions: [session(1, '2030-01-01T09:00')],
      booked_sessions: [booking(5, true), booking(6, false)],
      shown: ['Session 50'],
    },
    { upcoming_sessions: [], booked_sessions: [booking(5, false)], shown: ['Session 50'] },
    { upcoming_sessions: null, booked_sessions: null, shown: [] },
  ])('shows $shown', async ({ shown, ...sessions }) => {
    const { page } = await open(sessions);
    const titles = [...page.querySelectorAll('orvel-tile-wrapper')].map(textOf);
    expect(titles).toEqual(shown);
  });

  it('sends evidence once, and goes back when all of it is stored', async () => {
    vi.spyOn(history, 'length', 'get').mockReturnValue(2);
    const goBack = vi.spyOn(TestBed.inject(Location), 'back');
    await open({ allow_trainee_upload: true });
    const isAskedBeforeLeaving = () => TestBed.inject(UnsentTextsService).areThere();
    const files = ['notes.pdf', 'glass.jpg'].map((name) => new File(['…'], name));
    await chooseFiles(files);

    await press('Submit');
    await press('Submit');
    const first = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(ATTACHMENTS));
    const form = first.request.body as FormData;
    expect([...form.keys()]).toEqual(['trainee_external_training', 'filename', 'file']);
    expect([form.get('trainee_external_training'), form.get('filename')]).toEqual(['42', 'notes.pdf']);
    first.flush(null);
    refuse(ATTACHMENTS);
    expect([goBack.mock.calls.length, isAskedBeforeLeaving()]).toEqual([0, true]);

    await press('Submit');
    answer(ATTACHMENTS, null);
    expect([goBack.mock.calls.length, isAskedBeforeLeaving()]).toEqual([1, false]);
    expect(TestBed.inject(NotificationService).notifier.notifications).toEqual([
      { type: 'error', message: 'glass.jpg, There was a problem uploading the file.' },
      { type: 'success', message: 'competences.success.file-uploaded' },
    ]);
  });

  it('lets those stay where they are who have left during the upload, and shows it to them when they are back', async () => {
    const goBack = vi.spyOn(TestBed.inject(Location), 'back');
    const { fixture, page } = await open({ allow_trainee_upload: true });
    await chooseFiles([new File(['…'], 'notes.pdf')]);
    controlNamed('Submit', page).click();
    fixture.destroy();
    const again = await open({ allow_trainee_upload: true });
    answer(ATTACHMENTS, null);
    await again.fixture.whenStable();
    const trainee_uploads = [{ filename: 'notes.pdf', attachment_url: 'https://files.test/1' }];
    answer('/v1/lxp/external-training/42', { id: 42, allow_trainee_upload: true, trainee_uploads });
    await again.fixture.whenStable();
    expect(again.page.textContent).toContain('notes.pdf');
    expect(goBack).not.toHaveBeenCalled();
  });
});
