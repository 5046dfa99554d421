import { TestBed } from '@angular/core/testing';
import { provideTexts } from '../testing';
import { ReplaceTextPipe } from './replace-text.pipe';

it.each([
  { key: 'recipe-cards.cooking-time', value: 45, text: 'Cooking time: 45 minutes' },
  { key: 'From {time} to {time}', value: '$&', text: 'From $& to {time}' },
  { key: 'common.error', value: 45, text: 'An error has occurred' },
])('fills $value into "$key"', ({ key, value, text }) => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const pipe = TestBed.runInInjectionContext(() => new ReplaceTextPipe());
  expect(pipe.transform(key, '{time}', value)).toBe(text);
});
