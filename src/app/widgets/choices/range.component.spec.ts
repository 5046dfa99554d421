import { Component, input, inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { provideTexts } from '@app/core/testing';
import { RangeComponent } from './range.component';

@Component({
  imports: [RangeComponent, ReactiveFormsModule],
  template: ` <orvel-range [min]="min()" [max]="max()" [position]="position()" [formControl]="control()" /> `,
})
class FormComponent {
  readonly control = input.required<FormControl>();
  readonly min = input(0);
  readonly max = input.required<number>();
  readonly position = input.required<number>();
}

async function render(inputs: { control: FormControl; min?: number; max: () => number; position: number }) {
  const { max, ...others } = inputs;
  const bindings = Object.entries(others).map(([name, value]) => inputBinding(name, () => value));
  const fixture = TestBed.createComponent(FormComponent, {
    bindings: [inputBinding('max', max), ...bindings],
  });
  await fixture.whenStable();
  const page = fixture.nativeElement as HTMLElement;
  const fill = () => page.querySelector<HTMLElement>('orvel-range')!.style.getPropertyValue('--fill');
  return { fixture, page, fill, slider: page.querySelector('input')! };
}

describe('RangeComponent', () => {
  beforeEach(() => TestBed.configureTestingModule({ providers: [provideTexts()] }));

  it.each([
    { min: 10, max: 60, position: 30, filled: '50%' },
    { min: 0, max: 0, position: 30, filled: '0%' },
  ])('fills $filled at $position of $max', async ({ filled, max, ...inputs }) => {
    const { fill } = await render({ ...inputs, max: () => max, control: new FormControl(30) });
    expect(fill()).toBe(filled);
  });

  it('reports each movement; the filled part waits for the host screen', async () => {
    const control = new FormControl(30);
    const { fixture, page, fill, slider } = await render({ control, max: () => 60, position: 30 });
    slider.value = '45';
    slider.dispatchEvent(new Event('input'));
    expect(control.value).toBe('45');
    await fixture.whenStable();
    expect(page.textContent).toContain('45 min');
    expect(fill()).toBe('50%');
  });

  it('keeps its value when the limits come later', async () => {
    const max = signal(0);
    const { fixture, slider } = await render({ control: new FormControl(45), max, position: 45 });
    max.set(60);
    await fixture.whenStable();
    expect(slider.value).toBe('45');
  });
});
