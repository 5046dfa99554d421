import { HttpTestingController } from '@angular/common/http/testing';
import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { AppEvent, AppEventType, EventNotifierService, SessionService, UnsentTextsService } from '@app/core';
import {
  answer,
  chooseFiles,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  toasts,
  write,
} from '@app/core/testing';
import { postDetailsReply, roomPostsReply } from '../../testing';
import { EditablePostReply } from '../editable-post.mapper';
import { FeedService } from '../feed.service';
import { buildMentionMarkup } from '../mentions/mention-markup';
import { PostDrawerComponent } from './post-drawer.component';

const MEI = buildMentionMarkup(1203, '@Mei');
const STORED: EditablePostReply = {
  id: 139,
  title: 'Welcome',
  content: `<strong>New:</strong> ${MEI}`,
  images: [
    { id: 5, url: '/team.jpg', filename: 'Team.photo.JPG' },
    { id: 6, url: '/bar.jpg', filename: 'bar' },
  ],
  files: [{ id: 8, filename: 'Rota.odt', content_type: '', url: '/rota.odt' }],
};

const file = (name: string, lastModified = 0, type = '') => new File(['…'], name, { lastModified, type });

async function open(postId?: number) {
  TestBed.inject(FeedService).setSelectedRoomId(22);
  const closed = vi.fn();
  const events: AppEvent[] = [];
  TestBed.inject(EventNotifierService)
    .on(AppEventType.PostUpdated)
    .subscribe((event) => events.push(event));
  const fixture = TestBed.createComponent(PostDrawerComponent, {
    bindings: [inputBinding('postId', () => postId), outputBinding('closeDrawer', closed)],
  });
  await fixture.whenStable();
  if (!postId) answer('/v1/eng/rooms/22/posts?page=1', roomPostsReply([]));
  const page = fixture.nativeElement as HTMLElement;

  const sent = (path: string) => {
    const calls = TestBed.inject(HttpTestingController).match(({ url }) => url.endsWith(path));
    expect(calls).toHaveLength(1);
    const fields = [...(calls[0].request.body as FormData)];
    return {
      call: calls[0],
      fields: fields.map(([name, value]) => [name, value instanceof File ? value.name : value]),
    };
  };
  return { closed, events, fixture, page, sent };
}

describe('PostDrawerComponent', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideRouter([]), provideServer(), provideTexts()] });
  });

  it('sends a new post once, and keeps all of it when that fails', async () => {
    const { closed, events, fixture, page, sent } = await open();
    expect(controlNamed<HTMLButtonElement>('Send', page).disabled).toBe(true);
    await write('Title', 'Sunset menu');
    await write('What do you want to post?', 'Taste it <today>!');
    expect(controlNamed<HTMLButtonElement>('Send', page).disabled).toBe(true);
    expect(page.textContent).toContain('Content within <> tags is not allowed');
    await write('What do you want to post?', 'Taste it at 17:30!');
    await chooseFiles([file('terrace.mov', 0, 'video/quicktime')]);
    const photos = [file('Menu.pdf', 1), file('Menu.pdf', 2)];
    await chooseFiles(photos);
    await chooseFiles(photos);

    controlNamed('Send', page).click();
    await press('Send');
    const { call, fields } = sent('/v2/eng/rooms/22/posts');
    expect(fields).toEqual([
      ['title', 'Sunset menu'],
      ['content', 'Taste it at 17:30!'],
      ['video_tmp', 'terrace.mov'],
      ['files[]', 'Menu.pdf'],
      ['files[]', 'Menu.pdf'],
    ]);
    call.flush(null, { status: 500, statusText: 'Refused' });
    await fixture.whenStable();
    expect(toasts()).toEqual(['common.error']);
    expect(closed).not.toHaveBeenCalled();

    await press('Send');
    const again = sent('/v2/eng/rooms/22/posts');
    expect(again.fields).toEqual(fields);
    again.call.flush(null);
    expect(events).toEqual([{ type: 'post-updated', data: undefined }]);
    expect(closed).toHaveBeenCalledOnce();
    expect(toasts()).toContain('feed.posts.notification.post-video');
  });

  it('sends of an edited post what was changed, and its text as it was stored', async () => {
    const { page, sent } = await open(139);
    answer('/v1/eng/posts/139/editable', STORED);
    await press('Content');
    const update = controlNamed<HTMLButtonElement>('Update', page);
    expect(controlNamed<HTMLInputElement>('What do you want to post?', page).value).toBe('New: @Mei');
    await write('Title', 'Hello');
    expect(update.disabled).toBe(false);
    await write('Title', 'Welcome');
    expect(update.disabled).toBe(true);

    await press('Delete: bar');
    await press('Delete: Rota.odt');
    await press('Update');
    answer('/v1/eng/posts/139/editable', STORED);
    expect(sent('/v1/eng/posts/139').fields).toEqual([
      ['title', 'Welcome'],
      ['content', STORED.content],
      ['remove_file_ids[]', '8'],
      ['remove_image_ids[]', '6'],
    ]);
  });

  it.each([
    { elsewhere: 'another text', stored: { content: 'New: soup' }, sentContent: 'New: soup' },
    { elsewhere: 'another title', stored: { title: 'Good evening' }, replaced: 'Good evening' },
    { elsewhere: 'nothing', stored: {} },
    { elsewhere: 'what nobody can tell' },
  ])('sends a new title when $elsewhere was written elsewhere meanwhile', async (row) => {
    const { stored, sentContent = STORED.content, replaced } = row;
    const { fixture, page, sent } = await open(139);
    answer('/v1/eng/posts/139/editable', STORED);
    await press('Content', page);
    await write('Title', 'Hello');
    await press('Update');
    if (stored) answer('/v1/eng/posts/139/editable', { ...STORED, ...stored });
    else refuse('/v1/eng/posts/139/editable');
    const { call, fields } = sent('/v1/eng/posts/139');
    expect(fields).toEqual([
      ['title', 'Hello'],
      ['content', sentContent],
    ]);
    call.flush(postDetailsReply());
    fixture.destroy();
    expect(TestBed.inject(UnsentTextsService).areThere()).toBe(!!replaced);
    const dialog = () => document.querySelector('orvel-lost-text-modal p')?.textContent;
    await vi.waitFor(() => expect(dialog()).toBe(replaced)); // its code is fetched
  });

  it.each([
    { postId: undefined, button: 'Send', path: '/v2/eng/rooms/22/posts' },
    { postId: 139, button: 'Update', path: '/v1/eng/posts/139' },
  ])(
    'has all of post $postId again when it fails behind a closed drawer',
    async ({ button, path, postId }) => {
      const first = await open(postId);
      if (postId) answer('/v1/eng/posts/139/editable', STORED);
      await write('Title', 'Sunset menu');
      await write('What do you want to post?', 'Taste it!');
      await chooseFiles([file('terrace.jpeg', 0, 'text/plain'), file('Menu.pdf')]);
      if (postId) await press('Delete: bar');
      await press(button);
      if (postId) answer('/v1/eng/posts/139/editable', STORED);
      const { call, fields } = first.sent(path);
      first.fixture.destroy();
      call.flush(null, { status: 500, statusText: 'Refused' });
      expect(TestBed.inject(UnsentTextsService).areThere()).toBe(true);

      const second = await open(postId);
      await press(button);
      if (postId) answer('/v1/eng/posts/139/editable', STORED);
      expect(second.sent(path).fields).toEqual(fields);
    },
  );

  it('finds a post that has arrived without an answer behind a closed drawer', async () => {
    const first = await open();
    await write('Title', 'Sunset menu');
    await write('What do you want to post?', 'Taste it!');
    await press('Send');
    const { call } = first.sent('/v2/eng/rooms/22/posts');
    first.fixture.destroy();
    call.error(new ProgressEvent('error'));
    refuse('/v1/eng/rooms/22/posts?page=1', 0);

    const { closed } = await open();
    await press('Send');
    answer('/v1/eng/rooms/22/posts?page=1', roomPostsReply([{ title: 'Sunset menu', can_manage: true }]));
    expect(closed).toHaveBeenCalledOnce();
  });

  it('finds changes of a post that have arrived without an answer, and only those', async () => {
    const { closed, fixture, page, sent } = await open(139);
    answer('/v1/eng/posts/139/editable', STORED);
    const [, attachments] = page.querySelectorAll<HTMLInputElement>('input[type=file]');
    await chooseFiles([file('Menu.pdf')], attachments);
    await press('Update');
    answer('/v1/eng/posts/139/editable', STORED);
    sent('/v1/eng/posts/139').call.error(new ProgressEvent('error'));
    answer('/v1/eng/posts/139/editable', STORED);
    await fixture.whenStable();
    expect(closed).not.toHaveBeenCalled();

    await press('Update');
    const [rota] = STORED.files;
    answer('/v1/eng/posts/139/editable', { ...STORED, files: [rota, { ...rota, id: 9 }] });
    answer('/v1/eng/posts/139', postDetailsReply());
    expect(closed).toHaveBeenCalledOnce();
  });

  it('closes when the post cannot be loaded, and with the session that it was written in', async () => {
    const { closed } = await open(139);
    refuse('/v1/eng/posts/139/editable');
    expect(toasts()).toEqual(['common.error']);
    expect(closed).toHaveBeenCalledOnce();
    TestBed.inject(SessionService).renew();
    expect(closed).toHaveBeenCalledTimes(2);
  });
});
