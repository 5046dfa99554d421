import { registerLocaleData } from '@angular/common';
import localeSpanish from '@angular/common/locales/es';
import { TestBed } from '@angular/core/testing';
import { provideTexts } from '../testing';
import { I18nService } from '../translation/i18n.service';
import { abbreviatedDayNames } from './days';
import { DateFormat, OrvelDatePipe } from './orvel-date.pipe';

describe('OrvelDatePipe', () => {
  let pipe: OrvelDatePipe;
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideTexts()] });
    pipe = TestBed.inject(OrvelDatePipe);
  });

  it.each<{ format?: DateFormat; text: string }>([
    { text: 'Monday 30 December 2024' },
    { format: 'post', text: '30/12/24, 18:05 PM' },
    { format: 'long', text: 'December 30, 2024 · 18:05' },
    { format: 'weekDay', text: 'Mo' },
    { format: 'unheard-of' as DateFormat, text: 'Dec 30, 2024' },
  ])('writes a date in the format $format as "$text"', ({ format, text }) => {
    expect(pipe.transform('2024-12-30T18:05', format)).toBe(text);
  });

  it('follows the language of the user', () => {
    registerLocaleData(localeSpanish, 'es');
    TestBed.inject(I18nService).useLanguage('es');
    expect(pipe.transform(new Date(2024, 11, 30))).toBe('lunes 30 diciembre 2024');
    expect(abbreviatedDayNames('es')).toEqual(['dom', 'lun', 'mar', 'mié', 'jue', 'vie', 'sáb']);
  });

  it.each([null, undefined, '', 'soon', new Date('soon')])('writes nothing for %o', (missing) => {
    expect(pipe.transform(missing)).toBe('');
  });
});
