import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { KeyboardListenerDirective } from './keyboard-listener.directive';

@Component({
  imports: [KeyboardListenerDirective],
  template: `
    <p orvelKeyboardListener id="name"><input /></p>
    <p orvelKeyboardListener id="message"><input /><textarea></textarea></p>
  `,
})
class FormComponent {}

it('shows the part of the form that has the focus when the keyboard has opened', () => {
  const scrollIntoView = vi.spyOn(Element.prototype, 'scrollIntoView');
  const form: HTMLElement = TestBed.createComponent(FormComponent).nativeElement;
  const openKeyboard = () => window.dispatchEvent(new Event('keyboardDidShow'));
  openKeyboard();
  form.querySelector<HTMLElement>('#message input')!.focus();
  form.querySelector('textarea')!.focus();
  openKeyboard();
  form.querySelector('textarea')!.blur();
  openKeyboard();
  expect(scrollIntoView.mock.contexts.map((part) => (part as Element).id)).toEqual(['message']);
});
