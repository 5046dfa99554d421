import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { SessionService } from '@app/core';
import {
  answer,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  toasts,
  useFeatures,
  write,
} from '@app/core/testing';
import { CompanySuggestionBoxComponent } from './company-suggestion-box.component';

const CATEGORIES = '/v1/eng/suggestions/categories';
const SUGGESTIONS = '/v1/eng/suggestions';
const categories = [
  { id: 1, name: 'Workplace', subcategories: [{ id: 10, name: 'Kitchen' }] },
  { id: 2, name: 'Guests', subcategories: [{ id: 20, name: 'Breakfast' }] },
];

describe('CompanySuggestionBoxComponent', () => {
  async function render(isConfidential = false) {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
    if (isConfidential) useFeatures('suggestionConfidential');
    const fixture = TestBed.createComponent(CompanySuggestionBoxComponent);
    await fixture.whenStable();
    const page: HTMLElement = fixture.nativeElement;
    const field = (name: string) => controlNamed<HTMLInputElement>(name, page);
    return {
      field,
      page,
      pick: async (name: string, option: string) => {
        await press(name);
        await press(option);
      },
      stable: () => fixture.whenStable(),
    };
  }

  it('keeps everything when sending fails, and thanks and empties itself when it has worked', async () => {
    const { field, page, pick, stable } = await render();
    answer(CATEGORIES, { categories });
    await write('Title', 'Fans');
    await write('Suggestion', 'It is hot.');
    await pick('Category', 'Guests');
    await pick('Subcategory', 'Breakfast');
    await pick('Category', 'Workplace');
    expect(field('Subcategory').value).toBe('');
    expect(field('Send').disabled).toBe(true);
    await pick('Subcategory', 'Kitchen');
    page.querySelector<HTMLInputElement>('[type=checkbox]')!.click();

    await press('Send', page);
    await press('Send', page);
    refuse(SUGGESTIONS);
    await stable();
    expect(toasts()).toEqual(['common.error']);
    await press('Send', page);
    refuse(SUGGESTIONS, 0);
    await stable();
    expect(toasts()).toEqual(['common.error', 'common.error.unanswered']);
    await press('Send', page);
    TestBed.inject(SessionService).renew();
    expect(() => refuse(SUGGESTIONS)).toThrow('cancelled'); // the next user hears nothing of it
    await stable();
    await press('Send', page);
    const call = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(SUGGESTIONS));
    expect([...(call.request.body as FormData)]).toEqual([
      ['suggestion_category_id', '10'],
      ['title', 'Fans'],
      ['content', 'It is hot.'],
      ['confidential', 'true'],
    ]);
    call.flush('');
    await stable();
    expect(document.querySelector('[role=dialog]')?.textContent).toContain('Thank you!');
    expect(['Title', 'Category', 'Subcategory', 'Suggestion'].map((name) => field(name).value)).toEqual([
      '',
      '',
      '',
      '',
    ]);
  });

  it('asks for the categories again when somebody needs them', async () => {
    const { field, stable } = await render();
    refuse(CATEGORIES);
    await stable();
    expect(toasts()).toEqual(['common.error']);
    await press('Category');
    refuse(CATEGORIES);
    await stable();
    await press('Category');
    answer(CATEGORIES, { categories });
    await stable();
    await press('Guests');
    expect(field('Category').value).toBe('Guests');
  });

  it('offers to hide the name only where the operator leaves that open', async () => {
    const { page } = await render(true);
    expect(page.querySelector('[type=checkbox]')).toBeNull();
  });
});
