import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { answer, provideServer, provideTexts, useFeatures } from '@app/core/testing';
import { noticeReply } from '../testing/library-pages';
import { NoticeboardCategory, NoticeboardItem } from './noticeboard.models';
import { NoticeboardService } from './noticeboard.service';

beforeEach(() => TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] }));

it('lists first what expires first, and leaves out only what cannot be read', () => {
  let notices: NoticeboardItem[] = [];
  TestBed.inject(NoticeboardService)
    .getFilterNoticeboards('')
    .subscribe((found) => (notices = found));
  answer('/v1/lxp/noticeboard?search=', [
    noticeReply({ id: 1 }),
    noticeReply({ id: 2, expiry_date: '2024-06-05T18:00:00' }),
    noticeReply({ id: 3, expiry_date: '2024-06-05T09:00:00', title: 'Rota (June)' }),
    noticeReply({ id: 4, title: 'Half an emoji \ud83d' }),
    noticeReply({ id: 5, expiry_date: '2024-06-04', due_date: 'soon', title: null }),
  ]);
  expect(notices.map(({ id }) => id)).toEqual([5, 2, 3, 1]);
  expect(notices[0]).toMatchObject({ title: '', dueDate: null, expiryDate: new Date(2024, 5, 4) });
  expect(notices[2].slugTitle).toBe('Rota%20_-_June_--_');
});

it('asks for categories only where the operator has them', () => {
  const service = TestBed.inject(NoticeboardService);
  const answers: NoticeboardCategory[][] = [];
  service.getCategories().subscribe((categories) => answers.push(categories));
  TestBed.inject(HttpTestingController).verify();
  useFeatures('noticeboardCategories');
  service.getCategories().subscribe((categories) => answers.push(categories));
  answer('/v1/lxp/category', [{ id: null, title: 'Others', unread_items: 3 }]);
  expect(answers).toEqual([
    [],
    [{ id: null, title: 'Others', backgroundURL: '', unreadItems: 3, signoffRequiredItems: 0 }],
  ]);
});
