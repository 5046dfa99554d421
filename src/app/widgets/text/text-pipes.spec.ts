import { registerLocaleData } from '@angular/common';
import localeFrench from '@angular/common/locales/fr';
import localeJapanese from '@angular/common/locales/ja';
import localeMaltese from '@angular/common/locales/mt';
import localePortuguese from '@angular/common/locales/pt';
import localeSlovenian from '@angular/common/locales/sl';
import { ChangeDetectionStrategy, Component, PipeTransform, Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { I18nService } from '@app/core';
import { provideTexts } from '@app/core/testing';
import { TranslateService } from '@ngx-translate/core';
import japanese from '../../../assets/i18n/ja.json';
import maltese from '../../../assets/i18n/mt.json';
import portuguese from '../../../assets/i18n/pt.json';
import slovenian from '../../../assets/i18n/sl.json';
import { CountedPipe } from './counted.pipe';
import { KivTimeFormatPipe } from './kiv-time-format.pipe';
import { OrvelDateDayMonthPipe } from './orvel-date-day-month.pipe';
import { OrvelDateTimeDiffPipe } from './orvel-date-time-diff.pipe';
import { PluralizePipe } from './pluralize.pipe';

const NOW = new Date('2024-12-30T18:05').getTime();
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

@Component({
  selector: 'orvel-comment-age',
  imports: [OrvelDateTimeDiffPipe],
  template: '{{ createdAt | orvelDateTimeDiff }}',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class CommentAgeComponent {
  readonly createdAt = new Date(NOW);
}

describe('text transforms', () => {
  const create = <T extends PipeTransform>(pipe: Type<T>): T =>
    TestBed.runInInjectionContext(() => new pipe());
  beforeEach(() => TestBed.configureTestingModule({ providers: [provideTexts()] }));

  it.each([
    { count: 1, word: 'Like' },
    { count: 0, word: 'Likes' },
    { count: 2, word: 'Likes' },
    { count: -1, word: 'Likes' },
    { count: '1', word: 'Likes' },
    { count: undefined, word: 'Likes' },
  ])('puts "$word" beside $count', ({ count, word }) => {
    expect(create(PluralizePipe).transform(count, 'feed-post.like', 'feed-post.likes')).toBe(word);
  });

  it.each([
    { locale: localeSlovenian, texts: slovenian, counted: '1 komentar, 2 komentarja, 5 komentarjev' },
    { locale: localeMaltese, texts: maltese, counted: '1 kumment, 2 kummenti, 15-il kumment, 20 kumment' },
    { locale: localePortuguese, texts: portuguese, counted: '0 comentários, 1 comentário' },
    { locale: localeJapanese, texts: japanese, counted: '1件のコメント, 3件のコメント' },
  ])('counts as speakers do: $counted', ({ locale, texts, counted }) => {
    const language = locale[0] as string;
    registerLocaleData(locale);
    TestBed.inject(TranslateService).setTranslation(language, texts);
    TestBed.inject(I18nService).useLanguage(language);
    const pipe = create(CountedPipe);
    const counts = counted.match(/\d+/g)!.map(Number);
    expect(counts.map((count) => pipe.transform(count, 'comment', 'comments')).join(', ')).toBe(counted);
  });

  it('has nothing join a word to a number that stands apart from it', () => {
    registerLocaleData(localeMaltese);
    TestBed.inject(TranslateService).setTranslation('mt', maltese);
    TestBed.inject(I18nService).useLanguage('mt');
    expect(create(PluralizePipe).transform(15, 'common.hour', 'common.hours')).toBe('siegħa');
  });

  it.each([
    { seconds: 0, text: '0h 0min' },
    { seconds: 29, text: '0h 0min' },
    { seconds: 30, text: '0h 1min' },
    { seconds: 3599, text: '1h 0min' },
    { seconds: 4500, text: '1h 15min' },
    { seconds: 86_400, text: '24h 0min' },
    { seconds: -20, text: '0h 0min' },
    { seconds: -59, text: '-0h 1min' },
    { seconds: -3600, text: '-1h 0min' },
    { seconds: NaN, text: null },
    { seconds: Infinity, text: null },
    { seconds: '3600' as unknown as number, text: null },
  ])('writes $seconds seconds as $text', ({ seconds, text }) => {
    expect(create(KivTimeFormatPipe).transform(seconds)).toBe(text);
  });

  it.each([
    { ago: -HOUR, text: 'just now' },
    { ago: MINUTE - 1, text: 'just now' },
    { ago: MINUTE, text: '1 minute' },
    { ago: HOUR - 1, text: '59 minutes' },
    { ago: HOUR, text: '1 hour' },
    { ago: 24 * HOUR - 1, text: '23 hours' },
    { ago: 24 * HOUR, text: 'December 29, 2024 · 18:05' },
  ])('says "$text" of what happened $ago ms ago', ({ ago, text }) => {
    vi.useFakeTimers({ now: NOW });
    expect(create(OrvelDateTimeDiffPipe).transform(new Date(NOW - ago))).toBe(text);
  });

  it('goes on with the time while the page stays open', () => {
    vi.useFakeTimers({ now: NOW });
    const { nativeElement: page } = TestBed.createComponent(CommentAgeComponent);
    const texts = [0, 5 * MINUTE].map((waitMs) => {
      vi.advanceTimersByTime(waitMs);
      TestBed.tick();
      return page.textContent;
    });
    expect(texts).toEqual(['just now', '5 minutes']);
  });

  it('writes day and month in the language of the user', () => {
    registerLocaleData(localeFrench, 'fr');
    TestBed.inject(I18nService).useLanguage('fr');
    expect(create(OrvelDateDayMonthPipe).transform(new Date(NOW))).toBe('lundi 30 décembre');
    expect(create(OrvelDateDayMonthPipe).transform('2024-12-30', 'MMM')).toBe('déc.');
  });

  it.each<Type<PipeTransform>>([OrvelDateDayMonthPipe, OrvelDateTimeDiffPipe])(
    '%o writes nothing without a date',
    (pipe) => {
      const transform = create(pipe);
      expect([null, '', 'soon', new Date('soon')].map((date) => transform.transform(date))).toEqual([
        null,
        null,
        '',
        '',
      ]);
    },
  );
});
