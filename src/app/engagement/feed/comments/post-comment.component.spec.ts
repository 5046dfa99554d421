import { HttpTestingController } from '@angular/common/http/testing';
import { inputBinding } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import {
  AppEventType,
  EventNotifierService,
  SessionService,
  UnsentTextsService,
  UserInfo,
  UserService,
} from '@app/core';
import {
  answer,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  toastTypes,
  write,
} from '@app/core/testing';
import { GiphyGif, PickerConnectorService } from '@app/widgets';
import { BehaviorSubject } from 'rxjs';
import { CommentReply } from '../comment.mapper';
import { buildMentionMarkup } from '../mentions/mention-markup';
import { PostCommentComponent } from './post-comment.component';

const COMMENTS = '/v2/eng/posts/7/comments';
const NEW_COMMENT = '/v1/eng/posts/7/comments';
const COMMENT = 'Write a comment...';
const REPLY = 'Write a reply...';
const MEI = buildMentionMarkup(3, '@Mei');
const ANA = { id: 4, name: 'Ana Lopez', initials: 'AL' } as UserInfo;

const commentReply = (id: number, comment: string, details: Partial<CommentReply> = {}): CommentReply => ({
  id,
  comment,
  created_at: '2026-10-12T09:00:00Z',
  created_by_current_user: true,
  likes_count: 0,
  employee: { id: 4, full_name: 'Ana Lopez' },
  ...details,
});

const pageReply = (comments: CommentReply[], next_page: number | null = null) => ({
  comments,
  pagination: { current_page: 1, next_page, total_pages: 2, total_count: 12 },
});

describe('PostCommentComponent', () => {
  let fixture: ComponentFixture<PostCommentComponent>;
  let thread: HTMLElement;
  let user$: BehaviorSubject<UserInfo | null>;

  beforeEach(async () => {
    TestBed.configureTestingModule({
      providers: [provideRouter([]), provideServer(), provideTexts(), PickerConnectorService],
    });
    user$ = new BehaviorSubject<UserInfo | null>(ANA);
    Object.assign(TestBed.inject(UserService), { currentUser$: user$ });
    await openComments();
  });

  async function openComments(): Promise<void> {
    fixture = TestBed.createComponent(PostCommentComponent, { bindings: [inputBinding('postId', () => 7)] });
    thread = fixture.nativeElement;
    await fixture.whenStable();
  }

  const pressNth = async (name: string, index: number) => {
    await press(name, thread.querySelectorAll('orvel-comment')[index]);
  };
  const send = (name = COMMENT) => press('Send', controlNamed(name).closest('form')!);
  const written = (name = COMMENT) => controlNamed<HTMLInputElement>(name).value;
  /** Answers what was sent, and tells what it was. */
  const accept = async (address: string, reply: object) => {
    const call = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(address));
    call.flush(reply);
    await fixture.whenStable();
    return [...(call.request.body as FormData)].map(([name, value]) => `${name}=${value}`);
  };
  const texts = (selector = 'orvel-markup') => [...thread.querySelectorAll(selector)].map(textOf);

  it('shows a new comment once, and keeps one that could not be sent', async () => {
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(2, 'Soup?')], 2));
    await fixture.whenStable();
    await write(COMMENT, 'Figs!');
    await send();
    expect(written()).toBe('');
    await write(COMMENT, 'And bread?');
    refuse(NEW_COMMENT);
    await fixture.whenStable();
    expect(written()).toBe('Figs! And bread?');

    user$.next(null);
    await send();
    const sent = await accept(NEW_COMMENT, { comment: commentReply(3, 'Figs! And bread?') });
    expect(sent).toEqual(['comment=Figs! And bread?']);
    expect(written()).toBe('');
    expect(toastTypes()).toEqual(['error', 'success']);
    expect(texts('.name')).toEqual(['', 'Ana Lopez']);
    user$.next(ANA); // came later
    await fixture.whenStable();
    expect(texts('.name')).toEqual(['Ana Lopez', 'Ana Lopez']);

    await press('Show more comments');
    answer(`${COMMENTS}?page=2`, pageReply([commentReply(2, 'Soup?'), commentReply(1, 'Bread?')]));
    await fixture.whenStable();
    expect(texts()).toEqual(['Figs! And bread?', 'Soup?', 'Bread?']);
  });

  it('puts a reply under the comment that it was written for', async () => {
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(2, 'Soup?'), commentReply(1, 'Bread?')]));
    await fixture.whenStable();
    await pressNth('Reply', 0);
    answer(`${COMMENTS}?page=1&parent_id=2`, pageReply([]));
    await write(REPLY, 'Pumpkin');
    await send(REPLY);

    await pressNth('Reply', 1);
    answer(`${COMMENTS}?page=1&parent_id=1`, pageReply([]));
    await write(REPLY, 'Rye');
    expect(await accept(NEW_COMMENT, { comment: commentReply(3, 'Pumpkin') })).toEqual([
      'comment=Pumpkin',
      'parent_id=2',
    ]);
    expect(texts()).toEqual(['Soup?', 'Bread?']);
    expect(texts('.line > button')).toEqual(['Reply (1 reply)', 'Reply']);
    expect(written(REPLY)).toBe('Rye');
  });

  it('keeps a reply that fails or waits while another comment is open', async () => {
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(2, 'Soup?'), commentReply(1, 'Bread?')]));
    await fixture.whenStable();
    await pressNth('Reply', 0);
    answer(`${COMMENTS}?page=1&parent_id=2`, pageReply([]));
    await write(REPLY, 'Pumpkin');
    await send(REPLY);
    await pressNth('Reply', 1);
    expect(written(REPLY)).toBe('');
    await write(REPLY, 'Rye');
    refuse(NEW_COMMENT);
    await pressNth('Reply', 0);
    expect(written(REPLY)).toBe('Pumpkin');
    await pressNth('Reply', 1);
    expect(written(REPLY)).toBe('Rye');
  });

  it.each([
    { change: 'words', make: (edit: Element) => write(COMMENT, 'Figs?', edit), text: 'Figs?', next: 'Reply' },
    { change: 'a picture', make: (edit: Element) => press('Delete', edit), text: 'Soup?', next: 'Close' },
  ])(
    'keeps $change changed in a comment while all are closed, and asks before it loses them',
    async ({ make, text, next }) => {
      const images = [{ id: 9, url: '/soup.jpg', filename: 'soup.jpg' }];
      const findEdit = async () => {
        answer(
          `${COMMENTS}?page=1`,
          pageReply([commentReply(2, 'Soup?', { images }), commentReply(1, 'Bread?')]),
        );
        await fixture.whenStable();
        return thread.querySelector('orvel-comment')!;
      };
      const edit = await findEdit();
      await press('Actions');
      await press('Edit');
      await make(edit);
      fixture.destroy();
      await openComments();
      const openEdit = await findEdit();
      await press(next, thread);
      (await vi.waitFor(() => controlNamed('Cancel, keep editing'))).click();
      await fixture.whenStable();
      expect(openEdit.querySelector('input')!.value).toBe(text);
    },
  );

  it('brings a change back that could not be stored while a reply was begun', async () => {
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(2, 'Soup?'), commentReply(1, 'Bread?')]));
    await fixture.whenStable();
    const [comment] = thread.querySelectorAll('orvel-comment');
    await press('Actions');
    await press('Edit');
    await write(COMMENT, 'Figs?', comment);
    await press('Send', comment);
    await pressNth('Reply', 1);
    expect(written(REPLY)).toBe('');
    refuse('/v1/eng/comments/2');
    await fixture.whenStable();
    expect(comment.querySelector('input')!.value).toBe('Figs?');
  });

  it('edits a comment without losing its mentions, and takes its picture away', async () => {
    const images = [{ id: 9, url: '/soup.jpg', filename: 'soup.jpg' }];
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(2, `Soup, ${MEI} <i>?</i>`, { images })]));
    await fixture.whenStable();
    expect(texts()).toEqual(['Soup, Mei ?']);
    await press('Actions');
    await press('Edit');
    const edit = thread.querySelector('orvel-comment')!;
    expect(edit.querySelector('input')!.value).toBe('Soup, @Mei <i>?</i>');
    await press('Delete', edit);
    await write(COMMENT, 'Figs, @Mei?', edit);
    await press('Send', edit);
    const edited = commentReply(2, `Figs, ${MEI}?`, { edited_at: '2026-10-12T10:00:00Z' });
    expect(await accept('/v1/eng/comments/2', { comment: edited })).toEqual([
      `comment=Figs, ${MEI}?`,
      'mentioned_employee_ids[]=3',
      'gif_url=',
      'remove_image_ids[]=9',
    ]);
    expect(texts()).toEqual(['Figs, Mei?']);
    expect(thread.textContent).toContain('Edited:');
  });

  it('finds the change of a comment that has arrived without an answer, instead of sending it twice', async () => {
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(2, 'Soup?')]));
    await fixture.whenStable();
    await press('Actions');
    await press('Edit');
    const edit = thread.querySelector('orvel-comment')!;
    await write(COMMENT, 'Figs?', edit);
    await press('Send', edit);
    refuse('/v1/eng/comments/2', 0);
    refuse(`${COMMENTS}?page=1`, 0);
    await fixture.whenStable();
    expect(toastTypes()).toEqual(['error']);

    await press('Send', edit);
    const edited = commentReply(2, 'Figs?', { edited_at: '2026-10-12T10:00:00Z' });
    answer(`${COMMENTS}?page=1`, pageReply([edited]));
    await fixture.whenStable();
    expect(texts()).toEqual(['Figs?']);
  });

  it('shows a like that the service has although it failed, and fills the place of a deleted comment', async () => {
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(2, 'Soup?'), commentReply(1, 'Bread?')], 2));
    await fixture.whenStable();
    await pressNth('0 Likes', 0);
    refuse('/v1/eng/comments/2/votes');
    await fixture.whenStable();
    expect(toastTypes()).toEqual(['error']);
    await pressNth('0 Likes', 0);
    refuse('/v1/eng/comments/2/votes', 0);
    const liked = commentReply(2, 'Soup?', { likes_count: 1, current_user_vote: 1 });
    answer(`${COMMENTS}?page=1`, pageReply([liked]));
    await fixture.whenStable();
    expect(controlNamed('1 Like', thread).ariaPressed).toBe('true');

    await pressNth('Actions', 0);
    await press('Delete');
    answer('/v1/eng/comments/2', null);
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(1, 'Bread?'), commentReply(4, 'Wine?')]));
    await fixture.whenStable();
    expect(texts()).toEqual(['Bread?', 'Wine?']);
  });

  it('gives a GIF to the reply in whose field it was chosen', async () => {
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(2, 'Soup?')]));
    await fixture.whenStable();
    await pressNth('Reply', 0);
    answer(`${COMMENTS}?page=1&parent_id=2`, pageReply([]));
    controlNamed(REPLY).focus();
    const choose = (url: string) => {
      TestBed.inject(PickerConnectorService).setSelectedGif({ images: { original: { url } } } as GiphyGif);
      return fixture.whenStable();
    };
    await choose('/soup.gif');
    await send(REPLY);
    await choose('/figs.gif');
    expect(await accept(NEW_COMMENT, { comment: commentReply(3, '', { gif_url: '/soup.gif' }) })).toEqual([
      'comment=',
      'parent_id=2',
      'gif_url=/soup.gif',
    ]);
    expect(thread.querySelector('.reply-form img[src="/figs.gif"]')).not.toBeNull();
  });

  it('shows a comment that was sent before the comments were opened again', async () => {
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(2, 'Soup?')]));
    await write(COMMENT, 'Figs!');
    await send();
    fixture.destroy();
    await openComments();
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(2, 'Soup?')]));
    await accept(NEW_COMMENT, { comment: commentReply(3, 'Figs!') });
    expect(texts()).toEqual(['Figs!', 'Soup?']);
  });

  it('keeps what was typed while the comments are closed, but for nobody else', async () => {
    await write(COMMENT, 'Figs!');
    fixture.destroy();
    await openComments();
    expect(written()).toBe('Figs!');
    fixture.destroy();
    TestBed.inject(SessionService).renew();
    await openComments();
    expect(written()).toBe('');
  });

  it('asks about no texts that nobody can find, as their post has been deleted', async () => {
    answer(`${COMMENTS}?page=1`, pageReply([commentReply(2, 'Soup?')]));
    await fixture.whenStable();
    await press('Reply');
    await write(REPLY, 'Pumpkin');
    await write(COMMENT, 'Figs!');
    fixture.destroy();
    expect(TestBed.inject(UnsentTextsService).areThere()).toBe(true);
    TestBed.inject(EventNotifierService).emitEvent({ type: AppEventType.PostDeleted, data: { id: 7 } });
    expect(TestBed.inject(UnsentTextsService).areThere()).toBe(false);
  });
});
