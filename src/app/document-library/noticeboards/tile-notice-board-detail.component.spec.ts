import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { NotificationService } from '@app/core';
import { answer, controlNamed, provideServer, provideTexts, refuse, tap } from '@app/core/testing';
import { noticeReply, openLibrary, provideLibraryPages } from '../testing/library-pages';

beforeEach(() =>
  TestBed.configureTestingModule({ providers: [provideLibraryPages(), provideServer(), provideTexts()] }),
);

const toasts = () =>
  TestBed.inject(NotificationService).notifier.notifications.map(
    ({ type, message }) => `${type}: ${message}`,
  );

async function openNotice(notice = {}) {
  const { page, settle, texts } = await openLibrary('/noticeboards/7');
  answer('/v1/lxp/noticeboard/7', noticeReply({ signoff_required: true, ...notice }));
  await settle();
  const window = {
    document: document.implementation.createHTMLDocument(),
    location: { href: '' },
    close: vi.fn(),
  };
  const openWindow = vi.spyOn(globalThis, 'open').mockReturnValue(window as unknown as Window);
  const canSign = async () => {
    await settle();
    return !controlNamed<HTMLButtonElement>('Sign Off', page()).disabled;
  };
  return { canSign, openWindow, page, settle, texts, window };
}

it('lets only those sign who have opened the file', async () => {
  const { canSign, openWindow, page, texts, window } = await openNotice();
  expect(await canSign()).toBe(false);

  controlNamed('Download', page()).click();
  expect(openWindow).toHaveBeenCalledOnce();
  refuse('/v1/lxp/noticeboard/7/mark_as_read');
  await vi.waitFor(() => expect(toasts()).toEqual(['error: common.download-error']));
  expect(window.close).toHaveBeenCalledOnce();
  expect(await canSign()).toBe(false);

  controlNamed('Download', page()).click();
  answer('/v1/lxp/noticeboard/7/mark_as_read', null);
  await vi.waitFor(() => expect(window.location.href).toBe('https://files.test/plan.pdf'));
  expect(await canSign()).toBe(true);

  controlNamed('Sign Off', page()).click();
  await vi.waitFor(() => controlNamed('Sign Off', document.querySelector('orvel-master-modal')!).click());
  answer('/v1/lxp/noticeboard/7/signoff', null);
  expect(await texts('article .buttons')).toEqual(['Download']);
  expect(toasts().at(-1)).toBe('success: common.sign-off-success');
});

it('says that a notice is signed although the answer got lost', async () => {
  const { page, settle, texts } = await openNotice({ status: 'Read' });
  controlNamed('Sign Off', page()).click();
  await vi.waitFor(() => controlNamed('Sign Off', document.querySelector('orvel-master-modal')!).click());
  refuse('/v1/lxp/noticeboard/7/signoff', 0);
  await settle();
  answer('/v1/lxp/noticeboard/7', noticeReply({ signoff_required: false }));
  expect(await texts('article .buttons')).toEqual(['Download']);
  expect(toasts()).toEqual(['success: common.sign-off-success']);
});

it('leaves a notice unread when the browser refuses to open its file', async () => {
  const { canSign, openWindow, page } = await openNotice();
  openWindow.mockReturnValue(null);
  controlNamed('Download', page()).click();
  await vi.waitFor(() => expect(toasts()).toEqual(['error: common.download-error']));
  TestBed.inject(HttpTestingController).verify();
  expect(await canSign()).toBe(false);
});

it('opens the file of a notice that has been read at once, and only once for two quick taps', async () => {
  const { openWindow, page } = await openNotice({ status: 'Read' });
  for (let taps = 0; taps < 2; taps++) tap(controlNamed('Download', page()));
  expect(openWindow).toHaveBeenCalledExactlyOnceWith('https://files.test/plan.pdf', '_blank');
  TestBed.inject(HttpTestingController).verify();
});

it('marks a notice without a file as read, and opens nothing', async () => {
  const { canSign, openWindow, page } = await openNotice({ launch_url: null });
  controlNamed('Download', page()).click();
  answer('/v1/lxp/noticeboard/7/mark_as_read', null);
  await vi.waitFor(async () => expect(await canSign()).toBe(true));
  expect(openWindow).not.toHaveBeenCalled();
});
