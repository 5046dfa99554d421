import { Component, input, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { I18nService } from '@app/core';
import { controlNamed, provideTexts } from '@app/core/testing';
import { CalendarInputComponent } from './calendar-input.component';

@Component({
  imports: [CalendarInputComponent, ReactiveFormsModule],
  template: `<orvel-calendar-input placeholder="Date" [formControl]="control()" />`,
})
class FormComponent {
  readonly control = input.required<FormControl<Date | null>>();
}

async function render(control: FormControl<Date | null>, language = 'en') {
  TestBed.configureTestingModule({ providers: provideTexts() });
  vi.spyOn(TestBed.inject(I18nService), 'getCurrentCulture').mockReturnValue(language);
  const fixture = TestBed.createComponent(FormComponent, {
    bindings: [inputBinding('control', () => control)],
  });
  await fixture.whenStable();
  const field: HTMLInputElement = fixture.nativeElement.querySelector('input');
  const click = async (control: HTMLElement) => {
    control.click();
    await fixture.whenStable();
  };
  return { click, field, isOpen: () => !!document.querySelector('[role=dialog]') };
}

const march = (day: number) => new Date(2025, 2, day);

describe('CalendarInputComponent', () => {
  it.each([
    { language: 'en', text: '2025/03/01' },
    { language: 'es', text: '01/03/2025' },
    { language: 'de', text: 'Mar 1, 2025' },
  ])('writes a date as $text in "$language"', async ({ language, text }) => {
    const { field } = await render(new FormControl(march(1)), language);
    expect(field.value).toBe(text);
  });

  it('is filled by a pick and emptied by its clear button', async () => {
    const control = new FormControl(march(1), Validators.required);
    const { click, field, isOpen } = await render(control);
    await click(field);
    await click(controlNamed('Saturday, March 1, 2025'));
    expect([isOpen(), control.pristine]).toEqual([true, true]);

    await click(controlNamed('Monday, March 3, 2025'));
    expect([isOpen(), control.value, field.value]).toEqual([false, march(3), '2025/03/03']);

    await click(controlNamed('Delete'));
    expect([control.value, field.value, field.ariaInvalid]).toEqual([null, '', 'true']);
    expect(document.activeElement).toBe(field);
    expect(() => controlNamed('Delete')).toThrow();
  });

  it('is left alone while its control is disabled', async () => {
    const { click, field, isOpen } = await render(new FormControl({ value: march(1), disabled: true }));
    await click(field);
    expect(isOpen()).toBe(false);
    expect(() => controlNamed('Delete')).toThrow();
  });
});
