import { Component, input, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { controlNamed, provideTexts } from '@app/core/testing';
import { RadioButtonComponent } from './radio-button.component';

@Component({
  imports: [RadioButtonComponent, ReactiveFormsModule],
  template: `<orvel-radio-button [options]="options" [formControl]="control()" />`,
})
class FormComponent {
  readonly control = input.required<FormControl>();
  readonly options = [
    { key: 3, label: 'Kitchen' },
    { key: 7, label: 'common.company' },
  ];
}

async function render(control: FormControl) {
  TestBed.configureTestingModule({ providers: provideTexts() });
  const fixture = TestBed.createComponent(FormComponent, {
    bindings: [inputBinding('control', () => control)],
  });
  await fixture.whenStable();
  const page = fixture.nativeElement as HTMLElement;
  const chosen = () => [...page.querySelectorAll<HTMLInputElement>(':checked')].map((radio) => radio.value);
  return { fixture, page, chosen, group: page.querySelector('[role=radiogroup]')! };
}

describe('RadioButtonComponent', () => {
  it('reports the chosen key as text, after the touch, and marks it when it is written back', async () => {
    const control = new FormControl(3);
    const reports: unknown[] = [];
    control.valueChanges.subscribe((key) => reports.push({ key, isTouched: control.touched }));
    const { fixture, page, chosen } = await render(control);
    expect(chosen()).toEqual(['3']);

    controlNamed('Company', page).click();
    expect(reports).toEqual([{ key: '7', isTouched: true }]);

    control.reset();
    await fixture.whenStable();
    expect(chosen()).toEqual([]);
    control.setValue('7' as never);
    await fixture.whenStable();
    expect(chosen()).toEqual(['7']);
  });

  it.each([
    { errors: { required: true }, text: 'Field required. Please complete it.' },
    { errors: { late: 'The kitchen is closed.' }, text: 'The kitchen is closed.' },
    { errors: { late: '' }, text: 'late' },
    { errors: { late: { since: 22 } }, text: '' },
  ])('explains $errors as "$text", once the control was touched', async ({ errors, text }) => {
    const control = new FormControl(null, () => errors);
    const { fixture, group } = await render(control);
    expect(group.getAttribute('aria-invalid')).toBe('false');

    control.markAsTouched();
    await fixture.whenStable();
    expect(group.getAttribute('aria-invalid')).toBe('true');
    const explanation = document.getElementById(group.getAttribute('aria-describedby')!)!;
    expect(explanation.textContent.trim()).toBe(text);
  });

  it('says that a choice is required', async () => {
    const { group } = await render(new FormControl(null, Validators.required));
    expect(group.getAttribute('aria-required')).toBe('true');
  });
});
