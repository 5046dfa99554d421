import { Component, input, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { Subject } from 'rxjs';
import { controlNamed, provideTexts } from '@app/core/testing';
import { OrvelInputComponent } from './orvel-input.component';

@Component({ template: `<button (click)="emojiInput$().next('🍲')">🍲</button>` })
class PickerComponent {
  readonly emojiInput$ = input.required<Subject<string>>();
  readonly showGiphyPicker = input.required<boolean>();
}

@Component({
  imports: [OrvelInputComponent, ReactiveFormsModule],
  template: `
    <orvel-input
      [formControl]="control()"
      [type]="type()"
      [includeInputEvent]="includeInputEvent()"
      [emojiPickerComponent]="picker"
    />
  `,
})
class FormComponent {
  readonly control = input.required<FormControl>();
  readonly type = input('text');
  readonly includeInputEvent = input(false);
  readonly picker = PickerComponent;
}

async function render(control: FormControl, inputs: Record<string, unknown> = {}) {
  TestBed.configureTestingModule({ providers: provideTexts() });
  const bindings = Object.entries({ control, ...inputs }).map(([name, value]) =>
    inputBinding(name, () => value),
  );
  const fixture = TestBed.createComponent(FormComponent, { bindings });
  await fixture.whenStable();
  const page = fixture.nativeElement as HTMLElement;
  return { fixture, page, field: page.querySelector('input')! };
}

describe('OrvelInputComponent', () => {
  it.each([
    { value: '', validator: Validators.required, messages: ['Field required. Please complete it.'] },
    {
      value: 'ab',
      validator: Validators.minLength(3),
      messages: ['The minimum length of this field is 3'],
    },
    { value: '9', validator: Validators.max(8), messages: ['The maximum value of this field is 8'] },
    { value: 'ab', validator: Validators.email, messages: [] },
  ])('explains what is wrong with "$value" once the user has left: $messages', async (example) => {
    const { fixture, field } = await render(new FormControl(example.value, example.validator));
    expect(field.getAttribute('aria-invalid')).toBe('false');

    field.dispatchEvent(new Event('blur'));
    await fixture.whenStable();
    expect(field.getAttribute('aria-invalid')).toBe('true');
    const explanation = document.getElementById(field.getAttribute('aria-describedby')!)!;
    expect([...explanation.children].map((line) => line.textContent)).toEqual(example.messages);
  });

  it('shows an error that arrives without the user, as from a service', async () => {
    const control = new FormControl('Soup <b>');
    const { fixture, page } = await render(control);
    control.markAsDirty();
    control.setErrors({ htmlTags: true });
    await fixture.whenStable();
    expect(page.textContent).toContain('Content within <> tags is not allowed.');
  });

  it('reports what the user types and nothing else', async () => {
    const control = new FormControl('Soup');
    const reports: (string | null)[] = [];
    control.valueChanges.subscribe((value) => reports.push(value));
    const { field } = await render(control);
    field.dispatchEvent(new KeyboardEvent('keyup', { key: 'Tab' }));
    expect(control.pristine).toBe(true);

    field.value = 'Soups';
    field.dispatchEvent(new InputEvent('input', { inputType: 'insertText' }));
    field.dispatchEvent(new KeyboardEvent('keyup', { key: 's' }));
    expect(reports).toEqual(['Soups']);
  });

  it.each([
    { includeInputEvent: false, reported: '' },
    { includeInputEvent: true, reported: 'lucia' },
  ])('hears of a text that the browser fills in: $includeInputEvent', async ({ reported, ...inputs }) => {
    const control = new FormControl('');
    const { field } = await render(control, inputs);
    field.value = 'lucia';
    field.dispatchEvent(new Event('input'));
    expect(control.value).toBe(reported);

    field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    expect(control.value).toBe('lucia');
  });

  it('puts emojis at the end', async () => {
    const control = new FormControl('Soup');
    const { page, field } = await render(control);
    field.setSelectionRange(1, 1);
    controlNamed('🍲', page).click();
    expect(control.value).toBe('Soup🍲');
  });
});
