import { Component, input, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { provideTexts } from '@app/core/testing';
import { CheckboxComponent } from './checkbox.component';
import { TagComponent } from './tag.component';

@Component({
  imports: [CheckboxComponent, ReactiveFormsModule, TagComponent],
  template: `
    @if (isTag()) {
      <orvel-tag [formControl]="control()" />
    } @else {
      <orvel-checkbox [formControl]="control()" />
    }
  `,
})
class FormComponent {
  readonly isTag = input.required<boolean>();
  readonly control = input.required<FormControl<boolean | null>>();
}

async function render(isTag: boolean, control: FormControl<boolean | null>) {
  TestBed.configureTestingModule({ providers: provideTexts() });
  const bindings = [inputBinding('isTag', () => isTag), inputBinding('control', () => control)];
  const fixture = TestBed.createComponent(FormComponent, { bindings });
  await fixture.whenStable();
  return { fixture, box: (fixture.nativeElement as HTMLElement).querySelector('input')! };
}

describe.each([
  { name: 'a check box', isTag: false },
  { name: 'a tag', isTag: true },
])('$name', ({ isTag }) => {
  it('shows what the form writes and reports only taps', async () => {
    const control = new FormControl<boolean | null>(true);
    const { fixture, box } = await render(isTag, control);
    expect(box.checked).toBe(true);

    control.reset();
    await fixture.whenStable();
    expect(box.checked).toBe(false);
    expect(control.pristine).toBe(true);

    box.click();
    expect(control.value).toBe(true);
    expect(control.dirty).toBe(true);
  });

  it('shows the truth when the form takes a tap back at once', async () => {
    const control = new FormControl(false);
    control.valueChanges.subscribe(() => control.setValue(false, { emitEvent: false }));
    const { fixture, box } = await render(isTag, control);
    box.click();
    await fixture.whenStable();
    expect(box.checked).toBe(false);
  });

  it('takes no taps while its control is disabled', async () => {
    const control = new FormControl({ value: false, disabled: true });
    const { box } = await render(isTag, control);
    box.click();
    expect(control.value).toBe(false);
  });
});
