import { HttpTestingController } from '@angular/common/http/testing';
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { AppEvent, AppEventType, EventNotifierService, NotificationService } from '@app/core';
import { answer, controlNamed, provideServer, provideTexts, refuse, writeInto } from '@app/core/testing';
import { postDetailsReply, roomPostsReply } from '../../testing';
import { PostDetailsMapper } from '../post-details.mapper';
import { FeedRoomComponent } from './feed-room.component';

const POSTS = '/v1/eng/rooms/21/posts?page=1';

describe('FeedRoomComponent', () => {
  async function open() {
    TestBed.configureTestingModule({ providers: [provideRouter([]), provideServer(), provideTexts()] });
    const roomId = signal(21);
    const fixture = TestBed.createComponent(FeedRoomComponent, {
      bindings: [inputBinding('roomId', roomId), inputBinding('roomType', () => 'public_room')],
    });
    await fixture.whenStable();
    const page: HTMLElement = fixture.nativeElement;
    const titles = () => [...page.querySelectorAll('h2')].map((title) => title.textContent);
    const tell = (event: AppEvent) => TestBed.inject(EventNotifierService).emitEvent(event);
    const area = page.querySelector('.area')!;
    return { fixture, page, area, roomId, titles, tell };
  }

  it('follows what happens to its posts elsewhere', async () => {
    const { fixture, page, area, titles, tell } = await open();
    const film = { url: '/menu.mp4', type: 'uploaded' } as const;
    answer(
      POSTS,
      roomPostsReply([{ id: 3, title: 'Wine', video: film }, { id: 2 }, { id: 1, title: 'Bar' }]),
    );
    tell({ type: AppEventType.PostDeleted, data: { id: 2 } });
    const content = 'All <a href="https://wine.example" target="_blank" rel="opener">red</a>';
    const saved = postDetailsReply({ id: 3, title: 'Wines', content });
    tell({ type: AppEventType.PostUpdated, data: TestBed.inject(PostDetailsMapper).map(saved) });
    await fixture.whenStable();
    expect(titles()).toEqual(['Wines', 'Bar']);
    expect(page.querySelector('.preview')?.textContent).toBe('All red');
    expect(page.querySelector('.preview a')?.getAttribute('rel')).toBe('noopener'); // has no hold of our window
    expect(page.querySelector('orvel-post-media button')).toBeNull();

    area.scrollTop = 800;
    tell({ type: AppEventType.PostUpdated, data: undefined });
    answer(POSTS, roomPostsReply([{ id: 4, title: 'New' }]));
    await fixture.whenStable();
    expect(titles()).toEqual(['New']);
    expect(area.scrollTop).toBe(0);
  });

  it('shows what is new to whoever comes back after a while, unless they have read on', async () => {
    vi.useFakeTimers({ now: new Date('2026-10-12T09:00'), toFake: ['Date'] });
    const { fixture, area, titles } = await open();
    answer(POSTS, roomPostsReply([{ title: 'Wine' }]));
    await fixture.whenStable();
    const comeBack = (time: string, place: number) => {
      area.scrollTop = place;
      area.dispatchEvent(new Event('scroll'));
      document.dispatchEvent(new Event('visibilitychange'));
      vi.setSystemTime(new Date(`2026-10-12T${time}`));
      document.dispatchEvent(new Event('visibilitychange'));
    };
    comeBack('10:00', 800);
    TestBed.inject(HttpTestingController).verify();
    comeBack('11:00', 0);
    answer(POSTS, roomPostsReply([{ title: 'Figs' }]));
    await fixture.whenStable();
    expect(titles()).toEqual(['Figs']);
  });

  it('begins another room at its top, also before the former one has come', async () => {
    const { fixture, area, roomId } = await open();
    answer(POSTS, roomPostsReply([{}]));
    await fixture.whenStable();
    for (const id of [22, 23]) {
      area.scrollTop = 800;
      roomId.set(id);
      await fixture.whenStable();
      expect(area.scrollTop).toBe(0);
    }
  });

  it('says that posts could not be loaded, and offers to write only where that is allowed', async () => {
    const { fixture, page, roomId, titles } = await open();
    refuse(POSTS);
    await fixture.whenStable();
    expect(TestBed.inject(NotificationService).notifier.notifications).toMatchObject([
      { type: 'error', message: 'common.error_loading_posts' },
    ]);
    controlNamed('Try again', page).click();
    answer(POSTS, roomPostsReply([], { publishing_allowed: true }));
    await fixture.whenStable();
    expect(titles()).toEqual(['No posts yet']);
    expect(controlNamed('New post', page)).toBeTruthy();

    roomId.set(22);
    await fixture.whenStable();
    answer('/v1/eng/rooms/22/posts?page=1', roomPostsReply([{}]));
    await fixture.whenStable();
    expect(() => controlNamed('New post', page)).toThrow();
    expect(() => controlNamed('Actions', page)).toThrow();
  });

  it('searches when the user has stopped typing, for three letters and more', async () => {
    const { fixture, page, titles } = await open();
    answer(POSTS, roomPostsReply([{ title: 'Bar' }]));
    vi.useFakeTimers();
    const field = page.querySelector('input')!;
    const type = (text: string) => {
      writeInto(field, text);
      vi.advanceTimersByTime(500);
      TestBed.tick();
    };
    type('Wi');
    expect(titles()).toEqual(['Bar']);
    type('Win');
    answer(`${POSTS}&search=win`, roomPostsReply([]));
    TestBed.tick();
    expect(titles()).toEqual(['There are no results for that search term. Please try again']);
    type('');
    answer(POSTS, roomPostsReply([{ title: 'Bar' }]));
    vi.useRealTimers();
    await fixture.whenStable();
    expect(titles()).toEqual(['Bar']);
  });
});
