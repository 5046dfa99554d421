import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { HttpTestingController } from '@angular/common/http/testing';
import { AppEventType, EventNotifierService, NotificationService, SessionService } from '@app/core';
import {
  answer,
  chooseFiles,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  toasts,
} from '@app/core/testing';
import { Tile } from '@app/tiles';
import { Bookmark } from '../favourites/bookmark';
import { LearningItemDetailsDrawerComponent } from './learning-item-details-drawer.component';
import { LearningItemService } from './learning-item.service';

@Component({
  imports: [LearningItemDetailsDrawerComponent],
  template: `
    @if (item(); as item) {
      <orvel-learning-item-details-drawer [initialData]="item" />
    }
  `,
})
class PanelsComponent {
  readonly item = toSignal(inject(LearningItemService).initLearningItemData$);
}

const MODULE: Tile = { id: 7, type: 'module', title: 'Allergens', assignmentCategory: 'Required' };
const COMPETENCE: Tile = { id: 9, type: 'competence', title: 'Advising on wine' };

const SCALE = [1, 2, 3, 4].map((value) => ({ id: value, rating_value: value, text: `Step ${value}` }));
const ATTACHMENTS = '/v1/lxp/trainee-competence-attachment';

describe('LearningItemDetailsDrawerComponent', () => {
  async function open(tile: Tile, reply?: object) {
    TestBed.configureTestingModule({ providers: [provideRouter([]), provideServer(), provideTexts()] });
    const fixture = TestBed.createComponent(PanelsComponent);
    const page: HTMLElement = fixture.nativeElement;
    const show = async (next: Tile, details?: object) => {
      TestBed.inject(LearningItemService).initialDataSrc$.next(next);
      await fixture.whenStable();
      if (!details) return;
      const path = next.type === 'module' ? '/v2/lxp/module' : '/v1/lxp/trainee-competences';
      answer(`${path}/${next.id}`, { id: next.id, title: next.title, resource_type: next.type, ...details });
      await fixture.whenStable();
    };
    await show(tile, reply);
    return { fixture, page, show };
  }

  const buttons = (page: HTMLElement) => [...page.querySelectorAll('footer button')].map(textOf);

  const choose = (...names: string[]) =>
    chooseFiles(names.map((name) => new File(['photo'], name, { lastModified: 1 })));

  it('opens with the title, and offers to try again when there are no details', async () => {
    const { fixture, page } = await open(MODULE);
    expect(page.querySelector('h2')!.textContent).toBe('Allergens');
    expect(page.querySelector('orvel-spinner')).not.toBeNull();
    refuse('/v2/lxp/module/7');
    await fixture.whenStable();
    await press('Try again');
    answer('/v2/lxp/module/7', { id: 7, title: 'Allergens', resource_type: 'module' });
    await fixture.whenStable();
    expect(buttons(page)).toEqual(['Close', 'Launch module']);

    await press('Back');
    expect(page.querySelector('orvel-drawer')).toBeNull();
  });

  it('shows only the item that was opened last', async () => {
    const { page, show } = await open(MODULE);
    await show(COMPETENCE, { description: 'Recommends a wine.' });
    TestBed.inject(HttpTestingController).verify({ ignoreCancelled: true });
    expect(page.querySelector('h2')!.textContent).toBe('Advising on wine');
    expect(page.textContent).toContain('Recommends a wine.');
  });

  it('tells the other screens once, when it closes, that a module was launched', async () => {
    vi.spyOn(window, 'open').mockReturnValue({} as Window);
    const { page } = await open(MODULE, { launch_url: 'https://modules.test/7' });
    const showToast = vi.spyOn(TestBed.inject(NotificationService), 'showToast');
    const events: AppEventType[] = [];
    TestBed.inject(EventNotifierService)
      .on(...Object.values(AppEventType))
      .subscribe(({ type }) => events.push(type));
    await press('Launch module');
    await press('Launch module');
    expect(window.open).toHaveBeenCalledTimes(2);
    document.dispatchEvent(new Event('visibilitychange')); // the user is back from it
    const status = { label: 'Complete', value: 'COMPLETE' };
    answer('/v2/lxp/module/7', { id: 7, title: 'Allergens', resource_type: 'module', status });
    await vi.waitFor(() => expect(textOf(page.querySelector('orvel-badge')!)).toBe('Complete'));
    await vi.waitFor(() => expect(showToast).toHaveBeenCalledTimes(2));
    expect(events).toEqual([]);
    await press('Close');
    expect(events).toEqual([AppEventType.UpdateRequiredModule]);
  });

  it('forgets the item and what was launched when the session ends', async () => {
    const { fixture, page, show } = await open(MODULE, {});
    await press('Launch module');
    TestBed.inject(SessionService).renew();
    await fixture.whenStable();
    expect(page.querySelector('orvel-drawer')).toBeNull();

    const emitEvent = vi.spyOn(TestBed.inject(EventNotifierService), 'emitEvent');
    await show(COMPETENCE, {});
    await press('Close');
    expect(emitEvent).not.toHaveBeenCalled();
  });

  it.each([
    { reply: {}, names: ['Close'] },
    { reply: { qr_code_url: 'https://codes.test/9' }, names: ['Close', 'Show QR'] },
    { reply: { allow_trainee_upload: true }, names: ['Close', 'Submit'] },
  ])('offers $names for a competence with $reply', async ({ reply, names }) => {
    const { page } = await open(COMPETENCE, reply);
    expect(buttons(page)).toEqual(names);
  });

  it('stays open until all of the evidence is stored, and sends none of it twice', async () => {
    const { fixture, page } = await open(COMPETENCE, {
      allow_trainee_upload: true,
      allow_learner_rating: true,
    });
    answer('/v1/lxp/company-rating', SCALE);
    await fixture.whenStable();
    const submit = controlNamed<HTMLButtonElement>('Submit', page);
    expect(submit.disabled).toBe(true);

    controlNamed('Step 3', page).click();
    await choose('plate.jpg', 'tray.jpg');
    await press('Submit');
    await press('Submit');
    const server = TestBed.inject(HttpTestingController);
    const rating = server.expectOne(({ method }) => method === 'PATCH');
    expect(rating.request.body).toEqual({ learner_self_rating: 0.75 });
    rating.flush({ id: 9, title: 'Advising on wine', resource_type: 'competence' });
    answer(ATTACHMENTS, {});
    refuse(ATTACHMENTS);
    await fixture.whenStable();
    expect(toasts()).toEqual([
      'competences.success.rating-updated',
      'tray.jpg, There was a problem uploading the file.',
    ]);

    await choose('plate.jpg', 'tray.jpg');
    await press('Submit');
    server.expectOne(({ method }) => method === 'PATCH').flush({ resource_type: 'competence' });
    const upload = server.expectOne(({ url }) => url.endsWith(ATTACHMENTS));
    expect(upload.request.body.get('filename')).toBe('tray.jpg');
    upload.flush({});
    await vi.waitFor(() => expect(page.querySelector('orvel-drawer')).toBeNull());
  });

  it('asks before a rating or evidence that was not sent is lost', async () => {
    const { fixture, page } = await open(COMPETENCE, {
      allow_trainee_upload: true,
      allow_learner_rating: true,
    });
    answer('/v1/lxp/company-rating', SCALE);
    await fixture.whenStable();
    await press('Step 3');
    await press('Close');
    (await vi.waitFor(() => controlNamed('Cancel, keep editing'))).click();
    await fixture.whenStable();
    expect(controlNamed<HTMLInputElement>('Step 3', page).checked).toBe(true);
  });

  it('finds evidence whose answer got lost, and not what was there before', async () => {
    const upload = (id: number) => ({
      id,
      filename: 'plate.jpg',
      attachment_url: `https://files.test/${id}`,
    });
    const reply = (...trainee_uploads: object[]) => ({ allow_trainee_upload: true, trainee_uploads });
    const { page } = await open(COMPETENCE, reply(upload(1)));
    await choose('plate.jpg');
    await press('Submit');
    refuse(ATTACHMENTS, 0);
    answer('/v1/lxp/trainee-competences/9', { resource_type: 'competence', ...reply(upload(1)) });
    await press('Submit');
    answer('/v1/lxp/trainee-competences/9', { resource_type: 'competence', ...reply(upload(1), upload(2)) });
    await vi.waitFor(() => expect(page.querySelector('orvel-drawer')).toBeNull());
  });

  it('takes no other photo of the same name for the one whose answer got lost', async () => {
    const { fixture } = await open(COMPETENCE, { allow_trainee_upload: true });
    await chooseFiles([1, 2].map((lastModified) => new File(['photo'], 'image.jpg', { lastModified })));
    await press('Submit');
    answer(ATTACHMENTS, {});
    refuse(ATTACHMENTS, 0);
    const trainee_uploads = [{ id: 1, filename: 'image.jpg' }];
    answer('/v1/lxp/trainee-competences/9', { resource_type: 'competence', trainee_uploads });
    await fixture.whenStable();
    expect(toasts()).toEqual(['image.jpg, There was a problem uploading the file.']);
  });

  it('stays open for what was chosen while the rest was on its way', async () => {
    const { fixture, page } = await open(COMPETENCE, { allow_trainee_upload: true });
    for (const name of ['plate.jpg', 'tray.jpg']) {
      await choose(name);
      await press('Submit');
    }
    answer(ATTACHMENTS, {});
    await fixture.whenStable();
    await press('Submit');
    answer(ATTACHMENTS, {});
    await vi.waitFor(() => expect(page.querySelector('orvel-drawer')).toBeNull());
  });

  it('leaves open what was opened while evidence was on its way', async () => {
    const { fixture, page, show } = await open(COMPETENCE, { allow_trainee_upload: true });
    await choose('plate.jpg');
    await press('Submit');
    await press('Close');
    await show(MODULE, {});
    answer(ATTACHMENTS, {});
    await fixture.whenStable();
    expect(toasts()).toEqual(['competences.success.file-uploaded']);
    expect(page.querySelector('h2')!.textContent).toBe('Allergens');
  });

  it('tells the list behind it what the service says of the bookmark', async () => {
    const tile = { ...MODULE, isFavourite: true };
    await open(tile, { favourite: false });
    const bookmark = TestBed.runInInjectionContext(() => new Bookmark(signal(tile), () => 'module'));
    expect(bookmark.isMarked()).toBe(false);
    await press('Favourites');
    answer('/v1/lxp/favourites/add_to_favourites', {});
    expect([bookmark.isMarked(), controlNamed('Favourites').getAttribute('aria-pressed')]).toEqual([
      true,
      'true',
    ]);
  });

  it('shows what is stored when it was closed and opened again on the way', async () => {
    const details = { allow_learner_rating: true, learner_self_rating: 0.25 };
    const { fixture, page, show } = await open(COMPETENCE, details);
    answer('/v1/lxp/company-rating', SCALE);
    await fixture.whenStable();
    await press('Step 3');
    await press('Submit');
    await press('Close');
    await show(COMPETENCE, details);
    answer('/v1/lxp/company-rating', SCALE);
    const server = TestBed.inject(HttpTestingController);
    server.expectOne(({ method }) => method === 'PATCH').flush({ resource_type: 'competence' });
    await fixture.whenStable();
    answer('/v1/lxp/trainee-competences/9', {
      id: 9,
      title: COMPETENCE.title,
      resource_type: 'competence',
      ...details,
      learner_self_rating: 0.75,
    });
    await fixture.whenStable();
    expect(controlNamed<HTMLInputElement>('Step 3', page).checked).toBe(true);
  });

  it('takes away an upload also when the drawer was closed and opened again on the way', async () => {
    const details = { allow_trainee_upload: true, trainee_uploads: [{ id: 1, filename: 'plate.jpg' }] };
    const { fixture, page, show } = await open(COMPETENCE, details);
    await press('Delete: plate.jpg');
    await press('Close');
    await show(COMPETENCE, details);
    answer(`${ATTACHMENTS}/1`, null);
    await fixture.whenStable();
    answer('/v1/lxp/trainee-competences/9', { resource_type: 'competence', allow_trainee_upload: true });
    await fixture.whenStable();
    expect(page.querySelectorAll('li')).toHaveLength(0);
  });

  it('takes away exactly the uploads that are gone', async () => {
    const trainee_uploads = [1, 2, 3].map((id) => ({ id, filename: `${id}.jpg`, attachment_url: '' }));
    const { fixture, page } = await open(COMPETENCE, { allow_trainee_upload: true, trainee_uploads });
    for (const name of ['1.jpg', '2.jpg', '3.jpg']) await press(`Delete: ${name}`);
    refuse(`${ATTACHMENTS}/2`);
    answer(`${ATTACHMENTS}/1`, null);
    answer(`${ATTACHMENTS}/3`, null);
    await fixture.whenStable();
    expect([...page.querySelectorAll('li')].map(textOf)).toEqual(['2.jpg']);
    expect(toasts()).toEqual(['common.error']);
  });
});
