import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { SessionService, SettingsService } from '@app/core';
import {
  answer,
  controlNamed,
  provideServer,
  provideTexts,
  refuse,
  toastTypes,
  write,
} from '@app/core/testing';
import { NewsDetailsComponent } from './news-details.component';

const ITEM = { id: 7, title: 'The autumn menu', news_content: '<p>Six new dishes</p>' };
const comment = (text: string) => ({
  user: 'Mei Tanaka',
  comment: text,
  submit_date: '2026-10-12T09:00:00Z',
});

describe('NewsDetailsComponent', () => {
  async function open(title: string) {
    TestBed.configureTestingModule({ providers: [provideRouter([]), provideServer(), provideTexts()] });
    vi.spyOn(TestBed.inject(SettingsService), 'isSettingEnabled').mockReturnValue(true);
    const id = signal('7');
    const fixture = TestBed.createComponent(NewsDetailsComponent, {
      bindings: [inputBinding('id', id), inputBinding('title', () => title)],
    });
    const page: HTMLElement = fixture.nativeElement;
    await fixture.whenStable();
    const texts = (selector: string) =>
      [...page.querySelectorAll(selector)].map((element) => element.textContent.trim());
    return { fixture, id, page, texts };
  }

  it('puts a new comment first, and gives the text back when it could not be sent', async () => {
    const { fixture, page, texts } = await open('The menu _-_autumn_--_');
    expect(texts('h1')).toEqual(['The menu (autumn)']);
    const comments = '/v1/lxp/news/7/comments';
    answer('/v1/lxp/news/7', ITEM);
    answer(`${comments}?page=1`, { count: 3, next: '?page=2', results: [comment('Soup?')] });
    await fixture.whenStable();

    const field = page.querySelector('input')!;
    const send = async (text: string) => {
      await write('Write a comment...', text);
      controlNamed('Send', page).click();
      expect(field.value).toBe('');
    };
    await send(' Figs! ');
    refuse(comments);
    await fixture.whenStable();
    expect(field.value).toBe(' Figs! ');

    await send('Figs!');
    answer(comments, comment('Figs!'));
    await fixture.whenStable();
    expect(texts('li orvel-markup, orvel-pill')).toEqual(['4 items', 'Figs!', 'Soup?']);
    expect(toastTypes()).toEqual(['error', 'success']);

    controlNamed('Show more comments', page).click();
    answer(`${comments}?page=2`, { count: 4, results: [comment('Soup?'), comment('Bread?')] });
    await fixture.whenStable();
    expect(texts('li orvel-markup')).toEqual(['Figs!', 'Soup?', 'Bread?']);

    await send('Bread!');
    TestBed.inject(SessionService).renew();
    expect(() => refuse(comments)).toThrow('cancelled'); // the next user hears nothing of it
  });

  it('keeps what was typed for one item, and from the next', async () => {
    const { fixture, id, page } = await open('The autumn menu');
    const openItem = async (news: string) => {
      id.set(news);
      await fixture.whenStable();
      answer(`/v1/lxp/news/${news}`, ITEM);
      answer(`/v1/lxp/news/${news}/comments?page=1`, { count: 0, results: [] });
      await fixture.whenStable();
    };
    await openItem('7');
    await write('Write a comment...', 'Figs!');
    controlNamed('Send', page).click();
    await openItem('8');
    refuse('/v1/lxp/news/7/comments');
    await fixture.whenStable();
    expect(page.querySelector('input')!.value).toBe('');
    await openItem('7');
    expect(page.querySelector('input')!.value).toBe('Figs!');
  });

  it('shows a preview without comments, and says when there is none', async () => {
    const { fixture, page, texts } = await open('preview');
    refuse('/v1/lxp/news/7/preview', 404);
    await fixture.whenStable();
    controlNamed('Try again', page).click();
    answer('/v1/lxp/news/7/preview', ITEM);
    await fixture.whenStable();
    expect(texts('h1, article, orvel-pill')).toEqual(['The autumn menu', '0 items', 'Six new dishes']);
  });
});
