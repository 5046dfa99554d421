import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { NotificationService, SessionService } from '@app/core';
import { answer, controlNamed, provideServer, provideTexts, refuse, useFeatures } from '@app/core/testing';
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
      press: async (name: string) => {
        field(name).click();
        await fixture.whenStable();
      },
      pick: async (name: string, option: string) => {
        field(name).click();
        await fixture.whenStable();
        controlNamed(option).click();
        await fixture.whenStable();
      },
      type: async (name: string, text: string) => {
        field(name).value = text;
        for (const event of ['input', 'keyup']) field(name).dispatchEvent(new Event(event));
        await fixture.whenStable();
      },
      stable: () => fixture.whenStable(),
    };
  }

  const messages = () =>
    TestBed.inject(NotificationService).notifier.notifications.map(({ message }) => message);

  it('keeps everything when sending fails, and thanks and empties itself when it has worked', async () => {
    const { field, page, pick, press, stable, type } = await render();
    answer(CATEGORIES, { categories });
    await type('Title *', 'Fans');
    await type('Suggestion *', 'It is hot.');
    await pick('Category *', 'Guests');
    await pick('Subcategory *', 'Breakfast');
    await pick('Category *', 'Workplace');
    expect(field('Subcategory *').value).toBe('');
    expect(field('Send').disabled).toBe(true);
    await pick('Subcategory *', 'Kitchen');
    page.querySelector<HTMLInputElement>('[type=checkbox]')!.click();

    await press('Send');
    await press('Send');
    refuse(SUGGESTIONS);
    await stable();
    expect(messages()).toEqual(['common.error']);
    await press('Send');
    refuse(SUGGESTIONS, 0);
    await stable();
    expect(messages()).toEqual(['common.error', 'common.error.unanswered']);
    await press('Send');
    TestBed.inject(SessionService).renew();
    expect(() => refuse(SUGGESTIONS)).toThrow('cancelled'); // the next user hears nothing of it
    await stable();
    await press('Send');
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
    expect(
      ['Title *', 'Category *', 'Subcategory *', 'Suggestion *'].map((name) => field(name).value),
    ).toEqual(['', '', '', '']);
  });

  it('asks for the categories again when somebody needs them', async () => {
    const { field, press, stable } = await render();
    refuse(CATEGORIES);
    await stable();
    expect(messages()).toEqual(['common.error']);
    await press('Category *');
    refuse(CATEGORIES);
    await stable();
    await press('Category *');
    answer(CATEGORIES, { categories });
    await stable();
    controlNamed('Guests').click();
    await stable();
    expect(field('Category *').value).toBe('Guests');
  });

  it('offers to hide the name only where the operator leaves that open', async () => {
    const { page } = await render(true);
    expect(page.querySelector('[type=checkbox]')).toBeNull();
  });
});
