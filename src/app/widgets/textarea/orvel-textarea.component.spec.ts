import { Component, input, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { controlNamed, provideTexts, write } from '@app/core/testing';
import { htmlTagsValidator } from '../validators/text-validators';
import { OrvelTextareaComponent } from './orvel-textarea.component';

@Component({
  imports: [OrvelTextareaComponent, ReactiveFormsModule],
  template: `
    <orvel-textarea
      label="common.description"
      [formControl]="control()"
      [mentionConfig]="{ items: [{ label: 'Mei' }] }"
      (onBlurEvent)="events.push('left, touched: ' + control().touched)"
      (mentionItemSelected)="events.push('chose ' + $any($event).label + ', text: ' + control().value)"
    />
  `,
})
class FormComponent {
  readonly control = input.required<FormControl>();
  readonly events: string[] = [];
}

async function render(control: FormControl) {
  TestBed.configureTestingModule({ providers: provideTexts() });
  const fixture = TestBed.createComponent(FormComponent, {
    bindings: [inputBinding('control', () => control)],
  });
  await fixture.whenStable();
  const field = controlNamed<HTMLTextAreaElement>('Description', fixture.nativeElement);
  return { fixture, field, events: fixture.componentInstance.events };
}

describe('OrvelTextareaComponent', () => {
  it('complains from the first letter on, but leaves markup to the screen', async () => {
    const { field } = await render(new FormControl('', [Validators.minLength(9), htmlTagsValidator]));
    await write('Description', '<b>');
    const explanation = document.getElementById(field.getAttribute('aria-describedby')!)!;
    expect([...explanation.children].map((line) => line.textContent)).toEqual([
      'The minimum length of this field is 9',
    ]);
  });

  it('tells the screen that the user leaves before the form hears of it', async () => {
    const control = new FormControl('');
    const { field, events } = await render(control);
    field.dispatchEvent(new Event('blur'));
    expect(events).toEqual(['left, touched: false']);
    expect(control.touched).toBe(true);
  });

  it('passes a chosen mention on, then its text', async () => {
    const control = new FormControl('');
    const { field, events } = await render(control);
    field.dispatchEvent(new FocusEvent('focusin', { bubbles: true }));
    await write('Description', '@me');
    await vi.waitFor(() => controlNamed('Mei').click());
    expect(events).toEqual(['chose Mei, text: @me']);
    expect(control.value).toBe('@Mei');
  });
});
