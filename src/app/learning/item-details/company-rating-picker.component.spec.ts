import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { answer, provideServer, provideTexts } from '@app/core/testing';
import { CompanyRatingPickerComponent } from './company-rating-picker.component';

it.each([
  { saved: 0, lit: 0 },
  { saved: 0.5, lit: 3 },
  { saved: 0.6, lit: 3 },
  { saved: 1, lit: 5 },
])('lights $lit of 5 stars for $saved, then those up to the chosen one', async ({ saved, lit }) => {
  TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
  const chosen: number[] = [];
  const fixture = TestBed.createComponent(CompanyRatingPickerComponent, {
    bindings: [
      inputBinding('savedRatingValue', () => saved),
      outputBinding<number>('ratingSelected', (rating) => chosen.push(rating)),
    ],
  });
  await fixture.whenStable();
  const values = [3, 1, 5, 2, 4];
  const scale = values.map((value) => ({ id: 10 - value, rating_value: value, text: `Step ${value}` }));
  answer('/v1/lxp/company-rating', scale);
  await fixture.whenStable();

  const page: HTMLElement = fixture.nativeElement;
  const countLit = () => page.querySelectorAll('.orvel-icon-star-fill').length;
  const stars = [...page.querySelectorAll('input')];
  expect(countLit()).toBe(lit);
  expect(stars.findIndex((star) => star.checked) + 1).toBe(lit);

  stars[3].click();
  await fixture.whenStable();
  expect(countLit()).toBe(4);
  expect(page.textContent).toContain('Step 4');
  expect(chosen).toEqual([0.8]);
});
