import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts, textOf } from '@app/core/testing';
import { AsideComponent } from './aside.component';

const recipe = { recipeDetails: { prepTime: 20, tags: [] }, progressFlag: false };

it.each([
  { inputs: {}, text: 'Goal Details Overall Progress 0%' },
  { inputs: { isLoading: true, descriptionBody: 'Pour' }, text: 'Goal' },
  { inputs: recipe, text: 'Goal Details Prep time: 20 minutes' },
  { inputs: { ...recipe, hideDetailsHeading: true }, text: 'Goal' },
  {
    inputs: { completedPercentage: 33.333, statusLabel: 'Begun' },
    text: 'Goal Details Overall Progress Begun 33.33%',
  },
  { inputs: { progressFlag: false, guidanceDocumentUrl: '/guide' }, text: 'Goal Details' },
])('shows "$text" with $inputs', async ({ inputs, text }) => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const bindings = Object.entries({ title: 'Goal', ...inputs }).map(([name, value]) =>
    inputBinding(name, () => value),
  );
  const fixture = TestBed.createComponent(AsideComponent, { bindings });
  await fixture.whenStable();
  const parts = (fixture.nativeElement as HTMLElement).querySelectorAll(
    'h2, h3, p:not(.progress), .progress > *',
  );
  expect([...parts].map(textOf).filter(Boolean).join(' ')).toBe(text);
});
