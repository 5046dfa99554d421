import { FormControl } from '@angular/forms';
import { htmlTagsValidator, newHtmlTagsValidator, titleAlreadyExistValidator } from './text-validators';

describe('titleAlreadyExistValidator', () => {
  const titles = ['Wine service', 'First aid'];

  it.each([
    { value: 'wine SERVICE', error: { titleAlreadyExist: true } },
    { value: 'First aid', error: null },
    { value: 'first aid', error: { titleAlreadyExist: true } },
    { value: 'Wine service ', error: null },
    { value: '', error: null },
    { value: 'Wine service', titles: undefined, error: null },
  ])('judges "$value" while "First aid" is being edited: $error', ({ value, error, ...list }) => {
    const validator = titleAlreadyExistValidator('titles' in list ? list.titles : titles, 'First aid');
    expect(validator(new FormControl(value))).toEqual(error);
  });
});

describe('htmlTagsValidator', () => {
  it.each([
    { text: '<b>', isRefused: true },
    { text: 'see <a href="x">', isRefused: true },
    { text: 'I <3 soup, 4 > 2', isRefused: true },
    { text: 'I <3 soup', isRefused: false },
    { text: '3 < 4 > 2', isRefused: false },
    { text: '</b>', isRefused: false },
    { text: '<>', isRefused: false },
    { text: null, isRefused: false },
  ])('refuses "$text": $isRefused', ({ text, isRefused }) => {
    expect(htmlTagsValidator(new FormControl(text))).toEqual(isRefused ? { htmlTags: true } : null);
  });

  it.each([
    { text: '<em>Two</em> tables', isRefused: false },
    { text: '<em>Two</em> tables <inside>', isRefused: true },
  ])('refuses "$text" in place of "<em>All</em> tables": $isRefused', ({ text, isRefused }) => {
    const validator = newHtmlTagsValidator(() => '<em>All</em> tables');
    expect(validator(new FormControl(text))).toEqual(isRefused ? { htmlTags: true } : null);
  });
});
