import { Component, input, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { controlNamed, provideTexts, textOf, writeInto } from '@app/core/testing';
import { MultiselectUserOption } from './multiselect-user-option';
import { MultiselectUserComponent } from './multiselect-user.component';

const [LUCIA, MARCO, MEI] = ['Lucía', 'Marco', 'Mei'].map((name, id) =>
  MultiselectUserOption.create(id, name),
);

@Component({
  imports: [MultiselectUserComponent, ReactiveFormsModule],
  template: `
    <orvel-multiselect-user
      label="To:"
      [formControl]="control()"
      [users]="users()"
      [initialSelected]="initialSelected()"
      [clearAfterSelect]="true"
      [minItems]="1"
      [maxItems]="2"
      (onSearch)="searches.push($event)"
      (onSelect)="choices.push($event)"
    />
  `,
})
class FormComponent {
  readonly control = input(new FormControl<string[] | null>(null));
  readonly users = input([LUCIA, MARCO, MEI]);
  readonly initialSelected = input<MultiselectUserOption[]>();
  readonly searches: string[] = [];
  readonly choices: string[][] = [];
}

async function render(inputs: Record<string, unknown> = {}) {
  vi.useFakeTimers();
  TestBed.configureTestingModule({ providers: provideTexts() });
  const bindings = Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value));
  const fixture = TestBed.createComponent(FormComponent, { bindings });
  const page = fixture.nativeElement as HTMLElement;
  document.body.append(page);
  const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
  await pass(200);
  const field = controlNamed<HTMLInputElement>('To:', page);
  const namesOf = (role: string) => [...page.querySelectorAll(`[role=${role}]`)].map(textOf);
  return {
    page,
    field,
    pass,
    offered: () => namesOf('option'),
    chosen: () => namesOf('group'),
    type: (text: string) => writeInto(field, text),
    form: fixture.componentInstance,
  };
}

describe('MultiselectUserComponent', () => {
  it.each([
    { typed: ['l', 'lu'], searches: [] },
    { typed: ['lu', 'luc', 'luci'], searches: ['luci'] },
    { typed: ['luc', ''], searches: [''] },
  ])('searches for $searches 700 ms after $typed was typed', async ({ typed, searches }) => {
    const { form, pass, type } = await render();
    for (const text of typed) {
      await pass(699);
      type(text);
    }
    await pass(699);
    expect(form.searches).toEqual([]);
    await pass(1);
    expect(form.searches).toEqual(searches);
  });

  it('picks and removes, up to its limits', async () => {
    const control = new FormControl<string[] | null>(null);
    const { page, field, pass, type, offered, chosen, form } = await render({ control });
    expect(page.textContent).toContain('The minimum required items is 1');

    type('mei');
    await pass(100);
    controlNamed('Mei', page).click();
    await pass(100);
    expect(field.value).toBe('');
    expect(document.activeElement).toBe(field);
    controlNamed('Lucía', page).click();
    await pass(100);
    expect(field.disabled).toBe(true);
    controlNamed('Marco', page).click();
    expect(control.value).toEqual(['2', '0']);
    expect(offered()).toEqual(['Marco']);

    controlNamed('Remove Mei', page).click();
    await pass(1000);
    expect(chosen()).toEqual(['Lucía']);
    expect(field.disabled).toBe(false);
    expect(form.choices).toEqual([['2'], ['2', '0'], ['0']]);
    expect(form.searches).toEqual([]);
  });

  it('starts with the given colleagues and shows what the form writes, without reporting it', async () => {
    const control = new FormControl<string[] | null>(null);
    const { pass, chosen, form } = await render({ control, initialSelected: [LUCIA, MARCO] });
    expect(chosen()).toEqual(['Lucía', 'Marco']);
    control.setValue(['1', '99']);
    await pass(100);
    expect(chosen()).toEqual(['Marco']);
    control.reset();
    await pass(100);
    expect(chosen()).toEqual([]);
    expect(form.choices).toEqual([]);
  });

  it('is out of use while its control is disabled', async () => {
    const control = new FormControl({ value: null, disabled: true });
    const { page, offered } = await render({ control, initialSelected: [LUCIA] });
    expect(offered()).toEqual([]);
    expect(page.querySelectorAll(':enabled')).toHaveLength(0);
  });

  it('shows within a second that its list was refilled in place', async () => {
    const users = [LUCIA];
    const { offered, pass } = await render({ users });
    users.splice(0, 1, MEI);
    await pass(1000);
    expect(offered()).toEqual(['Mei']);
  });

  it('ends the search when the user goes on elsewhere', async () => {
    const { form, field, pass, type } = await render();
    type('mei');
    await pass(100);
    document.body.click();
    await pass(700);
    expect(field.value).toBe('');
    expect(form.searches).toEqual(['']);

    field.dispatchEvent(new FocusEvent('focusout', { bubbles: true, relatedTarget: document.body }));
    expect(form.searches).toEqual(['', '']);
  });

  it('is walked through with the arrow keys', async () => {
    const { field, page } = await render();
    const press = (key: string) =>
      document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    press('ArrowDown');
    press('ArrowDown');
    expect(document.activeElement).toBe(controlNamed('Marco', page));
    press('ArrowUp');
    press('ArrowUp');
    expect(document.activeElement).toBe(field);
  });
});

it.each([
  { id: 7, key: '7' },
  { id: 'user-7', key: 'user-7' },
  { id: 0, key: '-1' },
  { id: undefined, key: '-1' },
])('a colleague with the identifier $id has the key $key', ({ id, key }) => {
  expect(MultiselectUserOption.createFromAny({ id }).key).toBe(key);
});
