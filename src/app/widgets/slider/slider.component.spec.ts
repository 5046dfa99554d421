import { Component, input, inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { SliderComponent } from './slider.component';

@Component({ template: '<input [placeholder]="data()" />' })
class DishComponent {
  readonly data = input('');
}

it('hands new items to the slides that it has, and to the copies between which they turn', async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const dishes = signal(['Soup', 'Fish']);
  const fixture = TestBed.createComponent(SliderComponent, {
    bindings: [
      inputBinding('sliderConfig', () => ({ type: 'loop', clones: 1 })),
      inputBinding('slideComponent', () => DishComponent),
      inputBinding('slideData', dishes),
    ],
  });
  const fields = () => [...(fixture.nativeElement as HTMLElement).querySelectorAll('input')];
  const expectDishes = (expected: string[]) =>
    vi.waitFor(() => expect(fields().map((field) => field.placeholder)).toEqual(expected));
  await expectDishes(['Fish', 'Soup', 'Fish', 'Soup']);
  const soup = fields()[1];

  dishes.set(['Bread', 'Cake']);
  await expectDishes(['Cake', 'Bread', 'Cake', 'Bread']);
  expect(fields()[1]).toBe(soup);
});
