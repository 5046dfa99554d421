import { Component, input, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { controlNamed, provideTexts } from '@app/core/testing';
import { CustomSelectOptionComponent } from './custom-select-option.component';
import { CustomSelectComponent } from './custom-select.component';

@Component({
  imports: [CustomSelectComponent, CustomSelectOptionComponent, ReactiveFormsModule],
  template: `
    <orvel-custom-select label="Shift" [formControl]="control()" [forcedUpdateAllowed]="isForced()">
      @for (shift of shifts(); track shift) {
        <orvel-custom-select-option [key]="$index" [value]="shift" [disabled]="shift === 'Night'" />
      }
    </orvel-custom-select>
  `,
})
class FormComponent {
  readonly control = input.required<FormControl>();
  readonly isForced = input(false);
  readonly shifts = input(['None', 'Early', 'Late', 'Night']);
}

describe('CustomSelectComponent', () => {
  async function render(key: unknown, isForced = false) {
    vi.useFakeTimers();
    TestBed.configureTestingModule({ providers: [provideTexts()] });
    const control = new FormControl(key);
    const fixture = TestBed.createComponent(FormComponent, {
      bindings: [inputBinding('control', () => control), inputBinding('isForced', () => isForced)],
    });
    const pass = () => vi.advanceTimersByTimeAsync(50);
    await pass();
    const field = controlNamed<HTMLInputElement>('Shift', fixture.nativeElement);
    const open = async () => {
      field.click();
      await pass();
    };
    return {
      control,
      field,
      open,
      pick: async (shift: string) => {
        await open();
        controlNamed(shift).click();
        await pass();
      },
      marked: async () => {
        await open();
        return [...document.querySelectorAll('[aria-selected=true]')].map((option) => option.textContent);
      },
    };
  }

  it.each([
    { shift: 'Late', value: 2, text: 'Late' },
    { shift: 'None', value: '', text: 'None' }, // forms take an empty key for no choice
    { shift: 'Night', value: 1, text: 'Early' }, // disabled
  ])('reports $value after a click on $shift', async ({ shift, value, text }) => {
    const { control, field, pick } = await render(1);
    await pick(shift);
    expect(control.value).toBe(value);
    expect(field.value).toBe(text);
  });

  it.each([
    { isForced: false, key: 2, text: 'Late', marked: ['Early'] },
    { isForced: false, key: null, text: '', marked: [] },
    { isForced: true, key: 2, text: 'Late', marked: ['Late'] },
    { isForced: true, key: '2', text: '', marked: ['Early'] },
  ])(
    'shows "$text" when the form writes $key, forced: $isForced',
    async ({ isForced, key, text, marked }) => {
      const select = await render(1, isForced);
      expect(await select.marked()).toEqual(['Early']);
      select.control.setValue(key);
      expect(await select.marked()).toEqual(marked);
      expect(select.field.value).toBe(text);
    },
  );

  it('opens again for a key that follows Escape at once', async () => {
    const { field, open } = await render(1);
    await open();
    for (const [key, keyCode] of Object.entries({ Escape: 27, ArrowDown: 40 }))
      field.dispatchEvent(new KeyboardEvent('keydown', { key, keyCode, bubbles: true }));
    await vi.advanceTimersByTimeAsync(50);
    expect(document.querySelector('[role=listbox]')).not.toBeNull();
  });
});
